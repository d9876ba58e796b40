import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Channel, Portal } from './Channel.ts';
import type { Corridor } from './Corridor.ts';
import type { NavZone } from './NavZone.ts';

/** A portal that a path goes through, with the corners of the triangle before it. Start and goal are portals without a triangle. */
export interface Door extends Portal {
  faceIds?: readonly number[];
}

/** Tolerance on each axis. */
const NEAR = 0.01;

/** The portals that a search went through, from start to goal. */
export function doorsOf({ corners }: NavZone, { sides, length }: Corridor, channel: Channel): Door[] {
  return Array.from({ length: channel.length }, (_, i) => {
    const { left, right } = channel.at(i);
    if (i === 0 || i > length) return { left, right };
    const triangle = Math.floor(sides[length - i]! / 3);
    return { left, right, faceIds: [...corners.subarray(triangle * 3, triangle * 3 + 3)] };
  });
}

/** The points that lie on corners of the floor. A point is repeated if several corners lie there. */
export function pointsOnCorners({ vertices }: NavZone, points: readonly Vector3[]): Vector3[] {
  return points.flatMap(point => {
    const found: Vector3[] = [];
    for (let i = 0; i < vertices.length; i += 3) if (isNear(point, vertices[i]!, vertices[i + 1]!, vertices[i + 2]!)) found.push(point);
    return found;
  });
}

export function isNear(point: Vector3, x: number, y: number, z: number): boolean {
  return Math.abs(point.x - x) < NEAR && Math.abs(point.y - y) < NEAR && Math.abs(point.z - z) < NEAR;
}
