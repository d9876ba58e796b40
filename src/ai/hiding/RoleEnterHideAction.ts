import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { startGettingIn } from './gettingInAndOut.ts';

const DOOR_MS = 100;
const IN_MS = 300;
/** The time from when the player is inside until the doors start to make sounds. */
const DOORS_MS = 700;
/** The delay of the sound of opening doors, at a speed of 1. */
const OPEN_MS = 200;
/** The delay of the sound of closing doors, at a speed of 1. */
const CLOSE_MS = 2400;

/** Moves the player into a hide point. */
export class RoleEnterHideAction extends TimedAction {
  private readonly target = this.slot(BTDataName.TargetHidePoint);
  private isIn = false;

  override enter(): void {
    const point = this.target.value!;
    this.isIn = false;
    startGettingIn(this.entity, point);
    void point.playInAni();
    this.after(DOOR_MS, () => void SoundMgr.instance.playSoundByName('roleHideEnter'));
    this.after(IN_MS, () => this.getIn(point));
  }

  override execute(): BTStatus {
    return this.isIn ? BTStatus.Success : BTStatus.Running;
  }

  override exit(): void {
    const { entity, target } = this;
    entity.checkOb = true;
    entity.gameInfo.flag_tryHiding = false;
    if (this.isIn) return;
    target.value?.leave(entity);
    target.value = null;
  }

  private getIn(point: BaseHidePointEntity): void {
    const { speed } = point.cfg!;
    this.isIn = true;
    SoundMgr.instance.playSoundByName('openCupboardSound', DOORS_MS + OPEN_MS / speed);
    SoundMgr.instance.playSoundByName('closeCupboardSound', DOORS_MS + CLOSE_MS / speed);
  }
}
