import { Vector3 } from '../../engine/math/Vector3.ts';
import { type Face, NavGeometry } from './NavGeometry.ts';

/** The used parts of a JSON mesh in format 3.1. */
export interface NavMeshFile {
  /** x, y and z of each corner. */
  vertices: number[];
  uvs?: number[][];
  /** All faces in one list. Each starts with a number whose bits tell which values follow. */
  faces: number[];
}

/** The bits of a face's first number. */
const QUAD = 0;
const MATERIAL = 1;
const CORNER_UVS = 3;
const NORMAL = 4;
const CORNER_NORMALS = 5;
const COLOUR = 6;
const CORNER_COLOURS = 7;

export function readNavMesh({ vertices, uvs = [], faces }: NavMeshFile): NavGeometry {
  const uvLayers = uvs.filter(layer => layer.length > 0).length;
  const read: Face[] = [];
  for (let at = 0; at < faces.length; ) {
    const type = faces[at++]!;
    const corners = isBitSet(type, QUAD) ? 4 : 3;
    const [a = 0, b = 0, c = 0, d = 0] = faces.slice(at, at + corners);
    read.push({ a, b, c });
    if (corners === 4) read.push({ a, b: c, c: d });
    at += corners;
    if (isBitSet(type, MATERIAL)) at++;
    if (isBitSet(type, CORNER_UVS)) at += corners * uvLayers;
    if (isBitSet(type, NORMAL)) at++;
    if (isBitSet(type, CORNER_NORMALS)) at += corners;
    if (isBitSet(type, COLOUR)) at++;
    if (isBitSet(type, CORNER_COLOURS)) at += corners;
  }
  const points = Array.from({ length: Math.floor(vertices.length / 3) }, (_, i) => new Vector3().fromArray(vertices, i * 3));
  return new NavGeometry(points, read);
}

function isBitSet(value: number, bit: number): boolean {
  return ((value >> bit) & 1) === 1;
}
