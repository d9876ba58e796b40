import { report } from '../core/report.ts';
import { Color } from '../math/Color.ts';
import { findPart } from './findPart.ts';
import { Node3D } from './Node3D.ts';
import type { PrefabFiles } from './PrefabFiles.ts';
import type { PrefabRecord } from './PrefabRecord.ts';
import { Probes } from './Probes.ts';
import { Rooms } from './Rooms.ts';
import { Scene3D } from './Scene3D.ts';

const NIGHT_VIGNETTE = 0.8;

/** A loaded model, effect or camera rig, from which copies can be made immediately. */
export class Prefab {
  private placed: Node3D | undefined;

  constructor(
    private readonly template: Node3D,
    /** Engine only: the models and textures that it was made from. */
    readonly files: PrefabFiles,
  ) {}

  instantiate(): Node3D {
    // If its memory was freed, the textures appear a moment later.
    for (const page of this.files.pages) if (page.isUnloaded) page.reload().catch(report);
    return Node3D.instantiate(this.template);
  }

  /** A copy that is always the same one, until it's destroyed. */
  get original(): Node3D {
    if (!this.placed || this.placed.destroyed) this.placed = this.instantiate();
    return this.placed;
  }

  /** Frees textures and meshes. Destroy all copies first, because they'd be visible without them. */
  release(): void {
    for (const { renderer } of this.files.model?.meshes ?? []) renderer.sharedMaterial?.destroy();
    this.template.destroy();
    this.files.release();
  }
}

/** A loaded scene. */
export class ScenePrefab {
  private placed: Scene3D | undefined;

  constructor(
    private readonly prefab: Prefab,
    private readonly record: PrefabRecord,
  ) {}

  /** Engine only: the models and textures that the scene was made from. */
  get files(): PrefabFiles {
    return this.prefab.files;
  }

  create(): Scene3D {
    const scene = new Scene3D(this.prefab.instantiate());
    const { fog, rooms, exposure = 1, vignette = fog ? NIGHT_VIGNETTE : 0 } = this.record;
    const { probes } = this.prefab.files;
    if (fog) Object.assign(scene.fog, { enabled: true, color: Color.parse(fog.color), fogStart: fog.near, fogRange: fog.far - fog.near });
    if (probes.length) scene.probes = new Probes(probes);
    if (rooms) scene.rooms = new Rooms(rooms, path => findPart(scene.root, path.split('/')));
    scene.exposure = exposure;
    scene.vignette = vignette;
    return scene;
  }

  get original(): Scene3D {
    if (!this.placed || this.placed.destroyed) this.placed = this.create();
    return this.placed;
  }

  release(): void {
    this.prefab.release();
  }
}
