import { OwnSkill } from './OwnSkill.ts';

/** Makes every hider faster who stands on his feet, wherever he is. */
export class CrimsonSummer extends OwnSkill {
  protected override readonly worksLate = true;

  protected override work(): boolean {
    const upright = this.hiders.filter(({ stateSystem }) => stateSystem.isUp);
    return this.spread(this.skill.buffCfgs, upright) > 0;
  }
}
