import { reportOnce } from '../../engine/core/report.ts';
import { ConfigTables, type TablePath } from './ConfigTables.ts';
import type { EntryOf, SettingName, SettingsPath, SettingValue, TableOf } from './TableTypes.ts';

/** The source of loaded files: the loader, or a test's own tables. */
export interface LoadedFiles {
  getRes(url: string): unknown;
}

/** Holds the game's tables and finds their rows. Missing files and rows are undefined, and each one is logged once. */
export class TableStore {
  readonly _dict = new Map<TablePath, unknown>();

  constructor(private readonly files: LoadedFiles) {}

  /** Reads the loaded files. Before this call there are no tables. */
  init(): void {
    for (const path of Object.values(ConfigTables)) {
      const table = this.files.getRes(path);
      if (isObject(table)) this._dict.set(path, table);
      else reportOnce(path, `${path} is missing or broken`);
    }
  }

  getMap<Path extends TablePath>(path: Path): TableOf<Path> | undefined {
    return this._dict.get(path) as TableOf<Path> | undefined;
  }

  getCfgByKey<Path extends TablePath>(path: Path, id: number | string): EntryOf<Path> | undefined {
    const entry = this.find(path, id);
    if (entry === undefined && this._dict.has(path)) reportOnce(`${path} ${id}`, `${path} has no row ${id}`);
    return entry;
  }

  getCfgValueByKey<Path extends SettingsPath, Name extends SettingName<Path>>(
    path: Path,
    name: Name,
  ): SettingValue<Path, Name> | undefined {
    const setting = this.getCfgByKey(path, name as string) as { value: SettingValue<Path, Name> } | undefined;
    return setting?.value;
  }

  /** Like `getCfgByKey`, but doesn't log a missing row: for ids that may be in another table. */
  find<Path extends TablePath>(path: Path, id: number | string): EntryOf<Path> | undefined {
    const table = this._dict.get(path) as Record<string, unknown> | undefined;
    const entry = table && Object.hasOwn(table, id) ? table[id] : undefined;
    return isObject(entry) ? (entry as EntryOf<Path>) : undefined;
  }

  /** The rows in a new list, by rising id. */
  list<Path extends TablePath>(path: Path): EntryOf<Path>[] {
    const table = (this._dict.get(path) ?? {}) as Record<string, EntryOf<Path>>;
    return Object.keys(table)
      .sort((a, b) => Number(a) - Number(b))
      .map(id => table[id]!)
      .filter(isObject);
  }
}

function isObject<T>(value: T): value is T & object {
  return typeof value === 'object' && value !== null;
}
