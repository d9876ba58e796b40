import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BossCondition } from './BossCondition.ts';

/** Somebody should be towed to the circle: who lies elsewhere, or would get out of it in time. */
export class SelectTracTargetCondition extends BossCondition {
  override check(): boolean {
    if (!this.hasCircle) return false;
    const { candidate } = this;
    // Whoever has got up, fled or died meanwhile is let go, and whom the circle will finish by itself.
    if (!candidate.value || !this.needsRope(candidate.value)) candidate.value = [this.absorbed.value, this.fallen.value].find(hider => hider && this.needsRope(hider)) ?? null;
    return candidate.value !== null;
  }

  private needsRope(hider: BaseRoleEntity): boolean {
    return hider.stateSystem.isHelpless || this.memory.checkLeaveTrans(hider);
  }
}
