import type { Vector3 } from '../../engine/math/Vector3.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from '../common/WalkAction.ts';

interface Reach {
  readonly distance: number;
  readonly height: number;
}

/** Makes an AI hider go to the grail or to the gate. At each corner of its path it checks whether it's close enough. */
export abstract class GateAction extends WalkAction {
  protected abstract readonly goal: Vector3;
  protected abstract readonly reach: Reach;
  protected abstract setArrived(hasArrived: boolean): void;

  override enter(): void {
    this.setArrived(false);
    this.legs.setOut(() => NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, this.goal));
  }

  override execute(): BTStatus {
    const { legs } = this;
    if (!legs.hasWay) {
      this.stand();
      return BTStatus.Running;
    }
    const { pointCount } = legs;
    const goesOn = this.run(this.goal);
    if (!goesOn || (legs.pointCount < pointCount && this.isNear())) this.setArrived(true);
    return BTStatus.Running;
  }

  private isNear(): boolean {
    const { goal, reach } = this;
    const { position } = this.entity.sp.transform;
    return position.distanceTo(goal) < reach.distance && Math.abs(position.y - goal.y) < reach.height;
  }
}
