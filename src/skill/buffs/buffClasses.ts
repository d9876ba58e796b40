import type { Constructor } from '../../engine/core/classes.ts';
import type { BuffData } from '../../world/skill/BuffData.ts';

/** What lasts on a figure, by the id of its row. */
export const buffClasses: Readonly<Record<number, Constructor<BuffData>>> = {};
