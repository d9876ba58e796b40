import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import type { DynamicDifficultyRow } from '../config/rows/match.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { TimeUtils } from '../../shell/TimeUtils.ts';
import { ServerData } from '../server/ServerData.ts';
import { Claims } from './Claims.ts';
import { StoredProfile } from './StoredProfile.ts';
import { dailyFields, storedFields } from './storedFields.ts';

const DAY_MS = 24 * 3_600_000;
const TOKEN_LIFE_MS = 7 * DAY_MS;
/** The callback of a video comes a little after its end. */
const VIDEO_GRACE_MS = 2000;
const LONGEST_EXTENSION_MS = 182_000;

/** The number of past days whose claims are remembered. */
const MOST_DAYS = 5;

const NO_TRIAL = -1;

/** The counters for daily tasks. */
const TASK_COUNTERS = [
  'dailyLogin', 'dailyFinishTimes', 'dailyWinTimes', 'dailyRescueTimes', 'dailyHideTimes', 'dailyLitStatueTimes', 'dailyConvertPuppetTimes',
  'dailyStruggleOut', 'dailyKnockDown', 'dailyHideMode', 'dailySummon', 'dailyPerfectEndOfHideMode', 'dailyHuntMode',
] as const;

/** The numbers of rewarded videos watched today, this week and in total. */
const FILM_COUNTERS = ['dailyCompleteAdTimes', 'weeklyCompleteAdTimes', 'perpetualCompleteAdTimes'] as const;

/** The part of `UserData` that depends on time: new days, expired log-ins, trials, and the difficulty after several wins or losses. */
export class ProfileRules extends Claims {
  onUpdate(): void {
    this.checkNewDay();
  }

  /**
   * Starts a new day, by the server's time. Without it nothing happens, because the device's clock could have been
   * changed. If the stored day is more than a day in the future, it's wrong and gets replaced.
   */
  checkNewDay(): boolean {
    const now = ServerData.instance.serveTimestamp;
    const isAhead = now <= this._lastGameDate && this._lastGameDate - now < DAY_MS;
    if (now === 0 || isAhead || TimeUtils.isSameDay(now, this._lastGameDate)) return false;
    // The first time that arrives doesn't begin a new day by itself. Otherwise a new player could claim today's rewards again.
    if (this._lastGameDate === -1) this.replace('_lastGameDate', this.lastDailyChange ?? now);
    if (!TimeUtils.isSameDay(now, this._lastGameDate)) this.endDay();
    this.replace('_lastGameDate', now);
    if (GameConst.DebugLog) console.log('新的一天');
    this.checkNewWeek();
    return true;
  }

  /** When a daily field was last changed, for players who had no connection until now. */
  private get lastDailyChange(): number | undefined {
    const last = this.unsent?.list.findLast(({ change }) => dailyFields.some(name => name in change));
    return last && last.number + ServerData.instance.timeDifferenceValue;
  }

  private endDay(): void {
    const claimed = dailyFields.filter(name => storedFields[name].kind !== 'amount' && JSON.stringify(this[name]) !== JSON.stringify(storedFields[name].initial));
    const days = { ...this._pastDays, [TimeUtils.getDay(this._lastGameDate)]: Object.fromEntries(claimed.map(name => [name, this[name]])) };
    this.replace('_pastDays', Object.fromEntries(Object.entries(days).slice(-MOST_DAYS)));
    for (const name of dailyFields) this.setInitial(name);
  }

  checkNewWeek(): void {
    const now = ServerData.instance.serveTimestamp;
    if (TimeUtils.isSameWeek(now, this._lastGameWeekTime)) return;
    this.setInitial('_weeklyCompleteAdTimes');
    this.replace('_lastGameWeekTime', now);
    if (GameConst.DebugLog) console.log('新的一周');
  }

  /** Removes a log-in that is older than a week. Reads the storage directly, because the profile isn't loaded yet. */
  checkToken(): void {
    const stored = storage.get(StoredProfile.storageKey('_LastloginTokenDate'));
    const date = stored ? Number(stored) || 0 : 0;
    this.LastloginTokenDate = date;
    if (date !== -1 && clock.now() - date < TOKEN_LIFE_MS) return;
    this.LoginToken = '';
    this.LastloginTokenDate = -1;
  }

  /** Returns the time that is left of a skin's free trial, in milliseconds. −1 if there is none. */
  getFreeToPlayRoleLimitTime(skinId: number | string): number {
    const end = this._freeToPlayRoleLimitTimes[skinId];
    const rest = end === undefined || end === NO_TRIAL ? 0 : end - clock.now();
    if (rest > 0) return rest;
    // Not a change by the player, so that nothing is sent for it.
    if (end !== NO_TRIAL) this.replace('_freeToPlayRoleLimitTimes', { ...this._freeToPlayRoleLimitTimes, [skinId]: NO_TRIAL });
    return NO_TRIAL;
  }

  setFreeToPlayRoleLimitTime(skinId: number | string, seconds: number): void {
    this.setTrialEnd(skinId, clock.now() + seconds * 1000);
  }

  /** Extends running trials by the time of a video. */
  resetTimeToThity(elapsedMs: number, skip?: unknown): void {
    const extension = elapsedMs + VIDEO_GRACE_MS;
    if (extension > LONGEST_EXTENSION_MS || skip) return;
    for (const [skinId, end] of Object.entries(this._freeToPlayRoleLimitTimes)) {
      if (end === NO_TRIAL) continue;
      this.setTrialEnd(skinId, end + extension);
      if (GameConst.DebugLog) console.log('加时间', skinId, extension);
    }
  }

  /** The row with the changes in difficulty after several wins or losses. */
  getDynamicDifficultyCfgByStreak(): DynamicDifficultyRow | undefined {
    const streak = Math.abs(this._winOrLoseStreak);
    const rows = ConfigMgr.instance.getDynamicDifficultyCfg()?.[this._winOrLoseStreak > 0 ? '1' : '2'] ?? [];
    return rows.filter(row => row.seriesNum <= streak).sort((a, b) => b.seriesNum - a.seriesNum)[0];
  }

  countFilm(): void {
    for (const counter of FILM_COUNTERS) this[counter]++;
  }

  getTaskNum(counter: string): number {
    const name = [...TASK_COUNTERS, ...FILM_COUNTERS].find(each => each === counter);
    return name ? this[name] : 0;
  }

  private setTrialEnd(skinId: number | string, end: number): void {
    this._freeToPlayRoleLimitTimes[skinId] = end;
    this.cacheData('_freeToPlayRoleLimitTimes');
  }
}
