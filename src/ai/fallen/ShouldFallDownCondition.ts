import { GameConst } from '../../shell/GameConst.ts';
import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a figure has no health left, or was knocked down by a skill. */
export class ShouldFallDownCondition extends EntityCondition {
  override check(): boolean {
    const { attrSystem, stateSystem, isMainRole } = this.entity;
    return attrSystem.healthPoint <= 0 || stateSystem.skillFall || (GameConst.falldown && !isMainRole);
  }
}
