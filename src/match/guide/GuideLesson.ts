import type { Vector3 } from '../../engine/math/Vector3.ts';
import { timer } from '../../engine/time/timer.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { GameManager } from '../GameManager.ts';
import { GuideWay } from './GuideWay.ts';

/** Shows or hides a hint. */
type Order = (isOn: boolean) => void;

/**
 * A part of the tutorial, written in the order in which it happens. Each step waits for a state, no matter how the
 * player reaches it, so that players can't get stuck. `end` stops the lesson at any point.
 */
export abstract class GuideLesson {
  protected readonly way: GuideWay;
  /** The open hints. Only the last one is visible. When it's done, the previous one is shown again. */
  private readonly orders: Order[] = [];

  constructor(protected readonly match: GameManager) {
    this.way = new GuideWay(match);
  }

  abstract play(): Promise<void>;

  end(): void {
    timer.clearAll(this);
    this.way.end();
    while (this.orders.length > 0) this.settle(this.orders.at(-1)!);
  }

  /** The place to which the player is led. */
  get goal(): Vector3 | null {
    return this.way.targetPos;
  }

  protected get hud() {
    return this.match.gameViewMgr;
  }

  protected get player(): BaseRoleEntity {
    return this.match.roleEntity!;
  }

  protected get place(): Vector3 {
    return this.player.sp.transform.position;
  }

  /** Shows a hint until `isDone`. */
  protected async order(order: Order, isDone: () => boolean): Promise<void> {
    if (isDone()) return;
    this.orders.at(-1)?.(false);
    this.orders.push(order);
    order(true);
    await this.until(isDone);
    this.settle(order);
  }

  /** Shows a hint and the way to `target`, until `isDone`. */
  protected async lead(hint: number | Order, target: Vector3, isDone: () => boolean): Promise<void> {
    this.way.startSyncFootStep(target);
    const order = (isOn: boolean) => {
      if (typeof hint === 'number') this.hud.showGuideTxt(hint, isOn);
      else hint(isOn);
      if (isOn) this.way.startDrawGuideLine(target);
      else this.way.stopDrawGuideLine();
    };
    await this.order(order, isDone);
  }

  private settle(order: Order): void {
    const at = this.orders.indexOf(order);
    if (at < 0) return;
    const isSeen = at === this.orders.length - 1;
    this.orders.splice(at, 1);
    if (!isSeen) return;
    order(false);
    this.orders.at(-1)?.(true);
  }

  protected wait(ms: number): Promise<void> {
    return timeOnce(ms, this);
  }

  protected until(isSo: () => boolean): Promise<void> {
    return new Promise(resolve => {
      const look = () => {
        if (!isSo()) return;
        timer.clear(this, look);
        resolve();
      };
      timer.frameLoop(1, this, look);
    });
  }
}
