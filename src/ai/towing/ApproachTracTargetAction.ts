import { MonsterAni } from '../../world/entity/clips.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { distanceBetween } from '../common/figures.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';

const AT_HAND = 1;
/** A waiting boss starts to walk again at this distance, in metres. */
const GOES_ON = 1.8;
const TURN = 0.2;

/** Makes a boss go to the hider that it wants to tow, and wait there until its rope is ready. */
export class ApproachTracTargetAction extends WalkAction {
  private readonly target = this.slot(BTDataName.PretracTarget);

  private isWaiting = false;

  override enter(): void {
    this.isWaiting = false;
    this.legs.setOut(() => this.target.value && NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, this.target.value.sp.transform.position), PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const { entity } = this;
    const victim = this.target.value;
    this.isWaiting = victim !== null && distanceBetween(entity, victim) < (this.isWaiting ? GOES_ON : AT_HAND);
    if (!victim || !this.isWaiting) {
      this.legs.hunt({ onArrive: () => {} });
    } else {
      turnTo(entity.sp.transform, victim.sp.transform.position, TURN);
      this.stand(MonsterAni.stand);
    }
    return BTStatus.Running;
  }
}
