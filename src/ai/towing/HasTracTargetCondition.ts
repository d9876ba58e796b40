import { BossCondition } from './BossCondition.ts';

/** A hider is on the rope, and there is a circle to drag it to. */
export class HasTracTargetCondition extends BossCondition {
  override check(): boolean {
    return this.towed.value !== null && this.hasCircle;
  }
}
