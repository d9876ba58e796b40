import { pool } from '../../engine/core/pool.ts';
import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';

/** A path through the map, as a list of points. It comes from a pool: call `recover` when it's no longer needed. */
export class PathMsg {
  static readonly ClassName = 'PathMsg';

  /** The point that was reached last, then those that are left. The last one is the goal. */
  readonly pathPoints: Vector3Ex[] = [];
  /** The direction of each stretch between two points. */
  readonly directions: Vector3Ex[] = [];
  /** The length of each stretch between two points. */
  readonly disArr: number[] = [];
  /** The length of the whole path. */
  distance = 0;
  readonly originVec = Vector3Ex.create();
  readonly targetVec = Vector3Ex.create();
  /** Whether a path was found. If not, it only has the start. */
  success = false;

  static create(): PathMsg {
    return pool.create(PathMsg.ClassName, () => new PathMsg());
  }

  get pathPointNum(): number {
    return this.pathPoints.length;
  }

  /** The next point to walk to; undefined at the end. */
  get curPathTargetPoint(): Vector3Ex | undefined {
    return this.pathPoints[1];
  }

  get curDirection(): Vector3Ex | undefined {
    return this.directions[0];
  }

  get curPathLength(): number | undefined {
    return this.disArr[0];
  }

  /** The direction after the next point. */
  get nextPathDirection(): Vector3Ex | undefined {
    return this.directions[1];
  }

  get nextPathLength(): number | undefined {
    return this.disArr[1];
  }

  /** The remaining length for a figure at this place. */
  lengthFrom(place: Vector3): number {
    const ahead = this.curPathTargetPoint;
    return ahead ? this.disArr.reduce((sum, length, i) => (i === 0 ? sum : sum + length), place.distanceTo(ahead)) : 0;
  }

  hasNext(): boolean {
    return this.pathPoints.length > 1;
  }

  /** Replaces the points. The path owns the new ones from now on. */
  setPathPoints(points: readonly Vector3Ex[]): void {
    this.clear();
    for (const point of points) this.append(point);
  }

  /** Appends a point, which the path owns from now on. */
  addPathPoints(point: Vector3Ex): void {
    this.append(point);
    EventMgr.instance.event(EventName.DEBUG_DRAW_LINE, [point, Vector3Ex.DOWN, Color.RED, 0.6]);
  }

  /** Call it when the next point is reached. */
  changeToNext(isDrawn = false): void {
    this.pathPoints.shift()?.recover();
    this.directions.shift()?.recover();
    this.disArr.shift();
    if (isDrawn && GameConst.debug_aiNavPathLine && this.curDirection) this.drawStretch();
  }

  recover(): void {
    this.clear();
    pool.give(PathMsg.ClassName, this);
  }

  private append(point: Vector3Ex): void {
    const last = this.pathPoints.at(-1);
    this.pathPoints.push(point);
    if (!last) return;
    const length = last.distanceTo(point);
    const direction = Vector3Ex.create();
    Vector3.normalize(direction.subVectors(point, last), direction);
    this.directions.push(direction);
    this.disArr.push(length);
    this.distance += length;
  }

  private clear(): void {
    for (const point of this.pathPoints) point.recover();
    for (const direction of this.directions) direction.recover();
    this.pathPoints.length = 0;
    this.directions.length = 0;
    this.disArr.length = 0;
    this.distance = 0;
  }

  private drawStretch(): void {
    const from = this.pathPoints[0]!.clone();
    from.y += 0.4;
    EventMgr.instance.event(EventName.DEBUG_DRAW_LINE, [from, this.curDirection!, Color.RED, this.curPathLength]);
  }
}
