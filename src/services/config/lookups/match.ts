import { RandomNum } from '../../../shell/numbers/chance.ts';
import { ConfigTables } from '../ConfigTables.ts';
import type { TableStore } from '../TableStore.ts';

type Id = number | string;

/** Settings of matches, their AI players and their results. */
export function matchLookups(tables: TableStore) {
  return {
    getGlobalCfg: () => tables.getMap(ConfigTables.global),
    getOrganCfg: () => tables.getMap(ConfigTables.organ),
    getHidePunishmentCfg: () => tables.getMap(ConfigTables.hidePunishment),
    getDeedDecisionCfg: () => tables.getMap(ConfigTables.deedDecision),
    getDynamicDifficultyCfg: () => tables.getMap(ConfigTables.dynamicDifficulty),
    getAiDeCfg: () => tables.getMap(ConfigTables.ai_decrypt),
    getEnmityTriggerCfg: () => tables.getMap(ConfigTables.enmityTrigger),
    getloadingTipsCfg: () => tables.getMap(ConfigTables.loadingTips),
    getAccountScoreCfg: () => tables.getMap(ConfigTables.accountScore),
    getAccountGradeCfg: () => tables.getMap(ConfigTables.accountGrade),
    getbadageCfg: () => tables.getMap(ConfigTables.badge),

    getModeCfgById: (id: Id) => tables.getCfgByKey(ConfigTables.mode, id),
    getAiManagementCfgById: (id: Id) => tables.getCfgByKey(ConfigTables.aiManagement, id),
    /** All scores belong to the same level. */
    getLevelCfgByScore: (_score: number) => tables.getCfgByKey(ConfigTables.level, 1),
    getannunCiation: (id: Id) => tables.getCfgByKey(ConfigTables.annunCiation, id)?.content ?? '',

    /** Random names for AI players. A name can be repeated. */
    getRandomNicknameArr(count: number): string[] {
      const names = tables.list(ConfigTables.nickname);
      return Array.from({ length: count }, () => names[RandomNum(1, names.length) - 1]?.nickname ?? '');
    },
  };
}
