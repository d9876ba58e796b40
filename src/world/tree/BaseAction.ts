import { type GameAction, UmengData } from '../../services/UmengData.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { BTNode } from './BTNode.ts';
import { BTStatus } from './BTStatus.ts';

export enum ActionStatus {
  Ready,
  Running,
}

/** A leaf: it starts with `enter`, goes on with `execute` and ends with `exit`, whether it was done or was broken off. */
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

  /** Tells analytics what the player did. */
  protected umengData(action: GameAction, character: number | string, result = -1): void {
    UmengPlatform.trackEvent('game_action', UmengData.getGameActionData(action, true, character, result));
  }
}
