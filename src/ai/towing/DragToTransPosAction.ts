import { TrapTransMgr } from '../../skill/managers/TrapTransMgr.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { WalkAction } from '../common/WalkAction.ts';

const PLAN_FRAMES = 1000;
/** The speed of the walking animation, as a share of the boss's speed. */
const EFFORT = 0.7;

/** Makes a boss pull the hider on its rope to its circle. It's slower while the hider crawls in the other direction. */
export class DragToTransPosAction extends WalkAction {
  private readonly towed = this.slot(BTDataName.tracTarget);

  override enter(): void {
    this.legs.setOut(() => {
      const circle = TrapTransMgr.instance.getTransPos();
      return circle && NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, circle);
    }, PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const { entity, legs } = this;
    const hider = this.towed.value;
    if (!hider || !legs.hasWay) {
      this.stand(MonsterAni.stand);
      return BTStatus.Running;
    }
    const { pullSpeed, isMove } = hider.stateSystem;
    const speed = -pullSpeed - (isMove ? hider.getSpeed() : 0);
    legs.hunt({ speed, pulledSpeed: entity.getSpeed() * EFFORT, onArrive: () => {} });
    return BTStatus.Running;
  }
}
