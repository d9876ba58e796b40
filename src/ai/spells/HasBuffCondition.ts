import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** A figure has a buff under which it can do nothing else. */
export class HasBuffCondition extends EntityCondition {
  override check(): boolean {
    return this.entity.attrSystem.forcedClip !== undefined;
  }
}
