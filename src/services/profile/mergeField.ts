import type { Counts, FieldName } from './storedFields.ts';

/** Fields whose amounts are added up. */
const EARNED: ReadonlySet<FieldName> = new Set<FieldName>(['_gold', '_diamond', '_jetton', '_props', '_collectMoney', '_playerExp', '_roleProficiency']);

/** Merges the server's copy of a lost field with what the player has earned since it was lost. */
export function mergeField(name: FieldName, kept: unknown, since: unknown, initial: unknown): unknown {
  if (Array.isArray(kept) && Array.isArray(initial) && initial.length === 0) return [...new Set([...kept, ...(since as number[])])];
  if (!EARNED.has(name)) return JSON.stringify(since) === JSON.stringify(initial) ? kept : since;
  if (typeof kept === 'number') return kept + (since as number) - (initial as number);
  const sums = { ...(kept as Counts) };
  for (const [id, count] of Object.entries(since as Counts)) sums[id] = (sums[id] ?? 0) + count;
  return sums;
}
