import type { Constructor } from '../../engine/core/classes.ts';
import type { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';

/** How a skill is used, by its id. */
export const releaseClasses: Readonly<Record<number, Constructor<BaseRoleAction>>> = {};
