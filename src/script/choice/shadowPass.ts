import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { UserData } from '../../services/UserData.ts';

/** Who has one may play the hunter once. */
const SHADOW_PASS = 50;

const price = (): number => Number(ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'bossExpendTrafficPermit') ?? 1);

export function canHunt(): boolean {
  return UserData.instance.getPropNum(SHADOW_PASS) > 0;
}

export function payForHunt(): void {
  UserData.instance.reduceProp(SHADOW_PASS, price());
}
