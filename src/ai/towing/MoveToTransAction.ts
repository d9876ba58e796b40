import { BTDataName } from '../../world/tree/BTDataName.ts';
import { SeizeAction } from './SeizeAction.ts';

/** To make the circle in which he is converted. */
export class MoveToTransAction extends SeizeAction {
  protected readonly target = this.slot(BTDataName.fallTarget);

  protected takeSkill() {
    return this.entity.skillSystem.getTransSkill();
  }
}
