import '../../test/readFiles.ts';
import { init, NavMeshQuery } from 'recast-navigation';
import { generateSoloNavMesh } from 'recast-navigation/generators';
import { loader } from '../../src/engine/assets/Loader.ts';
import { random } from '../../src/engine/core/random.ts';
import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { NavMeshMgr } from '../../src/world/nav/NavMeshMgr.ts';
import type { NavGeometry } from '../../src/world/nav/NavGeometry.ts';
import { type NavMeshFile, readNavMesh } from '../../src/world/nav/readNavMesh.ts';
import type { Figure } from './kit/Figure.ts';

const MESH = 'cfg/navMesh/5_NavMesh.json';
const PAIRS = 2000;
const ROUNDS = 5;
const SEED = 7;

/** The library's settings. It gets the same triangles, and may merge them. */
const LIBRARY = { cs: 0.1, ch: 0.05, walkableRadius: 0, walkableHeight: 10, walkableClimb: 8, walkableSlopeAngle: 60, maxSimplificationError: 0.5, minRegionArea: 0, maxEdgeLen: 0 };

/** Compares the game's path search with that of a library, which is installed only for this, on the same paths in the castle. */
export async function run(): Promise<Figure[]> {
  await loader.load(MESH);
  const geometry = readNavMesh(loader.getRes<NavMeshFile>(MESH)!);
  const query = await libraryFor(geometry);
  const service = NavMeshMgr.instance;
  service.loadNavMeshJson(MESH, MESH);
  service.setCurGroupName(MESH);
  random.seed(SEED);
  const pairs = Array.from({ length: PAIRS }, () => [pointOn(geometry), pointOn(geometry)] as const);

  const ours = (from: Vector3, to: Vector3) => {
    const path = service.findPath(from, to);
    const { distance } = path;
    path.recover();
    return distance;
  };
  const theirs = (from: Vector3, to: Vector3) => lengthOf(query.computePath(from, to).path);
  const speeds: number[] = [];
  let length = 0;
  // Both take turns, so that a busy machine slows both.
  for (let round = 0; round <= ROUNDS; round++) {
    const [mine, other] = [measure(pairs, ours), measure(pairs, theirs)];
    if (round > 0) speeds.push(other.ms / mine.ms);
    length = mine.metres / other.metres;
  }
  return [
    { what: 'path searches a second, against the library', value: speeds.sort((a, b) => a - b)[Math.floor(ROUNDS / 2)]!, unit: '×', atLeast: 0.2 },
    { what: 'length of these paths, against the library', value: length, unit: '×', atMost: 1.15 },
  ];
}

async function libraryFor({ vertices, faces }: NavGeometry): Promise<NavMeshQuery> {
  await init();
  const positions = vertices.flatMap(({ x, y, z }) => [x, y, z]);
  const { navMesh } = generateSoloNavMesh(positions, faces.flatMap(({ a, b, c }) => [a, b, c]), LIBRARY);
  if (!navMesh) throw new Error("The library couldn't create a mesh of the castle.");
  return new NavMeshQuery(navMesh, { maxNodes: 4096 });
}

function pointOn({ vertices, faces }: NavGeometry): Vector3 {
  const { a, b, c } = random.pick(faces)!;
  let [u, v] = [random.next(), random.next()];
  if (u + v > 1) [u, v] = [1 - u, 1 - v];
  const point = new Vector3().copy(vertices[a]!).multiplyScalar(1 - u - v);
  return point.addScaledVector(vertices[b]!, u).addScaledVector(vertices[c]!, v);
}

function lengthOf(points: readonly { x: number; y: number; z: number }[]): number {
  let length = 0;
  for (let i = 1; i < points.length; i++) {
    const [from, to] = [points[i - 1]!, points[i]!];
    length += Math.hypot(to.x - from.x, to.y - from.y, to.z - from.z);
  }
  return length;
}

function measure(pairs: readonly (readonly [Vector3, Vector3])[], search: (from: Vector3, to: Vector3) => number): { ms: number; metres: number } {
  const start = performance.now();
  let metres = 0;
  for (const [from, to] of pairs) metres += search(from, to);
  return { ms: performance.now() - start, metres };
}
