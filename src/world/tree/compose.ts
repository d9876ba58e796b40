import type { BTNode, Precondition } from './BTNode.ts';
import { PrioritySelector } from './PrioritySelector.ts';
import { SequenceNode } from './SequenceNode.ts';

/** Runs the first child that can run. `guard` is checked before all of them. */
export function firstOf(guard: Precondition | null, ...children: readonly BTNode[]): BTNode {
  return fill(new PrioritySelector(guard), children);
}

/** Runs the children one after another. */
export function inTurn(guard: Precondition | null, ...children: readonly BTNode[]): BTNode {
  return fill(new SequenceNode(guard), children);
}

function fill(parent: BTNode, children: readonly BTNode[]): BTNode {
  for (const child of children) parent.addChild(child);
  return parent;
}
