import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import type { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from '../common/WalkAction.ts';
import { propInView } from './propInView.ts';

const REACH = 1.5;

/** Makes an AI hider go to a prop that it sees on the floor. */
export class MoveToPropAction extends WalkAction {
  private prop: BasePropEntity | undefined;

  override enter(): void {
    const prop = (this.prop = propInView(this.entity, this.match.props));
    this.legs.setOut(() => prop && NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, prop.dropPos));
  }

  override execute(): BTStatus {
    const { prop, legs, entity } = this;
    if (legs.isAsking) return BTStatus.Running;
    if (!prop?.sp) return BTStatus.Success;
    const { transform } = entity.sp;
    const there = prop.sp.transform.position;
    if (transform.position.distanceTo(prop.dropPos) < REACH) {
      turnTo(transform, there);
      return BTStatus.Success;
    }
    return this.run(there) ? BTStatus.Running : BTStatus.Success;
  }
}
