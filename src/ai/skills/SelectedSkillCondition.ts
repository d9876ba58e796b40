import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whoever is chained uses no skill. */
const CHAIN_BUFF = 30304;

/** A skill has been chosen, and it's this one. Under the chain the choice is dropped. */
export abstract class SelectedSkillCondition extends EntityCondition {
  protected readonly selected;

  constructor(
    private readonly skillId: number,
    name: 'SelSkill' | 'roleSelfSkill',
  ) {
    super();
    this.selected = this.slot(BTDataName[name]);
  }

  override check(): boolean {
    const { attrSystem, skillSystem } = this.entity;
    if (attrSystem.hasBuff(CHAIN_BUFF)) {
      this.selected.value = null;
      skillSystem.isAutoSelSkill = true;
      return false;
    }
    return this.selected.value?.skillCfg.id === this.skillId;
  }
}
