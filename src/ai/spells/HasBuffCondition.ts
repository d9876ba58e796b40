import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** It has a buff that lets it do nothing. */
export class HasBuffCondition extends EntityCondition {
  override check(): boolean {
    return this.entity.attrSystem.forcedClip !== undefined;
  }
}
