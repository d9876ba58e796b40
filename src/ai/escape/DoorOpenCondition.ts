import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** The gate is open, and the shot that shows it is over. */
export class DoorOpenCondition extends EntityCondition {
  private readonly match = this.slot(BTDataName.GameManager);

  override check(): boolean {
    return this.match.value!.night.gate === 'open';
  }
}
