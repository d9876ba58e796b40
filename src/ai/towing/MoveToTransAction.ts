import { BTDataName } from '../../world/tree/BTDataName.ts';
import { SeizeAction } from './SeizeAction.ts';

/** A boss goes to a fallen hider and makes the circle in which it's converted. */
export class MoveToTransAction extends SeizeAction {
  protected readonly target = this.slot(BTDataName.fallTarget);

  protected takeSkill() {
    return this.entity.skillSystem.getTransSkill();
  }
}
