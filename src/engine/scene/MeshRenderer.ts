import { Mesh, Sphere } from 'three';
import type { Material } from '../materials/Material.ts';
import { ObjectLook, setLook } from '../materials/ObjectLook.ts';
import { isSorted } from '../materials/RenderQueue.ts';
import type { SurfacePass } from '../materials/SurfacePass.ts';
import type { CameraView } from './CameraView.ts';
import { Drawable } from './Drawable.ts';
import { lampVersion } from './Lamp.ts';
import type { MeshData } from './MeshData.ts';
import type { Node3D } from './Node3D.ts';

/** The difference in drawing order between the passes of a material, so that they stay in sequence. */
const PASS_STEP = 0.1;

/** Objects aren't drawn if their radius is a smaller share of half the picture's height than this. */
const TINY = 0.01;

const NO_PASSES: readonly SurfacePass[] = [];
const ball = new Sphere();

/** Draws a mesh at its node's position. The objects for three.js are created when it's first drawn, so never in Node. */
export class MeshRenderer extends Drawable {
  mesh: MeshData | null = null;
  /** Shared with all copies of the model. */
  sharedMaterial: Material | null = null;
  protected readonly look = new ObjectLook(this.tint);
  protected drawings: Mesh[] = [];
  private drawnPasses = NO_PASSES;
  private drawnMesh: MeshData | null = null;
  /** The version of its position for which its light was last calculated. */
  private litAs = -1;
  /** The version of the lamps for which its light was last calculated. */
  private litBy = -1;

  override onDisable(): void {
    super.onDisable();
    this.takeOff();
  }

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.mesh = source.mesh;
    this.sharedMaterial = source.sharedMaterial;
  }

  override prepare(view: CameraView): void {
    const { mesh, sharedMaterial: material } = this;
    const passes = material && mesh ? material.passes : NO_PASSES;
    if (passes !== this.drawnPasses || mesh !== this.drawnMesh) this.putOn(passes);
    if (!material) return;
    this.takeLight(view);
    material.prepare();
    if (mesh && material.catchesShadows) view.catchShadows(mesh, this.owner.transform);
    const { uGloss, uMirror } = material.surface.uniforms;
    if (mesh && uGloss.value > 0 && !uMirror.value) view.needMirror(this, mesh, material.surface);
    const isTransparent = isSorted(material.renderQueue);
    if (mesh?.far) this.chooseDetail(mesh, view);
    const isVisible = mesh !== null && !this.isTiny(mesh, view);
    for (let i = 0; i < this.drawings.length; i++) {
      this.drawings[i]!.visible = isVisible;
      this.drawings[i]!.renderOrder = material.renderQueue + i * PASS_STEP;
      passes[i]!.transparent = isTransparent;
    }
  }

  override get canBeHiddenByWalls(): boolean {
    return !this.sharedMaterial?.passes.some(({ states }) => states.depthTest !== 'less' || states.blend !== 'off');
  }

  override hide(): void {
    for (const drawing of this.drawings) drawing.visible = false;
  }

  private isTiny(mesh: MeshData, { eye, zoom }: CameraView): boolean {
    mesh.bounds.getBoundingSphere(ball).applyMatrix4(this.owner.transform.matrixWorld);
    return ball.radius * zoom < TINY * ball.center.distanceTo(eye);
  }

  private chooseDetail(mesh: MeshData, { eye, zoom }: CameraView): void {
    const share = zoom / eye.distanceTo(this.owner.transform.position);
    for (const drawing of this.drawings) drawing.geometry = mesh.seenAt(share, drawing.geometry);
  }

  /** Updates the light if the object or a lamp has changed. */
  private takeLight(view: CameraView): void {
    const { transform } = this.owner;
    const place = transform.refresh();
    const lamps = lampVersion();
    if (place === this.litAs && lamps === this.litBy && view.isLightBaked) return;
    this.litAs = place;
    this.litBy = lamps;
    view.lightAt(transform.position, this.look.light);
  }

  protected makeDrawing(mesh: MeshData, pass: SurfacePass): Mesh {
    return new Mesh(mesh.geometry, pass);
  }

  private putOn(passes: readonly SurfacePass[]): void {
    this.takeOff();
    this.drawnPasses = passes;
    this.drawnMesh = this.mesh;
    this.drawings = passes.map(pass => {
      const drawing = this.makeDrawing(this.mesh!, pass);
      drawing.matrixWorld = this.owner.transform.matrixWorld;
      setLook(drawing, this.look);
      this.scene!.drawn.add(drawing);
      return drawing;
    });
  }

  private takeOff(): void {
    for (const drawing of this.drawings) drawing.removeFromParent();
    this.drawings = [];
    this.drawnPasses = NO_PASSES;
    this.litAs = -1;
  }
}
