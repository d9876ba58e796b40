import { Vector3 } from '../../engine/math/Vector3.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { GateAction } from './GateAction.ts';

/** Makes an AI hider go to the grail, which opens the gate once all crystals are full. */
export class MoveToPortalAction extends GateAction {
  protected readonly reach = { distance: 9, height: 2 };
  protected readonly goal = new Vector3();
  private readonly isThere = this.slot(BTDataName.ArriveAtTargetPortal);

  override enter(): void {
    const { portal } = this.mapMgr.curMap;
    if (portal) this.goal.copy(portal.transform.position);
    super.enter();
  }

  protected setArrived(hasArrived: boolean): void {
    this.isThere.value = hasArrived;
    if (!hasArrived) return;
    EventMgr.instance.event(EventName.UpdateHeadIcon, this.entity);
    this.mapMgr.curMap.playNewEndAni();
  }
}
