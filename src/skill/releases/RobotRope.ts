import type { SkillRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { SkillCounts } from '../../world/skill/SkillCounts.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { SkillRelease } from './SkillRelease.ts';

const PAUSE_MS = 100;

/** Makes a robot tie itself to the boss that it follows. */
export class RobotRope extends SkillRelease {
  protected override readonly endsWithLeaf = false;
  private readonly followed = this.slot(BTDataName.RobotFollowBoss);

  protected override release({ skillAction, operantTime }: SkillRow): void {
    const boss = this.followed.value;
    this.entity.playAniByName(skillAction);
    this.after(PAUSE_MS + operantTime, () => this.tie(boss));
    this.after(PAUSE_MS + operantTime + PAUSE_MS, this.finish);
  }

  private tie(boss: BaseRoleEntity | null): void {
    if (!boss || boss.attrSystem.hasBuff(BuffId.RobotRope) || !this.entity.sp.active) return;
    this.entity.gameInfo.contain++;
    for (const rope of this.skill.buffCfgs) boss.attrSystem.takeBuff(rope);
    SkillCounts.current?.reach(this.skill);
  }
}
