import { random } from '../../engine/core/random.ts';

/** A whole number, both ends included; the ends come half as often as the rest. Balance counts on it. */
export function RandomNum(min: number, max: number): number {
  return min + Math.round(random.next() * (max - min));
}

export function IntRange(min: number, max: number): number {
  return Math.round(min + random.next() * (max - min));
}

/** At most two decimals, both ends included. */
export function RandomDecimalNum(min: number, max: number): number {
  const [from, to] = [min * 100, max * 100];
  return Number(((from + Math.round(random.next() * (to - from))) / 100).toFixed(2));
}

/** Any entry but the first that equals `excluded`, as far as there is another. */
export function randomInArray<T>(list: readonly T[], excluded?: T | null): T | undefined {
  const skip = list.length > 1 && excluded != null ? list.indexOf(excluded) : -1;
  const at = Math.floor(random.next() * (skip < 0 ? list.length : list.length - 1));
  return list[skip >= 0 && at >= skip ? at + 1 : at];
}

/** Shuffles the list itself. */
export function shuffle<T>(list: T[]): T[] {
  for (let last = list.length - 1; last > 0; last--) {
    const other = Math.floor(random.next() * (last + 1));
    [list[last], list[other]] = [list[other]!, list[last]!];
  }
  return list;
}

/**
 * Draws different places (from 1) by weight. `sums` begins with 0 and grows by one weight an entry; without it all
 * `n` are equally likely. Fewer come out when fewer have any weight.
 */
export function jackpotMax(sums: readonly number[] | null | undefined, count: number, n = 0): number[] {
  const steps = sums ?? Array.from({ length: n + 1 }, (_, i) => i / n);
  const total = steps.at(-1) ?? 0;
  const possible = steps.filter((sum, i) => i > 0 && sum > steps[i - 1]!).length;
  const drawn: number[] = [];
  while (drawn.length < Math.min(count, possible)) {
    const r = random.next() * total;
    const at = steps.findIndex(sum => sum > r);
    if (at > 0 && !drawn.includes(at)) drawn.push(at);
  }
  return drawn;
}
