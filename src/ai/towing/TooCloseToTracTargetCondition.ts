import { BTDataName } from '../../world/tree/BTDataName.ts';
import { reachOf, TooCloseCondition } from '../chase/TooCloseCondition.ts';

/** Whether a boss stands too close to the hider that it wants to tow. */
export class TooCloseToTracTargetCondition extends TooCloseCondition {
  private readonly candidate = this.slot(BTDataName.PretracTarget);

  protected get victim() {
    return this.candidate.value;
  }

  protected reach() {
    const [traction] = this.entity.skillSystem.tractionskills;
    return traction && reachOf(traction, 0.4, 0.8, 3);
  }
}
