import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';

/** The portraits of all owned skins, hiders first. `headIconId` is the place in this list, counted from 1. */
export function headPortraits(): string[] {
  const { roleSkins, monsterSkins } = UserData.instance;
  const rows = [...roleSkins.map(id => ConfigMgr.instance.getSkinRoleCfgById(id)), ...monsterSkins.map(id => ConfigMgr.instance.getSkinMonsterCfgById(id))];
  return rows.map(row => `headIconiii/${row?.playerHeadIcon}`);
}
