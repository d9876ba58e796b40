import { stage } from '../engine/stage/stage.ts';
import { Image } from '../engine/ui/Image.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { until } from './until.ts';

const isPainted = (node: Node2D): boolean => !node.visible || ((!(node instanceof Image) || !node.skin || node.source !== undefined) && node.children.every(isPainted));

/** Every picture that is to be seen has come. */
export async function painted(): Promise<void> {
  await until(() => isPainted(stage));
}
