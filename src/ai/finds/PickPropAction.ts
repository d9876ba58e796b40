import { clock } from '../../engine/time/clock.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { TURN, turnTo } from '../../world/entity/facing.ts';
import type { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { TimedAction } from '../../world/tree/TimedAction.ts';

const GONE_MS = 800;
/** From this time on the joystick can interrupt the animation. The player keeps the prop. */
const BREAK_MS = 1500;
/** The type of props whose visible part is the first child of their node. */
const FRAMED = 1;

/** Plays the animation of the player who picks up a prop. The prop already belongs to the player. */
export class PickPropAction extends TimedAction {
  private readonly target = this.slot(BTDataName.PickProp);
  private readonly input = this.slot(BTDataName.KeyBoradInput);
  private prop: BasePropEntity | null = null;
  private enterTime = 0;

  override enter(): void {
    this.prop = this.target.value;
    this.enterTime = clock.currTimer;
    if (this.isMainRole()) EventMgr.instance.event(EventName.PickPropSuc);
    this.entity.playAni(RoleAni.gems_pickup, { crossFade: false });
    this.after(GONE_MS, () => this.prop?.showSp(false));
    this.after(RoleAni.gems_pickup.time, () => (this.target.value = null));
  }

  override execute(): BTStatus {
    const { prop, entity } = this;
    const sp = prop?.cfg.type === FRAMED ? (prop.sp?.getChildAt(0) ?? prop.sp) : prop?.sp;
    if (sp) turnTo(entity.sp.transform, sp.transform.position, TURN);
    const isPushed = (this.input.value?.rockerPer ?? 0) > 0;
    return isPushed && clock.currTimer - this.enterTime > BREAK_MS ? BTStatus.Success : BTStatus.Running;
  }

  override exit(): void {
    this.prop?.showSp(false);
    this.prop = null;
    this.target.value = null;
  }
}
