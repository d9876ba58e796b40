import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether the player pushes the joystick. */
export class RockerInputCondition extends EntityCondition {
  private readonly input = this.slot(BTDataName.KeyBoradInput);

  override check(): boolean {
    return this.input.value!.rockerPer > 0;
  }
}
