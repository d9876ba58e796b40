import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { distanceBetween, nearestTo } from '../common/figures.ts';
import { FleeMonsterCondition } from './FleeMonsterCondition.ts';

/** Metres. Whoever hears the hunter farther off goes on with his work. */
const NEAR = 10;
/** Whoever has got so far away runs on for a while before he goes back to it: he'd turn to and fro at the edge. */
const SHAKEN_OFF = 12;
const RUNS_ON_MS = 2500;
/** After a blow. */
const STARTLED_MS = 2500;
/** Share of their health. With so little left the fearless run too. */
const HARDLY_ALIVE = 0.35;

/** The same where the player hunts. There they lose no time by hiding from somebody far off, and nobody works on under his blows. */
export class FleePlayerCondition extends FleeMonsterCondition {
  private lastNear = -Infinity;

  override check(): boolean {
    const { striker } = this;
    const { memorySystem, skillSystem } = this.entity;
    if (striker) {
      memorySystem!.beHatredOriginMonster = striker;
      skillSystem.isuseSkillEscape = false; // it didn't help
      this.fallen.value = null; // somebody else may come for him meanwhile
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

  /** Whoever has just struck it, unless it bears that. */
  private get striker(): BaseRoleEntity | undefined {
    const { attrSystem, roleData, stateSystem } = this.entity;
    if (stateSystem.isHide || stateSystem.isBraveExit || clock.currTimer - stateSystem.feltUntil > STARTLED_MS) return undefined;
    if (!attrSystem.canEscape && roleData.HP > roleData.MaxHP * HARDLY_ALIVE) return undefined;
    return nearestTo(this.entity, this.hunters.value!.filter(({ isPause, sp }) => !isPause && sp.active));
  }
}
