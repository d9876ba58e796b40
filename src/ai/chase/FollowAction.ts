import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { distanceBetween } from '../common/figures.ts';
import { PLAN_FRAMES, WalkAction } from '../common/WalkAction.ts';

const TURN = 0.2;
/**
 * Closer to its target than this, the hunter stops and waits until it can strike again. As a share of the blow's reach.
 */
const NEAR = 0.5;
/** Farther from its target than this, the hunter follows it. As a share of the blow's reach. */
const FAR = 0.7;

/** Makes a hunter run after its target. It knows the target's position even without seeing it. */
export class FollowAction extends WalkAction {
  private isWaiting = false;

  override enter(): void {
    this.isWaiting = false;
    this.legs.setOut(() => {
      const target = this.entity.hatredSystem!.target;
      return target && NavMeshMgr.instance.findDynamicStartPathASync(this.entity.sp, target.sp.transform.position);
    }, PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const target = this.entity.hatredSystem!.target;
    this.isWaiting = target !== null && this.isBefore(target);
    if (this.isWaiting) this.face(target!);
    else this.legs.hunt();
    return BTStatus.Running;
  }

  /** Whether the target is near, with nothing in between: a path of two points is a straight line. */
  private isBefore(target: BaseRoleEntity): boolean {
    const reach = this.entity.skillSystem.skills[0]?.skillCfg.predictionHitDistance ?? 0;
    return this.legs.pointCount <= 2 && distanceBetween(this.entity, target) < reach * (this.isWaiting ? FAR : NEAR);
  }

  private face({ sp }: BaseRoleEntity): void {
    turnTo(this.entity.sp.transform, sp.transform.position, TURN);
    this.stand(MonsterAni.stand);
  }
}
