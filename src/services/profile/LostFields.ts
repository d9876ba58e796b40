import { storage } from '../../engine/host/storage.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { fieldNames, type Counts, type FieldName } from './storedFields.ts';
import { moduleOf, type ModuleName } from './storageModules.ts';

const key = (): string => `${GameConst.uniStorageHead}_LOST`;

/**
 * Fields that the device should have known and didn't. The server's copy is the only good one until it has been asked,
 * which may take several starts.
 */
export class LostFields {
  private names = new Set<FieldName>();

  load(): void {
    const stored = (storage.get(key()) ?? '').split(',');
    this.names = new Set(fieldNames.filter(name => stored.includes(name)));
  }

  add(names: readonly FieldName[]): void {
    if (names.every(name => this.names.has(name))) return;
    for (const name of names) this.names.add(name);
    this.store();
  }

  of(module: string): FieldName[] {
    return [...this.names].filter(name => moduleOf(name) === module);
  }

  /** The server was asked for this module. */
  forget(module: ModuleName): void {
    const found = this.of(module);
    if (found.length === 0) return;
    for (const name of found) this.names.delete(name);
    this.store();
  }

  private store(): void {
    if (this.names.size > 0) storage.set(key(), [...this.names].join(','));
    else storage.remove(key());
  }
}

/** What is earned bit by bit. */
const EARNED: ReadonlySet<FieldName> = new Set<FieldName>(['_gold', '_diamond', '_jetton', '_props', '_collectMoney', '_playerExp', '_roleProficiency']);

/** Joins what the server kept with what has come since the device forgot. */
export function reunite(name: FieldName, kept: unknown, since: unknown, initial: unknown): unknown {
  if (Array.isArray(kept) && Array.isArray(initial) && initial.length === 0) return [...new Set([...kept, ...(since as number[])])];
  if (!EARNED.has(name)) return JSON.stringify(since) === JSON.stringify(initial) ? kept : since;
  if (typeof kept === 'number') return kept + (since as number) - (initial as number);
  const sums = { ...(kept as Counts) };
  for (const [id, count] of Object.entries(since as Counts)) sums[id] = (sums[id] ?? 0) + count;
  return sums;
}
