import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { startGettingOut } from './gettingInAndOut.ts';

/** The time at which the doors move and make a sound, at a speed of 1. */
const DOOR_MS = 100;
const OPEN_MS = 100;
const CLOSE_MS = 3600;
const OUT_MS = 500;

/** Moves the player out of the hide point. */
export class RoleExHideAction extends TimedAction {
  private readonly hiddenIn = this.slot(BTDataName.ExTargetHidePoint);
  private hidePoint: BaseHidePointEntity | null = null;

  override enter(): void {
    const point = (this.hidePoint = this.hiddenIn.value!);
    const { speed } = point.cfg!;
    startGettingOut(this.entity, point);
    SoundMgr.instance.playSoundByName('roleHideOut');
    this.after(DOOR_MS / speed, () => {
      SoundMgr.instance.playSoundByName('openCupboardSound', OPEN_MS / speed);
      SoundMgr.instance.playSoundByName('closeCupboardSound', CLOSE_MS / speed);
      void point.playOutAni();
    });
    this.after(DOOR_MS / speed + OUT_MS, () => (this.hiddenIn.value = null));
  }

  override exit(): void {
    const { entity, hidePoint } = this;
    entity.stateSystem.isHide = false;
    this.hiddenIn.value = null;
    hidePoint?.leave(entity);
    this.hidePoint = null;
    EventMgr.instance.event(EventName.RoleExHideSuc);
  }
}
