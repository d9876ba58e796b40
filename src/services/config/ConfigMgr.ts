import { loader } from '../../engine/assets/Loader.ts';
import { characterLookups } from './lookups/characters.ts';
import { goodsLookups } from './lookups/goods.ts';
import { _sceneHierarchysKey, _sceneLsKey, mapLookups } from './lookups/maps.ts';
import { matchLookups } from './lookups/match.ts';
import { rewardLookups } from './lookups/rewards.ts';
import { skillLookups } from './lookups/skills.ts';
import { soundLookups } from './lookups/sounds.ts';
import { type LoadedFiles, TableStore } from './TableStore.ts';

function allLookups(tables: TableStore) {
  return {
    ...characterLookups(tables),
    ...skillLookups(tables),
    ...mapLookups(tables),
    ...matchLookups(tables),
    ...goodsLookups(tables),
    ...rewardLookups(tables),
    ...soundLookups(tables),
  };
}

/** Gives access to all of the game's tables. Rows are shared, so never change them. */
export interface ConfigMgr extends ReturnType<typeof allLookups> {}
export class ConfigMgr extends TableStore {
  static readonly instance = new ConfigMgr(loader);

  readonly _sceneLsKey = _sceneLsKey;
  readonly _sceneHierarchysKey = _sceneHierarchysKey;

  constructor(files: LoadedFiles) {
    super(files);
    Object.assign(this, allLookups(this));
  }
}
