import type { SkillRow } from '../../services/config/rows/skills.ts';
import type { GameAction } from '../../services/UmengData.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { SkillCounts } from '../../world/skill/SkillCounts.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import type { Slot } from '../../world/tree/Slot.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { HeldEffect } from '../HeldEffect.ts';

/**
 * Base class for the leaves that use a chosen skill. The leaf runs until the `chosen` slot is empty, no matter which
 * code empties it.
 */
export abstract class SkillRelease extends TimedAction {
  protected readonly chosen: Slot<'SelSkill'> | Slot<'roleSelfSkill'> = this.slot(BTDataName.SelSkill);
  protected readonly releaseEffect = new HeldEffect();
  protected skill!: SkillData;

  /** Starts the skill and schedules its steps. */
  protected abstract release(row: SkillRow): void;

  /**
   * Ends the present use if the slot already holds another use of the same skill, which then starts in this frame. That
   * happens if the player taps between the end of a use and the next frame.
   */
  protected override doEvaluate(): boolean {
    if (this.isRunning && this.chosen.value !== this.skill) this.clear();
    return true;
  }

  override enter(): void {
    this.skill = this.chosen.value!;
    SkillCounts.current?.use(this.skill);
    this.release(this.skill.skillCfg);
  }

  override exit(): void {
    this.entity.skillSystem.isAutoSelSkill = !this.isMainRole();
    this.releaseEffect.end();
    this.finish();
  }

  /** Empties the slot, unless another skill has been chosen by then. */
  protected finish(): void {
    if (this.chosen.value === this.skill) this.chosen.value = null;
  }

  protected get hiders(): readonly BaseRoleEntity[] {
    return this.match.playerCampEntities;
  }

  protected tell(action: GameAction, result?: number): void {
    if (this.isMainRole()) this.umengData(action, this.entity.roleData.skinCfg.id, result);
  }
}
