import type { SkillRow } from '../../services/config/rows/skills.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { SkillCounts } from '../../world/skill/SkillCounts.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { SkillRelease } from './SkillRelease.ts';

const CALL_MS = 1000;

/** Pulls the strings that the boss's blows have left on hiders, which makes them come to it. */
export class PuppetCall extends SkillRelease {
  protected override release({ cdTime }: SkillRow): void {
    if (this.hiders.some(({ attrSystem }) => attrSystem.hasBuff(BuffId.PuppetString))) SkillCounts.current?.reach(this.skill);
    EventMgr.instance.event(EventName.BossControl);
    this.entity.skillSystem.setSkillTime(cdTime, SkillKind.Gift);
    this.after(CALL_MS, this.finish);
  }
}
