import { StepAwayAction } from './StepAwayAction.ts';

/** Off whom it wants to tow. */
export class BackOffFromTracTargetAction extends StepAwayAction {}
