import { random } from '../../engine/core/random.ts';

/** A random integer, including both ends. The ends are half as likely as the others, and the game's balance depends on that. */
export function RandomNum(min: number, max: number): number {
  return min + Math.round(random.next() * (max - min));
}

export function IntRange(min: number, max: number): number {
  return Math.round(min + random.next() * (max - min));
}

/** A random number with at most two decimals, including both ends. */
export function RandomDecimalNum(min: number, max: number): number {
  const [from, to] = [min * 100, max * 100];
  return Number(((from + Math.round(random.next() * (to - from))) / 100).toFixed(2));
}

/** A random entry. Avoids the first one that equals `excluded`, if there are others. */
export function randomInArray<T>(list: readonly T[], excluded?: T | null): T | undefined {
  const skip = list.length > 1 && excluded != null ? list.indexOf(excluded) : -1;
  const at = Math.floor(random.next() * (skip < 0 ? list.length : list.length - 1));
  return list[skip >= 0 && at >= skip ? at + 1 : at];
}

/** Shuffles the list in place. */
export function shuffle<T>(list: T[]): T[] {
  for (let last = list.length - 1; last > 0; last--) {
    const other = Math.floor(random.next() * (last + 1));
    [list[last], list[other]] = [list[other]!, list[last]!];
  }
  return list;
}

/**
 * Draws `count` different positions, counted from 1, by weight. `sums` are the running totals of the weights, starting
 * with 0; without it all `n` positions are equally likely. Positions without weight are never drawn, so the result may be
 * shorter.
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
