import { loader } from '../../engine/assets/Loader.ts';
import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { framesPassed } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import { faceDirection } from '../entity/facing.ts';
import { snapToGround } from '../rays/ground.ts';
import { isWallBetween } from '../rays/walls.ts';
import { FindPathOrder, FindPathType } from './FindPathOrder.ts';
import { NavZone } from './NavZone.ts';
import { PathEngine } from './PathEngine.ts';
import { PathMsg } from './PathMsg.ts';
import { readNavMesh, type NavMeshFile } from './readNavMesh.ts';

const ahead = new Vector3();
const start = new Vector3();
const KNEE_HEIGHT = 0.4;

/** Finds paths on the present map. Asynchronous searches are queued, and 60 are done per second of game time. */
export class NavMeshMgr {
  static readonly instance = new NavMeshMgr();

  readonly patrol = new PathEngine();
  /** The name of the present map's floor. */
  private _groupName = '';
  private readonly _order: FindPathOrder[] = [];
  private readonly corners: Vector3Ex[] = [];

  /** Loads a map's floor from a file that is already in the cache. */
  loadNavMeshJson(name: string, url: string): void {
    const file = loader.getRes<NavMeshFile>(url);
    if (!file) return;
    this.patrol.setZoneData(name, new NavZone(readNavMesh(file)));
    this.patrol.warmUp(name);
  }

  setCurGroupName(name: string): void {
    this._groupName = name;
  }

  // ---- Queued searches. Promises of dropped ones never resolve.

  findStaticPathASync(from: Vector3, to: Vector3): Promise<PathMsg> {
    return this.ask(FindPathType.Static, order => {
      order.originVec.copy(from);
      order.targetVec.copy(to);
    });
  }

  /**
   * Finds a path to a point one step in front of the target's face. If the seeker comes from that side, or that point
   * can't be reached, the path leads to the target itself.
   */
  findDynamicPathASync(seeker: Node3D, target: Node3D): Promise<PathMsg> {
    return this.ask(FindPathType.Dynamic, order => {
      order.sp1 = seeker;
      order.sp2 = target;
    });
  }

  findDynamicStartPathASync(walker: Node3D, to: Vector3): Promise<PathMsg> {
    return this.ask(FindPathType.DynamicStart, order => {
      order.sp1 = walker;
      order.targetVec.copy(to);
    });
  }

  startCheck(): void {
    timer.frameLoop(1, this, this.serve);
  }

  /** Stops the queue and drops the waiting searches. */
  stopCheck(): void {
    this._order.length = 0;
    timer.clear(this, this.serve);
  }

  /** Searches at once, without the queue. Fills `path` if one is given. */
  findPath(from: Vector3, to: Vector3, path = PathMsg.create()): PathMsg {
    const { corners, patrol } = this;
    const group = patrol.getGroup(this._groupName, to);
    corners.length = 0;
    corners.push(Vector3Ex.create().copy(from));
    path.success = group >= 0 && patrol.findPath(from, to, this._groupName, group, corners);
    if (!path.success && GameConst.debug_failNavLine) drawMiss(from, to);
    path.originVec.copy(from);
    path.targetVec.copy(to);
    path.setPathPoints(corners);
    return path;
  }

  private ask(type: FindPathType, fill: (order: FindPathOrder) => void): Promise<PathMsg> {
    return new Promise(resolve => {
      const order = FindPathOrder.create();
      order.type = type;
      order.resolve = resolve;
      fill(order);
      this._order.push(order);
    });
  }

  /**
   * Does one search, or several after a long frame. Otherwise slow devices would have more and more waiting searches, and
   * figures who repeat theirs before it's done would stand still for ever.
   */
  private serve(): void {
    for (let i = Math.max(1, Math.round(framesPassed())); i > 0 && this._order.length > 0; i--) this.answerNext();
  }

  private answerNext(): void {
    const order = this._order.shift();
    // The figure may have been removed while the search was waiting.
    if (!order || order.sp1?.destroyed || order.sp2?.destroyed) return;
    order.resolve(this.search(order));
    order.recover();
  }

  private search({ type, sp1, sp2, originVec, targetVec }: FindPathOrder): PathMsg {
    if (type === FindPathType.Static) return this.findPath(originVec, targetVec);
    start.copy(sp1!.transform.position);
    if (type === FindPathType.DynamicStart) return this.findPath(start, targetVec);
    const target = sp2!.transform.position;
    faceDirection(sp2!.transform, ahead).add(target);
    // On stairs the point would be above or below the floor.
    snapToGround(ahead);
    const comesFromThere = start.distanceToSquared(ahead) < start.distanceToSquared(target);
    return this.findPath(start, comesFromThere || !this.isOpen(target, ahead) ? target : ahead);
  }

  /** Whether a figure can stand at `to`, with no wall in between. */
  private isOpen(from: Vector3, to: Vector3): boolean {
    const group = this.patrol.getGroup(this._groupName, from);
    return this.patrol.holds(this._groupName, group, to) && !isWallBetween(from, to, KNEE_HEIGHT);
  }
}

function drawMiss(from: Vector3, to: Vector3): void {
  const raised = new Vector3().copy(from);
  raised.y += 0.4;
  const direction = new Vector3().subVectors(to, from).normalize();
  EventMgr.instance.event(EventName.DEBUG_DRAW_LINE, [raised, direction, Color.RED, from.distanceTo(to)]);
}
