import { AlwaysStencilFunc, BufferGeometry, DynamicDrawUsage, EqualStencilFunc, InterleavedBuffer, InterleavedBufferAttribute, InvertStencilOp, Mesh, ShaderMaterial, ZeroStencilOp, type Object3D, type Vector3 } from 'three';
import { applyStates } from '../materials/PassStates.ts';
import { RenderQueue } from '../materials/RenderQueue.ts';
import type { Node3D } from './Node3D.ts';

/** Cameras that shall see shadows see this layer; mirrors don't. */
export const SHADOWS = 1;

/** Lifted so that carpets and cobbles don't swallow them. */
const HEIGHT = 0.05;
/** Metres of shadow for a metre of height, and from where on the light is even. */
const LONGEST = 1.15;
const DARKEST = 0.7;
/** How much wider a shadow's soft rim is, at the ground and for each metre above it, and what is left of the darkness there. */
const RIMS = [
  [0, 0, 1],
  [0.025, 0.045, 0.5],
  [0.06, 0.11, 0],
] as const;
/** Corners of an outline. */
const MOST = 6;
/** One bit that masks of the 2D layer don't use, and that is clear again afterwards. */
const BIT = 0x80;
const FIRST_ROOM = 3 * 2048;

const vertexShader = /* glsl */ `
attribute float darkness;
varying float vDarkness;
void main() {
  vDarkness = darkness;
  gl_Position = projectionMatrix * viewMatrix * vec4(position, 1.0);
}`;

const fragmentShader = /* glsl */ `
varying float vDarkness;
void main() {
  gl_FragColor = vec4(0.02, 0.035, 0.085, vDarkness);
}`;

/** Tells the floor's height near a place, or null where there is none. */
export type FloorAt = (x: number, y: number, z: number) => number | null;

/** The shadows that figures throw: what hangs on each bone is laid onto the floor as an outline. Where several meet, it's no darker. */
export class ThrownShadows {
  private corners = new InterleavedBuffer(new Float32Array(0), 4);
  private readonly meshes: Mesh[];
  /** The cores, each step of the rims, and all of it together: x, y, z and darkness of each corner. */
  private readonly layers: number[][] = [...RIMS, null].map(() => []);

  constructor(drawn: Object3D) {
    this.meshes = [true, false].map((isSeen, i) => {
      const material = new ShaderMaterial({ vertexShader, fragmentShader, transparent: true, toneMapped: false });
      applyStates({ depthTest: 'less', depthWrite: false, cull: 'none', blend: 'alpha' }, material);
      // Each spot is darkened once: the first drawing marks it, the second takes the marks away.
      Object.assign(material, { colorWrite: isSeen, stencilWrite: true, stencilFunc: isSeen ? EqualStencilFunc : AlwaysStencilFunc });
      Object.assign(material, { stencilRef: 0, stencilFuncMask: BIT, stencilWriteMask: BIT, stencilZPass: isSeen ? InvertStencilOp : ZeroStencilOp });
      const mesh = new Mesh(new BufferGeometry(), material);
      mesh.frustumCulled = false;
      mesh.layers.set(SHADOWS);
      mesh.renderOrder = RenderQueue.FOOT_SHADOW + 0.1 + i * 0.1;
      drawn.add(mesh);
      return mesh;
    });
  }

  begin(): void {
    for (const layer of this.layers) layer.length = 0;
  }

  /** `light` falls on the figure from +x −x +y −y +z −z. */
  add(feet: Vector3, bones: readonly Node3D[], shapes: readonly (Float32Array | null)[], light: readonly Vector3[], alpha: number, floorAt: FloorAt): void {
    const [east, west, above, , south, north] = light.map(({ x, y, z }) => x + y + z) as [number, number, number, number, number, number];
    const across = Math.hypot(east - west, south - north);
    if (alpha <= 0 || across < 1e-4) return;
    const long = Math.min(LONGEST, across / (0.4 * above + 1e-4));
    const awayX = ((west - east) / across) * long;
    const awayZ = ((north - south) / across) * long;
    const dark = DARKEST * alpha * Math.min(1, 0.42 + across / (above + across));
    // The floor is taken for even between the feet and the shadow's end.
    const slope = (x: number, z: number) => {
      const at = floorAt(feet.x + x, feet.y, feet.z + z);
      return at === null || Math.abs(at - feet.y) > 0.9 ? 0 : at - feet.y;
    };
    const riseX = slope(0.8, 0) / 0.8;
    const riseZ = slope(0, 0.8) / 0.8;
    for (let i = 0; i < bones.length; i++) {
      const shape = shapes[i];
      if (!shape) continue;
      const { transform } = bones[i]!;
      transform.refresh();
      const m = transform.matrixWorld.elements;
      const flat: Spot[] = [];
      let height = 0;
      for (let k = 0; k < shape.length; k += 3) {
        const [x, y, z] = [shape[k]!, shape[k + 1]!, shape[k + 2]!];
        const up = Math.max(0, m[1]! * x + m[5]! * y + m[9]! * z + m[13]! - feet.y);
        height += (up * 3) / shape.length;
        flat.push([m[0]! * x + m[4]! * y + m[8]! * z + m[12]! + awayX * up, m[2]! * x + m[6]! * y + m[10]! * z + m[14]! + awayZ * up]);
      }
      const outline = around(flat);
      this.lay(outline, height, dark, ([x, z]) => feet.y + HEIGHT + riseX * (x - feet.x) + riseZ * (z - feet.z));
    }
  }

  end(): void {
    const count = this.layers.reduce((sum, layer) => sum + layer.length, 0) / 4;
    for (const mesh of this.meshes) mesh.visible = count > 0;
    if (count === 0) return;
    if (count > this.corners.count) this.grow(Math.max(FIRST_ROOM, count * 1.5));
    const { corners, layers, meshes } = this;
    let at = 0;
    for (const layer of layers) {
      (corners.array as Float32Array).set(layer, at);
      at += layer.length;
    }
    const seen = count - layers[layers.length - 1]!.length / 4;
    meshes[0]!.geometry.setDrawRange(0, seen);
    meshes[1]!.geometry.setDrawRange(seen, count - seen);
    corners.clearUpdateRanges();
    corners.addUpdateRange(0, at);
    corners.needsUpdate = true;
  }

  destroy(): void {
    for (const mesh of this.meshes) {
      mesh.geometry.dispose();
      mesh.removeFromParent();
      (mesh.material as ShaderMaterial).dispose();
    }
  }

  private grow(room: number): void {
    this.corners = new InterleavedBuffer(new Float32Array(Math.ceil(room) * 4), 4).setUsage(DynamicDrawUsage);
    for (const mesh of this.meshes) {
      mesh.geometry.dispose();
      mesh.geometry = new BufferGeometry()
        .setAttribute('position', new InterleavedBufferAttribute(this.corners, 3, 0))
        .setAttribute('darkness', new InterleavedBufferAttribute(this.corners, 1, 3));
    }
  }

  /** Darkest first: where two bones meet, the darker one counts. */
  private lay(outline: readonly Spot[], height: number, dark: number, floor: (spot: Spot) => number): void {
    const count = outline.length;
    const middle: Spot = [outline.reduce((sum, [x]) => sum + x, 0) / count, outline.reduce((sum, [, z]) => sum + z, 0) / count];
    const rims = RIMS.map(([atFeet, aMetre]) => outline.map(spot => outward(spot, middle, atFeet + aMetre * height)));
    const put = (layer: number, rim: number, i: number) => {
      const spot = rims[rim]![i % count]!;
      this.layers[layer]!.push(spot[0], floor(spot), spot[1], dark * RIMS[rim]![2]);
    };
    const last = RIMS.length - 1;
    for (let i = 1; i < count - 1; i++) {
      for (const corner of [0, i, i + 1]) put(0, 0, corner);
      for (const corner of [0, i, i + 1]) put(last + 1, last, corner);
    }
    for (let rim = 1; rim <= last; rim++) {
      for (let i = 0; i < count; i++) {
        for (const [at, corner] of [[rim - 1, i], [rim, i], [rim, i + 1], [rim - 1, i], [rim, i + 1], [rim - 1, i + 1]] as const) put(rim, at, corner);
      }
    }
  }
}

type Spot = [x: number, z: number];

/** The outline of some spots. */
function around(spots: Spot[]): Spot[] {
  spots.sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const half = (row: readonly Spot[]) => {
    const kept: Spot[] = [];
    for (const spot of row) {
      while (kept.length > 1 && turn(kept[kept.length - 2]!, kept[kept.length - 1]!, spot) <= 1e-5) kept.pop();
      kept.push(spot);
    }
    kept.pop();
    return kept;
  };
  const outline = [...half(spots), ...half([...spots].reverse())];
  while (outline.length > MOST) outline.splice(flattest(outline), 1);
  return outline;
}

/** The corner that would be missed least. */
function flattest(outline: readonly Spot[]): number {
  const count = outline.length;
  const sizes = outline.map((spot, i) => turn(outline[(i + count - 1) % count]!, spot, outline[(i + 1) % count]!));
  return sizes.indexOf(Math.min(...sizes));
}

function outward([x, z]: Spot, [middleX, middleZ]: Spot, metres: number): Spot {
  const far = Math.hypot(x - middleX, z - middleZ) || 1;
  return [x + ((x - middleX) / far) * metres, z + ((z - middleZ) / far) * metres];
}

const turn = (a: Spot, b: Spot, c: Spot) => (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0]);
