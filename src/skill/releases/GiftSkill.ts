import { Vector3 } from '../../engine/math/Vector3.ts';
import type { SkillRow } from '../../services/config/rows/skills.ts';
import { GameAction } from '../../services/UmengData.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { playSound } from '../reach.ts';
import { SkillRelease } from './SkillRelease.ts';

/** Skills whose use by the player is reported to analytics. */
const TOLD = [201, 203, 208];
const EFFECT_MS = 3000;

const place = new Vector3();

/** A boss's special skill: plays an animation, and takes effect at a certain moment of it. */
export abstract class GiftSkill extends SkillRelease {
  /** How long the skill continues after its animation, in milliseconds. */
  protected readonly restMs: number = 0;

  protected abstract work(row: SkillRow): void;

  /** Writes the starting position of the skill's effect to `out`. */
  protected placeEffect(out: Vector3): void {
    out.copy(this.entity.sp.transform.position);
  }

  protected override release(row: SkillRow): void {
    if (TOLD.includes(row.id)) this.tell(GameAction.UsedSkill);
    playSound(this.entity, row.attackSound, row.attackSoundDelayTime);
    this.entity.skillSystem.setSkillTime(row.cdTime, SkillKind.Gift);
    this.takeSteps(
      [row.attackForwardTime, this.swing],
      [row.operantTime, () => this.work(row)],
      [row.skillActionTime - row.operantTime + row.attackbackTime + this.restMs, this.finish],
    );
  }

  private swing(): void {
    const { skillAction, releaseEffect } = this.skill.skillCfg;
    this.entity.playAniByName(skillAction);
    this.placeEffect(place);
    this.releaseEffect.hang(this.mapMgr, releaseEffect, this.entity.sp, { at: place, ms: EFFECT_MS });
  }
}
