import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** All crystals are full, and the grail shines. */
export class EndAniActiveCondition extends EntityCondition {
  private readonly match = this.slot(BTDataName.GameManager);

  override check(): boolean {
    return this.match.value!.night.isGrailFull;
  }
}
