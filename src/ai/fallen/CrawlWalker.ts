import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { TURN, turnTo } from '../../world/entity/facing.ts';
import { PathWalker } from '../../world/nav/PathWalker.ts';
import { followFloor, isSlope, pullToward } from '../../world/nav/steering.ts';

/** The boss that pulls this hider on its rope, if there is one. */
export function pullerOf({ stateSystem }: BaseRoleEntity): BaseRoleEntity | undefined {
  return stateSystem.beTraction ? stateSystem.gameMgr.bossMonsterEntities[0] : undefined;
}

/** Moves a hider along its path on the floor. If a boss has it on the rope, it's also pulled. */
export class CrawlWalker extends PathWalker {
  protected override pull(): boolean {
    const { entity, move, from } = this;
    const puller = pullerOf(entity);
    if (!puller) return true;
    move.add(pullToward(entity, puller));
    const isHeld = entity.stateSystem.gameMgr.checkForwardCollision(move, from);
    if (isHeld) move.x = move.z = 0;
    return !isHeld;
  }

  protected override needsFloor(target: Vector3, isFree: boolean): boolean {
    const puller = pullerOf(this.entity);
    return super.needsFloor(target, isFree) || (puller !== undefined && isSlope(this.from.y, puller.sp.transform.position.y));
  }

  protected override followFloor(): void {
    followFloor(this.from, this.move, this.move.length());
  }

  /** Only turns towards the hider's own goal, not in the direction in which the rope pulls it. */
  protected override turnOnTheWay(target: Vector3): void {
    turnTo(this.entity.sp.transform, target, TURN);
  }
}
