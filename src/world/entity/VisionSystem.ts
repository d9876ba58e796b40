import { pool } from '../../engine/core/pool.ts';
import type { BaseRoleEntity } from './BaseRoleEntity.ts';
import type { Updatable } from './GameSystemMgr.ts';

declare module './BaseRoleEntity.ts' {
  interface BaseRoleEntity {
    visionSystem?: VisionSystem | null;
  }
}

type Look = (target: BaseRoleEntity) => void;

interface VisionOrder {
  observer: BaseRoleEntity | null;
  target: BaseRoleEntity | null;
  callBack: Look | null;
}

const POOL = 'VisionOrder';

/** Checks the lines of sight that hunters ask for. They're expensive, so only one is checked per frame. */
export class VisionSystem implements Updatable {
  private readonly orders: VisionOrder[] = [];

  /** Requests a check. Does nothing if one of the same pair is already waiting. */
  addOrders(observer: BaseRoleEntity, target: BaseRoleEntity, callBack: Look): void {
    if (this.find(observer, target) >= 0) return;
    const order = pool.create<VisionOrder>(POOL, () => ({ observer: null, target: null, callBack: null }));
    order.observer = observer;
    order.target = target;
    order.callBack = callBack;
    this.orders.push(order);
  }

  removeOrders(observer: BaseRoleEntity, target: BaseRoleEntity): void {
    const at = this.find(observer, target);
    if (at >= 0) giveBack(this.orders.splice(at, 1)[0]!);
  }

  update(): void {
    const order = this.orders.shift();
    if (!order) return;
    order.callBack!(order.target!);
    giveBack(order);
  }

  private find(observer: BaseRoleEntity, target: BaseRoleEntity): number {
    return this.orders.findIndex(order => order.observer!.id === observer.id && order.target!.id === target.id);
  }
}

function giveBack(order: VisionOrder): void {
  order.observer = null;
  order.target = null;
  order.callBack = null;
  pool.give(POOL, order);
}
