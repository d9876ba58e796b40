import { frameOnce, timeOnce } from '../engine/time/waits.ts';
import { GameConst } from './GameConst.ts';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

/** A new day begins at midnight in UTC+8, wherever the player is. */
const DAY_SHIFT_MS = 8 * HOUR_MS;

/** From 1 for Monday to 7 for Sunday, in the device's time zone. */
const weekday = (time: number): number => new Date(time).getDay() || 7;

/** Compares days and weeks for what is reset regularly, and offers waits for sequences of steps. */
export class TimeUtils {
  /** Whole days since 1970 in UTC+8. */
  static getDay(time: number): number {
    return Math.floor((time + DAY_SHIFT_MS) / DAY_MS);
  }

  static isSameDay(one: number, other: number): boolean {
    return TimeUtils.getDay(one) === TimeUtils.getDay(other);
  }

  /** Weeks begin on Monday. */
  static isSameWeek(later: number, earlier: number): boolean {
    const daysApart = Math.trunc(Math.abs(later - earlier) / DAY_MS);
    const [day, before] = [weekday(later), weekday(earlier)];
    const isSame = daysApart < 7 && day >= before && !(day === before && daysApart >= 1);
    if (GameConst.DebugLog) console.log('days apart', daysApart, 'same week', isSame);
    return isSame;
  }

  /** Waits in game time, then resolves with the first element of `args`. See `engine/time/waits.ts` for how to cancel it. */
  static timeOnce<T = void>(ms: number, owner: object, args: readonly T[] = []): Promise<T> {
    return timeOnce(ms, owner, args[0] as T);
  }

  /** Waits for a number of frames. */
  static frameOnce<T = void>(frames: number, owner: object, args: readonly T[] = []): Promise<T> {
    return frameOnce(frames, owner, args[0] as T);
  }
}
