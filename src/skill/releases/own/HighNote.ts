import { OwnSkill } from './OwnSkill.ts';

/** Makes its user faster, and prevents all monsters from hearing anybody else. */
export class HighNote extends OwnSkill {
  protected override work(): boolean {
    const [haste, taunt] = this.skill.selfBuffCfgs;
    this.spread(haste ? [haste] : [], [this.entity]);
    const monsters = this.match.monsterCampEntities.filter(({ checkOb }) => checkOb);
    const taunted = this.spread(taunt ? [taunt] : [], monsters);
    this.entity.gameInfo.contain += taunted;
    return taunted > 0;
  }
}
