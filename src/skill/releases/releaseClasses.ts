import type { Constructor } from '../../engine/core/classes.ts';
import type { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { shared } from '../shared.ts';
import { BulletAttack } from './BulletAttack.ts';
import { Conversion } from './Conversion.ts';
import { NormalAttack } from './NormalAttack.ts';
import { Traction } from './Traction.ts';

/** How a skill is used, by its id. */
export const releaseClasses: Readonly<Record<number, Constructor<BaseRoleAction>>> = {
  // Bosses, minions and puppets
  ...shared(NormalAttack, 200101, 200201, 200301, 200501, 200801),
  ...shared(NormalAttack, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
  ...shared(NormalAttack, 800101, 800201, 800301, 800401, 800501, 800601, 800701, 800801, 800901, 801001, 801101, 801201, 801301, 801401, 801501),
  ...shared(BulletAttack, 200401, 200601),
  ...shared(Conversion, 200102, 200202, 200302, 200402, 200502, 200602, 200702, 200802, 200902, 201002, 201102),
  ...shared(Traction, 200103, 200203, 200303, 200403, 200503, 200603, 200703, 200803, 200903, 201003, 201103),
};
