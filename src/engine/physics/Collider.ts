import { Matrix4, Sphere } from 'three';
import { Component } from '../scene/Component.ts';
import { InScene } from '../scene/InScene.ts';
import type { Node3D } from '../scene/Node3D.ts';
import type { CollisionMesh } from './CollisionMesh.ts';
import { CollisionFilter } from './CollisionFilter.ts';

/** Lets rays hit the meshes of its node. It is where the node is at the moment of the cast. */
export class Collider extends Component {
  collisionGroup: number = CollisionFilter.DEFAULT;
  canCollideWith: number = CollisionFilter.ALL;
  mesh: CollisionMesh | null = null;

  /** Engine only: from the world to the mesh, and the space around it in the world; right after `locate`. */
  readonly toMesh = new Matrix4();
  readonly bounds = new Sphere();
  isMirrored = false;
  private locatedAs = -1;

  override onEnable(): void {
    colliders.join(this.scene!, this);
  }

  override onDisable(): void {
    colliders.leave(this.scene!, this);
  }

  override copyFrom(source: this, _nodeOf: (node: Node3D) => Node3D): void {
    this.mesh = source.mesh;
    this.collisionGroup = source.collisionGroup;
    this.canCollideWith = source.canCollideWith;
  }

  /** Engine only: where it is now. */
  locate(mesh: CollisionMesh): void {
    const { transform } = this.owner;
    const version = transform.refresh();
    if (version === this.locatedAs) return;
    this.locatedAs = version;
    this.toMesh.copy(transform.matrixWorld).invert();
    this.bounds.copy(mesh.geometry.boundingSphere!).applyMatrix4(transform.matrixWorld);
    this.isMirrored = transform.matrixWorld.determinant() < 0;
  }
}

export const colliders = new InScene<Collider>();
