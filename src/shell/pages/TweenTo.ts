import { timer } from '../../engine/time/timer.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';

const PROPERTIES = ['width', 'height', 'x', 'y', 'alpha', 'scaleX', 'scaleY', 'centerX', 'centerY'] as const;
type Property = (typeof PROPERTIES)[number];

/** Changes a property in steps, one every `intervalMs`, until it has passed the target. `done` is called one interval later. */
export function TweenTo(node: Node2D | null | undefined, target: number, done?: () => void, intervalMs = 1, property = 'width', step = 1): void {
  const key = PROPERTIES.find(name => name === property || name === property[0]!.toLowerCase() + property.slice(1));
  if (!node || !key) return;
  const stepping = { node, key, target, done, step, isFalling: node[key] > target };
  timer.loop(intervalMs || 10, stepping, takeStep);
}

interface Stepping {
  node: Node2D;
  key: Property;
  target: number;
  done?: () => void;
  step: number;
  isFalling: boolean;
}

function takeStep(this: Stepping): void {
  const { node, key, target, step, isFalling } = this;
  if (node.destroyed) {
    timer.clearAll(this);
    return;
  }
  const rest = (isFalling ? node[key] - target : target - node[key]) + 1e-9;
  // Opacity stops at its target; all other properties go one step beyond it.
  if (key === 'alpha' ? rest > 1e-6 : rest >= 0) {
    node[key] += isFalling ? -step : step;
    return;
  }
  timer.clearAll(this);
  this.done?.();
}
