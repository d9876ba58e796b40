import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether all crystals are full, so that the grail can open the gate. */
export class EndAniActiveCondition extends EntityCondition {
  private readonly match = this.slot(BTDataName.GameManager);

  override check(): boolean {
    return this.match.value!.night.isGrailFull;
  }
}
