import { clock } from '../../engine/time/clock.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { areApart, distanceBetween } from '../common/figures.ts';

/** So long a hunter goes on backing off, if it hasn't got away sooner. Only time in which it's asked counts. */
const HOLD_MS = 1500;

/** Then it stands its ground for a while, or it would only dance round a crystal with him. */
const BOLD_MS = 3500;

interface Reach {
  /** Somebody nearer than this is too near, until he is farther off than that. */
  readonly near: number;
  readonly far: number;
}

/** Somebody is too near to a hunter for its skill. */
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

/** By how near its victim should be, and at most so much. */
export function reachOf({ skillCfg }: SkillData, near: number, mostNear = Infinity, mostFar = Infinity): Reach {
  const { predictionHitDistance: distance } = skillCfg;
  return { near: Math.min(near * distance, mostNear), far: Math.min(0.75 * distance, mostFar) };
}
