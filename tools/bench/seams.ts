import '../../test/readFiles.ts';
import { Matrix4, Vector3 } from 'three';
import { modelsOf } from '../../src/dev/modelsOf.ts';
import { loader } from '../../src/engine/assets/Loader.ts';
import '../../src/engine/scene/loadPrefab.ts';
import { Animator } from '../../src/engine/scene/Animator.ts';
import type { Prefab } from '../../src/engine/scene/Prefab.ts';
import type { SkinnedMeshRenderer } from '../../src/engine/scene/SkinnedMeshRenderer.ts';
import { prefabUrl } from '../../src/services/config/resourcePaths.ts';
import { bodyMesh } from '../../src/world/entity/bodyMesh.ts';
import type { Figure } from './kit/Figure.ts';

/** The figures and moments to measure. Robes of standing figures may end below the floor, but lying figures may not sink into it. */
const CAST: { who: string; table: string; moments: string[]; atMost: number; deepest?: number }[] = [
  { who: 'hiders', table: 'skinRole', moments: ['stand', 'run', 'run@400', 'slip', 'squat', 'fall', 'walk_crawl', 'hit1@300'], atMost: 1, deepest: 3 },
  { who: 'hunters', table: 'skinMonster', moments: ['stand', 'walk', 'walk@600', 'attack1@300', 'attack1@800'], atMost: 3 },
];
const TURNS = [0, 60, 120, 180, 240, 300];
const WIDTH = 240;
const HEIGHT = 270;
const PIXELS_PER_METRE = 90;
/** Metres. Nearer surfaces count as the two sides of one cloth, which meet at its edge. */
const CLOTH = 0.004;

/** Looks for holes in figures. The back of a surface isn't drawn, so there's a hole wherever a back is nearest to the eye. */
export async function run(): Promise<Figure[]> {
  const figures: Figure[] = [];
  for (const { who, table, moments, atMost, deepest } of CAST) {
    const faults: Faults[] = [];
    for (const model of await modelsOf(table)) faults.push(await faultsOf(model, moments));
    const leaky = faults.reduce((a, b) => (b.holes > a.holes ? b : a));
    const sunk = faults.reduce((a, b) => (b.depth > a.depth ? b : a));
    figures.push({ what: `the holes in a picture of ${leaky.model}, who has the most of all ${who}`, value: leaky.holes * 100, unit: '%', atMost });
    figures.push({ what: `how deep ${sunk.model} sinks into the floor, deepest of all ${who}`, value: sunk.depth * 100, unit: 'cm', ...(deepest && { atMost: deepest }) });
  }
  return figures;
}

interface Faults {
  model: string;
  /** Their share of the figure's area, over all moments and from all sides. */
  holes: number;
  /** Metres below the floor. */
  depth: number;
}

async function faultsOf(model: string, moments: readonly string[]): Promise<Faults> {
  const url = prefabUrl(model);
  await loader.load(url);
  const figure = loader.getRes<Prefab>(url)!.instantiate();
  const animator = figure.getChildAt(0)!.getComponent(Animator)!;
  const body = bodyMesh(figure)!;
  let holes = 0;
  let seen = 0;
  let sunk = 0;
  for (const moment of moments) {
    const [clip = '', ms = '0'] = moment.split('@');
    animator.play(clip, Number(ms) / animator.getClipLength(clip)!);
    animator.advance(0);
    const corners = bentCorners(body);
    sunk = corners.reduce((deepest, { y }) => Math.max(deepest, -y), sunk);
    for (const turn of TURNS) {
      const { front, back } = nearest(corners, body.mesh!.indices, turn);
      holes += front.filter((depth, i) => back[i]! > depth + CLOTH).length;
      seen += front.filter((depth, i) => Math.max(depth, back[i]!) > -Infinity).length;
    }
  }
  return { model, holes: holes / seen, depth: sunk };
}

/** The vertices of a mesh, as moved by its bones. */
function bentCorners({ mesh, bones, boneInverses }: SkinnedMeshRenderer): Vector3[] {
  const ways = bones.map((bone, i) => new Matrix4().multiplyMatrices(bone.transform.worldMatrix, boneInverses[i]!));
  const [places, joints, weights] = ['position', 'skinIndex', 'skinWeight'].map(part => mesh!.geometry.getAttribute(part));
  const moved = new Vector3();
  return Array.from({ length: places!.count }, (_, i) => {
    const corner = new Vector3();
    for (let k = 0; k < 4; k++) {
      moved.fromBufferAttribute(places!, i).applyMatrix4(ways[joints!.getComponent(i, k)]!);
      corner.addScaledVector(moved, weights!.getComponent(i, k));
    }
    return corner;
  });
}

/** Draws the triangles into two depth buffers: one for the fronts of surfaces, one for the backs. */
function nearest(corners: readonly Vector3[], triangles: ArrayLike<number>, degrees: number) {
  const front = new Float32Array(WIDTH * HEIGHT).fill(-Infinity);
  const back = front.slice();
  const toPicture = new Matrix4()
    .makeScale(PIXELS_PER_METRE, PIXELS_PER_METRE, 1)
    .setPosition(WIDTH / 2, HEIGHT * 0.05, 0)
    .multiply(new Matrix4().makeRotationY((degrees * Math.PI) / 180));
  const points = corners.map(corner => corner.clone().applyMatrix4(toPicture));
  for (let i = 0; i < triangles.length; i += 3) {
    const [a, b, c] = [0, 1, 2].map(k => points[triangles[i + k]!]!) as [Vector3, Vector3, Vector3];
    const area = cross(a, b, c.x, c.y);
    const layer = area > 0 ? front : back;
    const right = Math.min(WIDTH - 1, Math.max(a.x, b.x, c.x));
    const top = Math.min(HEIGHT - 1, Math.max(a.y, b.y, c.y));
    for (let y = Math.max(0, Math.ceil(Math.min(a.y, b.y, c.y))); y <= top; y++) {
      for (let x = Math.max(0, Math.ceil(Math.min(a.x, b.x, c.x))); x <= right; x++) {
        const [shareA, shareB] = [cross(b, c, x, y) / area, cross(c, a, x, y) / area];
        const shareC = 1 - shareA - shareB;
        if (!(shareA >= 0 && shareB >= 0 && shareC >= 0)) continue;
        const depth = shareA * a.z + shareB * b.z + shareC * c.z;
        layer[y * WIDTH + x] = Math.max(layer[y * WIDTH + x]!, depth);
      }
    }
  }
  return { front, back };
}

/** Twice the signed area of a triangle, which is negative when it's seen from behind. */
const cross = (a: Vector3, b: Vector3, x: number, y: number) => (b.x - a.x) * (y - a.y) - (b.y - a.y) * (x - a.x);
