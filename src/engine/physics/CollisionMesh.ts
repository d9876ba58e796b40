import { BufferAttribute, BufferGeometry, type Matrix4 } from 'three';
import { MeshBVH } from 'three-mesh-bvh';
import { Vector3 } from '../math/Vector3.ts';
import { MeshData } from '../scene/MeshData.ts';
import { MeshRenderer } from '../scene/MeshRenderer.ts';
import type { Node3D } from '../scene/Node3D.ts';

/** Triangles that rays can hit, in the space of the collider's node. Copies of a model share them. */
export class CollisionMesh extends MeshData {
  /** Engine only: a search tree that quickly finds the triangles near a ray. */
  readonly tree = new MeshBVH(this.geometry);

  /** Combines all meshes on the node and below it. */
  static of(node: Node3D): CollisionMesh | null {
    const corners: number[] = [];
    const indices: number[] = [];
    const toNode = node.transform.worldMatrix.clone().invert();
    collect(node, toNode, corners, indices);
    if (indices.length === 0) return null;
    const geometry = new BufferGeometry();
    geometry.setAttribute('position', new BufferAttribute(new Float32Array(corners), 3));
    geometry.setIndex(new BufferAttribute(new Uint32Array(indices), 1));
    return new CollisionMesh(geometry);
  }
}

function collect(node: Node3D, toNode: Matrix4, corners: number[], indices: number[]): void {
  const matrix = toNode.clone().multiply(node.transform.worldMatrix);
  for (const { mesh } of node.getComponents(MeshRenderer)) {
    if (!mesh) continue;
    const first = corners.length / 3;
    const corner = new Vector3();
    for (let i = 0; i < mesh.positions.length; i += 3) corner.fromArray(mesh.positions, i).applyMatrix4(matrix).toArray(corners, corners.length);
    for (const index of Array.from(mesh.indices)) indices.push(first + index);
  }
  for (const child of node.children) collect(child, toNode, corners, indices);
}
