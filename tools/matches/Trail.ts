import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';

const EVERY_MS = 1000;

/** Hashes position and health of all figures in each second. Two matches with the same result were identical. */
export class Trail {
  private sum = 0;
  private next = 0;
  private readonly bits = new Uint32Array(new Float64Array(1).buffer);

  look(now: number, everybody: Iterable<BaseRoleEntity>): void {
    if (now < this.next) return;
    this.next = now + EVERY_MS;
    for (const { sp, attrSystem } of everybody) {
      const { x, y, z } = sp.transform.position;
      for (const value of [x, y, z, attrSystem.healthPoint]) this.add(value);
    }
  }

  get mark(): string {
    return (this.sum >>> 0).toString(16).padStart(8, '0');
  }

  private add(value: number): void {
    new Float64Array(this.bits.buffer)[0] = value;
    for (const part of this.bits) this.sum = Math.imul(this.sum ^ part, 0x01000193) + 0x9e3779b9;
  }
}
