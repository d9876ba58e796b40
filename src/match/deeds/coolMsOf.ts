import { ConfigMgr } from '../../services/config/ConfigMgr.ts';

/** How long a skill's button rests. */
export const coolMsOf = (skill: number | undefined): number => (skill === undefined ? 0 : (ConfigMgr.instance.getSkillById(skill)?.cdTime ?? 0));
