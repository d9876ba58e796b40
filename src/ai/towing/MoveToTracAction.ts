import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { SeizeAction } from './SeizeAction.ts';

/** A boss goes to a fallen hider and puts it on the rope. */
export class MoveToTracAction extends SeizeAction {
  protected readonly target = this.slot(BTDataName.PretracTarget);

  override execute(): BTStatus {
    const status = super.execute();
    if (status === BTStatus.Success) this.target.value = null;
    return status;
  }

  protected takeSkill() {
    return this.entity.skillSystem.getTractionSkill();
  }
}
