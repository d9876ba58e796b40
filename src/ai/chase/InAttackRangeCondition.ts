import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Somebody stands before the tutorial's hunter, or a blow at somebody is under way. Nobody is struck through the doors of a cupboard. */
export class InAttackRangeCondition extends EntityCondition {
  private readonly locked = this.slot(BTDataName.lockAttkTarget);

  override check(): boolean {
    if (this.locked.value) return true;
    const { target, visionHatreds } = this.entity.hatredSystem!;
    return target !== null && !target.stateSystem.isHide && visionHatreds.targetInAttkCheckRange[target._index] === true;
  }
}
