import type { Node3D } from './Node3D.ts';

/** Finds a node by a path of names. A single name, such as that of a bone, is searched at any depth. */
export function findPart(node: Node3D, path: readonly string[]): Node3D | null {
  if (path.length === 1) return findByName(node, path[0]!);
  let found: Node3D | null = node;
  for (const name of path) found = found?.getChildByName(name) ?? null;
  return found;
}

/** Finds a node below this one by its name. Direct children are checked first. */
export function findByName(node: Node3D, name: string): Node3D | null {
  const child = node.getChildByName(name);
  if (child) return child;
  for (const each of node.children) {
    const found = findByName(each, name);
    if (found) return found;
  }
  return null;
}
