import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { distanceBetween } from '../common/figures.ts';
import { BossCondition } from '../towing/BossCondition.ts';

/** How long it keeps its choice. Only frames in which the condition is checked count. */
const HOLD_MS = 1000;
/** How much farther away than a hider in the circle the hunted one may be, in metres. */
const ADVANCE = 1.5;

/** A boss goes on hunting instead of dealing with fallen hiders, if its target is nearer or those can't get away. */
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
