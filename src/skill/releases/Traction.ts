import type { SkillRow } from '../../services/config/rows/skills.ts';
import { GameAction } from '../../services/UmengData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SkillCounts } from '../../world/skill/SkillCounts.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { isInSector, isOnLevel } from '../reach.ts';
import { SkillRelease } from './SkillRelease.ts';

/**
 * Makes a boss tie a fallen hider to its rope, which can hold one at a time. That also happens if the leaf is
 * interrupted.
 */
export class Traction extends SkillRelease {
  protected override readonly endsWithLeaf = false;

  protected override release(row: SkillRow): void {
    this.tell(GameAction.Pulled);
    this.entity.playAniByName(row.skillAction);
    this.entity.skillSystem.setSkillTime(row.cdTime, SkillKind.Traction);
    this.after(row.operantTime, this.hook);
    this.after(row.skillActionTime, this.finish);
  }

  private hook(): void {
    const { entity, skill } = this;
    const hooked = this.hiders.find(hider => hider.stateSystem.isFall && isOnLevel(entity, hider) && isInSector(entity, skill.skillCfg, hider));
    if (hooked) {
      for (const hider of this.hiders) if (hider !== hooked) for (const { cfg } of skill.buffCfgs) hider.attrSystem.removeBuffById(cfg.id);
      for (const rope of skill.buffCfgs) hooked.attrSystem.takeBuff(rope);
      SkillCounts.current?.reach(skill);
    }
    if (this.isMainRole()) EventMgr.instance.event(EventName.UI_SHOW_TIPS, hooked ? '牵引成功' : '牵引失败');
  }
}
