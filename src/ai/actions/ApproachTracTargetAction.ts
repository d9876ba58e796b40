import { MonsterAni } from '../../world/entity/clips.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { distanceBetween } from '../figures.ts';
import { WalkAction } from './WalkAction.ts';

const PLAN_FRAMES = 20;
const AT_HAND = 0.6;
const TURN = 0.2;

/** The rope isn't ready yet: a boss goes to whom it's meant for, and waits before him. */
export class ApproachTracTargetAction extends WalkAction {
  private readonly target = this.slot(BTDataName.PretracTarget);

  override enter(): void {
    this.legs.setOut(() => this.target.value && NavMeshMgr.instance.findDynamicPathASync(this.entity.sp, this.target.value.sp), PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const { entity } = this;
    const victim = this.target.value;
    if (!victim || distanceBetween(entity, victim) >= AT_HAND) {
      this.legs.hunt({ onArrive: () => {} });
    } else {
      turnTo(entity.sp.transform, victim.sp.transform.position, TURN);
      this.stand(MonsterAni.stand);
    }
    return BTStatus.Running;
  }
}
