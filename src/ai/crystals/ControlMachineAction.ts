import { random } from '../../engine/core/random.ts';
import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { AiDecryptRow } from '../../services/config/rows/match.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { type BaseMachineEntity, FULL } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { ProgressLine } from '../../world/state/ProgressLine.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

/** No master is faster than this, in seconds. */
const SHORTEST = 0.5;
/** Few hiders are left: so much more of a hundred. */
const EASY_ODDS = 10;
/** Near the end of the match a crystal that has been missed so often gives in. */
const LATE = 0.8;
const MANY_MISSES = 10;
/** So often it looks whether somebody waits for its crystal. */
const LOOK_MS = 500;
/** So long a shard takes to sit. */
const SETTING_MS = 1800;

/** An AI hider fills its crystal, one try every few seconds. How well it does that depends on its level. */
export class ControlMachineAction extends TimedAction {
  private readonly target = this.slot(BTDataName.TargetMahine);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetMachine);
  private crystal: BaseMachineEntity | null = null;
  private hasMissed = false;
  /** When its last hit was. The shard that it has won is set then. */
  private hitAt = -Infinity;
  private readonly progress = new ProgressLine();

  override enter(): void {
    const { entity } = this;
    const crystal = this.target.value!;
    if (crystal.state === MachineTriggerState.triggered) {
      this.target.value = null;
      return;
    }
    this.crystal = crystal;
    this.hasMissed = false;
    entity.stateSystem.isControlMachine = true;
    void entity.playAni(RoleAni.chest_open, true);
    crystal.take(entity);
    entity.WaterTime ||= this.drawPace();
    this.changePace();
    // The pace of this visit; what changes meanwhile counts from the next one on.
    this.every(entity.WaterTime * 1000, this.tryOnce);
    this.every(LOOK_MS, this.makeRoom);
  }

  override execute(): BTStatus {
    const share = (clock.currTimer - this.hitAt) / SETTING_MS;
    if (share < 1) this.tellProgress(share);
    else this.progress.end();
    return BTStatus.Running;
  }

  override exit(): void {
    const { entity, crystal } = this;
    this.hitAt = -Infinity;
    this.progress.end();
    this.isThere.value = false;
    if (!crystal) return;
    this.crystal = null;
    entity.stateSystem.isControlMachine = false;
    crystal.leave(entity);
    if (this.target.value === crystal) this.target.value = null;
  }

  private get level(): AiDecryptRow {
    return ConfigMgr.instance.getAiDeCfg()![this.entity.AiLevel]!;
  }

  /** Twice as good, and twice as fast with each try. */
  private get isMaster(): boolean {
    return this.entity.attrSystem.hasBuff(BuffId.CrystalMastery);
  }

  private drawPace(): number {
    const [least = 0, most = 0] = this.level.pressDownTimeInterval;
    return random.range(least, most);
  }

  private changePace(factor = 1): void {
    const pace = this.isMaster ? this.entity.WaterTime / 2 : this.drawPace();
    this.entity.WaterTime = Math.max(SHORTEST, pace * factor);
  }

  private tryOnce(): void {
    const crystal = this.crystal!;
    const { isEasy } = this.match.night;
    crystal.showanin = true;
    const odds = this.rateAt(crystal.waterPro) * 100 * (this.isMaster ? 2 : 1) + (isEasy ? EASY_ODDS : 0);
    this.changePace(isEasy ? 0.5 : 1);
    const hits = random.next() * 100 < odds || this.givesIn(crystal);
    if (GameConst.AIqte ? !GameConst.AIqtefaile : hits) this.hit(crystal);
    else this.miss(crystal);
    if (!crystal.isFull) return;
    crystal.state = MachineTriggerState.triggered;
    this.target.value = null;
  }

  private hit(crystal: BaseMachineEntity): void {
    crystal.perfect();
    this.hitAt = clock.currTimer;
  }

  private tellProgress(share: number): void {
    const name1 = this.entity.roleData.getName();
    this.progress.show(this.match, { desc: '玩家', name1, desc1: '，正在镶嵌', desc2: `${Math.round(share * 100)}%`, headType: 3, hasName: true, name2_type: 2 });
  }

  private miss(crystal: BaseMachineEntity): void {
    crystal.wrong();
    this.hasMissed = true;
  }

  /** Whoever has missed leaves his crystal to somebody who waits for it. */
  private makeRoom(): void {
    if (this.crystal && this.entity.memorySystem!.isWanted(this.crystal, this.hasMissed)) this.target.value = null;
  }

  /** Of a perfect hit. It gets harder with each quarter. */
  private rateAt(fill: number): number {
    const { optimumOdds_crashRate1, optimumOdds_crashRate2, optimumOdds_crashRate3, optimumOdds_crashRate4 } = this.level;
    const rates = [optimumOdds_crashRate1, optimumOdds_crashRate2, optimumOdds_crashRate3, optimumOdds_crashRate4];
    return rates[Math.min(3, Math.max(0, Math.floor(fill / (FULL / 4))))]!;
  }

  private givesIn({ wrongTimeSum }: BaseMachineEntity): boolean {
    const { machines, night } = this.match;
    return night.isLate || (wrongTimeSum >= MANY_MISSES && isNearlyDone(machines));
  }
}

function isNearlyDone(all: readonly BaseMachineEntity[]): boolean {
  const real = all.filter(({ ismachine }) => ismachine);
  const filled = real.reduce((sum, { waterPro }) => sum + Math.min(FULL, waterPro), 0);
  return filled >= LATE * FULL * real.length;
}
