import { Skeleton, type Bone, type Matrix4 } from 'three';
import type { Node3D } from './Node3D.ts';

/** Bones of a figure as three wants them. Their places are only worked out when the figure is in view. */
export class BoneSet extends Skeleton {
  constructor(
    private readonly nodes: readonly Node3D[],
    inverses: Matrix4[],
  ) {
    // Of a bone, three reads nothing but `matrixWorld`, and that a transform has.
    super(nodes.map(node => node.transform) as unknown as Bone[], inverses);
  }

  override update(): void {
    for (const node of this.nodes) node.transform.refresh();
    super.update();
  }
}
