import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BossCondition } from './BossCondition.ts';

/** Somebody should be towed to the circle: who lies elsewhere, or would get out of it in time. */
export class SelectTracTargetCondition extends BossCondition {
  override check(): boolean {
    if (!this.hasCircle) return false;
    const { candidate } = this;
    // Whoever has got up, fled or died meanwhile is let go.
    if (!candidate.value?.stateSystem.isDown) candidate.value = this.find();
    return candidate.value !== null;
  }

  private find(): BaseRoleEntity | null {
    if (this.absorbed.value && this.memory.checkLeaveTrans(this.absorbed.value)) return this.absorbed.value;
    return this.fallen.value?.stateSystem.isHelpless ? this.fallen.value : null;
  }
}
