import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { getMaxNumIndex } from '../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BaseSystem } from '../../world/entity/BaseSystem.ts';
import { FIRST_MINION } from '../../world/entity/StateSystem.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import type { Aggro } from '../../world/state/Aggro.ts';
import type { Hud } from '../../world/state/Hud.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { AttributeHatred } from './AttributeHatred.ts';
import { HearingHatred } from './HearingHatred.ts';
import { MachineHatred } from './MachineHatred.ts';
import type { Observer, PerceptionBase } from './PerceptionBase.ts';
import { VisionHatred } from './VisionHatred.ts';

/** The id of the row that defines how long a hunter remembers the player after losing sight of them. */
const FORGETTING = '901';

/** Adds up a hunter's hatred of each target from four senses. The most hated one is its `target`. */
export class HatredSystem extends BaseSystem implements Aggro, Observer {
  gameViewMgr: Hud | null = null;
  target: BaseRoleEntity | null = null;
  targets: readonly BaseRoleEntity[] = [];
  totalHatreds: number[] = [];
  disToTargets: number[] = [];
  heightDiffAbs: number[] = [];
  stopUpdates: boolean[] = [];
  isDamping: boolean[] = [];
  isInEarshot: boolean[] = [];
  audiHatreds!: HearingHatred;
  visionHatreds!: VisionHatred;
  machineHatreds!: MachineHatred;
  AttributeHateds!: AttributeHatred;

  private senses: readonly PerceptionBase[] = [];
  /** The times at which each target went out of sight. */
  private startDampingTime: number[] = [];
  private dampingTime = 0;

  get targetNum(): number {
    return this.targets.length;
  }

  setTagets(targets: readonly BaseRoleEntity[]): void {
    this.targets = targets;
    const each = <T>(value: T) => targets.map(() => value);
    this.totalHatreds = each(0);
    this.heightDiffAbs = each(0);
    this.disToTargets = each(Number.MAX_VALUE);
    this.stopUpdates = each(false);
    this.isDamping = each(false);
    this.isInEarshot = each(false);
    this.startDampingTime = each(-1);
    this.audiHatreds = new HearingHatred(this);
    this.visionHatreds = new VisionHatred(this);
    this.machineHatreds = new MachineHatred(this);
    this.AttributeHateds = new AttributeHatred(this);
    this.senses = [this.audiHatreds, this.visionHatreds, this.machineHatreds, this.AttributeHateds];
    this.dampingTime = ConfigMgr.instance.getEnmityTriggerCfg()![FORGETTING]!.attenuationTime;
  }

  override _update(): void {
    this.targets.forEach((target, i) => this.watch(target, i));
    this.target = this.puller ?? this.getMaxHaredEntity();
  }

  /** Sets all hatred to 0. `target` changes with the next update. */
  resetAllHatredValue(): void {
    this.targets.forEach((target, i) => {
      this.clearHatredValueByIndex(i);
      if (target.isMainRole) this.tellPlayer(target, false, false);
    });
  }

  clearHatredValueByIndex(index: number): void {
    for (const sense of this.senses) sense.clearAllValues(index);
  }

  private watch(target: BaseRoleEntity, i: number): void {
    const here = this.entity.sp.transform.position;
    const there = target.sp.transform.position;
    this.disToTargets[i] = here.distanceTo(there);
    this.heightDiffAbs[i] = Math.abs(here.y - there.y);
    this.stopUpdates[i] = target.stateSystem.isDead;
    this.isInEarshot[i] = false;
    // The hunter loses the player immediately when they become invisible.
    if (target.isMainRole && target.attrSystem.isvisible && target === this.target) this.clearHatredValueByIndex(i);
    const [isSeen, isHeard] = this.feel(target, i);
    this.addUp(target, i);
    if (target.isMainRole) this.tellPlayer(target, isSeen, isHeard);
  }

  /** Updates the senses for one target, and returns whether it's seen and heard. */
  private feel(target: BaseRoleEntity, i: number): [isSeen: boolean, isHeard: boolean] {
    const { stateSystem, attrSystem } = target;
    // A robot that hasn't been called yet isn't on the map.
    const isAway = target.isPause && !target.sp.active;
    if (!stateSystem.isInPlay || isAway) {
      this.stopUpdates[i] = true;
      this.dampingHatredValue(0, i);
      this.entity.visionSystem?.removeOrders(this.entity, target);
    } else if (attrSystem.healthPoint <= 0 || stateSystem.isAbsorb) {
      this.visionHatreds.targetInView[i] = false;
      this.clearHatredValueByIndex(i);
    } else if (stateSystem.isHide && target.isMainRole) {
      this.forget(i);
      const share = this.dampingTime > 0 ? 1 - (clock.currTimer - this.startDampingTime[i]!) / this.dampingTime : 0;
      this.dampingHatredValue(Math.max(0, share), i);
    } else if (stateSystem.isHide || attrSystem.hasBuff(BuffId.StealthMask) || stateSystem.isvisible) {
      this.forget(i);
      this.dampingHatredValue(0, i);
    } else {
      return this.perceive(i);
    }
    return [false, false];
  }

  /** Marks the target as out of sight: the hatred starts to fade, but the hunter still looks for the target. */
  private forget(i: number): void {
    if (!this.isDamping[i]) {
      this.isDamping[i] = true;
      this.startDampingTime[i] = clock.currTimer;
      for (const sense of this.senses) sense.markDampingValue(i);
    }
    this.visionHatreds.updateRange(i);
  }

  private perceive(i: number): [isSeen: boolean, isHeard: boolean] {
    const { audiHatreds, visionHatreds } = this;
    const taunter = this.entity.stateSystem.isbeBuff700601002Index;
    if (taunter === -1) audiHatreds.updateItem(i);
    else this.hearOnly(taunter, i);
    this.isInEarshot[i] = taunter === -1 ? audiHatreds.isInEarshot : i === taunter;
    visionHatreds.updateItem(i);
    this.isDamping[i] = false;
    const isSeen = visionHatreds.isperceive;
    const isHeard = audiHatreds.isperceive;
    this.AttributeHateds.updateItem(i, isSeen);
    this.machineHatreds.updateItem(i, isSeen || isHeard);
    return [isSeen, isHeard];
  }

  /** While a taunt is active, the hunter only hears the hider that taunts it. */
  private hearOnly(taunter: number, i: number): void {
    this.audiHatreds.setMaxValue(taunter);
    this.audiHatreds.isperceive = true;
    if (i !== taunter) this.audiHatreds.clearAllValues(i);
  }

  private dampingHatredValue(share: number, i: number): void {
    for (const sense of this.senses) sense.damping(share, i);
  }

  private addUp(target: BaseRoleEntity, i: number): void {
    let total = 0;
    for (const sense of this.senses) total += sense.hatredValues[i]!;
    this.totalHatreds[i] = total;
    if (target.isMainRole) this.showPlayer(total, i);
  }

  /** Shows in the HUD how much the boss hates the player. */
  private showPlayer(total: number, i: number): void {
    const { audiHatreds, visionHatreds, machineHatreds, AttributeHateds, entity } = this;
    const { id } = entity.roleData.cfg;
    const felt = (sense: PerceptionBase) => sense.hatredValues[i]!;
    this.gameViewMgr?.[id < FIRST_MINION ? 'showHatred' : 'showHatred2'](
      id, total, felt(audiHatreds), felt(visionHatreds), felt(AttributeHateds), felt(machineHatreds), audiHatreds.most + visionHatreds.most,
    );
  }

  private tellPlayer({ stateSystem }: BaseRoleEntity, isSeen: boolean, isHeard: boolean): void {
    stateSystem.beseen[this.entity.id] = isSeen;
    stateSystem.behear[this.entity.id] = isHeard;
  }

  /** The robot that has the hunter on its rope. As long as it exists, it's the only target. */
  private get puller(): BaseRoleEntity | undefined {
    if (!this.entity.stateSystem.beTraction) return undefined;
    return this.targets.find(({ roleData, stateSystem }) => roleData.type === RoleType.robot && stateSystem.isInPlay);
  }

  private getMaxHaredEntity(): BaseRoleEntity | null {
    return this.targets[getMaxNumIndex(this.totalHatreds, 0)] ?? null;
  }
}
