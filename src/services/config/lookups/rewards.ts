import { ConfigTables } from '../ConfigTables.ts';
import type { TableStore } from '../TableStore.ts';

/** Tasks, random draws and levels, and their rewards. */
export function rewardLookups(tables: TableStore) {
  return {
    getDailysignArrCfg: () => tables.list(ConfigTables.signIn),
    getDailyTaskArr: () => tables.list(ConfigTables.dailyTask),
    getDailyTaskRewardCfg: () => tables.getMap(ConfigTables.dailyTaskReward),
    getbountyTaskArr: () => tables.list(ConfigTables.bountyTask),
    getbountyTaskReceivePhaseCfg: () => tables.getMap(ConfigTables.bountyTaskReceivePhase),

    getDivinationCfg: () => tables.getMap(ConfigTables.divination),
    getDivinationPoolCfg: (poolId: number | string) => tables.getCfgByKey(ConfigTables.divinationPool, poolId),
    getDivinationPoolControlCfg: () => tables.getMap(ConfigTables.divinationPoolControl),
    divinationRoleDebrisCfg: () => tables.getMap(ConfigTables.divinationRoleDebris),
    getPackagePoolsCfg: () => tables.getMap(ConfigTables.packagePools),
    getWelfarePropcfg: () => tables.getMap(ConfigTables.welfareProp),

    getPlayerLevelCfg: () => tables.getMap(ConfigTables.playerLevel),
    getMasteryCfg: () => tables.getMap(ConfigTables.mastery),
    getShareRewardCfg: () => tables.getMap(ConfigTables.business_global),
    getPopupWindowCfg: () => tables.getMap(ConfigTables.oppoPopupWindow),
  };
}
