import { random } from '../../engine/core/random.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import type { PathMsg } from '../../world/nav/PathMsg.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from '../common/WalkAction.ts';

/** Makes a hunter walk along its patrol, which it can join at any point. */
export class PatrolAction extends WalkAction {
  protected readonly route = this.slot(BTDataName.PatrolPathCfg);
  protected patrolIndex = 0;

  override enter(): void {
    this.patrolIndex = this.firstPoint();
    this.legs.setOut(() => this.toPoint());
  }

  override execute(): BTStatus {
    this.legs.hunt({ onArrive: () => this.goOn() });
    return BTStatus.Running;
  }

  protected firstPoint(): number {
    return Math.floor(random.next() * this.route.value!.PathPoint.length);
  }

  /** Walks to the next point. After the last one, the second one is next. */
  protected goOn(): void {
    const { PathPoint } = this.route.value!;
    const next = PathPoint[this.patrolIndex]!.nextPoint[0] || 1;
    if (PathPoint[next]) this.patrolIndex = next;
    this.legs.plan();
  }

  private async toPoint(): Promise<PathMsg> {
    const point = Vector3Ex.create().fromArray(this.route.value!.PathPoint[this.patrolIndex]!.position);
    const path = await NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, point);
    if (path.hasNext()) {
      point.recover();
    } else {
      // Without a path it walks in a straight line.
      path.addPathPoints(point);
      path.success = true;
    }
    return path;
  }
}
