import { clock } from '../../engine/time/clock.ts';

/** After a stall nothing leaps. */
const LONGEST_DELTA_MS = 33.33;

/** Milliseconds of this frame, for everything that moves or counts down. */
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

/** Where the first largest value stands among those above the threshold and above 0; −1 when there is none. */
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

/** Nothing, an empty text or list, 0 and false. */
export function isEmpty(value: unknown): boolean {
  return value == null || value === '' || value === 0 || value === false || (Array.isArray(value) && value.join('') === '');
}

/** A copy that shares nothing with its source: a table's row may then be changed. */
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

/** The names of all members, inherited ones too; a name may come more than once. */
export function getKeys(object: object | null | undefined): string[] {
  if (!object || object === Object.prototype) return [];
  return [...Object.getOwnPropertyNames(object), ...getKeys(Object.getPrototypeOf(object) as object | null)];
}

/** "hh:mm:ss", without the hours while there are none. */
export function formatTimestamp2(seconds: number): string {
  const parts = [Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), Math.floor((seconds % 3600) % 60)];
  return (parts[0] === 0 ? parts.slice(1) : parts).map(part => String(part).padStart(2, '0')).join(':');
}
