import { SkinnedMesh, type Matrix4 } from 'three';
import type { SurfacePass } from '../materials/SurfacePass.ts';
import { BoneSet } from './BoneSet.ts';
import { boneShapes } from './BoneShapes.ts';
import type { CameraView } from './CameraView.ts';
import { castFootShadow } from './castFootShadow.ts';
import type { MeshData } from './MeshData.ts';
import { MeshRenderer } from './MeshRenderer.ts';
import type { Node3D } from './Node3D.ts';

/** How far a figure can extend beyond its initial pose, for example with raised arms or when it falls. */
const REACH = 1.4;

/** Draws a mesh that is deformed by bones. All passes of a material share the same skeleton. */
export class SkinnedMeshRenderer extends MeshRenderer {
  bones: readonly Node3D[] = [];
  /** The inverse bind matrix of each bone. */
  boneInverses: Matrix4[] = [];
  /** Whether the figure casts a shadow. */
  hasShadow = true;
  private boneSet: BoneSet | undefined;

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.bones = source.bones.map(nodeOf);
    this.boneInverses = source.boneInverses;
    this.hasShadow = source.hasShadow;
  }

  override prepare(view: CameraView): void {
    super.prepare(view);
    if (this.hasShadow && this.mesh) this.throwShadow(view, this.mesh);
    // The bones already give positions in the world, so the matrices that three.js applies before and after must cancel
    // out.
    for (const skin of this.drawings as SkinnedMesh[]) skin.bindMatrixInverse.copy(skin.matrixWorld).invert();
  }

  override get canBeHiddenByWalls(): boolean {
    return false;
  }

  override onDestroy(): void {
    this.boneSet?.dispose();
  }

  private throwShadow(view: CameraView, mesh: MeshData): void {
    const { transform } = this.owner;
    const size = mesh.sphere.radius * transform.scale.x;
    const isThrown = view.throwShadow(transform.position, this.bones, boneShapes(mesh, this.boneInverses), size, this.look.light, this.tint.w);
    if (!isThrown) castFootShadow(view, transform.position, size, this.tint.w);
  }

  protected override makeDrawing(mesh: MeshData, pass: SurfacePass): SkinnedMesh {
    this.boneSet ??= new BoneSet(this.bones, this.boneInverses);
    const skin = new SkinnedMesh(mesh.geometry, pass);
    skin.skeleton = this.boneSet;
    skin.boundingSphere = mesh.sphere.clone();
    skin.boundingSphere.radius *= REACH;
    return skin;
  }
}
