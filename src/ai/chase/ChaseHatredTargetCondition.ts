import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { distanceBetween } from '../common/figures.ts';
import { BossCondition } from '../towing/BossCondition.ts';

/** How long the condition keeps its result. Only frames in which it's checked count. */
const HOLD_MS = 1000;
/** The hunted hider may be this much farther away than one in the circle, in metres. */
const ADVANCE = 1.5;

/**
 * Whether a boss should go on hunting instead of dealing with fallen hiders, because its target is nearer or the fallen
 * ones can't get away.
 */
export class ChaseHatredTargetCondition extends BossCondition {
  private holdMs = 0;

  override check(): boolean {
    const hunted = this.entity.hatredSystem?.target;
    if (!hunted?.stateSystem.isInPlay) return false;
    if (this.holdMs > 0) {
      this.holdMs -= clock.delta;
      return true;
    }
    if (!this.fallen.value?.stateSystem.isInPlay && !this.absorbed.value?.stateSystem.isInPlay) return true;
    if (!this.prefers(hunted)) return false;
    this.holdMs = HOLD_MS;
    return true;
  }

  private prefers(hunted: BaseRoleEntity): boolean {
    const { entity, memory } = this;
    const distance = distanceBetween(entity, hunted);
    const [fallen, absorbed] = [this.fallen.value, this.absorbed.value];
    if (fallen?.stateSystem.isInPlay && distance < distanceBetween(entity, fallen)) return true;
    if (memory.getTransTargets().some(other => distance < distanceBetween(entity, other) + ADVANCE)) return true;
    return Boolean(absorbed?.stateSystem.isInPlay) && !memory.checkLeaveTrans(absorbed);
  }
}
