import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Always true. */
export class TrueCondition extends EntityCondition {}
