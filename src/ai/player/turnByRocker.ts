import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { KeyBoardInput } from '../../world/state/KeyBoardInput.ts';

/** Turns the player's figure in the direction of the joystick, which is relative to the camera. */
export function turnByRocker({ sp }: BaseRoleEntity, { rockerDeg, cameraRtY }: KeyBoardInput): void {
  const angles = sp.transform.rotationEuler;
  angles.y = rockerDeg + cameraRtY;
  sp.transform.rotationEuler = angles;
}
