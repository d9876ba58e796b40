import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Whether a figure has a buff that prevents everything else. */
export class HasBuffCondition extends EntityCondition {
  override check(): boolean {
    return this.entity.attrSystem.forcedClip !== undefined;
  }
}
