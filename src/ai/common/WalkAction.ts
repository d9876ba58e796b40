import type { Vector3 } from '../../engine/math/Vector3.ts';
import { type ClipDef, RoleAni } from '../../world/entity/clips.ts';
import { Legs } from '../../world/nav/Legs.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

/** The number of frames between two searches for a path, if the goal may move. */
export const PLAN_FRAMES = 20;

/** Base class for leaves that walk. The figure stops when the leaf ends, even if it's interrupted. */
export class WalkAction extends TimedAction {
  protected readonly legs: Legs = new Legs(this);

  override clear(): void {
    if (this.isRunning) this.legs.stop();
    super.clear();
  }

  /**
   * Moves a hider one step along its path. At the goal it turns to `atEnd`. Returns false if there's no path, or at its
   * end.
   */
  protected run(atEnd?: Vector3): boolean {
    const { entity } = this;
    const speed = entity.getSpeed();
    entity.playAni(RoleAni.run, { speed: entity.getRoleActAnimatorSpeed(speed) });
    return this.legs.walk(speed, atEnd);
  }

  protected stand(clip: ClipDef = RoleAni.stand): void {
    this.entity.stateSystem.isMove = false;
    this.entity.playAni(clip);
  }
}
