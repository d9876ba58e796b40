import { Vector3 } from '../../engine/math/Vector3.ts';
import { TURN, turnTo } from '../../world/entity/facing.ts';
import { PathWalker } from '../../world/nav/PathWalker.ts';
import { followFloor, isSlope, pullToward, SIDE_TURN, stepAround } from '../../world/nav/steering.ts';
import { pullerOf } from './crawling.ts';

/** The distance from which a hider crawls around a crystal, in metres. */
const AROUND_CRYSTAL = 1.2;

const fromCorner = new Vector3();

/** Moves a hider along its path on the floor. If a boss has it on the rope, it's also pulled. */
export class CrawlWalker extends PathWalker {
  /** Also goes around crystals, because the floor continues under them. On the rope it doesn't, so that it can be pulled away. */
  protected override stepAside(target: Vector3, direction: Vector3, length: number): boolean {
    if (super.stepAside(target, direction, length)) return true;
    const { entity, from, move } = this;
    if (pullerOf(entity)) return false;
    const crystals = entity.stateSystem.gameMgr.machines.flatMap(({ ismachine, sp }) => (ismachine && sp ? sp.transform.position : []));
    // A corner of the path can lie just before a crystal. If the hider went around that crystal, it would never reach the corner.
    const isBehindCorner = (place: Vector3) => direction.dot(fromCorner.subVectors(place, target)) >= 0;
    const near = crystals.filter(place => place.distanceTo(from) < AROUND_CRYSTAL && !isBehindCorner(place));
    return stepAround(entity.sp.transform, near, target, direction, length, SIDE_TURN, move);
  }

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
