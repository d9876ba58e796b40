import { OwnSkill } from './OwnSkill.ts';

/** Slows down all monsters in play, at any distance. */
export class DeepWinter extends OwnSkill {
  protected override readonly worksLate = true;

  protected override work(): boolean {
    const { entity, skill } = this;
    const slowed = this.spread(skill.buffCfgs, this.match.monsterCampEntities.filter(({ isPause }) => !isPause));
    entity.gameInfo.contain += slowed;
    for (const buff of skill.selfBuffCfgs) entity.attrSystem.takeBuff(buff);
    return slowed > 0;
  }
}
