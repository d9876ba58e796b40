import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { isWallBetween } from '../../world/rays/walls.ts';

const KNEE_HEIGHT = 0.4;

// Questions about figures that many leaves share.

/** Whether the player steers this boss. */
export function isSteered({ isMainRole, memorySystem }: BaseRoleEntity): boolean {
  return isMainRole && !memorySystem?.isAutoSelAborbTarget;
}

/** The first hunter that is after this figure. */
export function hunterOf(figure: BaseRoleEntity, hunters: readonly BaseRoleEntity[]): BaseRoleEntity | undefined {
  return hunters.find(({ hatredSystem }) => hatredSystem?.target === figure);
}

/** The position of the figure's head. To keep it, copy it, because the vector is reused. */
export function headOf({ sp, sp_head }: BaseRoleEntity): Vector3 {
  return (sp_head ?? sp).transform.position;
}

/** The nearest of these things. If several are equally near, the first one. */
export function nearestTo<T extends { readonly sp: Node3D | null }>({ sp }: BaseRoleEntity, things: readonly T[]): T | undefined {
  const { position } = sp.transform;
  let nearest: T | undefined;
  let least = Infinity;
  for (const thing of things) {
    const distance = thing.sp ? position.distanceTo(thing.sp.transform.position) : Infinity;
    if (distance >= least) continue;
    least = distance;
    nearest = thing;
  }
  return nearest;
}

export function distanceBetween(one: BaseRoleEntity, other: BaseRoleEntity): number {
  return one.sp.transform.position.distanceTo(other.sp.transform.position);
}

/** Whether a wall, a crystal or a piece of furniture is between two figures. */
export function areApart(one: BaseRoleEntity, other: BaseRoleEntity): boolean {
  return isWallBetween(one.sp.transform.position, other.sp.transform.position, KNEE_HEIGHT);
}
