import type { Page } from 'playwright-core';
import type { Rounds } from '../../src/dev/rounds.ts';
import type { RewardEntry } from '../../src/script/rewards/RewardEntry.ts';
import { COINS, EXPERIENCE, SHADOW_PASS } from '../../src/services/config/knownGoods.ts';
import { MapId } from '../../src/services/config/MapId.ts';
import type { Finger } from './Finger.ts';

/** The game's globals that are used here. */
declare const rounds: Rounds;
declare const GameManager: { instance: { mapId: number } };
declare const UIMgr: { topUI(): { dataSource: { arr: RewardEntry[]; win: boolean } } };
declare const UserData: { instance: { gold: number; playerExp: number; getprops(id: number): number } };

const EXPERIENCE_OF_MATCH = 60;

export interface RoundWish {
  isHunter: boolean;
  isForest: boolean;
}

export interface RoundRecord extends RoundWish {
  isWon: boolean;
  earned: Purse;
  /** What the result screens showed. */
  promised: Purse;
}

export interface Purse {
  coins: number;
  exp: number;
  passes: number;
}

export function purseOf(page: Page): Promise<Purse> {
  return page.evaluate(pass => {
    const { instance: user } = UserData;
    return { coins: user.gold, exp: user.playerExp, passes: user.getprops(pass) };
  }, SHADOW_PASS);
}

/** Goes from home through a match and back by touch. Only the match itself is played by an AI. */
export async function playRound(page: Page, finger: Finger, { isHunter, isForest }: RoundWish): Promise<RoundRecord> {
  const before = await purseOf(page);
  await finger.tapTo(isHunter ? 'monsterPattern_btn' : 'humanPattern_btn', 'SelMapView');
  if (isForest) {
    await finger.tap('rightmap');
    await page.waitForFunction(forest => GameManager.instance.mapId === forest, MapId.Forest);
  }
  await finger.tapTo('sure_btn', isHunter ? 'SelMonsterView' : 'SelRoleView');
  await finger.tapTo('start_btn', 'GameView');
  await page.evaluate(() => rounds.playOut());
  const isWon = await page.evaluate(() => UIMgr.topUI().dataSource.win);
  await finger.tapTo('backBtn', 'FinishView');
  await finger.tapTo('resume_btn', 'RankGetRewardView');
  const rewards = await page.evaluate(() => UIMgr.topUI().dataSource.arr);
  await finger.tapTo('sure_btn', 'IndexView');
  const after = await purseOf(page);
  const sum = (wanted: number) => rewards.reduce((total, { id, num }) => total + (Number(id) === wanted ? num : 0), 0);
  return {
    isHunter,
    isForest,
    isWon,
    earned: { coins: after.coins - before.coins, exp: after.exp - before.exp, passes: after.passes - before.passes },
    promised: { coins: sum(COINS), exp: sum(EXPERIENCE) * EXPERIENCE_OF_MATCH, passes: sum(SHADOW_PASS) - Number(isHunter) },
  };
}
