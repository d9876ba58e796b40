import { loader } from '../engine/assets/Loader.ts';
import { pictures } from '../engine/assets/pictures.ts';
import { stage } from '../engine/stage/stage.ts';
import { timer, wallTimer } from '../engine/time/timer.ts';
import { tween } from '../engine/time/tween.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';

interface Tree {
  readonly children: readonly Tree[];
}

/** Counts of everything that might not have been cleaned up, with the nodes in this tree. */
export const remains = (tree: Tree = stage): Record<string, number> => ({
  nodes: countNodes(tree),
  timers: timer.count + wallTimer.count,
  tweens: tween.count,
  listeners: EventMgr.instance.listenerCount + stage.listenerCount,
  pictures: pictures.userCount,
  files: loader.count,
});

function countNodes(node: Tree): number {
  return node.children.reduce((sum, child) => sum + countNodes(child), 1);
}
