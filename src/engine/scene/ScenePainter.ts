import { Color, Frustum, Matrix4, PerspectiveCamera, type Scene, type WebGLRenderer } from 'three';
import { Vector3 } from '../math/Vector3.ts';
import { arePagesReloading } from '../assets/ImagePage.ts';
import { uploadAhead } from '../materials/graphicsTexture.ts';
import { sceneLook } from '../materials/sceneLook.ts';
import type { Surface } from '../materials/Surface.ts';
import { Quads } from '../particles/Quads.ts';
import type { SharedDrawing, SharedFrame } from '../render2d/SharedContext.ts';
import { clock } from '../time/clock.ts';
import type { Camera } from './Camera.ts';
import type { CameraView } from './CameraView.ts';
import { drawables } from './Drawable.ts';
import { adaptiveResolution } from './AdaptiveResolution.ts';
import type { FigureShadow } from './FigureShadow.ts';
import type { MeshData } from './MeshData.ts';
import { RoomMirror, type PolishedFloor } from './RoomMirror.ts';
import type { Rooms } from './Rooms.ts';
import type { SceneHost } from './SceneHost.ts';
import { OffscreenPicture } from './OffscreenPicture.ts';
import { samplesOf } from './samplesOf.ts';
import { threeRenderer } from './threeRenderer.ts';
import { SHADOWS, ThrownShadows } from './ThrownShadows.ts';
import type { Transform } from './Transform.ts';
import { Vignette } from './Vignette.ts';

export interface PaintedScene extends SceneHost {
  readonly drawn: Scene;
  readonly camera: Camera | null;
  readonly fog: { enabled: boolean; color: { r: number; g: number; b: number }; fogStart: number; fogRange: number };
  readonly exposure: number;
  readonly vignette: number;
  readonly rooms: Rooms | null;
  readonly isLightBaked: boolean;
  lightAt(place: Vector3, out: readonly Vector3[]): void;
}

const NO_FOG = 1e8;
/** The number of new textures that are uploaded to the graphics card per frame. */
const UPLOADS_PER_FRAME = 2;
/** Figures that are farther away only have a dark spot under their feet. */
const SHADOWS_REACH = 30;

/** Draws a 3D scene between its 2D neighbours. */
export class ScenePainter implements SharedDrawing, CameraView {
  readonly eye = new Vector3();
  readonly right = new Vector3();
  readonly up = new Vector3();
  readonly forward = new Vector3();
  zoom = 1;
  time = 0;
  readonly frustum = new Frustum();
  readonly quads: Quads;
  private readonly shadows: ThrownShadows;
  private readonly lens = new PerspectiveCamera();
  private side: OffscreenPicture | undefined;
  private readonly vignette = new Vignette();
  private readonly mirrors = new Map<Surface, RoomMirror>();
  /** A room's reflection that is still incomplete and is needed now. */
  private unfinished: RoomMirror | null = null;

  constructor(private readonly scene: PaintedScene) {
    this.quads = new Quads(scene.drawn);
    this.shadows = new ThrownShadows(scene.drawn);
    scene.drawn.add(this.vignette);
    scene.drawn.matrixWorldAutoUpdate = false;
    this.lens.matrixWorldAutoUpdate = false;
  }

  get isLightBaked(): boolean {
    return this.scene.isLightBaked;
  }

  lightAt(place: Vector3, out: readonly Vector3[]): void {
    this.scene.lightAt(place, out);
  }

  catchShadows(mesh: MeshData, transform: Transform): void {
    this.shadows.catchOn(mesh, transform);
  }

  throwShadow(...figure: Parameters<FigureShadow['take']>): boolean {
    return this.isLightBaked && this.eye.distanceTo(figure[0]) < SHADOWS_REACH && this.shadows.add(...figure);
  }

  needMirror(floor: PolishedFloor, mesh: MeshData, surface: Surface): void {
    let mirror = this.mirrors.get(surface);
    if (!mirror) this.mirrors.set(surface, (mirror = new RoomMirror(floor, mesh, surface)));
    this.unfinished ??= mirror;
  }

  draw(frame: SharedFrame): void {
    const { camera } = this.scene;
    if (!camera || frame.alpha <= 0) return;
    const renderer = threeRenderer(frame);
    renderer.resetState();
    renderer.toneMappingExposure = this.scene.exposure;
    uploadAhead(renderer, UPLOADS_PER_FRAME);
    if (this.unfinished && !arePagesReloading()) this.takeMirror(renderer, this.unfinished);
    sceneLook.uSamples.value = Math.max(1, samplesOf(renderer));
    this.look(camera, frame.turned);
    this.prepare();
    this.shadows.drawPicture(renderer);
    adaptiveResolution.drawn(clock.now());
    const { postProcess } = camera;
    const isPlain = frame.framebuffer === null && frame.alpha === 1 && !postProcess?.effects.length && adaptiveResolution.share === 1;
    if (isPlain) this.drawOnto(renderer, frame, camera);
    else this.drawOffscreen(renderer, frame, camera);
  }

  /** Drops all reflections, so that they are rendered again. Loaded objects are uploaded again by three.js itself. */
  contextLost(): void {
    this.side = undefined;
    this.forgetMirrors();
  }

  destroy(): void {
    this.quads.destroy();
    this.shadows.destroy();
    this.vignette.destroy();
    this.side?.destroy();
    this.forgetMirrors();
  }

  /** Draws only the room itself, because little else would be visible in the reflection. */
  private takeMirror(renderer: WebGLRenderer, mirror: RoomMirror): void {
    const { rooms, drawn } = this.scene;
    sceneLook.uFollowed.value.w = 0;
    if (rooms) for (const drawable of drawables.of(this.scene)) if (!rooms.isPart(drawable, mirror.floor)) drawable.hide();
    mirror.takeSide(renderer, drawn);
  }

  private forgetMirrors(): void {
    for (const mirror of this.mirrors.values()) mirror.destroy();
    this.mirrors.clear();
    this.unfinished = null;
  }

  private look(camera: Camera, isTurned: boolean): void {
    const { lens } = this;
    lens.copy(camera.focus(), false);
    lens.layers.enable(SHADOWS);
    lens.matrixWorld.extractBasis(this.right, this.up, this.forward);
    this.forward.negate();
    this.zoom = lens.projectionMatrix.elements[5]!;
    this.eye.setFromMatrixPosition(lens.matrixWorld);
    this.time = clock.currTimer / 1000;
    sceneLook.uClearance.value = camera.clearance;
    const { followed } = camera;
    if (followed) sceneLook.uFollowed.value.set(followed.x, followed.y, followed.z, camera.gap);
    else sceneLook.uFollowed.value.w = 0;
    sceneLook.uOutline.value.set(camera.outline.width, camera.outline.height);
    if (isTurned) lens.projectionMatrix.premultiply(QUARTER_TURN);
    this.frustum.setFromProjectionMatrix(toPicture.multiplyMatrices(lens.projectionMatrix, lens.matrixWorldInverse));
  }

  private prepare(): void {
    const { scene } = this;
    const { rooms, fog } = scene;
    rooms?.lookFrom(this.eye);
    this.unfinished = null;
    this.quads.begin();
    this.shadows.begin();
    for (const drawable of drawables.of(scene)) {
      if (rooms?.hides(drawable)) drawable.hide();
      else drawable.prepare(this);
    }
    this.quads.end(this.eye, this.forward);
    this.shadows.end();
    this.vignette.strength = scene.vignette;
    sceneLook.uTime.value = this.time;
    sceneLook.uFogColor.value.setRGB(fog.color.r, fog.color.g, fog.color.b);
    sceneLook.uFogRange.value.set(fog.enabled ? fog.fogStart : NO_FOG, fog.enabled ? fog.fogStart + fog.fogRange : NO_FOG * 2);
  }

  private drawOnto(renderer: WebGLRenderer, { width, height }: SharedFrame, camera: Camera): void {
    renderer.setViewport(0, 0, width, height);
    renderer.setRenderTarget(null);
    this.paint(renderer, camera);
  }

  /**
   * Draws into a separate texture first. Necessary for post-processing, a fading scene, a lower resolution, and targets
   * without a depth buffer.
   */
  private drawOffscreen(renderer: WebGLRenderer, { gl, width, height, framebuffer, alpha }: SharedFrame, camera: Camera): void {
    const side = (this.side ??= new OffscreenPicture(renderer));
    side.begin(Math.ceil(width * adaptiveResolution.share), Math.ceil(height * adaptiveResolution.share));
    this.paint(renderer, camera);
    if (camera.postProcess) side.apply(camera.postProcess);
    renderer.setViewport(0, 0, width, height);
    renderer.setRenderTarget(null);
    // Draw into the target of the 2D layer, without three.js knowing about it.
    if (framebuffer) gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
    side.drawToTarget(alpha);
  }

  private paint(renderer: WebGLRenderer, camera: Camera): void {
    const { fog } = this.scene;
    const ground = camera.clearColor ?? (fog.enabled ? fog.color : null);
    if (ground) renderer.setClearColor(seen.setRGB(ground.r, ground.g, ground.b), 1);
    renderer.clear(ground !== null, true, false);
    renderer.render(this.scene.drawn, this.lens);
  }
}

const seen = new Color();
const toPicture = new Matrix4();

/** For rotated stages: the stage's right is the page's bottom. */
const QUARTER_TURN = new Matrix4().set(0, 1, 0, 0, -1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1);
