import { StepAwayAction } from './StepAwayAction.ts';

/** Off whom it wants to convert. */
export class BackOffFromFallTargetAction extends StepAwayAction {}
