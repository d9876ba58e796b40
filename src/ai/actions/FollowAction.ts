import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from './WalkAction.ts';

const PLAN_FRAMES = 20;

/** A hunter runs after whom it wants. As long as it feels him, it knows where he is. */
export class FollowAction extends WalkAction {
  override enter(): void {
    this.legs.setOut(() => {
      const target = this.entity.hatredSystem!.target;
      return target && NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, target.sp.transform.position);
    }, PLAN_FRAMES);
  }

  override execute(): BTStatus {
    this.legs.hunt();
    return BTStatus.Running;
  }
}
