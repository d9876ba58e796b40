import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { headOf } from './figures.ts';
import { PLAN_FRAMES, WalkAction } from './WalkAction.ts';

const TURN = 0.2;

/** Follows a figure, and stops at some distance from it. */
export abstract class TagAlongAction extends WalkAction {
  /**
   * The figure stops at this distance from the end of its path. If the leader is farther away than `lookFrom`, the
   * figure turns to it.
   */
  protected abstract readonly stopAt: number;
  protected abstract readonly lookFrom: number;
  private leader: BaseRoleEntity | null = null;

  protected abstract findLeader(): BaseRoleEntity | null;
  protected abstract playGait(speed: number): void;

  override enter(): void {
    const leader = (this.leader = this.findLeader());
    this.entity.resetAni();
    this.legs.setOut(() => leader && NavMeshMgr.instance.findDynamicPathASync(this.entity.sp, leader.sp), PLAN_FRAMES);
  }

  override execute(): BTStatus {
    const { legs, entity } = this;
    const { transform } = entity.sp;
    entity.stateSystem.isMove = false;
    if (!legs.hasWay) return BTStatus.Running;
    const distance = transform.position.distanceTo(legs.path!.targetVec);
    if (distance >= this.stopAt) {
      const speed = entity.getSpeed();
      this.playGait(speed);
      legs.walk(speed);
    } else {
      if (distance > this.lookFrom) turnTo(transform, headOf(this.leader!), TURN);
      this.stand();
    }
    return BTStatus.Running;
  }
}
