import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { turnTo } from '../../world/entity/facing.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { headOf } from './figures.ts';
import { PLAN_FRAMES, WalkAction } from './WalkAction.ts';

const TURN = 0.2;

/** Follows a figure, and stops a little way before it. */
export abstract class TagAlongAction extends WalkAction {
  /** It stops at this distance from the end of its path, and turns to the leader if it's farther away than `lookFrom`. */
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
