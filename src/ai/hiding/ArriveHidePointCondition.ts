import { RoleAni } from '../../world/entity/clips.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a hider stands in front of its hide point, and the hide point is still free. */
export class ArriveHidePointCondition extends EntityCondition {
  private readonly hidePoint = this.slot(BTDataName.TargetHidePoint);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetHidePoint);

  override check(): boolean {
    const point = this.hidePoint.value;
    if (!point) return false;
    const isFree = this.entity.memorySystem!.judgeHidePoint(point);
    if (!isFree) this.entity.playAni(RoleAni.stand);
    return isFree && this.isThere.value === true;
  }
}
