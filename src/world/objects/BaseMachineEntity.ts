import type { Node3D } from '../../engine/scene/Node3D.ts';
import { FRAME_MS, framesPassed } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { Place, Pose } from '../../services/config/rows/maps.ts';
import { UserData } from '../../services/UserData.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { LookKey } from '../materials/MaterialCache.ts';
import type { MemoryState } from '../state/MemoryState.ts';
import type { Scenery } from '../state/Scenery.ts';
import { CrystalModel } from './CrystalModel.ts';
import { MachineTriggerState } from './MachineTriggerState.ts';

declare module '../../shell/events/EventName.ts' {
  interface EventPayloads {
    /** The player has begun to work on a crystal; the record tells who else does. */
    CONTROL_MACHINE: [who: BaseRoleEntity, record: MemoryState<BaseMachineEntity>];
  }
}

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    TargetMahine: BaseMachineEntity;
    Machines: readonly BaseMachineEntity[];
    MachineMemoryState: readonly MemoryState<BaseMachineEntity>[];
  }
}

/** The fill of a crystal that is done. */
export const FULL = 1000;
/** At this fill it breaks: a crystal isn't left hanging by a rounding. */
const AS_GOOD_AS_FULL = 999;
const QUARTER = FULL / 4;
const WATCH_MS = 100;
/** From this many perfect hits in a row on, nothing more goes in. */
const TOO_MANY_HITS = 9;
const MOST_MISSES = 3;
/** From a try to its sound. */
const SOUND_DELAY_MS = 800;

/**
 * A crystal that hiders fill. Whoever works on it says so in `byControlEntity` and reports each try. Places without a
 * model, where AI hiders look for one in vain, are of this class too: then `ismachine` is false.
 */
export class BaseMachineEntity {
  static readonly ClassName = 'BaseMachineEntity';

  _index!: number;
  _indexInParent!: number;
  state = MachineTriggerState.StandBy;
  /** How full it is, of 1000. It may stand below 0 or above until the next look. */
  waterPro = 0;
  byControlEntity: BaseRoleEntity | null = null;
  iscontrol = false;
  /** Tries in a row by the `_globalIndex` of who made them. */
  readonly perfectTimesArray = [0, 0, 0, 0, 0];
  readonly wrongTimesarray = [0, 0, 0, 0, 0];
  /** Misses of everybody. */
  wrongTimeSum = 0;
  isbroken = false;
  /** It has a model and is at work. */
  ismachine = false;

  // ---- Where it is
  sp: Node3D | null = null;
  /** How near one must come, and its square. */
  radius = 0;
  radiusSqua = 0;
  checkPos: Vector3Ex | null = Vector3Ex.create();
  enterPointCfg!: Place | Pose;

  // ---- How it turns
  /** A try is being shown: the shards stand still. */
  showanin = false;
  /** Degrees, and degrees a frame. */
  startrotation = 0;
  nowrotation = 0;
  acceleration = 1;

  private shown: CrystalModel | null = null;
  /** Quarters for which somebody has been credited. */
  private credited = 0;

  constructor(readonly mapMgr: Scenery) {}

  /** Begins its work, once it has its model. */
  rotate(): void {
    this.model?.restore();
    timer.loop(WATCH_MS, this, this.watch);
    timer.frameLoop(1, this, this.turn);
    timer.loop(5 * FRAME_MS, this, this.changeTurn);
  }

  /** Somebody begins to work on it. Whoever was quicker keeps it. */
  take(who: BaseRoleEntity): void {
    this.record?.take(who);
    if (this.state === MachineTriggerState.triggering && this.byControlEntity !== who) return;
    this.state = MachineTriggerState.triggering;
    this.byControlEntity = who;
    this.iscontrol = true;
    this.model?.glow(who.isMainRole);
  }

  /** However that ends. */
  leave(who: BaseRoleEntity): void {
    this.record?.leave(who);
    if (this.byControlEntity !== who) return;
    this.state = this.isFull ? MachineTriggerState.triggered : MachineTriggerState.StandBy;
    this.iscontrol = false;
    if (!this.isFull) this.model?.glow(true);
  }

  get isFull(): boolean {
    return this.waterPro >= FULL || this.isbroken;
  }

  private get record(): MemoryState<BaseMachineEntity> | undefined {
    return this.mapMgr.gameMgr.machineMStates[this._index];
  }

  perfect(): void {
    const who = this.byControlEntity!;
    const hits = count(this.perfectTimesArray, who);
    this.wrongTimesarray[who._globalIndex] = 0;
    void who.playAniByName('gems_mount', true, 2000);
    this.soundTry(who);
    const gain = hits < TOO_MANY_HITS ? this.pace('optimumAreaPaceValue', hits) : 0;
    if (gain !== 0) this.Judge(who, gain, this.waterPro + gain);
    this.fill(gain);
  }

  wrong(): void {
    const who = this.byControlEntity!;
    const misses = count(this.wrongTimesarray, who);
    this.perfectTimesArray[who._globalIndex] = 0;
    this.wrongTimeSum++;
    this.soundTry(who);
    this.fill(this.pace('defectiveAreaPaceValue', misses));
  }

  changeMat(key: LookKey, node: Node3D): void {
    this.model?.changeMat(key, node);
  }

  /** Credits a perfect hit, and each quarter that it completed. Novices have no statistics. */
  Judge(who: BaseRoleEntity, gain: number, fill: number): void {
    if (UserData.instance.isnoviciate) return;
    who.gameInfo.Strike += gain;
    while (this.credited < 4 && fill >= (this.credited + 1) * QUARTER) {
      this.credited++;
      who.gameInfo.crystalNum++;
      if (this.credited === 4) creditWhole(who);
    }
  }

  /** The match is over. */
  recover(): void {
    timer.clearAll(this);
    this.shown?.end();
    this.sp?.removeSelf();
    this.sp = this.shown = null;
    this.checkPos?.recover();
    this.checkPos = null;
  }

  private get model(): CrystalModel | null {
    if (!this.shown && this.sp && this.ismachine) this.shown = new CrystalModel(this.sp);
    return this.shown;
  }

  private get hud() {
    return this.mapMgr.gameMgr.gameViewMgr;
  }

  private fill(change: number): void {
    this.showanin = true;
    this.waterPro += change;
    if (change !== 0) this.hud.setCrystalPro(change, this.waterPro);
    this.model?.hit(Math.floor(this.waterPro / QUARTER) === 4);
    timer.once(1000, this, this.endTry, [], false);
  }

  private endTry(): void {
    this.showanin = false;
  }

  private soundTry(who: BaseRoleEntity): void {
    if (who.isMainRole) SoundMgr.instance.playSoundByName('grailBurst', SOUND_DELAY_MS);
  }

  /** What the n-th try in a row does. The last entry of the table goes on. */
  private pace(kind: 'optimumAreaPaceValue' | 'defectiveAreaPaceValue', nth: number): number {
    const name = UserData.instance.isnoviciate ? (`novice_${kind}` as const) : kind;
    const paces = ConfigMgr.instance.getOrganCfg()?.[name].value ?? [];
    return (paces[Math.min(nth, paces.length) - 1] ?? 0) * FULL;
  }

  private watch(): void {
    this.waterPro = Math.max(0, this.waterPro);
    if (this.waterPro >= AS_GOOD_AS_FULL && !this.isbroken) this.break();
    const who = this.byControlEntity;
    if (who && this.wrongTimesarray[who._globalIndex]! >= MOST_MISSES) this.throwBack(who);
  }

  private break(): void {
    this.isbroken = true;
    this.state = MachineTriggerState.triggered;
    this.perfectTimesArray.fill(0);
    this.wrongTimesarray.fill(0);
    this.model?.break(() => {
      if (this.byControlEntity?.isMainRole) AndroidMgr.showInsertAd('dczcp', '收集成功', '收集成功', 'game_dcz', 1008);
      SoundMgr.instance.playSoundByName('grailFall');
    });
  }

  private throwBack(who: BaseRoleEntity): void {
    this.showanin = true;
    who.onMachineFailResile();
    this.wrongTimesarray[who._globalIndex] = 0;
  }

  private turn(): void {
    if (this.showanin) this.nowrotation = this.startrotation;
    this.startrotation += this.acceleration * framesPassed();
    this.model?.spin(this.startrotation);
  }

  /** Twice as fast while somebody works on it, and still during a try. */
  private changeTurn(): void {
    if (!this.iscontrol) this.acceleration = 1;
    else if (this.showanin) this.acceleration = 0;
    else if (this.acceleration < 2) this.acceleration++;
  }
}

function count(times: number[], { _globalIndex: index }: BaseRoleEntity): number {
  return (times[index] = (times[index] ?? 0) + 1);
}

function creditWhole(who: BaseRoleEntity): void {
  UserData.instance.CrystalAdd++;
  if (who.isMainRole && !UserData.instance.isnoviciate) UserData.instance.dailyLitStatueTimes++;
}
