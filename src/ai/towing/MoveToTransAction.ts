import { BTDataName } from '../../world/tree/BTDataName.ts';
import { SeizeAction } from './SeizeAction.ts';

/** Makes a boss go to a fallen hider and create the circle that converts it. */
export class MoveToTransAction extends SeizeAction {
  protected readonly target = this.slot(BTDataName.fallTarget);

  protected takeSkill() {
    return this.entity.skillSystem.getTransSkill();
  }
}
