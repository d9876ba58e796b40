import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { GameAction } from '../../../services/UmengData.ts';
import type { BaseRoleEntity } from '../../../world/entity/BaseRoleEntity.ts';
import type { BuffData } from '../../../world/skill/BuffData.ts';
import { SkillCounts } from '../../../world/skill/SkillCounts.ts';
import { BTDataName } from '../../../world/tree/BTDataName.ts';
import { SkillRelease } from '../SkillRelease.ts';

const RECOVERY_MS = 100;
const EFFECT_MS = 2600;
/**
 * The time after each of these skills in which an AI hider doesn't flee, in milliseconds. After `CLOAK` it also stands
 * still during that time.
 */
const SAFE_MS: Readonly<Record<number, number>> = { 700101: 15000, 700201: 15000, 700301: 15000, 701001: 5000, 701101: 5000, 701401: 5000, 701501: 5000 };
const CLOAK = 700201;

/**
 * The base class of the hiders' own skills. Once started, a skill takes effect even if the leaf is interrupted, as long
 * as the hider is in play.
 */
export class OwnSkill extends SkillRelease {
  protected override readonly chosen = this.slot(BTDataName.roleSelfSkill);
  protected override readonly endsWithLeaf: boolean = false;
  /** Whether the skill takes effect at the end of the animation instead of in the middle. */
  protected readonly worksLate: boolean = false;

  /** Applies the skill, and returns whether that had any effect. */
  protected work(_row: SkillRow): boolean {
    const { attrSystem } = this.entity;
    const { selfBuffCfgs } = this.skill;
    if (selfBuffCfgs.some(({ cfg }) => attrSystem.hasBuff(cfg.id))) return false;
    for (const buff of selfBuffCfgs) attrSystem.takeBuff(buff);
    return true;
  }

  protected override release(row: SkillRow): void {
    const { entity } = this;
    this.tell(GameAction.UsedSkill);
    entity.resetAni();
    entity.playAniByName(row.skillAction);
    this.takeSteps(
      [row.attackForwardTime, () => entity.skillSystem.setSelfSkillCdByKey(row.cdTime, row.id)],
      [row.operantTime, () => this.worksLate || this.takeEffect(row)],
      [this.busyMs(row) - row.operantTime, () => this.wrapUp(row)],
    );
  }

  /** The time for which its user stands still. */
  protected busyMs({ skillActionTime }: SkillRow): number {
    return skillActionTime + RECOVERY_MS;
  }

  private takeEffect(row: SkillRow): void {
    if (this.entity.stateSystem.isInPlay && this.work(row)) SkillCounts.current?.reach(this.skill);
  }

  protected wrapUp(row: SkillRow): void {
    if (this.worksLate) this.takeEffect(row);
    const safeMs = SAFE_MS[row.id];
    if (safeMs) this.entity.skillSystem.setSelfScape(safeMs);
    if (safeMs && row.id === CLOAK) this.entity.skillSystem.setCangni(safeMs);
    this.finish();
  }

  /** Shows an effect at the user's present position. It doesn't move with the user. */
  protected leaveEffect(name: string): void {
    this.mapMgr.showEffectForTimeByName(name, this.entity.sp.transform.position, EFFECT_MS);
  }

  /** Gives the skill's buffs to all figures that have none of them yet. Returns how many those were. */
  protected spread(buffs: readonly BuffData[], holders: readonly BaseRoleEntity[]): number {
    const others = holders.filter(({ attrSystem }) => !buffs.some(({ cfg }) => attrSystem.hasBuff(cfg.id)));
    for (const { attrSystem } of others) for (const buff of buffs) attrSystem.takeBuff(buff);
    return others.length;
  }
}
