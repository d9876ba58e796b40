import { FRAME_MS } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

const PAUSE_FRAMES = 10;

/** Removes the figure of a hider that is dead or has become a puppet. */
export class DeadAction extends TimedAction {
  override enter(): void {
    const { entity } = this;
    entity.checkOb = false;
    EventMgr.instance.event(EventName.RoleDead, entity);
    timer.callLater(this, this.vanish);
    this.after(PAUSE_FRAMES * FRAME_MS, () => entity.setPause(true));
  }

  private vanish(): void {
    this.entity.sp.active = false;
    this.entity.attrSystem.removeAllBuff();
  }
}
