import { tween } from '../../engine/time/tween.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';

/** Parts of a screen that come in one after the other. Whoever is impatient has them all in their places at once. */
export class Entrance {
  private readonly arrivals: { node: Node2D; place: { y: number; alpha: number } }[] = [];

  /** Lets a part come out of nothing, from so far below its place. */
  bring(node: Node2D, below: number, ms: number, delayMs: number): void {
    const { y, alpha } = node;
    this.arrivals.push({ node, place: { y, alpha } });
    tween.from(node, { y: y + below, alpha: 0 }, ms, undefined, undefined, delayMs);
  }

  end(): void {
    for (const { node, place } of this.arrivals.splice(0)) {
      if (node.destroyed) continue;
      tween.clearAll(node);
      Object.assign(node, place);
    }
  }
}
