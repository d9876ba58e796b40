import type { PoolEntry } from '../../../src/services/config/rows/rewards.ts';
import { DAYS_CHIPS } from '../columns/rewards.ts';
import type { Game } from '../Game.ts';
import type { Report } from '../Report.ts';

const COINS = 1;

export function rewardRules({ tables }: Game, report: Report): void {
  odds(tables, report);
  draws(tables, report);
  brews(tables, report);
  sections(tables, report);
  starSigns(tables, report);

  const tasks = Object.values(tables['cfg/dailyTask.json']);
  const steps = Object.values(tables['cfg/dailyTaskReward.json']);
  for (const step of steps) if (step.needActivation !== step.id * 30) report.fault('cfg/dailyTaskReward.json', step.id, 'needActivation', `the box opens at ${step.id * 30} points`);
  const most = tasks.reduce((sum, task) => sum + task.dailyActivity, 0);
  if (most < (steps.at(-1)?.needActivation ?? 0)) report.fault('cfg/dailyTask.json', '', 'dailyActivity', `a day's tasks give ${most} points, too few for the last box`);
}

/** The odds that players read must add up, and be those that are drawn over a whole game. */
function odds(tables: Game['tables'], report: Report): void {
  const shown = Object.values(tables['cfg/divinationPoolControl.json']);
  const sum = shown.reduce((total, row) => total + Number(row.chanceText_probability), 0);
  if (Math.abs(sum - 1) > 1e-9) report.fault('cfg/divinationPoolControl.json', '', 'chanceText_probability', `the odds add up to ${Number(sum.toFixed(4))}, not to 1`);

  const turns = Object.values(tables['cfg/divination.json']);
  const trueShare = (id: number) => turns.reduce((total, turn) => total + shareOf(id, tables['cfg/divinationPool.json'][turn.normalJackpot]!), 0) / turns.length;
  for (const row of shown) {
    const real = trueShare(row.id);
    if (Math.abs(real - Number(row.chanceText_probability)) > 0.01) {
      report.fault('cfg/divinationPoolControl.json', row.id, 'chanceText_probability', `players read ${row.chanceText_probability}, the pools give ${real.toFixed(2)}`);
    }
  }
}

function shareOf(goodsId: number, pool: readonly PoolEntry[]): number {
  const weight = (entries: readonly PoolEntry[]) => entries.reduce((total, entry) => total + entry.power, 0);
  return weight(pool.filter(entry => entry.goodsID === goodsId)) / weight(pool);
}

function draws(tables: Game['tables'], report: Report): void {
  const global = tables['cfg/global.json'];
  const [turns, bonus] = [global.prizeDrawMaxTimes.value, global.prizeDrawRewardDrawTimes.value];
  if (turns % bonus !== 0) report.fault('cfg/global.json', 'prizeDrawMaxTimes', 'value', `the last turn must be a bonus turn, a multiple of ${bonus}`);
  for (let turn = 1; turn <= turns; turn++) {
    const pool = tables['cfg/divination.json'][turn]?.normalJackpot;
    if (pool === undefined) {
      report.fault('cfg/divination.json', turn, '', 'is missing');
      continue;
    }
    const prizes = tables['cfg/divinationPool.json'][pool]!.filter(entry => entry.power > 0).length;
    const cards = turn % bonus === 0 ? 4 : 3;
    if (prizes < cards) report.fault('cfg/divinationPool.json', pool, 'power', `turn ${turn} shows ${cards} prizes, the pool has ${prizes}`);
  }

  for (const path of ['cfg/divinationPool.json', 'cfg/packagePools.json'] as const) {
    for (const [id, pool] of Object.entries(tables[path])) {
      pool.forEach((entry, i) => {
        const name = entry.goodsID === DAYS_CHIPS ? '星座碎片' : tables['cfg/goods.json'][entry.goodsID]!.goodsName;
        if (entry.goodsName !== name) report.fault(path, `${id}[${i}]`, 'goodsName', `"${entry.goodsName}" is called "${name}" in cfg/goods.json`);
      });
    }
  }
}

/** A brew costs what each of its prizes is worth. */
function brews(tables: Game['tables'], report: Report): void {
  for (const { id, jackpotId, expend } of Object.values(tables['cfg/welfareProp.json'])) {
    const [currency, price] = expend;
    for (const { goodsID } of tables['cfg/packagePools.json'][jackpotId]!) {
      const goods = tables['cfg/goods.json'][goodsID]!;
      const worth = currency === COINS ? goods.coinPrice : goods.diamondPrice;
      if (worth !== price) report.fault('cfg/welfareProp.json', id, 'expend', `costs ${price}, but ${goods.goodsName} is worth ${worth}`);
    }
  }
}

/** Levels and grades join without a gap, so that every score has one. */
function sections(tables: Game['tables'], report: Report): void {
  let next = 0;
  for (const level of Object.values(tables['cfg/playerLevel.json'])) {
    if (level.scoreSectionA !== next) report.fault('cfg/playerLevel.json', level.id, 'scoreSectionA', `should be ${next}`);
    if (level.scoreSection.join() !== [level.scoreSectionA, level.scoreSectionB].join()) report.fault('cfg/playerLevel.json', level.id, 'scoreSection', 'differs from scoreSectionA and scoreSectionB');
    next = level.scoreSectionB;
  }
  next = 0;
  for (const grade of Object.values(tables['cfg/mastery.json'])) {
    if (grade.scoreSectionA !== next) report.fault('cfg/mastery.json', grade.id, 'scoreSectionA', `should be ${next}`);
    next = grade.scoreSectionB;
  }
  for (const grade of Object.values(tables['cfg/accountGrade.json'])) {
    const before = tables['cfg/accountGrade.json'][grade.id - 1];
    const from = before ? before.scoreSection[1]! + 1 : 0;
    if (grade.scoreSection[0] !== from) report.fault('cfg/accountGrade.json', grade.id, 'scoreSection', `should begin at ${from}`);
  }
}

function starSigns(tables: Game['tables'], report: Report): void {
  const signs = Object.values(tables['cfg/divinationRoleDebris.json']);
  const day = ([month, date]: number[]) => month! * 100 + date!;
  for (let at = Date.UTC(2024, 0, 1); at < Date.UTC(2025, 0, 1); at += 86_400_000) {
    const date = new Date(at);
    const today = day([date.getUTCMonth() + 1, date.getUTCDate()]);
    const fitting = signs.filter(({ starStartDate, starEndDate }) => {
      const [from, to] = [day(starStartDate), day(starEndDate)];
      return from <= to ? today >= from && today <= to : today >= from || today <= to;
    });
    if (fitting.length !== 1) report.fault('cfg/divinationRoleDebris.json', '', 'starStartDate', `${fitting.length} signs rule on ${date.toISOString().slice(5, 10)}`);
  }
}
