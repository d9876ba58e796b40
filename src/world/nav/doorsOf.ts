import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Channel, Portal } from './Channel.ts';
import type { Corridor } from './Corridor.ts';
import type { NavZone } from './NavZone.ts';

/** A door of a way, with the corners of the triangle that one leaves by it. The way's two ends belong to none. */
export interface Door extends Portal {
  faceIds?: readonly number[];
}

/** On each axis. */
const NEAR = 0.01;

/** What a search has gone through, from its start to its goal. */
export function doorsOf({ corners }: NavZone, { sides, length }: Corridor, channel: Channel): Door[] {
  return Array.from({ length: channel.length }, (_, i) => {
    const { left, right } = channel.at(i);
    if (i === 0 || i > length) return { left, right };
    const triangle = Math.floor(sides[length - i]! / 3);
    return { left, right, faceIds: [...corners.subarray(triangle * 3, triangle * 3 + 3)] };
  });
}

/** Those of the points that lie on corners of the floor, once for each such corner. */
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
