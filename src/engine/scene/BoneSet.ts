import { Skeleton, type Bone, type Matrix4 } from 'three';
import type { Node3D } from './Node3D.ts';

/** The bones of a figure for three.js. Their matrices are only updated while the figure is in view. */
export class BoneSet extends Skeleton {
  constructor(
    private readonly nodes: readonly Node3D[],
    inverses: Matrix4[],
  ) {
    // three.js only reads `matrixWorld` of a bone, which a transform has too.
    super(nodes.map(node => node.transform) as unknown as Bone[], inverses);
  }

  override update(): void {
    for (const node of this.nodes) node.transform.refresh();
    super.update();
  }
}
