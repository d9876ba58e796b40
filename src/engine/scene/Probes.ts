import type { Vector3 } from '../math/Vector3.ts';
import type { ProbeGrid } from './PrefabRecord.ts';

const CUBE = 18;

/** Baked light for figures: ambient cubes on grids over the floors. */
export class Probes {
  private readonly sum = new Float32Array(CUBE);

  constructor(private readonly grids: readonly ProbeGrid[]) {}

  /** The light on a figure with its feet at this place, from +x −x +y −y +z −z. */
  lightAt(feet: Vector3, out: readonly Vector3[]): void {
    const { sum } = this;
    const grid = this.gridAt(feet);
    const { min, step, nx, nz, heights, scale, data } = grid;
    const x = clamp((feet.x - min[0]) / step, nx);
    const z = clamp((feet.z - min[1]) / step, nz);
    const shareX = x % 1;
    const shareZ = z % 1;
    sum.fill(0);
    for (let height = 0; height < heights.length; height++) {
      for (let corner = 0; corner < 4; corner++) {
        const right = corner & 1;
        const near = corner >> 1;
        const weight = ((right ? shareX : 1 - shareX) * (near ? shareZ : 1 - shareZ) * scale) / heights.length;
        if (weight === 0) continue;
        const first = ((height * nz + Math.floor(z) + near) * nx + Math.floor(x) + right) * CUBE;
        for (let i = 0; i < CUBE; i++) sum[i]! += (data[first + i]! / 255) ** 2 * weight;
      }
    }
    out.forEach((side, i) => side.fromArray(sum, i * 3));
  }

  private gridAt(feet: Vector3): ProbeGrid {
    let nearest = this.grids[0]!;
    let least = Infinity;
    for (const grid of this.grids) {
      const distance = distanceToBox(feet, grid.box);
      if (distance >= least) continue;
      nearest = grid;
      least = distance;
      if (distance === 0) break;
    }
    return nearest;
  }
}

/** Limits an index to the row of cubes. */
const clamp = (at: number, count: number) => Math.min(count - 1, Math.max(0, at));

function distanceToBox({ x, y, z }: Vector3, [min, max]: ProbeGrid['box']): number {
  return Math.max(0, min[0] - x, x - max[0]) ** 2 + Math.max(0, min[1] - y, y - max[1]) ** 2 + Math.max(0, min[2] - z, z - max[2]) ** 2;
}
