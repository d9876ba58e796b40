import { Matrix4, Sphere } from 'three';
import { Component } from '../scene/Component.ts';
import { InScene } from '../scene/InScene.ts';
import type { Node3D } from '../scene/Node3D.ts';
import type { CollisionMesh } from './CollisionMesh.ts';
import { CollisionFilter } from './CollisionFilter.ts';

/** Makes the meshes of its node visible to rays. Its position is updated at each ray cast. */
export class Collider extends Component {
  collisionGroup: number = CollisionFilter.DEFAULT;
  canCollideWith: number = CollisionFilter.ALL;
  mesh: CollisionMesh | null = null;

  /** Engine only: converts from the world to the mesh's space. Valid after `locate`. */
  readonly toMesh = new Matrix4();
  /** Engine only: the bounding sphere in the world. Valid after `locate`. */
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

  /** Engine only: updates the position. */
  locate(mesh: CollisionMesh): void {
    const { transform } = this.owner;
    const version = transform.refresh();
    if (version === this.locatedAs) return;
    this.locatedAs = version;
    this.toMesh.copy(transform.matrixWorld).invert();
    this.bounds.copy(mesh.sphere).applyMatrix4(transform.matrixWorld);
    this.isMirrored = transform.matrixWorld.determinant() < 0;
  }
}

export const colliders = new InScene<Collider>();
