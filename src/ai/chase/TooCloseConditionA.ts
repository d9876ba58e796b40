import { reachOf, TooCloseCondition } from './TooCloseCondition.ts';

/** Whether the target is too close for a normal blow, while no skill is chosen. */
export class TooCloseConditionA extends TooCloseCondition {
  protected get victim() {
    return this.entity.hatredSystem?.target;
  }

  protected reach() {
    const [attack] = this.entity.skillSystem.skills;
    return attack && reachOf(attack, 0.3);
  }
}
