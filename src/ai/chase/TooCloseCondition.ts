import { clock } from '../../engine/time/clock.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { areApart, distanceBetween } from '../common/figures.ts';

/** The longest time for which a hunter backs off. Only frames in which the condition is checked count. */
const HOLD_MS = 1500;

/** The shortest time between two retreats. With a shorter one, the hunter and its victim would circle around a crystal. */
const BOLD_MS = 3500;

interface Reach {
  /** A figure closer than `near` is too close, until it's farther away than `far`. */
  readonly near: number;
  readonly far: number;
}

/** Whether a hunter's victim is too close for its skill. */
export abstract class TooCloseCondition extends EntityCondition {
  private holdMs = 0;
  private boldUntil = 0;

  protected abstract readonly victim: BaseRoleEntity | null | undefined;
  protected abstract reach(): Reach | undefined;

  override check(): boolean {
    const { victim } = this;
    const reach = victim && this.reach();
    if (!reach) return false;
    const distance = distanceBetween(this.entity, victim);
    if (this.holdMs <= 0) {
      const isTooClose = distance < reach.near && clock.currTimer >= this.boldUntil && !areApart(this.entity, victim);
      if (!isTooClose) return false;
      this.holdMs = HOLD_MS;
      this.boldUntil = clock.currTimer + BOLD_MS;
      return true;
    }
    this.holdMs -= clock.delta;
    if (distance > reach.far) this.holdMs = 0;
    return distance <= reach.far;
  }
}

/**
 * The distances for a skill, computed from the distance in its row. `near` and `far` are never larger than `mostNear`
 * and `mostFar`.
 */
export function reachOf({ skillCfg }: SkillData, near: number, mostNear = Infinity, mostFar = Infinity): Reach {
  const { predictionHitDistance: distance } = skillCfg;
  return { near: Math.min(near * distance, mostNear), far: Math.min(0.75 * distance, mostFar) };
}
