import { Vector3 } from '../../engine/math/Vector3.ts';
import { MapId } from '../../services/config/MapId.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';

const TOO_NEAR = 2;
const CASTLE_GOALS = [new Vector3(0, 0, 0), new Vector3(0, 0, 15)] as const;
const FOREST_GOALS = [new Vector3(-53.4, 15.05, 59.7), new Vector3(-104.93, 17.92, 56.78)] as const;

/** Makes a boss that stands too close to a fallen hider step away, towards the middle of the map. */
export class StepAwayAction extends WalkAction {
  override enter(): void {
    this.legs.setOut(() => {
      const { sp } = this.entity;
      const [middle, beside] = this.match.mapId === MapId.Forest ? FOREST_GOALS : CASTLE_GOALS;
      const isInTheMiddle = sp.transform.position.distanceTo(middle) < TOO_NEAR;
      return NavMeshMgr.instance.findDynamicStartPathASync(sp, isInTheMiddle ? beside : middle);
    }, PLAN_FRAMES);
  }

  override execute(): BTStatus {
    this.legs.hunt();
    return BTStatus.Running;
  }
}
