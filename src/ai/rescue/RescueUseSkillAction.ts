import { FleeUseSkillAction } from '../escape/FleeUseSkillAction.ts';

/** The same before a rescue. */
export class RescueUseSkillAction extends FleeUseSkillAction {}
