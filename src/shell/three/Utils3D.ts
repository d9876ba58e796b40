import type { Constructor } from '../../engine/core/classes.ts';
import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import { Collider } from '../../engine/physics/Collider.ts';
import type { Component } from '../../engine/scene/Component.ts';
import { findByName } from '../../engine/scene/findPart.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { Transform } from '../../engine/scene/Transform.ts';
import { drawCircle, drawPie, linearDirection, linearModel, linearModelByMesh, linearPoint } from './lineShapes.ts';

const offset = new Vector3();
const axis = new Vector3();

/** Helpers for 3D nodes and vectors, and shared temporary vectors. */
export class Utils3D {
  /** Temporary vectors. Other functions use them too, so read the result before calling anything else. */
  static tempV3 = new Vector3();
  static tempV30 = new Vector3();
  static tempV31 = new Vector3();
  static tempV32 = new Vector3();
  static tempV33 = new Vector3();
  static tempV34 = new Vector3();
  static tempV35 = new Vector3();
  static tempV36 = new Vector3();
  static tempV38 = new Vector3();
  static tempV39 = new Vector3();
  static tempV4 = new Vector4();
  static tempQuaternion = new Quaternion();
  static tempQuaternion2 = new Quaternion();
  /** Constants: never change them. */
  static readonly UpV3 = new Vector3(0, 1, 0);
  static readonly ZeroV3 = new Vector3(0, 0, 0);

  static readonly getChildByName = findByName;
  static readonly linearPoint = linearPoint;
  static readonly linearDirection = linearDirection;
  static readonly drawCircle = drawCircle;
  static readonly drawPie = drawPie;
  static readonly linearModel = linearModel;
  static readonly linearModelByMesh = linearModelByMesh;

  /** The first component of the class on the node or below it. */
  static getComponet<T extends Component>(node: Node3D, cls: Constructor<T>): T | null {
    const own = node.getComponent(cls);
    if (own) return own;
    for (const child of node.children) {
      const found = Utils3D.getComponet(child, cls);
      if (found) return found;
    }
    return null;
  }

  /** Sets the collision groups of the topmost collider in each branch. */
  static setColliderMsg(node: Node3D | null | undefined, canCollideWith: number, group: number): void {
    if (!node) return;
    const collider = node.getComponent(Collider);
    if (collider) {
      collider.canCollideWith = canCollideWith;
      collider.collisionGroup = group;
      return;
    }
    for (const child of node.children) Utils3D.setColliderMsg(child, canCollideWith, group);
  }

  /** Converts a point from the node's space to the world's. Ignores the scale. */
  static TransformPoint(transform: Transform, point: Vector3): Vector3 {
    const world = new Vector3().copy(point).applyQuaternion(transform.rotation);
    return world.add(transform.position);
  }

  /** Converts a point from the world's space to the node's. Ignores the scale. */
  static InverseTransformPoint(transform: Transform, point: Vector3): Vector3 {
    offset.subVectors(point, transform.position);
    const right = offset.dot(transform.getRight(axis));
    const up = offset.dot(transform.getUp(axis));
    // A node's forward is its −z.
    return new Vector3(right, up, -offset.dot(transform.getForward(axis)));
  }

  static getM(vector: Vector3): number {
    return vector.length();
  }

  /** Squared horizontal distance. */
  static distancePointXZ(a: Vector3, b: Vector3): number {
    return (a.x - b.x) ** 2 + (a.z - b.z) ** 2;
  }
}
