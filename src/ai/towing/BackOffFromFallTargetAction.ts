import { StepAwayAction } from './StepAwayAction.ts';

/** Makes a boss step away from the fallen hider that it wants to convert. */
export class BackOffFromFallTargetAction extends StepAwayAction {}
