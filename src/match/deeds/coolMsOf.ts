import { ConfigMgr } from '../../services/config/ConfigMgr.ts';

/** The cooldown of a skill's button. */
export const coolMsOf = (skill: number | undefined): number => (skill === undefined ? 0 : (ConfigMgr.instance.getSkillById(skill)?.cdTime ?? 0));
