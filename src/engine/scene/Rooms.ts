import type { Vector3 } from '../math/Vector3.ts';
import type { Drawable } from './Drawable.ts';
import type { Node3D } from './Node3D.ts';
import type { RoomRecord } from './PrefabRecord.ts';

const OUTSIDE = -1;

/** Knows which parts of a building can be seen from where the camera stands. */
export class Rooms {
  private readonly roomOfNode = new Map<Node3D, number>();
  private readonly roomOf = new WeakMap<Drawable, number>();
  private here = OUTSIDE;

  constructor(
    private readonly rooms: readonly RoomRecord[],
    find: (path: string) => Node3D | null,
  ) {
    rooms.forEach(({ path }, i) => {
      const node = find(path);
      if (node) this.roomOfNode.set(node, i);
    });
  }

  lookFrom({ x, y, z }: Vector3): void {
    this.here = this.rooms.findIndex(({ boxes }) =>
      boxes.some(([min, max]) => x >= min[0] && x <= max[0] && y >= min[1] && y <= max[1] && z >= min[2] && z <= max[2]),
    );
  }

  /** From outside of all rooms everything is seen. */
  hides(drawable: Drawable): boolean {
    if (this.here === OUTSIDE) return false;
    let room = this.roomOf.get(drawable);
    if (room === undefined) this.roomOf.set(drawable, (room = this.find(drawable.owner)));
    return room !== OUTSIDE && room !== this.here && !this.rooms[this.here]!.sees.includes(room);
  }

  private find(node: Node3D | null): number {
    for (; node; node = node.parent) {
      const room = this.roomOfNode.get(node);
      if (room !== undefined) return room;
    }
    return OUTSIDE;
  }
}
