import type { Vector3 } from '../../engine/math/Vector3.ts';

/** The size of a cell in metres, which is about the length of a triangle. */
const CELL = 4;
const NONE: readonly number[] = [];

/** Finds the triangles that may lie under a point. */
export class TriangleGrid {
  private readonly cells = new Map<number, number[]>();

  /** Adds a triangle by its bounding box on the ground. */
  add(triangle: number, minX: number, minZ: number, maxX: number, maxZ: number): void {
    for (let x = Math.floor(minX / CELL); x <= Math.floor(maxX / CELL); x++) {
      for (let z = Math.floor(minZ / CELL); z <= Math.floor(maxZ / CELL); z++) {
        const key = keyOf(x, z);
        const cell = this.cells.get(key);
        if (cell) cell.push(triangle);
        else this.cells.set(key, [triangle]);
      }
    }
  }

  under({ x, z }: Vector3): readonly number[] {
    return this.cells.get(keyOf(Math.floor(x / CELL), Math.floor(z / CELL))) ?? NONE;
  }
}

const keyOf = (x: number, z: number) => x * 65536 + z;
