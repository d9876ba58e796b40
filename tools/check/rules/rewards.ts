import { CHIP_OF_THE_DAY, COINS } from '../../../src/services/config/knownGoods.ts';
import type { PoolEntry } from '../../../src/services/config/rows/rewards.ts';
import type { Game, Tables } from '../Game.ts';
import type { Report } from '../Report.ts';

export function rewardRules({ tables }: Game, report: Report): void {
  tasks(tables, report);
  odds(tables, report);
  turns(tables, report);
  prizes(tables, report);
  brews(tables, report);
}

function tasks(tables: Tables, report: Report): void {
  const boxes = Object.values(tables['cfg/dailyTaskReward.json']);
  for (const { id, needActivation } of boxes) {
    if (needActivation !== id * 30) report.fault('cfg/dailyTaskReward.json', id, 'needActivation', `the box opens at ${id * 30} points`);
  }
  const most = Object.values(tables['cfg/dailyTask.json']).reduce((sum, task) => sum + task.dailyActivity, 0);
  if (most < boxes.at(-1)!.needActivation) {
    report.fault('cfg/dailyTask.json', '', 'dailyActivity', `a day's tasks give ${most} points, too few for the last box`);
  }
}

/** Checks that the odds that players read add up to 1, and match those of a whole game. */
function odds(tables: Tables, report: Report): void {
  const fault = report.in('cfg/divinationPoolControl.json');
  const shown = Object.values(tables['cfg/divinationPoolControl.json']);
  const sum = shown.reduce((total, row) => total + Number(row.chanceText_probability), 0);
  if (Math.abs(sum - 1) > 1e-9) fault('', 'chanceText_probability', `the odds add up to ${Number(sum.toFixed(4))}, not to 1`);

  const pools = Object.values(tables['cfg/divination.json']).map(turn => tables['cfg/divinationPool.json'][turn.normalJackpot]!);
  for (const { id, chanceText_probability } of shown) {
    const real = pools.reduce((total, pool) => total + shareOf(id, pool), 0) / pools.length;
    if (Math.abs(real - Number(chanceText_probability)) > 0.01) {
      fault(id, 'chanceText_probability', `players read ${chanceText_probability}, the pools give ${real.toFixed(2)}`);
    }
  }
}

function shareOf(goodsId: number, pool: readonly PoolEntry[]): number {
  const weight = (entries: readonly PoolEntry[]) => entries.reduce((total, entry) => total + entry.power, 0);
  return weight(pool.filter(entry => entry.goodsID === goodsId)) / weight(pool);
}

/** Checks that every turn of the card game has a pool with enough prizes for its cards. */
function turns(tables: Tables, report: Report): void {
  const { prizeDrawMaxTimes, prizeDrawRewardDrawTimes } = tables['cfg/global.json'];
  const [last, bonus] = [prizeDrawMaxTimes.value, prizeDrawRewardDrawTimes.value];
  if (last % bonus !== 0) {
    report.fault('cfg/global.json', 'prizeDrawMaxTimes', 'value', `the last turn must be a bonus turn, a multiple of ${bonus}`);
  }
  for (let turn = 1; turn <= last; turn++) {
    const pool = tables['cfg/divination.json'][turn]?.normalJackpot;
    if (pool === undefined) {
      report.fault('cfg/divination.json', turn, '', 'is missing');
      continue;
    }
    const cards = turn % bonus === 0 ? 4 : 3;
    const there = tables['cfg/divinationPool.json'][pool]!.filter(entry => entry.power > 0).length;
    if (there < cards) report.fault('cfg/divinationPool.json', pool, 'power', `turn ${turn} shows ${cards} prizes, the pool has ${there}`);
  }
}

function prizes(tables: Tables, report: Report): void {
  for (const path of ['cfg/divinationPool.json', 'cfg/packagePools.json'] as const) {
    for (const [pool, entries] of Object.entries(tables[path])) {
      for (const [i, { goodsID, goodsName }] of entries.entries()) {
        const name = goodsID === CHIP_OF_THE_DAY ? goodsName : tables['cfg/goods.json'][goodsID]!.goodsName;
        if (goodsName !== name) report.fault(path, `${pool}[${i}]`, 'goodsName', `"${goodsName}" is called "${name}" in cfg/goods.json`);
      }
    }
  }
}

/** Checks that a brew costs as much as each of its prizes is worth. */
function brews(tables: Tables, report: Report): void {
  for (const { id, jackpotId, expend } of Object.values(tables['cfg/welfareProp.json'])) {
    const [currency, price] = expend;
    for (const { goodsID } of tables['cfg/packagePools.json'][jackpotId]!) {
      const { goodsName, coinPrice, diamondPrice } = tables['cfg/goods.json'][goodsID]!;
      const worth = currency === COINS ? coinPrice : diamondPrice;
      if (worth !== price) report.fault('cfg/welfareProp.json', id, 'expend', `costs ${price}, but ${goodsName} is worth ${worth}`);
    }
  }
}
