import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';

/** Takes the hide point, and starts the hider's way in. */
export function startGettingIn(hider: BaseRoleEntity, point: BaseHidePointEntity): void {
  const { actionNameRole_in, speed } = point.cfg!;
  point.take(hider);
  hider.gameInfo.flag_tryHiding = true;
  hider.gameInfo.mainRoleHideNum++;
  hider.checkOb = false;
  hider.sp.transform.rotation = point.camera.owner.transform.rotation;
  hider.playAniByName(actionNameRole_in, { speed });
}

/** Shows the hider in front of the hide point, and starts its way out. The point stays taken. */
export function startGettingOut(hider: BaseRoleEntity, point: BaseHidePointEntity): void {
  const { actionNameRole_out, speed } = point.cfg!;
  const { transform } = hider.sp;
  transform.position = point.sp!.transform.position;
  const angles = point.camera.owner.transform.rotationEuler;
  angles.y -= 180;
  transform.rotationEuler = angles;
  hider.sp.active = true;
  hider.playAniByName(actionNameRole_out, { crossFade: false, speed });
}
