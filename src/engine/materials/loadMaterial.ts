import { loader } from '../assets/Loader.ts';
import type { MaterialRecord } from '../scene/PrefabRecord.ts';
import { makeMaterial } from './makeMaterial.ts';
import type { Material } from './Material.ts';

/** Loads a material, for example "cloak.lmat" from "cloak.json". The caller must set its textures. */
async function load(url: string): Promise<Material> {
  const record = await loader.fetchJson<MaterialRecord>(url.replace(/\.lmat$/, '.json'));
  return makeMaterial(url.slice(url.lastIndexOf('/') + 1, -'.lmat'.length), record, () => null);
}

loader.addType('material', load, ['lmat'], material => (material as Material).destroy());
