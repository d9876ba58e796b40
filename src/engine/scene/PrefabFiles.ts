import { loader } from '../assets/Loader.ts';
import { SharedFiles } from '../assets/SharedFiles.ts';
import { Texture } from '../assets/Texture.ts';
import { reportOnce } from '../core/report.ts';
import { ModelPage } from '../materials/ModelPage.ts';
import type { Clip } from './Clip.ts';
import { readModel, type Model } from './Model.ts';
import type { Node3D } from './Node3D.ts';
import type { AnimatorRecord, MaterialRecord, PrefabRecord, ProbeGrid } from './PrefabRecord.ts';

/** A prefab that is part of another one. */
interface WholeModel {
  readonly files: PrefabFiles;
  instantiate(): Node3D;
}

const shared = new SharedFiles();

/** The files that a prefab's record names. Textures and clips are shared between models. */
export class PrefabFiles {
  model: Model | undefined;
  probes: readonly ProbeGrid[] = [];
  readonly materials: Record<string, MaterialRecord> = {};
  private readonly found = new Map<string, unknown>();
  private readonly taken: string[] = [];

  constructor(
    private readonly folder: string,
    private readonly record: PrefabRecord,
  ) {}

  /** Rejects if the model itself can't be loaded. Missing textures and clips are only reported. */
  async load(): Promise<void> {
    const { glb, probes, nodes = [], materials = {} } = this.record;
    const extras = [
      ...animatorsOf(this.record).map(({ clips }) => this.take(clips, readClips)),
      ...nodes.flatMap(({ sprite, particles, trail }) => [sprite, particles, trail]).map(each => this.takePicture(each?.map)),
      ...nodes.map(({ prefab }) => this.take(prefab, loadModel)),
      ...Object.entries(materials).map(([name, record]) => this.takeMaterial(name, record)),
    ];
    try {
      if (probes) this.probes = await loader.fetchJson<ProbeGrid[]>(this.folder + probes);
      if (glb) this.model = await readModel(await loader.fetchBytes(this.folder + glb));
    } finally {
      // Wait for all files before a failure is passed on, because only loaded ones can be released.
      await Promise.all(extras);
    }
  }

  readonly picture = (file: string | undefined): Texture | null => (file && loader.getRes<Texture>(this.folder + file)) || null;

  /** A new copy of another prefab that this one contains. */
  modelOf(file: string): Node3D | undefined {
    return (this.found.get(file) as WholeModel | undefined)?.instantiate();
  }

  clips(file: string | undefined): readonly Clip[] {
    return (this.found.get(file ?? '') as readonly Clip[] | undefined) ?? [];
  }

  /** All its textures, including those of the prefabs in it. */
  get pages(): ModelPage[] {
    return this.taken.flatMap(url => {
      const resource = loader.getRes<Texture | WholeModel>(url);
      if (resource instanceof Texture) return resource.page instanceof ModelPage ? resource.page : [];
      return resource?.files.pages ?? [];
    });
  }

  release(): void {
    for (const url of this.taken) shared.drop(url);
    this.taken.length = 0;
    for (const { renderer } of this.model?.meshes ?? []) renderer.mesh?.destroy();
  }

  private async takeMaterial(name: string, record: MaterialRecord): Promise<void> {
    this.materials[name] = record;
    await Promise.all([record.map, record.glowMap, record.lightMap].map(file => this.takePicture(file)));
  }

  private takePicture(file: string | undefined): Promise<unknown> {
    // The texture is also stored under its own path, because the game asks for it there, for example to restore a
    // puppet's face.
    const load = async (url: string) => {
      const picture = loader.getRes<Texture>(url) ?? new Texture(await ModelPage.load(url));
      picture.page.isUsedByModels = true;
      loader.cacheRes(url, picture);
      return url;
    };
    return this.take(file, load, url => loader.clearRes(url));
  }

  private async take<T>(file: string | undefined, load: (url: string) => Promise<T>, release?: (resource: T) => void): Promise<T | undefined> {
    if (!file || this.found.has(file)) return undefined;
    const url = this.folder + file;
    try {
      const resource = await shared.take(url, load, release);
      this.taken.push(url);
      this.found.set(file, resource);
      return resource;
    } catch (error) {
      reportOnce(`load ${url}`, `${url} didn't load.`, error);
      return undefined;
    }
  }
}

export function animatorsOf({ animator = [] }: PrefabRecord): readonly AnimatorRecord[] {
  return Array.isArray(animator) ? animator : [animator];
}

async function loadModel(url: string): Promise<WholeModel> {
  if (!(await loader.load([url]))) throw new Error(`${url} is a part of another model.`);
  return loader.getRes<WholeModel>(url)!;
}

async function readClips(url: string): Promise<readonly Clip[]> {
  return (await readModel(await loader.fetchBytes(url))).clips;
}
