import { HitResult } from '../../engine/physics/HitResult.ts';
import { physics } from '../../engine/physics/physics.ts';
import { Ray } from '../../engine/physics/Ray.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { SceneHost } from '../../engine/scene/SceneHost.ts';
import { timer } from '../../engine/time/timer.ts';
import { CollisionGroup } from './CollisionGroup.ts';
import { RayCastOrder } from './RayCastOrder.ts';

const ANY_DISTANCE = 2147483647;

/**
 * Casts rays in the scene of the running match. There is one shared ray and one shared result: set the ray, cast it, and
 * read the result before anything else is cast.
 */
export class PhysicsMgr {
  static readonly instance = new PhysicsMgr();
  /** Asynchronous rays are queued; at most this many are cast per frame. */
  static readonly MaxRayNum = 5;

  readonly ray = new Ray();
  readonly outHitResult = new HitResult();
  /** The scene in which rays are cast. */
  physicsSimulation: SceneHost | null = null;
  private readonly _orders: RayCastOrder[] = [];

  setPhysicsSimulation(scene: SceneHost | null): void {
    this.physicsSimulation = scene;
  }

  /** Casts the shared ray at once. Its direction needn't have length 1. */
  rayCastSync(group: number = CollisionGroup.Default, mask: number = CollisionGroup.Default, distance = ANY_DISTANCE): HitResult {
    physics.rayCast(this.physicsSimulation, this.ray, this.outHitResult, distance, group, mask);
    return this.outHitResult;
  }

  rayCastFromTo(from: Vector3, to: Vector3, group: number = CollisionGroup.Default, mask: number = CollisionGroup.Default): HitResult {
    physics.rayCastFromTo(this.physicsSimulation, from, to, this.outHitResult, group, mask);
    return this.outHitResult;
  }

  /** Queues a copy of the shared ray, to be cast from the next frame on. Each promise gets a result of its own. */
  rayCastASync(group: number = CollisionGroup.Default, mask: number = CollisionGroup.Default, distance = ANY_DISTANCE): Promise<HitResult> {
    return new Promise(resolve => {
      const order = RayCastOrder.create();
      order.origin.copy(this.ray.origin);
      order.direction.copy(this.ray.direction);
      Object.assign(order, { collisonGroup: group, collisonMask: mask, distance, resolve });
      timer.frameOnce(1, this, () => this._orders.push(order));
    });
  }

  startCheckOrder(): void {
    timer.frameLoop(1, this, this.checkOrder);
  }

  /** Pauses the queue. Waiting rays are cast after the next `startCheckOrder`. */
  stopCheckOrder(): void {
    timer.clear(this, this.checkOrder);
  }

  private checkOrder(): void {
    if (this._orders.length === 0) return;
    for (const order of this._orders.splice(0, PhysicsMgr.MaxRayNum)) {
      this.ray.origin.copy(order.origin);
      this.ray.direction.copy(order.direction);
      const hit = this.rayCastSync(order.collisonGroup, order.collisonMask, order.distance);
      order.resolve(new HitResult().copy(hit));
      order.recover();
    }
  }
}
