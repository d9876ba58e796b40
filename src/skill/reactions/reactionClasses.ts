import type { Constructor } from '../../engine/core/classes.ts';
import type { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { shared } from '../shared.ts';
import { Flinch } from './Flinch.ts';
import { KnockBack } from './KnockBack.ts';

/** How a figure reacts to being hit, by the id of the skill. */
export const reactionClasses: Readonly<Record<number, Constructor<BaseRoleAction>>> = {
  ...shared(KnockBack, 201, 203, 205, 206, 208),
  ...shared(KnockBack, 200101, 200201, 200301, 200401, 200501, 200601, 200801),
  ...shared(KnockBack, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
  ...shared(KnockBack, 800101, 800201, 800301, 800401, 800501, 800601, 800701, 800801, 800901, 801001, 801101, 801201, 801301, 801401, 801501),
  ...shared(Flinch, 30301, 30302, 30303),
};
