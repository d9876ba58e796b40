import { OwnSkill } from './OwnSkill.ts';

/** Makes all hiders faster that are on their feet, at any distance. */
export class CrimsonSummer extends OwnSkill {
  protected override readonly worksLate = true;

  protected override work(): boolean {
    const upright = this.hiders.filter(({ stateSystem }) => stateSystem.isUp);
    return this.spread(this.skill.buffCfgs, upright) > 0;
  }
}
