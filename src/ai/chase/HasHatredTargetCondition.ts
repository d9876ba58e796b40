import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { isInPlay } from '../common/figures.ts';

/** A hunter is after somebody who can still be caught. */
export class HasHatredTargetCondition extends EntityCondition {
  override check(): boolean {
    return isInPlay(this.entity.hatredSystem?.target);
  }
}
