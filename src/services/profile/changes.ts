import { copyData } from './copyData.ts';
import { storedFields, type Counts, type FieldName } from './storedFields.ts';

/**
 * What one action of the player has changed, such as a purchase. It contains the differences of amounts, the new entries of
 * lists, the new bits, and the new values of all other fields. So it can be repeated on a profile that has other values.
 */
export type Change = Partial<Record<FieldName, unknown>>;

const isIdList = (value: unknown): value is number[] => Array.isArray(value) && value.length === 0;

/** Returns undefined if nothing has changed. */
export function changeOf(name: FieldName, before: unknown, now: unknown): unknown {
  if (JSON.stringify(before) === JSON.stringify(now)) return undefined;
  const { initial, kind } = storedFields[name];
  if (isIdList(initial)) return unlessEmpty((now as number[]).filter(id => !(before as number[]).includes(id)));
  if (kind === 'bits') return (now as number) & ~(before as number);
  if (kind !== 'amount') return copyData(now);
  return typeof now === 'number' ? now - (before as number) : unlessEmpty(addCounts(now as Counts, before as Counts, -1));
}

/**
 * Repeats a change on another value of the same field. Returns undefined if that's impossible: because it can happen only
 * once and has already happened there, or because there isn't enough to spend.
 */
export function repeatChange(name: FieldName, value: unknown, change: unknown): unknown {
  const { initial, kind } = storedFields[name];
  if (isIdList(initial)) return (change as number[]).some(id => (value as number[]).includes(id)) ? undefined : [...(value as number[]), ...(change as number[])];
  if (kind === 'amount') {
    const sum = addAmounts(value, change);
    return isAffordable(sum, change) ? sum : undefined;
  }
  if (kind === 'bits') return (value as number) | (change as number);
  // Numbers of this kind only rise.
  const isDone = typeof value === 'number' ? value >= (change as number) : value === change;
  return kind === 'once' && isDone ? undefined : change;
}

/** Whether a change can be repeated on any profile: a match can, but not a purchase or a claim. */
export function isAlwaysPossible(change: Change): boolean {
  return (Object.entries(change) as [FieldName, unknown][]).every(([name, part]) => {
    const { initial, kind } = storedFields[name];
    if (kind === 'amount') return Object.values(typeof part === 'number' ? [part] : (part as Counts)).every(count => count > 0);
    return kind !== 'once' && !isIdList(initial);
  });
}

/** Combines two successive changes into one. */
export function joinChanges(first: Change, second: Change): Change {
  const joined = { ...first };
  for (const [name, change] of Object.entries(second) as [FieldName, unknown][]) {
    const { initial, kind } = storedFields[name];
    const earlier = joined[name];
    if (earlier === undefined) joined[name] = change;
    else if (isIdList(initial)) joined[name] = [...(earlier as number[]), ...(change as number[])];
    else if (kind === 'bits') joined[name] = (earlier as number) | (change as number);
    else joined[name] = kind === 'amount' ? addAmounts(earlier, change) : change;
  }
  return joined;
}

const addAmounts = (one: unknown, other: unknown): unknown => (typeof one === 'number' ? one + (other as number) : addCounts(one as Counts, other as Counts));

function addCounts(one: Counts, other: Counts, factor = 1): Counts {
  const sums = { ...one };
  for (const [id, count] of Object.entries(other)) sums[id] = (sums[id] ?? 0) + factor * count;
  return Object.fromEntries(Object.entries(sums).filter(([, count]) => count !== 0));
}

function isAffordable(sum: unknown, change: unknown): boolean {
  if (typeof sum === 'number') return sum >= 0 || (change as number) > 0;
  return Object.entries(change as Counts).every(([id, count]) => isAffordable((sum as Counts)[id] ?? 0, count));
}

const unlessEmpty = <T extends object>(value: T): T | undefined => (Object.keys(value).length > 0 ? value : undefined);
