import { BackOffAction } from './BackOffAction.ts';

/** A hunter steps back from its target to make room for its chosen skill. */
export class SkillBackOffAction extends BackOffAction {}
