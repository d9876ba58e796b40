import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** A hider has no crystal, or isn't there yet. */
export class NoMachineTargetCondition extends EntityCondition {
  private readonly crystal = this.slot(BTDataName.TargetMahine);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetMachine);

  override check(): boolean {
    return this.crystal.value === null || this.isThere.value !== true;
  }
}
