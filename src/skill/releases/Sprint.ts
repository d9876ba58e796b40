import type { SkillRow } from '../../services/config/rows/skills.ts';
import { GameAction } from '../../services/UmengData.ts';
import { SkillRelease } from './SkillRelease.ts';

/** Makes the player faster for a while, and interrupts what every hunter is doing. */
export class Sprint extends SkillRelease {
  protected override release(row: SkillRow): void {
    this.tell(GameAction.UsedSkill);
    this.after(row.attackForwardTime + row.operantTime, this.start);
  }

  private start(): void {
    this.skill.isEffect = true;
    this.entity.skillSystem.beAttack(this.skill.clone());
    for (const { bttree } of this.match.monsterCampEntities) {
      bttree.database.getDataByName('AbsortTarget')?.bttree.reset();
      bttree.reset();
    }
    this.finish();
  }
}
