import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { distanceBetween, nearestTo } from '../common/figures.ts';
import { FleeMonsterCondition } from './FleeMonsterCondition.ts';

/** Metres. Hiders go on with their work while the hunter is farther away than this. */
const NEAR = 10;
/** Once this far away, a hider flees for `RUNS_ON_MS` more, so that it doesn't turn to and fro at the edge. */
const SHAKEN_OFF = 12;
const RUNS_ON_MS = 2500;
/** How long after a blow a hider flees from whoever struck it. */
const STARTLED_MS = 2500;
/** Share of its health below which even a fearless hider flees from a blow. */
const HARDLY_ALIVE = 0.35;

/** `FleeMonsterCondition` for matches in which the player hunts: hiders ignore a hunter who is far away, but always flee after a blow. */
export class FleePlayerCondition extends FleeMonsterCondition {
  private lastNear = -Infinity;

  override check(): boolean {
    const { striker } = this;
    const { memorySystem, skillSystem } = this.entity;
    if (striker) {
      memorySystem!.beHatredOriginMonster = striker;
      skillSystem.isuseSkillEscape = false; // it didn't help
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

  /** The hunter that has just struck it. Undefined if it doesn't flee from that. */
  private get striker(): BaseRoleEntity | undefined {
    const { attrSystem, roleData, stateSystem } = this.entity;
    if (stateSystem.isHide || stateSystem.isBraveExit || clock.currTimer - stateSystem.feltUntil > STARTLED_MS) return undefined;
    if (!attrSystem.canEscape && roleData.HP > roleData.MaxHP * HARDLY_ALIVE) return undefined;
    return nearestTo(this.entity, this.hunters.value!.filter(({ isPause, sp }) => !isPause && sp.active));
  }
}
