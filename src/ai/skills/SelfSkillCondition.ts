import { EntityCondition } from '../../world/tree/EntityCondition.ts';
import { readySelfSkill } from './readySelfSkill.ts';

/** Hiders with special rules for when they use their skill. */
export enum Hider {
  Leyao = 1001,
  Awu = 1003,
  Vanessa = 1006,
  Hannah = 1010,
  Morpheus = 1011,
  Wenlinsha = 1012,
  Jenny = 1013,
  Lillian = 1014,
}

/** Whether an AI hider uses its own skill now. */
export abstract class SelfSkillCondition extends EntityCondition {
  protected get isReady(): boolean {
    return readySelfSkill(this.entity) !== undefined;
  }

  protected get isUsingProp(): boolean {
    return this.entity.skillSystem.isuseskill;
  }

  /** Whether the skill would help somebody. Stores that figure as the skill's target. */
  protected isWorthIt(): boolean {
    return this.entity.skillSystem.checkSkillTarget();
  }

  protected isOneOf(...hiders: readonly Hider[]): boolean {
    return hiders.includes(this.entity.roleData.cfg.id);
  }
}
