import { storage } from '../../engine/host/storage.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { fieldNames, type FieldName } from './storedFields.ts';
import { moduleOf, type ModuleName } from './storageModules.ts';

const key = (): string => `${GameConst.uniStorageHead}_LOST`;

/**
 * Names of fields that are missing on this device although they were stored before. The server's copies must be kept
 * until they have been downloaded, which may take several starts.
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

  /** Call it when the module has been downloaded. */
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
