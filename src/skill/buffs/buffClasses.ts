import type { Constructor } from '../../engine/core/classes.ts';
import type { BuffData } from '../../world/skill/BuffData.ts';
import { shared } from '../shared.ts';
import { BossRope } from './BossRope.ts';

/** What lasts on a figure, by the id of its row. */
export const buffClasses: Readonly<Record<number, Constructor<BuffData>>> = {
  ...shared(BossRope, 200103001, 200203001, 200303001, 200403001, 200503001, 200603001, 200703001, 200803001, 200903001, 201003001, 201103001),
};
