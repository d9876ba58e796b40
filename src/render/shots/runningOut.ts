import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Ease } from '../../engine/time/ease.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { Scenery } from '../../world/state/Scenery.ts';

const RUN_MS = 2000;
/** The camera stops this far in front of the sunrise, at the height of the player's eyes. */
const BEFORE = 0.7;
const EYES = 1.85;

const into = new Vector3();

/** Moves the camera through the open gate into the light, once the player is out. */
export function playRunningOut({ cameraScript }: Scenery, gate: Node3D, dawn: Node3D): void {
  gate.transform.getForward(into);
  const end = dawn.transform.position.clone().addScaledVector(into, -BEFORE);
  end.y = gate.transform.position.y + EYES;
  const look = Quaternion.lookAt(end, end.clone().add(into), Utils3D.UpV3, new Quaternion());
  void cameraScript.moveToFixedPosWithRt(end, look, RUN_MS, Ease.sineIn);
}
