import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a hider believes that somebody else is using its crystal. */
export class MachineNotUsableCondition extends EntityCondition {
  private readonly crystal = this.slot(BTDataName.TargetMahine);

  override check(): boolean {
    const crystal = this.crystal.value;
    return crystal !== null && !this.entity.memorySystem!.judgeMachine(crystal);
  }
}
