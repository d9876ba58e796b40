import { Vector3 } from '../../engine/math/Vector3.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';

const BEHIND = 1.8;
const ABOVE = 3;
const BACK_MS = 1000;

/** Over the player's shoulder at the crystal. */
export function lookAtCrystal(who: BaseRoleEntity, { mapMgr, sp }: BaseMachineEntity): void {
  const body = sp && Utils3D.getChildByName(sp, 'crystal_body01');
  if (!body) return;
  const { transform } = who.sp;
  // A model's forward points out of its back.
  const place = transform.getForward(new Vector3()).setY(0).multiplyScalar(BEHIND).add(transform.position) as Vector3;
  place.y += ABOVE;
  void mapMgr.cameraScript.moveToFixedPos(place, body.transform.position);
  mapMgr.cameraScript.markCamPos();
}

/** The camera follows him again, and looks where it looked before. */
export function lookBack(who: BaseRoleEntity, { mapMgr: { cameraScript } }: BaseMachineEntity): void {
  void cameraScript.toMarkPos(BACK_MS);
  cameraScript.setTarget(who.sp, 'role', false);
  cameraScript.clearFixedAni();
}
