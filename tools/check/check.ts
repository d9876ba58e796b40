import { ConfigTables } from '../../src/services/config/ConfigTables.ts';
import { characterTables } from './columns/characters.ts';
import { goodsTables } from './columns/goods.ts';
import { mapTables } from './columns/maps.ts';
import { matchTables } from './columns/match.ts';
import { rewardTables } from './columns/rewards.ts';
import { settingsTables } from './columns/settings.ts';
import { skillTables } from './columns/skills.ts';
import { soundTables } from './columns/sounds.ts';
import type { Game } from './Game.ts';
import { Report } from './Report.ts';
import { characterRules } from './rules/characters.ts';
import { goodsRules } from './rules/goods.ts';
import { mapRules } from './rules/maps.ts';
import { matchRules } from './rules/match.ts';
import { rewardRules } from './rules/rewards.ts';
import { sectionRules } from './rules/sections.ts';
import { skillRules } from './rules/skills.ts';

const TABLES = [
  ...characterTables,
  ...skillTables,
  ...mapTables,
  ...matchTables,
  ...goodsTables,
  ...rewardTables,
  ...soundTables,
  ...settingsTables,
];
const RULES = [characterRules, skillRules, goodsRules, rewardRules, sectionRules, mapRules, matchRules];

/** Checks each table by itself, and then the tables against each other. Each step relies on the one before. */
export function check(game: Game): Report {
  const report = new Report();
  for (const path of new Set(Object.values(ConfigTables))) {
    if (!Object.hasOwn(game.tables, path)) report.fault(path, '', '', 'is missing');
  }
  for (const [table = '', row = '', ...column] of game.repeated) report.fault(table, row, column.join('.'), 'stands twice, and only the last one counts');
  for (const step of [TABLES, RULES]) {
    if (report.faults.length === 0) for (const prove of step) prove(game, report);
  }
  for (const [file, place] of report.files) if (!game.has(file)) report.faults.push(`${place}: ${file} is missing`);
  return report;
}
