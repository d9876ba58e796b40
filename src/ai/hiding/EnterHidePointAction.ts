import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';
import { startGettingIn } from './gettingInAndOut.ts';

const DOOR_MS = 100;
const HIDDEN_MS = 500;
const IN_MS = 600;

/** Makes an AI hider get into its hide point. */
export class EnterHidePointAction extends TimedAction {
  private readonly target = this.slot(BTDataName.TargetHidePoint);
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetHidePoint);
  private successHide = false;

  override enter(): void {
    const { entity } = this;
    const point = this.target.value!;
    this.successHide = false;
    startGettingIn(entity, point);
    entity.sp.transform.position = point.sp!.transform.position;
    this.after(DOOR_MS, () => void point.playInAni());
    this.after(HIDDEN_MS, () => (entity.gameInfo.flag_tryHiding = false));
    this.after(IN_MS, () => (this.successHide = true));
  }

  override execute(): BTStatus {
    return this.successHide ? BTStatus.Success : BTStatus.Running;
  }

  override exit(): void {
    const { entity } = this;
    entity.checkOb = true;
    entity.gameInfo.flag_tryHiding = false;
    if (this.successHide) return;
    // Forgets that it has arrived, because a hider that falls here would otherwise get in after its rescue, however far away.
    this.isThere.value = false;
    this.target.value?.leave(entity);
  }
}
