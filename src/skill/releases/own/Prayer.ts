import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { isNear } from '../../reach.ts';
import { OwnSkill } from './OwnSkill.ts';

/** Removes harmful buffs from hiders nearby, including fallen ones. */
export class Prayer extends OwnSkill {
  protected override release(row: SkillRow): void {
    super.release(row);
    this.leaveEffect(row.releaseEffect);
  }

  protected override work({ tiggerDistance }: SkillRow): boolean {
    const { entity, skill } = this;
    const near = this.hiders.filter(hider => hider.stateSystem.isInPlay && isNear(entity, hider, tiggerDistance));
    const held = () => near.reduce((sum, { attrSystem }) => sum + attrSystem.buffs.length, 0);
    const before = held();
    for (const { attrSystem } of near) for (const buff of skill.buffCfgs) attrSystem.takeBuff(buff);
    return held() < before + near.length * skill.buffCfgs.length;
  }
}
