import { Vector3 } from '../../engine/math/Vector3.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { faceDirection } from '../../world/entity/facing.ts';

/** The horizontal direction in which the player looks. */
export function viewDirection({ sp, stateSystem }: BaseRoleEntity): Vector3 {
  const way = new Vector3();
  const lens = stateSystem.gameMgr.mapMgr.camera?.owner.transform;
  if (lens) lens.getForward(way);
  else faceDirection(sp.transform, way);
  return way.setY(0).normalize();
}
