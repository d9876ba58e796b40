import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { propInView } from './propInView.ts';

/** Whether a hider is picking something up, or sees something that it could still carry. */
export class PickPropCondition extends EntityCondition {
  private readonly props = this.slot(BTDataName.PropEntities);
  private readonly isPicking = this.slot(BTDataName.IsPickAni);

  override check(): boolean {
    const { propSystem, stateSystem } = this.entity;
    if (this.isPicking.value) return true;
    return propSystem.hasEmpityPos() && !stateSystem.isDrink && propInView(this.entity, this.props.value!) !== undefined;
  }
}
