import type { Constructor } from '../../engine/core/classes.ts';
import type { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** How a figure reacts to being hit, by the id of the skill. */
export const reactionClasses: Readonly<Record<number, Constructor<BaseRoleAction>>> = {};
