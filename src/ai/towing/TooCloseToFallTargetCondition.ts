import { BTDataName } from '../../world/tree/BTDataName.ts';
import { reachOf, TooCloseCondition } from '../chase/TooCloseCondition.ts';

/** Whether a boss stands too close to the hider that it wants to convert. */
export class TooCloseToFallTargetCondition extends TooCloseCondition {
  private readonly fallen = this.slot(BTDataName.fallTarget);

  protected get victim() {
    return this.fallen.value;
  }

  protected reach() {
    const [conversion] = this.entity.skillSystem.transskills;
    return conversion && reachOf(conversion, 0.4, 0.8, 3);
  }
}
