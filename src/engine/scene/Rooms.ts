import type { Vector3 } from '../math/Vector3.ts';
import type { Node3D } from './Node3D.ts';
import type { RoomRecord } from './PrefabRecord.ts';

const OUTSIDE = -1;

/** An object that may be in a room. */
interface Thing {
  readonly owner: Node3D;
  /** False for objects that move between rooms or can be seen through walls. */
  readonly canBeHiddenByWalls: boolean;
}

/** Finds out which rooms of a building are visible from the camera's position. */
export class Rooms {
  private readonly roomOfNode = new Map<Node3D, number>();
  private readonly roomOf = new WeakMap<Pick<Thing, 'owner'>, number>();
  private building: Node3D | null = null;
  private here = OUTSIDE;

  constructor(
    private readonly rooms: readonly RoomRecord[],
    find: (path: string) => Node3D | null,
  ) {
    rooms.forEach(({ path }, i) => {
      const node = find(path);
      if (!node) return;
      this.roomOfNode.set(node, i);
      this.building = node.parent;
    });
  }

  lookFrom(eye: Vector3): void {
    this.here = this.at(eye);
  }

  /** Whether walls hide a thing from the camera. Nothing is hidden while the camera is outside of all rooms. */
  hides(thing: Thing): boolean {
    if (this.here === OUTSIDE) return false;
    let room = this.of(thing);
    if (room === OUTSIDE && thing.canBeHiddenByWalls && thing.owner.parent !== this.building) room = this.at(thing.owner.transform.position);
    return room !== OUTSIDE && room !== this.here && !this.rooms[this.here]!.sees.includes(room);
  }

  /**
   * Whether a thing belongs to the room in which another one is. Things that all rooms share, such as the light of
   * windows, belong to each.
   */
  isPart(thing: Pick<Thing, 'owner'>, other: Pick<Thing, 'owner'>): boolean {
    return thing.owner.parent === this.building || this.of(thing) === this.of(other);
  }

  private at({ x, y, z }: Vector3): number {
    return this.rooms.findIndex(({ boxes }) =>
      boxes.some(([min, max]) => x >= min[0] && x <= max[0] && y >= min[1] && y <= max[1] && z >= min[2] && z <= max[2]),
    );
  }

  private of(thing: Pick<Thing, 'owner'>): number {
    let room = this.roomOf.get(thing);
    if (room === undefined) this.roomOf.set(thing, (room = this.find(thing.owner)));
    return room;
  }

  private find(node: Node3D | null): number {
    for (; node; node = node.parent) {
      const room = this.roomOfNode.get(node);
      if (room !== undefined) return room;
    }
    return OUTSIDE;
  }
}
