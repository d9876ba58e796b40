import { TURN, turnTo } from '../../world/entity/facing.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/**
 * Whether a hider stands at a crystal that isn't full and that nobody else is using. If so, turns the hider towards it.
 */
export class MachineUsableCondition extends EntityCondition {
  private readonly crystal = this.slot(BTDataName.TargetMahine);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetMachine);
  private readonly records = this.slot(BTDataName.MachineMemoryState);

  override check(): boolean {
    const crystal = this.crystal.value;
    if (!crystal || !this.isThere.value) return false;
    if (crystal.sp) turnTo(this.entity.sp.transform, crystal.sp.transform.position, TURN);
    const record = this.records.value![crystal._index]!;
    return !record.isTakenFrom(this.entity) && crystal.state !== MachineTriggerState.triggered;
  }
}
