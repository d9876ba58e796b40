import { OwnSkill } from './OwnSkill.ts';

/** Makes her faster, and every monster hear nothing but her. */
export class HighNote extends OwnSkill {
  protected override work(): boolean {
    const [haste, taunt] = this.skill.selfBuffCfgs;
    this.spread(haste ? [haste] : [], [this.entity]);
    const monsters = this.match.monsterCampEntities.filter(({ sp }) => sp.active);
    const taunted = this.spread(taunt ? [taunt] : [], monsters);
    this.entity.gameInfo.contain += taunted;
    return taunted > 0;
  }
}
