import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { distanceBetween, nearestTo } from '../common/figures.ts';
import { FleeMonsterCondition } from './FleeMonsterCondition.ts';

/** Hiders continue their work while the hunter is farther away than this, in metres. */
const NEAR = 10;
/** At this distance a hider flees for `RUNS_ON_MS` more, so that it doesn't turn back at once. */
const SHAKEN_OFF = 12;
const RUNS_ON_MS = 2500;
/** The time for which a hider flees from a hunter that has hit it. */
const STARTLED_MS = 2500;
/** A hider with less than this share of its health flees from every blow, even a fearless one. */
const HARDLY_ALIVE = 0.35;

/**
 * Like `FleeMonsterCondition`, for matches in which the player hunts: hiders ignore a hunter who is far away, but
 * always flee after a blow.
 */
export class FleePlayerCondition extends FleeMonsterCondition {
  private lastNear = -Infinity;

  override check(): boolean {
    const { striker } = this;
    const { memorySystem, skillSystem } = this.entity;
    if (striker) {
      memorySystem!.beHatredOriginMonster = striker;
      skillSystem.isuseSkillEscape = false; // the skill didn't help, so it may be used again
      this.fallen.value = null; // leaves the rescue to others
    }
    const pursuer = memorySystem!.beHatredOriginMonster;
    if (pursuer && distanceBetween(pursuer, this.entity) <= SHAKEN_OFF) this.lastNear = clock.currTimer;
    return super.check();
  }

  protected override get isFearless(): boolean {
    return super.isFearless && this.entity.memorySystem!.beHatredOriginMonster === null;
  }

  protected override get hunter(): BaseRoleEntity | undefined {
    const hunter = super.hunter;
    return hunter && distanceBetween(hunter, this.entity) <= NEAR ? hunter : undefined;
  }

  protected override get isSafe(): boolean {
    return super.isSafe || clock.currTimer - this.lastNear > RUNS_ON_MS;
  }

  /** The hunter that has just hit this hider. Undefined if the hider doesn't flee from the blow. */
  private get striker(): BaseRoleEntity | undefined {
    const { attrSystem, roleData, stateSystem } = this.entity;
    if (stateSystem.isHide || stateSystem.isBraveExit || clock.currTimer - stateSystem.reactedUntil > STARTLED_MS) return undefined;
    if (!attrSystem.canEscape && roleData.HP > roleData.MaxHP * HARDLY_ALIVE) return undefined;
    return nearestTo(this.entity, this.hunters.value!.filter(({ isPause, sp }) => !isPause && sp.active));
  }
}
