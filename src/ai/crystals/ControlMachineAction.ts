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

/** The shortest time between two tries, in seconds. */
const SHORTEST = 0.5;
/** Added to the chance of a hit when only few hiders are left, in percent. */
const EASY_ODDS = 10;
/** Once this share of all crystals is full, attempts at a crystal with `MANY_MISSES` always succeed. */
const LATE = 0.8;
const MANY_MISSES = 10;
/** How often an AI hider checks whether somebody is waiting for its crystal. */
const LOOK_MS = 500;
/** The time that the feed message needs to count a new shard. */
const SETTING_MS = 1800;

/**
 * Lets an AI hider fill its crystal, with one attempt every few seconds. The chance of a hit depends on the hider's
 * level.
 */
export class ControlMachineAction extends TimedAction {
  private readonly target = this.slot(BTDataName.TargetMahine);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetMachine);
  private crystal: BaseMachineEntity | null = null;
  private hasMissed = false;
  /** The time of the last hit. After it, the shard is being set for a moment. */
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
    entity.playAni(RoleAni.chest_open);
    crystal.take(entity);
    entity.WaterTime ||= this.choosePace();
    this.changePace();
    // The interval stays the same during one visit. Changes of `WaterTime` apply from the next visit on.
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

  /**
   * Whether this hider masters crystals: it hits twice as often, and with each attempt its pace for the next visit
   * doubles.
   */
  private get isMaster(): boolean {
    return this.entity.attrSystem.hasBuff(BuffId.CrystalMastery);
  }

  private choosePace(): number {
    const [least = 0, most = 0] = this.level.pressDownTimeInterval;
    return random.range(least, most);
  }

  private changePace(factor = 1): void {
    const pace = this.isMaster ? this.entity.WaterTime / 2 : this.choosePace();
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

  /** Leaves the crystal to another hider who is waiting for it, usually after a miss. */
  private makeRoom(): void {
    if (this.crystal && this.entity.memorySystem!.isWanted(this.crystal, this.hasMissed)) this.target.value = null;
  }

  /** The chance of a hit, which depends on how full the crystal is. It has a value for each quarter. */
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
