import { BossCondition } from './BossCondition.ts';

/** Whether the boss has a hider on its rope, and a circle to pull it to. */
export class HasTracTargetCondition extends BossCondition {
  override check(): boolean {
    return this.towed.value !== null && this.hasCircle;
  }
}
