import { clock } from '../../engine/time/clock.ts';

/** The longest step for one frame, so that nothing jumps after a stall. */
const LONGEST_DELTA_MS = 33.33;

/** The length of this frame in milliseconds, for everything that moves or counts down. */
export function getTimeDelta(): number {
  return Math.min(clock.delta, LONGEST_DELTA_MS);
}

export function Clamp01(x: number): number {
  return Math.min(1, Math.max(0, x));
}

export function DegToRad(angle: number): number {
  return (angle * Math.PI) / 180;
}

export function RadToDeg(angle: number): number {
  return (angle * 180) / Math.PI;
}

export function getBit(value: number, bit: number): number {
  return (value & (1 << bit)) >> bit;
}

export function setBit(value: number, bit: number): number {
  return value | (1 << bit);
}

/** The index of the largest value, if that is positive and exceeds the threshold; otherwise −1. Of equal values the first counts. */
export function getMaxNumIndex(values: readonly (number | undefined)[], threshold: number): number {
  let best = 0;
  let at = -1;
  values.forEach((value, i) => {
    if (value === undefined || value <= threshold || value <= best) return;
    best = value;
    at = i;
  });
  return at;
}

export function isNum(value: unknown): value is number {
  return typeof value === 'number' && !Number.isNaN(value);
}

/** True for null, undefined, false, 0, and empty strings and lists. */
export function isEmpty(value: unknown): boolean {
  return value == null || value === '' || value === 0 || value === false || (Array.isArray(value) && value.join('') === '');
}

/** A deep copy, so that a table's row can be changed. */
export function copy<T>(value: T): T {
  if (Array.isArray(value)) return value.map(copy) as T;
  if (typeof value !== 'object' || value === null) return value;
  const twin: Record<string, unknown> = Object.create(null);
  for (const key in value) twin[key] = copy(value[key]);
  return twin as T;
}

export function cloneArray<T>(list: readonly T[]): T[] {
  return [...list];
}

/** The names of all members, including inherited ones. A name may appear more than once. */
export function getKeys(object: object | null | undefined): string[] {
  if (!object || object === Object.prototype) return [];
  return [...Object.getOwnPropertyNames(object), ...getKeys(Object.getPrototypeOf(object) as object | null)];
}

/** Formats seconds as "hh:mm:ss", or "mm:ss" below one hour. */
export function formatTimestamp2(seconds: number): string {
  const parts = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), Math.floor((seconds % 3600) % 60)];
  return (parts[0] === 0 ? parts.slice(1) : parts).map(part => String(part).padStart(2, '0')).join(':');
}
