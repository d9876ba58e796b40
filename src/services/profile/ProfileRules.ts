import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../config/ConfigMgr.ts';
import type { DynamicDifficultyRow } from '../config/rows/match.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { TimeUtils } from '../../shell/TimeUtils.ts';
import { ServerData } from '../server/ServerData.ts';
import { Claims } from './Claims.ts';
import { StoredProfile } from './StoredProfile.ts';

const DAY_MS = 24 * 3_600_000;
const TOKEN_LIFE_MS = 7 * DAY_MS;
/** A video's end is felt a little after the video. */
const VIDEO_GRACE_MS = 2000;
const LONGEST_EXTENSION_MS = 182_000;

const NO_TRIAL = -1;

/** The counters that daily tasks may ask for. */
const TASK_COUNTERS = [
  'dailyLogin', 'dailyFinishTimes', 'dailyWinTimes', 'dailyRescueTimes', 'dailyHideTimes', 'dailyLitStatueTimes', 'dailyConvertPuppetTimes',
  'dailyStruggleOut', 'dailyKnockDown', 'dailyHideMode', 'dailySummon', 'dailyPerfectEndOfHideMode', 'dailyHuntMode',
] as const;

/** Films that were watched to their end: today, this week and ever. */
const FILM_COUNTERS = ['dailyCompleteAdTimes', 'weeklyCompleteAdTimes', 'perpetualCompleteAdTimes'] as const;

/** The part of `UserData` for what time does to the profile: new days, old log-ins, trials and the difficulty of a streak. */
export class ProfileRules extends Claims {
  onUpdate(): void {
    this.checkNewDay();
  }

  /**
   * Begins a new day when the server's last known time lies on one. Without any server time no day begins: the
   * device's clock could be turned. A last day that lies further ahead than a clock goes wrong by itself was never
   * true, and nobody waits for it.
   */
  checkNewDay(): boolean {
    const now = ServerData.instance.serveTimestamp;
    const isAhead = now <= this._lastGameDate && this._lastGameDate - now < DAY_MS;
    if (now === 0 || isAhead || TimeUtils.isSameDay(now, this._lastGameDate)) return false;
    for (const counter of TASK_COUNTERS) this[counter] = 0;
    this.dailyLogin = 1;
    this.dailyCompleteAdTimes = 0;
    this.dailyTaskExp = 0;
    this.dailyTaskRw = [];
    this.dailyTaksExpRw = [];
    this.canSign = true;
    this.firstEmo = true;
    this.firstZhanbu = true;
    this.issurestartgame = false;
    this._todayGetProp = [];
    this.cacheData('_todayGetProp');
    this._lastGameDate = now;
    this.cacheData('_lastGameDate');
    if (GameConst.DebugLog) console.log('新的一天');
    this.checkNewWeek();
    return true;
  }

  checkNewWeek(): void {
    const now = ServerData.instance.serveTimestamp;
    if (TimeUtils.isSameWeek(now, this._lastGameWeekTime)) return;
    this.weeklyCompleteAdTimes = 0;
    this._lastGameWeekTime = now;
    this.cacheData('_lastGameWeekTime');
    if (GameConst.DebugLog) console.log('新的一周');
  }

  /** Drops a log-in older than a week. Runs before the profile is loaded, so it asks the device. */
  checkToken(): void {
    const stored = storage.get(StoredProfile.storageKey('_LastloginTokenDate'));
    const date = stored ? Number(stored) || 0 : 0;
    this.LastloginTokenDate = date;
    if (date !== -1 && clock.now() - date < TOKEN_LIFE_MS) return;
    this.LoginToken = '';
    this.LastloginTokenDate = -1;
  }

  /** What is left of a skin's free trial, in milliseconds; −1 when there is none. */
  getFreeToPlayRoleLimitTime(skinId: number | string): number {
    const end = this._freeToPlayRoleLimitTimes[skinId];
    const rest = end === undefined || end === NO_TRIAL ? 0 : end - clock.now();
    if (rest > 0) return rest;
    if (end !== NO_TRIAL) this.setTrialEnd(skinId, NO_TRIAL);
    return NO_TRIAL;
  }

  setFreeToPlayRoleLimitTime(skinId: number | string, seconds: number): void {
    this.setTrialEnd(skinId, clock.now() + seconds * 1000);
  }

  /** Time spent in a video doesn't count against running trials. */
  resetTimeToThity(elapsedMs: number, skip?: unknown): void {
    const extension = elapsedMs + VIDEO_GRACE_MS;
    if (extension > LONGEST_EXTENSION_MS || skip) return;
    for (const [skinId, end] of Object.entries(this._freeToPlayRoleLimitTimes)) {
      if (end === NO_TRIAL) continue;
      this.setTrialEnd(skinId, end + extension);
      if (GameConst.DebugLog) console.log('加时间', skinId, extension);
    }
  }

  /** How much the match helps or hinders after so many wins or losses in a row. */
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
