import type { Node3D } from '../../engine/scene/Node3D.ts';
import { SkinnedMeshRenderer } from '../../engine/scene/SkinnedMeshRenderer.ts';

/** What draws a figure's body: the last part of its model, or the one before when an effect comes after it. */
export function bodyMesh(sp: Node3D): SkinnedMeshRenderer | null {
  const parts = sp.getChildAt(0)?.children ?? [];
  const renderer = (fromEnd: number) => parts[parts.length - fromEnd]?.getComponent(SkinnedMeshRenderer) ?? null;
  return renderer(1) ?? renderer(2);
}
