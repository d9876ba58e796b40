import { random } from '../../engine/core/random.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Holdings } from './Holdings.ts';
import type { Counts } from './storedFields.ts';

/** The part of `UserData` for claimed rewards, loading tips, and the skins from star signs. */
export class Claims extends Holdings {
  isGetDailyTaskRw(id: number): boolean {
    return this._dailyTaskRw.includes(id);
  }

  addDailyTaskRw(id: number): void {
    this.dailyTaskRw = withId(this._dailyTaskRw, id);
  }

  isGetdailyTaksExpRw(id: number): boolean {
    return this._dailyTaksExpRw.includes(id);
  }

  adddailyTaksExpRw(id: number): void {
    this.dailyTaksExpRw = withId(this._dailyTaksExpRw, id);
  }

  isGetmoneyTaskRw(id: number): boolean {
    return this._moneyTaskRw.includes(id);
  }

  adddmoneyTaskRw(id: number): void {
    this.moneyTaskRw = withId(this._moneyTaskRw, id);
  }

  isGetLevelTaskRw(id: number): boolean {
    return this._LevelTaskRw.includes(id);
  }

  adddLevelTaskRw(id: number): void {
    this.LevelTaskRw = withId(this._LevelTaskRw, id);
  }

  isGetLevelTaskVideoRw(id: number): boolean {
    return this._LevelTaskVideoRw.includes(id);
  }

  adddLevelTaskVideoRw(id: number): void {
    this.LevelTaskVideoRw = withId(this._LevelTaskVideoRw, id);
  }

  isGetPartyTaskRw(id: number): boolean {
    return this._PartyTaskRw.includes(id);
  }

  adddPartyTaskRw(id: number): void {
    this.PartyTaskRw = withId(this._PartyTaskRw, id);
  }

  isGetMidTaskRws(id: number): boolean {
    return this._isgetTaskRw.includes(id);
  }

  isGetnineTaskRw(id: number): boolean {
    return this._nineTAskList.includes(id);
  }

  hasMoneyReceivePhase(id: number): boolean {
    return this._moneyReceivePhase.includes(id);
  }

  setMoneyReceivePhase(id: number): void {
    this.addOnce('_moneyReceivePhase', id);
  }

  // ---- Tips for loading a map (`getrand`) and for finding opponents (`getrand1`). Those that were shown least often
  // come first. They aren't changes by the player, so that nothing is sent for them.

  getrand(): number {
    this.replace('_lastid', nextTip(this._randTip, this._lastid));
    this.setRandIndexTime(this._lastid);
    return this._lastid;
  }

  getrand1(): number {
    this.replace('_lastid1', nextTip(this._randTip1, this._lastid1));
    this.setRandIndexTime1(this._lastid1);
    return this._lastid1;
  }

  /** Counts that a tip was shown, or registers a new one. */
  setRandIndexTime(index: number, isNew = false): void {
    if (countTip(this._randTip, index, isNew)) this.replace('_randTip', this._randTip);
  }

  setRandIndexTime1(index: number, isNew = false): void {
    if (countTip(this._randTip1, index, isNew)) this.replace('_randTip1', this._randTip1);
  }

  // ---- Star signs

  /** Marks the skin of a star sign as complete, once the player has as many of its chips as the limit says. */
  changehasFull(poolId: number): void {
    const limit = ConfigMgr.instance.getDivinationPoolControlCfg()?.[poolId]?.drawNumLimit;
    const isFull = limit !== undefined && this.getprops(poolId) >= limit;
    if (poolId === GameConst.zhanbuchangeOne) {
      if (!this._hasOneskin && isFull) this.hasOneSkin = true;
    } else if (poolId === GameConst.zhanbuchangeTwo) {
      if (!this._hasTwoskin && isFull) this.hasTwoSkin = true;
    }
  }
}

const withId = (list: number[], id: number): number[] => (list.includes(id) ? list : [...list, id]);

function nextTip(shown: Counts, last: number): number {
  const most = shown[last] ?? 0;
  const candidates = Object.keys(shown).filter(index => shown[index]! < most);
  return Number(random.pick(candidates) ?? 0);
}

function countTip(shown: Counts, index: number, isNew: boolean): boolean {
  if (isNew && shown[index] !== undefined) return false;
  shown[index] = isNew ? 0 : (shown[index] ?? 0) + 1;
  return true;
}
