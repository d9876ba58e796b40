import { FleeUseSkillAction } from '../escape/FleeUseSkillAction.ts';

/** An AI hider uses its own skill before a rescue. */
export class RescueUseSkillAction extends FleeUseSkillAction {}
