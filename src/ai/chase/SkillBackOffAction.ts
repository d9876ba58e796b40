import { BackOffAction } from './BackOffAction.ts';

/** Makes a hunter step back from its target, because it's too close for the chosen skill. */
export class SkillBackOffAction extends BackOffAction {}
