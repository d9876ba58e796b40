import { type GameAction, UmengData } from '../../services/UmengData.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { BTNode } from './BTNode.ts';
import { BTStatus } from './BTStatus.ts';

export enum ActionStatus {
  Ready,
  Running,
}

/** A leaf: `enter` starts it, `execute` runs each frame, and `exit` ends it, even if it's interrupted. */
export class BaseAction extends BTNode {
  private _status = ActionStatus.Ready;

  protected get isRunning(): boolean {
    return this._status === ActionStatus.Running;
  }

  enter(): void {}

  execute(): BTStatus {
    return BTStatus.Running;
  }

  exit(): void {}

  /** Leaves have no children. */
  override addChild(): void {}

  override tick(): BTStatus {
    if (this._status === ActionStatus.Ready) {
      this.enter();
      this._status = ActionStatus.Running;
    }
    const status = this.execute();
    if (status !== BTStatus.Running) this.clear();
    return status;
  }

  override clear(): void {
    if (this._status === ActionStatus.Ready) return;
    this._status = ActionStatus.Ready;
    this.exit();
  }

  /** Reports the player's action to analytics. */
  protected umengData(action: GameAction, character: number | string, result = -1): void {
    UmengPlatform.trackEvent('game_action', UmengData.getGameActionData(action, character, result));
  }
}
