import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BossCondition } from './BossCondition.ts';

/** Whether a hider should be towed to the circle, because it lies somewhere else or would get out in time. */
export class SelectTracTargetCondition extends BossCondition {
  override check(): boolean {
    if (!this.hasCircle) return false;
    const { candidate } = this;
    // Clears a candidate that has got up, fled or died, or that the circle will convert anyway.
    if (!candidate.value || !this.needsRope(candidate.value)) candidate.value = [this.absorbed.value, this.fallen.value].find(hider => hider && this.needsRope(hider)) ?? null;
    return candidate.value !== null;
  }

  private needsRope(hider: BaseRoleEntity): boolean {
    return hider.stateSystem.isHelpless || this.memory.checkLeaveTrans(hider);
  }
}
