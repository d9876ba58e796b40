import type { Node3D } from '../../engine/scene/Node3D.ts';
import { SkinnedMeshRenderer } from '../../engine/scene/SkinnedMeshRenderer.ts';

/** The renderer of a figure's body: the last child of its model, or the last but one if an effect follows it. */
export function bodyMesh(sp: Node3D): SkinnedMeshRenderer | null {
  const parts = sp.getChildAt(0)?.children ?? [];
  const renderer = (fromEnd: number) => parts[parts.length - fromEnd]?.getComponent(SkinnedMeshRenderer) ?? null;
  return renderer(1) ?? renderer(2);
}
