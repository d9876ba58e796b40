import type { Point } from './Point.ts';

/** Calculates the positions of a list's cells, which are arranged in lines across the scrolling direction. */
export class CellGrid {
  constructor(
    private readonly runsSideways: boolean,
    private readonly perLine: number,
    /** The distance between two cells, including the gap. */
    private readonly pitchX: number,
    private readonly pitchY: number,
  ) {}

  place(index: number): Point {
    const line = Math.floor(index / this.perLine);
    const slot = index % this.perLine;
    return this.runsSideways ? { x: line * this.pitchX, y: slot * this.pitchY } : { x: slot * this.pitchX, y: line * this.pitchY };
  }

  /** The indices of the first visible cell, and of the one after the last. */
  range(from: number, size: number, count: number): [first: number, end: number] {
    const pitch = this.runsSideways ? this.pitchX : this.pitchY;
    if (!(pitch > 0)) return [0, count];
    const first = Math.max(0, Math.floor(from / pitch)) * this.perLine;
    const end = Math.ceil((from + size) / pitch) * this.perLine;
    return [Math.min(first, count), Math.max(0, Math.min(end, count))];
  }

  /** The greatest number of cells that can be visible at once. */
  most(size: number): number {
    const pitch = this.runsSideways ? this.pitchX : this.pitchY;
    return pitch > 0 ? (Math.ceil(size / pitch) + 1) * this.perLine : Infinity;
  }

  /** The size of this many cells, including the gap after the last one. */
  extent(count: number): { width: number; height: number } {
    const lines = Math.ceil(count / this.perLine);
    const slots = Math.min(count, this.perLine);
    return { width: (this.runsSideways ? lines : slots) * this.pitchX, height: (this.runsSideways ? slots : lines) * this.pitchY };
  }
}
