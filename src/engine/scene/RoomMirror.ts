import { CubeCamera, LinearMipmapLinearFilter, Mesh, SkinnedMesh, WebGLCubeRenderTarget, type Object3D, type PerspectiveCamera, type Scene, type WebGLRenderer } from 'three';
import { sceneLook } from '../materials/sceneLook.ts';
import type { Surface } from '../materials/Surface.ts';
import { SurfacePass } from '../materials/SurfacePass.ts';
import type { MeshData } from './MeshData.ts';
import type { Node3D } from './Node3D.ts';

const SIZE = 128;
/** The height above the floor from which the picture is taken, in metres. */
const EYE_HEIGHT = 1.5;
/** The assumed height of every room, in metres. */
const ROOM_HEIGHT = 8;
const NEVER = 1e8;

/** A floor that reflects its room. */
export interface PolishedFloor {
  readonly owner: Node3D;
}

const isStill = (thing: Object3D): boolean => thing instanceof Mesh && !(thing instanceof SkinnedMesh) && thing.material instanceof SurfacePass;

/**
 * A small cube map of a room, for the reflections on its polished floor. It's taken once, one side per frame, so that no
 * frame gets slow.
 */
export class RoomMirror {
  private readonly target = new WebGLCubeRenderTarget(SIZE, { generateMipmaps: true, minFilter: LinearMipmapLinearFilter });
  private readonly eye = new CubeCamera(0.1, 60, this.target);
  private sides = 0;

  constructor(
    readonly floor: PolishedFloor,
    private readonly mesh: MeshData,
    private readonly surface: Surface,
  ) {}

  /** Draws the visible part of the scene into the next side. */
  takeSide(renderer: WebGLRenderer, scene: Scene): void {
    const { eye, target } = this;
    if (this.sides === 0) this.stand(renderer);
    const fog = sceneLook.uFogRange.value.clone();
    sceneLook.uFogRange.value.setScalar(NEVER);
    renderer.setClearColor(0, 1);
    renderer.autoClear = true;
    // Hide everything that can move: it will soon be elsewhere, and the grail's halo, which faces the camera, would cover
    // a whole side.
    const others = scene.children.filter(each => each.visible && !isStill(each));
    for (const other of others) other.visible = false;
    const isLast = this.sides === eye.children.length - 1;
    target.texture.mipmapsAutoUpdate = isLast;
    renderer.setRenderTarget(target, this.sides);
    renderer.render(scene, eye.children[this.sides++] as PerspectiveCamera);
    for (const other of others) other.visible = true;
    renderer.autoClear = false;
    sceneLook.uFogRange.value.copy(fog);
    if (isLast) this.surface.uniforms.uMirror.value = target.texture;
  }

  destroy(): void {
    this.surface.uniforms.uMirror.value = null;
    this.target.dispose();
  }

  private stand({ coordinateSystem }: WebGLRenderer): void {
    const { eye, surface } = this;
    const { uMirrorAt, uMirrorMin, uMirrorMax } = surface.uniforms;
    const box = this.mesh.bounds.clone().applyMatrix4(this.floor.owner.transform.matrixWorld);
    uMirrorMin.value.copy(box.min);
    uMirrorMax.value.copy(box.max).setY(box.min.y + ROOM_HEIGHT);
    box.getCenter(uMirrorAt.value).setY(box.min.y + EYE_HEIGHT);
    eye.position.copy(uMirrorAt.value);
    eye.coordinateSystem = coordinateSystem;
    eye.updateCoordinateSystem();
    eye.updateMatrixWorld();
  }
}
