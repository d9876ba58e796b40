import type { Vector3 } from 'three';

/** Sorts objects in a packed array from far to near, as transparent ones must be drawn. */
export class DepthOrder {
  private depths = new Float32Array(0);
  private order = new Uint32Array(0);
  private spare = new Float32Array(0);

  /** Each object has `stride` numbers; the first three are its position. */
  sort(numbers: Float32Array, stride: number, count: number, eye: Vector3, forward: Vector3): void {
    if (count < 2) return;
    if (this.spare.length < numbers.length) this.makeRoom(numbers.length, stride);
    const { depths, order, spare } = this;
    for (let i = 0; i < count; i++) {
      const at = i * stride;
      const depth = (numbers[at]! - eye.x) * forward.x + (numbers[at + 1]! - eye.y) * forward.y + (numbers[at + 2]! - eye.z) * forward.z;
      let place = i;
      for (; place > 0 && depths[place - 1]! < depth; place--) {
        depths[place] = depths[place - 1]!;
        order[place] = order[place - 1]!;
      }
      depths[place] = depth;
      order[place] = i;
    }
    spare.set(numbers);
    for (let i = 0; i < count; i++) {
      const from = order[i]! * stride;
      for (let part = 0; part < stride; part++) numbers[i * stride + part] = spare[from + part]!;
    }
  }

  private makeRoom(length: number, stride: number): void {
    this.spare = new Float32Array(length);
    this.depths = new Float32Array(length / stride);
    this.order = new Uint32Array(length / stride);
  }
}
