import { StepAwayAction } from './StepAwayAction.ts';

/** A boss steps away from the fallen hider that it wants to tow. */
export class BackOffFromTracTargetAction extends StepAwayAction {}
