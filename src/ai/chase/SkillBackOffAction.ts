import { BackOffAction } from './BackOffAction.ts';

/** The same, for the skill that it has chosen. */
export class SkillBackOffAction extends BackOffAction {}
