import { FleeUseSkillAction } from '../escape/FleeUseSkillAction.ts';

/** Lets an AI hider use its own skill before a rescue. */
export class RescueUseSkillAction extends FleeUseSkillAction {}
