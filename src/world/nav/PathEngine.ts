import { random } from '../../engine/core/random.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import { Channel, isSame } from './Channel.ts';
import { Corridor } from './Corridor.ts';
import { doorsOf, isNear, pointsOnCorners, type Door } from './doorsOf.ts';
import type { NavZone } from './NavZone.ts';

/** Squared distance to the nearest triangle beyond which a point belongs to no group. */
const FARTHEST = 2500;
const WARM_UP_SEARCHES = 20;

type Bend = [end: Vector3, corner: Vector3, faceIds?: readonly number[]];

interface Place {
  zone: NavZone;
  corridor: Corridor;
}

const from = new Vector3();
const to = new Vector3();
const left = new Vector3();
const right = new Vector3();

/** Finds paths on the floors of the maps. */
export class PathEngine {
  private readonly places = new Map<string, Place>();
  private readonly channel = new Channel();
  private last?: Place;

  setZoneData(name: string, zone: NavZone): void {
    this.places.set(name, { zone, corridor: new Corridor(zone) });
  }

  /** Runs some searches while the map loads, so that the engine compiles the code: otherwise the first ones take ten times as long. */
  warmUp(name: string): void {
    const { zone } = this.places.get(name)!;
    const [from, to] = [new Vector3(), new Vector3()];
    for (let i = 0; i < WARM_UP_SEARCHES; i++) {
      const triangle = Math.floor((zone.count * i) / WARM_UP_SEARCHES);
      from.fromArray(zone.centroids, triangle * 3);
      to.fromArray(zone.centroids, (zone.count - 1 - triangle) * 3);
      this.findPath(from, to, name, this.getGroup(name, to), []);
    }
  }

  /** The group of the triangle nearest to a point; −1 when none is near. */
  getGroup(name: string, point: Vector3): number {
    const zone = this.places.get(name)?.zone;
    const nearest = zone?.nearestTo(point, FARTHEST) ?? -1;
    return nearest < 0 ? -1 : zone!.groups[nearest]!;
  }

  /** Whether a point stands on the floor of this group. */
  holds(name: string, group: number, point: Vector3): boolean {
    return (this.places.get(name)?.zone.triangleAt(point, group) ?? -1) >= 0;
  }

  /** The triangle of a group on which a point stands, or else the nearest one; −1: no such group. */
  getClosestNode(point: Vector3, name: string, group: number, mustHold = true): number {
    const zone = this.places.get(name)?.zone;
    if (!zone || group < 0 || group >= zone.groupCount) {
      console.error('寻路出错=', name, group);
      return -1;
    }
    const held = mustHold ? zone.triangleAt(point, group) : -1;
    return held >= 0 ? held : zone.nearestTo(point, Infinity, group);
  }

  /**
   * Appends the corners of the path to `out`: the goal, but not the start. They're new vectors that the caller owns.
   * Returns false if there's no path, or if it would have no length.
   */
  findPath(start: Vector3, goal: Vector3, name: string, group: number, out: Vector3Ex[]): boolean {
    if (isSame(start, goal)) return false;
    const first = this.landOn(from.copy(start), name, group);
    const last = this.landOn(to.copy(goal), name, group);
    if (first < 0 || last < 0) return false;
    this.fillChannel(this.places.get(name)!, first, from, last, to);
    for (const corner of this.channel.stringPull().slice(1, -1)) out.push(Vector3Ex.create().copy(corner));
    out.push(Vector3Ex.create().copy(goal));
    return true;
  }

  /** The middle of a random triangle in a group. With `near` and `range`, only triangles within that distance count. */
  getRandomNode(name: string, group: number, near?: Vector3, range?: number): Vector3 {
    const zone = this.places.get(name)?.zone;
    const reach = near && range ? range * range : Infinity;
    const found: number[] = [];
    for (let i = 0; i < (zone?.count ?? 0); i++) {
      if (zone!.groups[i] === group && (!near || zone!.distanceTo(i, near) < reach)) found.push(i);
    }
    const chosen = random.pick(found);
    return chosen === undefined ? new Vector3() : (new Vector3().fromArray(zone!.centroids, chosen * 3));
  }

  // ---- Details of the last search

  get ff(): Door[] {
    return this.last ? doorsOf(this.last.zone, this.last.corridor, this.channel) : [];
  }

  get isPoint(): Vector3[] {
    return this.last ? pointsOnCorners(this.last.zone, this.channel.path) : [];
  }

  /**
   * The bends of the last path: for each portal that ends at one, the portal's other end, the corner itself, and the
   * triangle before the portal.
   */
  getnearFace(): Bend[] | undefined {
    const { last, ff: doors } = this;
    return last && this.isPoint.flatMap(corner =>
      doors.flatMap(({ left, right, faceIds }): Bend[] => {
        const end = isNear(corner, left.x, left.y, left.z) ? right : isNear(corner, right.x, right.y, right.z) ? left : undefined;
        return end ? [faceIds ? [end, corner, faceIds] : [end, corner]] : [];
      }),
    );
  }

  /**
   * Like `getClosestNode`, but first moves a point that lies a little beyond the floor onto its border. From beyond the
   * border, the path could first lead back.
   */
  private landOn(point: Vector3, name: string, group: number): number {
    this.places.get(name)?.zone.pullOntoFloor(point, group);
    return this.getClosestNode(point, name, group);
  }

  private fillChannel(place: Place, from: number, start: Vector3, to: number, goal: Vector3): void {
    const { channel } = this;
    const { zone, corridor } = (this.last = place);
    corridor.find(from, start, to, goal);
    channel.clear();
    channel.push(start);
    for (let i = corridor.length - 1; i >= 0; i--) {
      const side = corridor.sides[i]!;
      left.fromArray(zone.vertices, zone.corners[side]! * 3);
      right.fromArray(zone.vertices, zone.corners[zone.next(side)]! * 3);
      channel.push(left, right);
    }
    channel.push(goal);
  }
}
