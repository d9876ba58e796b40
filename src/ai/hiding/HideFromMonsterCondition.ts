import { clock } from '../../engine/time/clock.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { distanceBetween, hunterOf } from '../common/figures.ts';

/** A drinking hider doesn't run to its hide point if a hunter is closer than this, in metres. */
const TOO_NEAR = 10;
/** It stays away for this time, about that of a drink. Otherwise it would step to and fro at this distance. */
const WARY_MS = 2000;

/** Whether a hider is on its way to a hide point. */
export class HideFromMonsterCondition extends EntityCondition {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetHidePoint);
  private readonly hunters = this.slot(BTDataName.MonsterCampEntities);
  /** The last time at which a hunter was too near. */
  private corneredAt = -Infinity;

  override check(): boolean {
    const isOnItsWay = this.entity.memorySystem!.judgeHidePoint(this.hidePoint.value) && this.isThere.value !== true;
    if (!isOnItsWay || !this.entity.stateSystem.isDrink) return isOnItsWay;
    if (this.isCornered()) this.corneredAt = clock.currTimer;
    return clock.currTimer - this.corneredAt > WARY_MS;
  }

  private isCornered(): boolean {
    const [boss, minion] = this.hunters.value!;
    if (!boss || distanceBetween(boss, this.entity) >= TOO_NEAR) return false;
    return hunterOf(this.entity, minion ? [boss, minion] : [boss]) !== undefined;
  }
}
