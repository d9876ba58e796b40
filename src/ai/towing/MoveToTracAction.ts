import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { SeizeAction } from './SeizeAction.ts';

/** Makes a boss go to a fallen hider and tie it to its rope. */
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
