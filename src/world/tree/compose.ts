import type { BTNode, Precondition } from './BTNode.ts';
import { PrioritySelector } from './PrioritySelector.ts';
import { SequenceNode } from './SequenceNode.ts';

/** Does the first of these that wants to; the guard is asked before any of them. */
export function firstOf(guard: Precondition | null, ...children: readonly BTNode[]): BTNode {
  return fill(new PrioritySelector(guard), children);
}

/** Does one after the other. */
export function inTurn(guard: Precondition | null, ...children: readonly BTNode[]): BTNode {
  return fill(new SequenceNode(guard), children);
}

function fill(parent: BTNode, children: readonly BTNode[]): BTNode {
  for (const child of children) parent.addChild(child);
  return parent;
}
