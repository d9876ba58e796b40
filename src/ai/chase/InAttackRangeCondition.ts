import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/**
 * Whether a figure stands in front of the tutorial's hunter, or a blow is under way. Hiders in a wardrobe don't count.
 */
export class InAttackRangeCondition extends EntityCondition {
  private readonly locked = this.slot(BTDataName.lockAttkTarget);

  override check(): boolean {
    if (this.locked.value) return true;
    const { target, visionHatreds } = this.entity.hatredSystem!;
    return target !== null && !target.stateSystem.isHide && visionHatreds.targetInAttkCheckRange[target._index] === true;
  }
}
