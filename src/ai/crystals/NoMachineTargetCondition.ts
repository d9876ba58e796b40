import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { isAt } from './PlayersCrystal.ts';

/** Whether a hider has no chosen crystal, or isn't there yet. */
export class NoMachineTargetCondition extends EntityCondition {
  private readonly crystal = this.slot(BTDataName.TargetMahine);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetMachine);

  override check(): boolean {
    const crystal = this.crystal.value;
    return crystal === null || this.isThere.value !== true || !isAt(this.entity, crystal);
  }
}
