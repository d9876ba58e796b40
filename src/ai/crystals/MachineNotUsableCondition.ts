import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** A hider believes that its crystal is taken. */
export class MachineNotUsableCondition extends EntityCondition {
  private readonly crystal = this.slot(BTDataName.TargetMahine);

  override check(): boolean {
    const crystal = this.crystal.value;
    return crystal !== null && !this.entity.memorySystem!.judgeMachine(crystal);
  }
}
