import { StepAwayAction } from './StepAwayAction.ts';

/** Makes a boss step away from the fallen hider that it wants to tow. */
export class BackOffFromTracTargetAction extends StepAwayAction {}
