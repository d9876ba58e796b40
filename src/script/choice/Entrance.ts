import { tween } from '../../engine/time/tween.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';

/** Animates the parts of a screen as it opens, one after another. The animation can be skipped. */
export class Entrance {
  private readonly arrivals: { node: Node2D; place: { y: number; alpha: number } }[] = [];

  /** Fades a part in, while it rises from `below` pixels under its place. */
  bring(node: Node2D, below: number, ms: number, delayMs: number): void {
    const { y, alpha } = node;
    this.arrivals.push({ node, place: { y, alpha } });
    tween.from(node, { y: y + below, alpha: 0 }, ms, { delayMs });
  }

  end(): void {
    for (const { node, place } of this.arrivals.splice(0)) {
      if (node.destroyed) continue;
      tween.clearAll(node);
      Object.assign(node, place);
    }
  }
}
