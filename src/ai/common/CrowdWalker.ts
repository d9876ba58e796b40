import { clock } from '../../engine/time/clock.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { random } from '../../engine/core/random.ts';
import { framesPassed } from '../../engine/time/frames.ts';
import { MapId } from '../../services/config/MapId.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { turnToward } from '../../world/entity/facing.ts';
import { PathWalker } from '../../world/nav/PathWalker.ts';
import { AT_GOAL, SIDE_STEP, SIDE_TURN, stepOnFloor } from '../../world/nav/steering.ts';

const UPSTAIRS = 3;
/** The z coordinate of the corner on the upper landing of the stairs. */
const LANDING_Z = 15;
/** The length of a push in each direction, in metres. */
const NUDGE = 0.1;
/**
 * How long a figure passes somebody on the same side. Each step aside turns it, and upstairs its direction decides the
 * side: it would step to and fro.
 */
const KEEP_MS = 500;

const apart = new Vector3();
const push = new Vector3();

/**
 * Walks along a path and avoids others: two figures that meet pass each other on the same side. In a group of three or
 * more, nobody steps aside.
 */
export class CrowdWalker extends PathWalker {
  private side: 1 | -1 = 1;
  private steppedAt = -Infinity;

  protected override stepAside(target: Vector3, heading: Vector3, length: number): boolean {
    const { entity, move } = this;
    const other = entity.overlapGroup.length === 1 ? this.everybody[entity.overlapGroup[0]!] : undefined;
    if (!other || Utils3D.distancePointXZ(other.sp.transform.position, target) < AT_GOAL) return false;
    const { transform } = entity.sp;
    apart.subVectors(transform.position, other.sp.transform.position).setY(0).normalize();
    if (-heading.dot(apart) <= 0) return false;
    const side = this.sideUpstairs(other);
    if (clock.currTimer - this.steppedAt > KEEP_MS) this.side = side;
    this.steppedAt = clock.currTimer;
    // at a right angle to the line between the two figures
    move.set(-apart.z, 0, apart.x).multiplyScalar(this.side * SIDE_STEP * length);
    if (!stepOnFloor(transform, move)) return false;
    turnToward(transform, move.x, move.z, SIDE_TURN);
    return true;
  }

  /**
   * The side on which to pass another figure. On the castle's narrow gallery it depends on the direction, and the other
   * figure is pushed aside a little too.
   */
  private sideUpstairs(other: BaseRoleEntity): 1 | -1 {
    const { position, rotationEuler } = this.entity.sp.transform;
    // The forest has no gallery, but all of it is higher than the castle's.
    if (position.y <= UPSTAIRS || this.entity.stateSystem.gameMgr.mapId === MapId.Forest) return 1;
    if (rotationEuler.y === 0) return -1;
    if (!other.isMainRole && other.stateSystem.isMove) nudge(other);
    return (rotationEuler.y < 0) === (position.z > LANDING_Z) ? 1 : -1;
  }
}

/**
 * Pushes a figure aside, at random. In short frames it does so less often, and not less far: many small pushes would hold
 * the figure where it is.
 */
function nudge({ sp }: BaseRoleEntity): void {
  if (random.next() > framesPassed()) return;
  push.set(random.int(0, 1), 0, random.int(0, 1)).multiplyScalar(NUDGE);
  stepOnFloor(sp.transform, push);
}
