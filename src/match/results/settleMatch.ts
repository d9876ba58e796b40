import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { COINS, EXPERIENCE, MASTERY } from '../../services/config/knownGoods.ts';
import { UserData } from '../../services/UserData.ts';
import type { BossResult, HiderResult, MatchResult } from '../MatchResult.ts';
import { accountScoreCount, AddRewar, type Badge, GetBadge, getGradeByScoreNType } from './scoring.ts';

/** The score from which on a hider's match counts as perfect. */
const PERFECT = 900;

/** One line of the result board. */
export interface Standing {
  name: string;
  head: string;
  score: number;
  badges: Badge[];
  isBoss: boolean;
}

/** The scores and rewards of a match. */
export interface Settlement {
  /** Starts with the player. In a hider's match, the hunter is last. */
  standings: Standing[];
  /** The rewards, which the player already has. */
  arr: { id: number | string; num: number }[];
  deturMastery: number;
}

const settled = new WeakMap<MatchResult, Settlement>();

/**
 * Computes the scores of a match, and gives the player the rewards. That happens once, as soon as the match is over, so that
 * nobody loses a reward by closing the game before it's shown.
 */
export function settleMatch(result: MatchResult, characterId: number): Settlement {
  let settlement = settled.get(result);
  if (!settlement) settled.set(result, (settlement = settle(result, characterId)));
  return settlement;
}

function settle(result: MatchResult, characterId: number): Settlement {
  const { isBossMode, playerArray, bossInfo } = result;
  const hiders = playerArray.map(hiderStanding);
  const boss = bossStanding(bossInfo, playerArray.filter(({ isClear, isDead }) => (isBossMode ? isClear : !isDead)).length);
  const standings = isBossMode ? [boss, ...hiders] : [...hiders, boss];
  const { score } = standings[0]!;
  const deturMastery = getGradeByScoreNType(score, isBossMode)?.deturMastery ?? 0;
  countForTasks(result, score);
  const arr = [{ id: EXPERIENCE, num: 1 }, ...giveGoods(score, isBossMode), ...giveTrialChips(), { id: MASTERY, num: 1 }];
  UserData.instance.addPlayerExp();
  UserData.instance.addroleProficiency(characterId, deturMastery);
  return { standings, arr, deturMastery };
}

function hiderStanding(hider: HiderResult): Standing {
  const { CrystalAdd } = UserData.instance;
  const survived = hider.isDead ? 0 : 1;
  const points = [
    accountScoreCount(101, CrystalAdd),
    accountScoreCount(102, hider.Strike),
    accountScoreCount(103, hider.rescueNum),
    accountScoreCount(104, hider.pinMonsterTime / 1000),
    accountScoreCount(105, hider.collapseNum),
    accountScoreCount(106, survived),
  ];
  const badges = [GetBadge(5, survived), GetBadge(6, hider.crystalNum), GetBadge(7, hider.rescueNum), GetBadge(8, hider.contain)];
  return { name: hider.userName, head: hider.roleImage, score: sum(points), badges: badges.filter(badge => badge !== undefined), isBoss: false };
}

/** The hunter's line. Its score is higher the fewer hiders have survived. */
function bossStanding(boss: BossResult, survivors: number): Standing {
  const { CrystalAdd } = UserData.instance;
  const points = [accountScoreCount(201, CrystalAdd), accountScoreCount(202, boss.monsterCampTotalDamage), accountScoreCount(203, survivors)];
  const badges = [GetBadge(9, CrystalAdd), GetBadge(10, boss.soulSuck), GetBadge(11, boss.knockout), GetBadge(12, boss.breakNum)];
  return { name: boss.userName, head: boss.roleImage, score: sum(points), badges: badges.filter(badge => badge !== undefined), isBoss: true };
}

const sum = (points: readonly number[]): number => Math.floor(points.reduce((total, each) => total + each, 0));

function countForTasks({ isBossMode, isWin }: MatchResult, score: number): void {
  const user = UserData.instance;
  user.dailyFinishTimes++;
  if (isWin) user.dailyWinTimes++;
  if (isBossMode) user.dailyHuntMode++;
  else user.dailyHideMode++;
  if (!isBossMode && score >= PERFECT) user.dailyPerfectEndOfHideMode++;
}

function giveGoods(score: number, isBoss: boolean): { id: number; num: number }[] {
  const { deturCoins, extraRewardDatum, extraRewardNum } = AddRewar(score, isBoss);
  const goods = new Map([[COINS, deturCoins]]);
  if (extraRewardNum !== 0) goods.set(extraRewardDatum, (goods.get(extraRewardDatum) ?? 0) + extraRewardNum);
  return [...goods].map(([id, num]) => {
    if (id === COINS) UserData.instance.gold += num;
    else UserData.instance.addProp(id, num);
    return { id, num };
  });
}

/**
 * Gives some chips of the skin that was played. Players get none for hiders' skins that they own, but always some for
 * hunters' skins. They can sell chips that they don't need.
 */
function giveTrialChips(): { id: string; num: number }[] {
  const user = UserData.instance;
  const { NowTryID: skinId, NowTryOutRewardNum: num } = user;
  user.NowTryID = user.NowTryOutRewardNum = -1;
  const id = `${skinId}01`;
  if (skinId === -1 || user.hasRoleSkin(skinId) || num <= 0 || !ConfigMgr.instance.getGoodsCfgById(id)) return [];
  user.addProp(id, num);
  return [{ id, num }];
}
