import { CubeCamera, LinearMipmapLinearFilter, SkinnedMesh, WebGLCubeRenderTarget, type Scene, type WebGLRenderer } from 'three';
import type { Material } from '../materials/Material.ts';
import { sceneLook } from '../materials/sceneLook.ts';
import type { Surface } from '../materials/Surface.ts';
import type { MeshData } from './MeshData.ts';
import type { Transform } from './Transform.ts';

const SIZE = 128;
/** From where the room is taken, above its floor, and how high it is thought to be. */
const EYE_HEIGHT = 1.5;
const ROOM_HEIGHT = 8;
const NEVER = 1e8;

/** What wants to mirror its room. */
export interface PolishedFloor {
  readonly mesh: MeshData | null;
  readonly sharedMaterial: Material | null;
  readonly owner: { readonly transform: Transform };
}

/** A small picture of a room, all round, for its polished floor to mirror. It's taken once. */
export class RoomMirror {
  private readonly target = new WebGLCubeRenderTarget(SIZE, { generateMipmaps: true, minFilter: LinearMipmapLinearFilter });

  constructor(private readonly surface: Surface) {}

  take(renderer: WebGLRenderer, scene: Scene, floor: MeshData, { matrixWorld }: Transform): void {
    const { uMirror, uMirrorAt, uMirrorMin, uMirrorMax } = this.surface.uniforms;
    const box = floor.bounds.clone().applyMatrix4(matrixWorld);
    uMirrorMin.value.copy(box.min);
    uMirrorMax.value.copy(box.max).setY(box.min.y + ROOM_HEIGHT);
    box.getCenter(uMirrorAt.value).setY(box.min.y + EYE_HEIGHT);
    const eye = new CubeCamera(0.1, 60, this.target);
    eye.position.copy(uMirrorAt.value);
    const fog = sceneLook.uFogRange.value.clone();
    sceneLook.uFogRange.value.setScalar(NEVER);
    renderer.setClearColor(0, 1);
    renderer.autoClear = true;
    // Whoever stands there now will soon be gone.
    const figures = scene.children.filter(each => each.visible && each instanceof SkinnedMesh);
    for (const figure of figures) figure.visible = false;
    eye.update(renderer, scene);
    for (const figure of figures) figure.visible = true;
    renderer.autoClear = false;
    sceneLook.uFogRange.value.copy(fog);
    uMirror.value = this.target.texture;
  }

  destroy(): void {
    this.surface.uniforms.uMirror.value = null;
    this.target.dispose();
  }
}
