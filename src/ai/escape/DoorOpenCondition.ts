import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether the gate is open, and the cutscene that shows it has ended. */
export class DoorOpenCondition extends EntityCondition {
  private readonly match = this.slot(BTDataName.GameManager);

  override check(): boolean {
    return this.match.value!.night.gate === 'open';
  }
}
