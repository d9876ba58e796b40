import type { Random } from '../core/random.ts';
import type { Range } from '../scene/PrefabRecord.ts';

export function pick(range: Range | undefined, random: Random, missing = 0): number {
  if (range === undefined) return missing;
  return typeof range === 'number' ? range : random.range(range[0], range[1]);
}

/** Interpolates between evenly spaced values. */
export function along(values: readonly number[], share: number): number {
  const at = share * (values.length - 1);
  const i = Math.min(values.length - 2, Math.floor(at));
  if (i < 0) return values[0] ?? 1;
  return values[i]! + (values[i + 1]! - values[i]!) * (at - i);
}
