import { FleeUseSkillAction } from './FleeUseSkillAction.ts';

/** The same before a rescue. */
export class RescueUseSkillAction extends FleeUseSkillAction {}
