import { Vector3 } from '../engine/math/Vector3.ts';
import { GameManager } from '../match/GameManager.ts';
import { RadToDeg } from '../shell/numbers/values.ts';

export type Point = readonly [x: number, y: number, z: number];

/** Places the player's figure, and the camera behind it. */
export function stand(place: Point | Vector3, toward: Point | Vector3): void {
  const { roleEntity, mapMgr } = GameManager.instance;
  const [at, goal] = [place, toward].map(point => (point instanceof Vector3 ? point : new Vector3(...point))) as [Vector3, Vector3];
  const yaw = RadToDeg(Math.atan2(at.x - goal.x, at.z - goal.z));
  roleEntity!.sp.transform.position = at;
  roleEntity!.sp.transform.rotationEuler = new Vector3(0, yaw + 180, 0);
  // The rig's angle grows in the opposite direction.
  mapMgr.cameraScript.setCameraPos(-yaw, 10);
}
