import { Vector3 } from '../../engine/math/Vector3.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from './WalkAction.ts';

const PLAN_FRAMES = 20;
const MIDDLE = new Vector3();
const BESIDE = new Vector3(0, 0, 15);
const TOO_NEAR = 2;

/** A boss that stands on somebody steps off him, toward the middle of the map. */
export class StepAwayAction extends WalkAction {
  override enter(): void {
    this.legs.setOut(() => {
      const { sp } = this.entity;
      const isInTheMiddle = sp.transform.position.distanceTo(MIDDLE) < TOO_NEAR;
      return NavMeshMgr.instance.findDynamicStartPathASync(sp, isInTheMiddle ? BESIDE : MIDDLE);
    }, PLAN_FRAMES);
  }

  override execute(): BTStatus {
    this.legs.hunt();
    return BTStatus.Running;
  }
}
