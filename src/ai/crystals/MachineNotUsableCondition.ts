import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** As far as a hider knows, its crystal is taken. */
export class MachineNotUsableCondition extends EntityCondition {
  private readonly crystal = this.slot(BTDataName.TargetMahine);

  override check(): boolean {
    const crystal = this.crystal.value;
    return crystal !== null && !this.entity.memorySystem!.judgeMachine(crystal);
  }
}
