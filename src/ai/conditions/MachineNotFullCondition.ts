import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

const FULL = 1000;

/** The player has a crystal that still takes something. */
export class MachineNotFullCondition extends EntityCondition {
  private readonly crystal = this.slot(BTDataName.TargetMahine);

  override check(): boolean {
    return (this.crystal.value?.waterPro ?? FULL) < FULL;
  }
}
