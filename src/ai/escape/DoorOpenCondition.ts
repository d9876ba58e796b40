import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** The way out is open, and everybody has seen it. */
export class DoorOpenCondition extends EntityCondition {
  private readonly match = this.slot(BTDataName.GameManager);

  override check(): boolean {
    return this.match.value!.night.gate === 'open';
  }
}
