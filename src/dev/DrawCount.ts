import { timer } from '../engine/time/timer.ts';

export interface DrawCost {
  draws: number;
  triangles: number;
}

/** Counts draw calls and triangles of each frame. */
export class DrawCount {
  private readonly now: DrawCost = { draws: 0, triangles: 0 };
  /** The most expensive frame since the last `take`. */
  private dearest: DrawCost = { draws: 0, triangles: 0 };

  constructor() {
    this.listen('drawArrays', (mode, _first, corners) => this.add(mode, corners));
    this.listen('drawElements', (mode, corners) => this.add(mode, corners));
    this.listen('drawArraysInstanced', (mode, _first, corners, copies) => this.add(mode, corners, copies));
    this.listen('drawElementsInstanced', (mode, corners, _type, _offset, copies) => this.add(mode, corners, copies));
    timer.frameLoop(1, this, this.endFrame);
  }

  take(): DrawCost {
    const { dearest } = this;
    this.dearest = { draws: 0, triangles: 0 };
    return dearest;
  }

  private listen<K extends 'drawArrays' | 'drawElements' | 'drawArraysInstanced' | 'drawElementsInstanced'>(method: K, heard: WebGL2RenderingContext[K]): void {
    const context: Record<string, unknown> = WebGL2RenderingContext.prototype as never;
    const draw = context[method] as (...args: unknown[]) => void;
    context[method] = function (this: unknown, ...args: unknown[]) {
      (heard as (...args: unknown[]) => void)(...args);
      draw.apply(this, args);
    };
  }

  private add(mode: number, corners: number, copies = 1): void {
    this.now.draws++;
    if (mode === WebGL2RenderingContext.TRIANGLES) this.now.triangles += (corners / 3) * copies;
  }

  private endFrame(): void {
    const { now, dearest } = this;
    dearest.draws = Math.max(dearest.draws, now.draws);
    dearest.triangles = Math.max(dearest.triangles, now.triangles);
    now.draws = now.triangles = 0;
  }
}
