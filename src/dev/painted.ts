import { stage } from '../engine/stage/stage.ts';
import { Image } from '../engine/ui/Image.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { until } from './until.ts';

/** Its picture has come, and so has every one beneath it that is to be seen. */
export function isPainted(node: Node2D = stage): boolean {
  if (!node.visible) return true;
  const isWaiting = node instanceof Image && node.skin && node.source === undefined;
  return !isWaiting && node.children.every(child => isPainted(child));
}

/** Every picture that is to be seen has come. */
export async function painted(): Promise<void> {
  await until(() => isPainted());
}
