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
    /** The player has begun to work on a crystal. The record tells who else is using it. */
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

/** The fill of a completed crystal. */
export const FULL = 1000;
/** The fill from which a crystal counts as complete, so that rounding errors can't keep it unfinished. */
const AS_GOOD_AS_FULL = 999;
const QUARTER = FULL / 4;
const WATCH_MS = 100;
/** From this many perfect hits in a row on, further ones add nothing. */
const TOO_MANY_HITS = 9;
const MOST_MISSES = 3;
/** The delay between a try and its sound. */
const SOUND_DELAY_MS = 800;

/**
 * A crystal that hiders fill. The hider who works on it is `byControlEntity`, and each of its tries ends in `perfect` or
 * `wrong`. Empty places, where AI hiders look for a crystal in vain, are of this class too: their `ismachine` is false.
 */
export class BaseMachineEntity {
  static readonly ClassName = 'BaseMachineEntity';

  _index!: number;
  _indexInParent!: number;
  state = MachineTriggerState.StandBy;
  /** Its fill, of 1000. May be outside that range until the next `watch`. */
  waterPro = 0;
  byControlEntity: BaseRoleEntity | null = null;
  iscontrol = false;
  /** Perfect hits in a row, by the `_globalIndex` of the hider. */
  readonly perfectTimesArray = [0, 0, 0, 0, 0];
  /** Misses in a row, by the `_globalIndex` of the hider. */
  readonly wrongTimesarray = [0, 0, 0, 0, 0];
  /** Misses of all hiders together. */
  wrongTimeSum = 0;
  isbroken = false;
  /** False for empty places. */
  ismachine = false;

  // ---- Where it is
  sp: Node3D | null = null;
  /** The distance from which it can be used. */
  radius = 0;
  /** The square of `radius`. */
  radiusSqua = 0;
  checkPos: Vector3Ex | null = Vector3Ex.create();
  enterPointCfg!: Place | Pose;

  /** Whether the result of a try is being shown, so that the shards don't turn. */
  showanin = false;
  /** The present angle of the shards, in degrees. */
  startrotation = 0;
  /** The angle at which the shards stopped for the last result. */
  nowrotation = 0;
  /** Despite the name, this is the speed of the shards, in degrees per frame. */
  acceleration = 1;

  private shown: CrystalModel | null = null;
  /** The number of quarters that were already credited to somebody. */
  private credited = 0;

  constructor(readonly mapMgr: Scenery) {}

  /** Starts the crystal. It must have its model. */
  rotate(): void {
    this.model?.restore();
    timer.loop(WATCH_MS, this, this.watch);
    timer.frameLoop(1, this, this.turn);
    timer.loop(5 * FRAME_MS, this, this.changeTurn);
  }

  /** Called when a hider starts to fill the crystal. If two start at the same time, the first one keeps it. */
  take(who: BaseRoleEntity): void {
    this.record?.take(who);
    if (this.state === MachineTriggerState.triggering && this.byControlEntity !== who) return;
    this.state = MachineTriggerState.triggering;
    this.byControlEntity = who;
    this.iscontrol = true;
    this.model?.glow(who.isMainRole);
  }

  /** Called when a hider stops filling the crystal, for any reason. */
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
    who.playAniByName('gems_mount');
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

  /** Adds a perfect hit, and each quarter that it completes, to the hider's statistics. The tutorial counts nothing. */
  Judge(who: BaseRoleEntity, gain: number, fill: number): void {
    if (UserData.instance.isnoviciate) return;
    who.gameInfo.Strike += gain;
    while (this.credited < 4 && fill >= (this.credited + 1) * QUARTER) {
      this.credited++;
      who.gameInfo.crystalNum++;
      if (this.credited === 4) creditWhole(who);
    }
  }

  /** Call it when the match is decided. The crystal stays as it is, and makes no more sounds. */
  stop(): void {
    timer.clearAll(this);
    if (this.shown) timer.clearAll(this.shown);
  }

  /** Call it when the match is cleared away. */
  recover(): void {
    this.stop();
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
    timer.once(1000, this, () => (this.showanin = false));
  }

  private soundTry(who: BaseRoleEntity): void {
    if (who.isMainRole) SoundMgr.instance.playSoundByName('grailBurst', SOUND_DELAY_MS);
  }

  /** The change in fill for the n-th try in a row. Beyond the end of the table its last entry counts. */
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

  /** Turns twice as fast while somebody works on it, and stops while a try is shown. */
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
