import { EntityCondition } from '../../world/tree/EntityCondition.ts';

/** Always so. */
export class TrueCondition extends EntityCondition {}
