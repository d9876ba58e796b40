import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AtlasIndex } from '../../src/engine/assets/AtlasRecord.ts';
import type { PrefabRecord } from '../../src/engine/scene/PrefabRecord.ts';
import { ConfigMgr } from '../../src/services/config/ConfigMgr.ts';
import type { KnownTables } from '../../src/services/config/TableTypes.ts';

export type Tables = { [Path in keyof KnownTables]: KnownTables[Path] };

/** The game as it would be served: its tables, and what else lies beside them. */
export interface Game {
  tables: Tables;
  /** Whether a file, or a picture on an atlas, is there. */
  has(file: string): boolean;
}

export function readGame(folder: string): Game {
  const read = (file: string): unknown => JSON.parse(readFileSync(join(folder, file), 'utf8'));
  const tables = Object.fromEntries(readdirSync(join(folder, 'cfg')).filter(name => name.endsWith('.json')).map(name => [`cfg/${name}`, read(`cfg/${name}`)]));

  const onAtlases = new Set<string>();
  if (existsSync(join(folder, 'fileconfig.json'))) {
    for (const pictures of Object.values((read('fileconfig.json') as AtlasIndex).atlases)) for (const picture of pictures) onAtlases.add(picture);
  }
  const has = (file: string): boolean => {
    if (onAtlases.has(file)) return true;
    if (!/\.l[hs]$/.test(file)) return existsSync(join(folder, file));
    const record = file.replace(/l[hs]$/, 'json');
    if (!existsSync(join(folder, record))) return false;
    const { glb } = read(record) as PrefabRecord;
    return glb === undefined || existsSync(join(folder, file, '..', glb));
  };
  return { tables: tables as unknown as Tables, has };
}

/** The game's own lookups over these tables. */
export function configOf(game: Game): ConfigMgr {
  const config = new ConfigMgr({ getRes: url => game.tables[url as keyof Tables] });
  config.init();
  return config;
}
