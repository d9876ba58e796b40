import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { hunterOf } from '../common/figures.ts';

/** Whether a hider sits in a hide point, and no hunter is after it any more. */
export class ExHideAllowedCondition extends EntityCondition {
  private readonly hunters = this.slot(BTDataName.MonsterCampEntities);
  private readonly hidePoint = this.slot(BTDataName.ExTargetHidePoint);

  override check(): boolean {
    const { entity } = this;
    return entity.stateSystem.isHide && this.hidePoint.value !== null && !hunterOf(entity, this.hunters.value!);
  }
}
