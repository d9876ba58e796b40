import { loader } from '../assets/Loader.ts';
import '../materials/loadMaterial.ts';
import { Prefab, ScenePrefab } from './Prefab.ts';
import { PrefabBuilder } from './PrefabBuilder.ts';
import { PrefabFiles } from './PrefabFiles.ts';
import type { PrefabRecord } from './PrefabRecord.ts';

/** "scene/Conventional/crystal1.lh" is read from "scene/Conventional/crystal1.json". */
async function load(url: string): Promise<{ prefab: Prefab; record: PrefabRecord }> {
  const [, folder = '', name = ''] = /^(.*\/)?([^/]*)\.\w+$/.exec(url) ?? [];
  const record = await loader.fetchJson<PrefabRecord>(`${folder}${name}.json`);
  const files = new PrefabFiles(folder, record);
  try {
    await files.load();
    return { prefab: new Prefab(new PrefabBuilder(record, files, name).build(), files), record };
  } catch (error) {
    files.release();
    throw error;
  }
}

const unloading = { unloadables: (prefab: unknown) => (prefab as Prefab | ScenePrefab).files.pages };

loader.addType('prefab', async url => (await load(url)).prefab, ['lh'], prefab => (prefab as Prefab).release(), unloading);
loader.addType(
  'scene',
  async url => {
    const { prefab, record } = await load(url);
    return new ScenePrefab(prefab, record);
  },
  ['ls'],
  scene => (scene as ScenePrefab).release(),
  unloading,
);
