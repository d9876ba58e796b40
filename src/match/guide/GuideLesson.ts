import type { Vector3 } from '../../engine/math/Vector3.ts';
import { timer } from '../../engine/time/timer.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { GameManager } from '../GameManager.ts';
import type { Pattern } from '../Pattern.ts';
import { GuideWay } from './GuideWay.ts';

/**
 * A part of the first night, told in the order in which it happens. It waits for how things are, never for how the player
 * brought that about, so whatever he does instead is no dead end. Ending it ends its waits, wherever it stands.
 */
export abstract class GuideLesson {
  protected readonly way: GuideWay;
  /** Hint boxes that are seen now. */
  private readonly hints = new Set<number>();

  constructor(
    protected readonly match: GameManager,
    protected readonly pattern: Pattern,
  ) {
    this.way = new GuideWay(match);
  }

  abstract play(): Promise<void>;

  end(): void {
    timer.clearAll(this);
    this.way.end();
    for (const box of this.hints) this.hint(box, false);
  }

  /** Where the player is led. */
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

  protected hint(box: number, isShown: boolean): void {
    this.hud.showGuideTxt(box, isShown);
    if (isShown) this.hints.add(box);
    else this.hints.delete(box);
  }

  /** Shows the way somewhere until the player is there, or until it's settled otherwise. */
  protected async lead(box: number, target: Vector3, isDone: () => boolean): Promise<void> {
    this.hint(box, true);
    this.way.startDrawGuideLine(target);
    this.way.startSyncFootStep(target);
    await this.until(isDone);
    this.way.stopDrawGuideLine();
    this.hint(box, false);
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
