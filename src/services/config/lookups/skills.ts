import { ConfigTables } from '../ConfigTables.ts';
import { GameIIIPath, pictureUrl, prefabUrl } from '../resourcePaths.ts';
import type { TableStore } from '../TableStore.ts';
import { stackBuff } from './stackBuff.ts';

type Id = number | string;

/** Skills with their effects, buffs and bullets. Effects without a name are ignored. */
export function skillLookups(tables: TableStore) {
  const skill = (id: Id) => tables.getCfgByKey(ConfigTables.skill, id);
  const buff = (id: Id) => tables.getCfgByKey(ConfigTables.buff, id);
  const bullet = (id: Id) => tables.getCfgByKey(ConfigTables.bullet, id);
  const effectUrl = (name: string | undefined) => (name ? prefabUrl(name) : '');

  return {
    getSkillById: skill,
    getBuffCfgById: buff,
    getBulletCfg: bullet,
    getEffectCfgById: (id: Id) => tables.getCfgByKey(ConfigTables.effect, id),

    getSkillReleaseEffectNameById: (id: Id) => skill(id)?.releaseEffect ?? '',
    getSkillperformEffectNameById: (id: Id) => skill(id)?.performEffect ?? '',
    getSkillHitEffectNameById: (id: Id) => skill(id)?.hitEffect ?? '',
    getbuffStartEffectNameById: (id: Id) => buff(id)?.buffStartEffect ?? '',
    getbuffEndEffectNameById: (id: Id) => buff(id)?.buffEndEffect ?? '',
    getBuffEffectName: (id: Id) => buff(id)?.specialEffects ?? '',
    getBulletEffectNameById: (id: Id) => bullet(id)?.bulletSpecialEffects ?? '',

    getSkillReleaseEffectUrlById: (id: Id) => effectUrl(skill(id)?.releaseEffect),
    getSkillperformEffectUrlById: (id: Id) => effectUrl(skill(id)?.performEffect),
    getSkillHitEffectUrlById: (id: Id) => effectUrl(skill(id)?.hitEffect),
    getbuffStartEffectUrlById: (id: Id) => effectUrl(buff(id)?.buffStartEffect),
    getbuffEndEffectUrlById: (id: Id) => effectUrl(buff(id)?.buffEndEffect),
    getBuffEffectUrl: (id: Id) => effectUrl(buff(id)?.specialEffects),
    getBulletEffectNameUrlById: (id: Id) => effectUrl(bullet(id)?.bulletSpecialEffects),

    getSkillIconById: (id: Id) => pictureUrl(GameIIIPath, skill(id)?.skillIcon),

    /** What happens to a figure's buffs when it gets a new one. */
    getbuffEffect: (currentIds: readonly number[], newId: number) => stackBuff(tables, currentIds, newId),
  };
}
