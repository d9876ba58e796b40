import { BossCondition } from './BossCondition.ts';

/** Somebody is on the rope, and there is a circle to drag him to. */
export class HasTracTargetCondition extends BossCondition {
  override check(): boolean {
    return this.towed.value !== null && this.hasCircle;
  }
}
