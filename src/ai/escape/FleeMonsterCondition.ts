import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { hunterOf } from '../common/figures.ts';

/** A hider flees, and goes on fleeing from a hunter who has lost it, until it's hidden or has something braver to do. */
export class FleeMonsterCondition extends EntityCondition {
  private readonly hunters = this.slot(BTDataName.MonsterCampEntities);
  private readonly fallen = this.slot(BTDataName.TreatTarget);

  override check(): boolean {
    const { attrSystem, stateSystem, skillSystem, memorySystem } = this.entity;
    const memory = memorySystem!;
    if (!attrSystem.canEscape) return false;
    if (stateSystem.isBraveExit || this.fallen.value) {
      memory.beHatredOriginMonster = null;
      return false;
    }
    const hunter = stateSystem.isDrink ? undefined : hunterOf(this.entity, this.hunters.value!);
    if (hunter) memory.beHatredOriginMonster = hunter;
    else if (stateSystem.isHide) memory.beHatredOriginMonster = null;
    return memory.beHatredOriginMonster !== null && !skillSystem.isuseSkillEscape;
  }
}
