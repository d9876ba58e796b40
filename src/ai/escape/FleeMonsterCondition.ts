import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { hunterOf } from '../common/figures.ts';

/**
 * Whether a hider flees from a hunter. When the hunter has lost it, the hider still flees until it's hidden or has a
 * teammate to rescue.
 */
export class FleeMonsterCondition extends EntityCondition {
  protected readonly hunters = this.slot(BTDataName.MonsterCampEntities);
  protected readonly fallen = this.slot(BTDataName.TreatTarget);

  override check(): boolean {
    const { stateSystem, skillSystem, memorySystem } = this.entity;
    const memory = memorySystem!;
    if (this.isFearless) return false;
    if (stateSystem.isBraveExit || this.fallen.value) {
      memory.beHatredOriginMonster = null;
      return false;
    }
    const hunter = stateSystem.isDrink ? undefined : this.hunter;
    if (hunter) memory.beHatredOriginMonster = hunter;
    else if (this.isSafe) memory.beHatredOriginMonster = null;
    return memory.beHatredOriginMonster !== null && !skillSystem.isuseSkillEscape;
  }

  protected get isFearless(): boolean {
    return !this.entity.attrSystem.canEscape;
  }

  protected get hunter(): BaseRoleEntity | undefined {
    return hunterOf(this.entity, this.hunters.value!);
  }

  protected get isSafe(): boolean {
    return this.entity.stateSystem.isHide;
  }
}
