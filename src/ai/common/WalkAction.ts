import type { Vector3 } from '../../engine/math/Vector3.ts';
import { type ClipDef, RoleAni } from '../../world/entity/clips.ts';
import { Legs } from '../../world/nav/Legs.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

/** Frames between two searches for a path whose goal may move. */
export const PLAN_FRAMES = 20;

/** A leaf that walks. The figure stops when the leaf ends, however that happens. */
export class WalkAction extends TimedAction {
  protected readonly legs: Legs = new Legs(this);

  override clear(): void {
    if (this.isRunning) this.legs.stop();
    super.clear();
  }

  /** One step of a hider, which faces `atEnd` at the goal. False: it has no path, or is at its end. */
  protected run(atEnd?: Vector3): boolean {
    const { entity } = this;
    const speed = entity.getSpeed();
    void entity.playAni(RoleAni.run, true, 0, false, false, entity.getRoleActAnimatorSpeed(speed));
    return this.legs.walk(speed, atEnd);
  }

  protected stand(clip: ClipDef = RoleAni.stand): void {
    this.entity.stateSystem.isMove = false;
    void this.entity.playAni(clip, true);
  }
}
