import { BuffId } from '../../world/skill/BuffId.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether the chosen skill is the given one. A figure that is bound by the thunder chain loses its choice instead. */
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
    if (attrSystem.hasBuff(BuffId.Chained)) {
      this.selected.value = null;
      skillSystem.isAutoSelSkill = true;
      return false;
    }
    return this.selected.value?.skillCfg.id === this.skillId;
  }
}
