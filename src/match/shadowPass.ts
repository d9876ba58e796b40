import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { SHADOW_PASS } from '../services/config/knownGoods.ts';
import { UserData } from '../services/UserData.ts';

const price = (): number => ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'bossExpendTrafficPermit') ?? 1;

export function canHunt(): boolean {
  return UserData.instance.getPropNum(SHADOW_PASS) > 0;
}

export function payForHunt(): void {
  UserData.instance.reduceProp(SHADOW_PASS, price());
}
