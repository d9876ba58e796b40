import { Vector3 } from '../../engine/math/Vector3.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { MonsterAni } from '../entity/clips.ts';
import { TURN, turnToward } from '../entity/facing.ts';
import { BuffId } from '../skill/BuffId.ts';
import type { PathMsg } from './PathMsg.ts';
import { followFloor, isSlope, pullToward, SIDE_TURN, stepAside, stepLength, turnBeforeCorner } from './steering.ts';

/** A hunter who hears nothing walks at a third of its speed and turns slowly. */
const GROPING_TURN = 0.05;

const heading = new Vector3();

interface Surroundings {
  readonly allEntities: readonly BaseRoleEntity[];
  checkForwardCollision(direction: Vector3, position: Vector3): boolean;
}

/**
 * Moves a hunter along a path, one step per frame, while a robot may tow it. The start of the step and the step itself
 * are written to the caller's vectors `lastPos` and `outMove`. `onArrive` is called last, if no point is left.
 */
export function bossMove(
  match: Surroundings,
  entity: BaseRoleEntity,
  puller: BaseRoleEntity | null | undefined,
  path: PathMsg | null | undefined,
  speedScale: number,
  moveSpeed: number,
  lastPos: Vector3,
  outMove: Vector3,
  onArrive?: ((hasArrived: true) => void) | null,
  pulledSpeed?: number,
): void {
  const { stateSystem, roleData, sp } = entity;
  const { transform } = sp;
  const isGroping = entity.attrSystem.hasBuff(BuffId.Deafened);
  const scale = isGroping ? speedScale / 3 : speedScale;
  const towing = stateSystem.beTraction && puller ? puller : null;
  const target = path?.curPathTargetPoint;
  if (!target) {
    entity.playAni(MonsterAni.stand);
    if (towing) transform.translate(pullToward(entity, towing, scale), false);
    return;
  }
  const speed = stateSystem.beTraction ? moveSpeed * roleData.cfg.tractionRatio1 : moveSpeed;
  const clip = pulledSpeed === undefined ? MonsterAni.walk : MonsterAni.walk_qianyin;
  stateSystem.isMove = true;
  entity.playAni(clip, { speed: entity.getRoleActAnimatorSpeed(pulledSpeed || speed) });

  const step = stepLength(speed, scale);
  lastPos.copy(transform.position);
  Vector3.normalize(heading.subVectors(target, lastPos), heading);
  if (stepAside(entity, match.allEntities, target, heading, step, isGroping ? GROPING_TURN : SIDE_TURN, outMove)) return;
  outMove.set(heading.x, 0, heading.z).normalize().multiplyScalar(step).setY(heading.y * step);
  const isHeld = towing !== null && match.checkForwardCollision(outMove.add(pullToward(entity, towing, scale)), lastPos);
  if (isHeld) outMove.x = outMove.z = 0;
  const isSloping = (!isHeld && isSlope(lastPos.y, target.y)) || (towing !== null && isSlope(lastPos.y, towing.sp.transform.position.y));
  if (isSloping) followFloor(lastPos, outMove, outMove.length());

  const distance = Math.sqrt(Utils3D.distancePointXZ(lastPos, target));
  if (distance < Math.abs(step)) {
    path.changeToNext();
    if (!path.curPathTargetPoint) onArrive?.(true);
  } else if (!isHeld) {
    transform.translate(outMove, false);
    const share = isGroping ? GROPING_TURN : TURN;
    if (!turnBeforeCorner(entity, path, distance, share, target)) turnToward(transform, outMove.x, outMove.z, share);
  }
}
