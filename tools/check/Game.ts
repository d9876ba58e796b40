import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { AtlasIndex } from '../../src/engine/assets/AtlasRecord.ts';
import type { PrefabRecord } from '../../src/engine/scene/PrefabRecord.ts';
import { ConfigMgr } from '../../src/services/config/ConfigMgr.ts';
import type { KnownTables } from '../../src/services/config/TableTypes.ts';
import { repeatedKeys } from './repeatedKeys.ts';

/** The game's tables, and the backpack's groups, which the game doesn't load: they only explain numbers in the goods table. */
export type Tables = KnownTables & { 'cfg/backpack.json': Record<string, { id: number; label: string }> };

/** The game's tables and files as they are served. */
export interface Game {
  tables: Tables;
  /** Duplicate keys, as table, row and column. */
  repeated: readonly string[][];
  /** Whether a file, or a picture on an atlas, is there. */
  has(file: string): boolean;
}

export function readGame(folder: string): Game {
  const textOf = (file: string) => readFileSync(join(folder, file), 'utf8');
  const read = (file: string): unknown => {
    try {
      return JSON.parse(textOf(file));
    } catch (error) {
      throw new Error(`${file} can't be read: ${String(error)}`, { cause: error });
    }
  };
  const isThere = (file: string) => existsSync(join(folder, file));

  const paths = readdirSync(join(folder, 'cfg')).filter(name => name.endsWith('.json')).map(name => `cfg/${name}`);
  const tables = Object.fromEntries(paths.map(path => [path, read(path)]));
  const repeated = paths.flatMap(path => repeatedKeys(textOf(path)).map(way => [path, ...way]));

  const { atlases } = read('fileconfig.json') as AtlasIndex;
  const onAtlases = new Set(Object.values(atlases).flat());

  /** Whether a prefab's record exists, and the model that it names. */
  const hasPrefab = (file: string): boolean => {
    const record = file.replace(/l[hs]$/, 'json');
    if (!isThere(record)) return false;
    const { glb } = read(record) as PrefabRecord;
    return glb === undefined || isThere(join(dirname(file), glb));
  };
  return {
    tables: tables as unknown as Tables,
    repeated,
    has: file => onAtlases.has(file) || (/\.l[hs]$/.test(file) ? hasPrefab(file) : isThere(file)),
  };
}

/** The game's own `ConfigMgr` for these tables. */
export function configOf(game: Game): ConfigMgr {
  const config = new ConfigMgr({ getRes: url => game.tables[url as keyof Tables] });
  config.init();
  return config;
}
