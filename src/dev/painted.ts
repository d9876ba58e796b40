import { stage } from '../engine/stage/stage.ts';
import { Image } from '../engine/ui/Image.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { until } from './until.ts';

/** So is every picture beneath it that is to be seen. */
export const isPainted = (node: Node2D = stage): boolean => !node.visible || ((!(node instanceof Image) || !node.skin || node.source !== undefined) && node.children.every(child => isPainted(child)));

/** Every picture that is to be seen has come. */
export async function painted(): Promise<void> {
  await until(() => isPainted());
}
