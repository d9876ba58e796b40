import { Vector3 } from '../../engine/math/Vector3.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { TURN, turnToward } from '../entity/facing.ts';
import type { PathMsg } from './PathMsg.ts';
import { followFloor, isSlope, SIDE_TURN, stepAside, stepLength, turnBeforeCorner } from './steering.ts';

const heading = new Vector3();

/**
 * Moves an AI hider along a path, one step per frame: it avoids others, follows the floor's height and turns smoothly
 * before corners. Subclasses for crawling and being towed override single parts.
 */
export class PathWalker {
  /** The position at the start of this frame's step. */
  protected readonly from = new Vector3();
  /** This frame's step. */
  protected readonly move = new Vector3();

  constructor(
    protected readonly entity: BaseRoleEntity,
    protected readonly everybody: readonly BaseRoleEntity[],
  ) {}

  /** Makes one step toward the path's next point. At the end the figure looks at `atEnd`, or at the last point. */
  step(path: PathMsg, speed: number, atEnd?: Vector3): void {
    const target = path.curPathTargetPoint;
    if (!target) return;
    const { transform } = this.entity.sp;
    const { from, move } = this;
    const length = this.stepLength(speed);
    from.copy(transform.position);
    Vector3.normalize(heading.subVectors(target, from), heading);
    if (this.stepAside(target, heading, length)) return;
    const distance = Math.sqrt(Utils3D.distancePointXZ(from, target));
    // Keeps the horizontal speed on slopes the same as on level ground.
    move.set(heading.x, 0, heading.z).normalize().multiplyScalar(length).setY(heading.y * length);
    const isFree = this.pull();
    if (this.needsFloor(target, isFree)) this.followFloor(length);
    if (distance < length) {
      transform.position = target;
      path.changeToNext();
    } else if (isFree) {
      transform.translate(move, false);
      if (!turnBeforeCorner(this.entity, path, distance, TURN, atEnd ?? target)) this.turnOnTheWay(target);
    }
  }

  protected stepLength(speed: number): number {
    return stepLength(speed);
  }

  protected stepAside(target: Vector3, direction: Vector3, length: number): boolean {
    return stepAside(this.entity, this.everybody, target, direction, length, SIDE_TURN, this.move);
  }

  /** Adds the pull of others to `move`. Returns false if the figure can't move at all. */
  protected pull(): boolean {
    return true;
  }

  protected needsFloor(target: Vector3, isFree: boolean): boolean {
    return isFree && isSlope(this.from.y, target.y);
  }

  protected followFloor(length: number): void {
    followFloor(this.from, this.move, length);
  }

  /** Looks in the walking direction, as long as no corner is near. */
  protected turnOnTheWay(_target: Vector3): void {
    turnToward(this.entity.sp.transform, this.move.x, this.move.z, TURN);
  }
}
