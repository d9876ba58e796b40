import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { TURN, turnTo } from '../../../world/entity/facing.ts';
import { bulletOf } from '../../managers/LeftThings.ts';
import { Trap70080101System } from '../../managers/Trap70080101System.ts';
import { OwnSkill } from './OwnSkill.ts';

/** Heals everybody near its user for a while. Unlike other own skills, it can be interrupted. */
export class HealingAura extends OwnSkill {
  protected override readonly endsWithLeaf = true;

  protected override busyMs({ skillActionTime }: SkillRow): number {
    return skillActionTime;
  }

  protected override work(): boolean {
    const { attrSystem, skillSystem, sp } = this.entity;
    if (!this.isMainRole() && skillSystem.skillTarget) turnTo(sp.transform, skillSystem.skillTarget.transform.position, TURN);
    const { bulletSpecialEffects: name } = bulletOf(this.skill);
    const aura = this.mapMgr.showEffectByName(name, sp.transform.position, sp.transform.rotationEuler);
    for (const buff of this.skill.selfBuffCfgs) attrSystem.takeBuff(buff);
    Trap70080101System.instance.CreateInfo(aura, this.skill);
    return true;
  }
}
