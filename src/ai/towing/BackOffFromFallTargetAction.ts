import { StepAwayAction } from './StepAwayAction.ts';

/** A boss steps away from the fallen hider that it wants to convert. */
export class BackOffFromFallTargetAction extends StepAwayAction {}
