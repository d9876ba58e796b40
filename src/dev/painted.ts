import { stage } from '../engine/stage/stage.ts';
import { Image } from '../engine/ui/Image.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { until } from './until.ts';

/** Whether the pictures of a node and of all its visible children have been loaded. */
export function isPainted(node: Node2D = stage): boolean {
  if (!node.visible) return true;
  const isWaiting = node instanceof Image && node.skin && node.source === undefined;
  return !isWaiting && node.children.every(child => isPainted(child));
}

/** Waits until all visible pictures have been loaded. */
export async function painted(): Promise<void> {
  await until(() => isPainted());
}
