import { Vector3 } from '../../engine/math/Vector3.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { MonsterAni } from '../entity/clips.ts';
import { TURN, turnToward } from '../entity/facing.ts';
import { BuffId } from '../skill/BuffId.ts';
import type { PathMsg } from './PathMsg.ts';
import { FRAME_SHARE, followFloor, isSlope, pullToward, SIDE_TURN, stepAside, stepLength, turnBeforeCorner } from './steering.ts';

/** A hunter who hears nothing walks at a third of its speed and turns slowly. */
const GROPING_TURN = 0.05;

const heading = new Vector3();
const start = new Vector3();
const move = new Vector3();

interface Surroundings {
  readonly allEntities: readonly BaseRoleEntity[];
  checkForwardCollision(direction: Vector3, position: Vector3): boolean;
}

export interface Stride {
  /** As returned by `getSpeed`: negative values mean forwards. */
  speed: number;
  /** The robot that may tow the hunter. */
  puller?: BaseRoleEntity | null;
  /** For a hunter who tows somebody: the speed that its walking clip is matched to. */
  pulledSpeed?: number;
  /** Called last, if no point is left. */
  onArrive?: () => void;
}

/** Moves a hunter along a path by one frame's step, while a robot may tow it. Without a path it stands. */
export function bossMove(match: Surroundings, entity: BaseRoleEntity, path: PathMsg | null, { speed: moveSpeed, puller, pulledSpeed, onArrive }: Stride): void {
  const { stateSystem, roleData, sp } = entity;
  const { transform } = sp;
  const isGroping = entity.attrSystem.hasBuff(BuffId.Deafened);
  const scale = isGroping ? FRAME_SHARE / 3 : FRAME_SHARE;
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
  start.copy(transform.position);
  Vector3.normalize(heading.subVectors(target, start), heading);
  if (stepAside(entity, match.allEntities, target, heading, step, isGroping ? GROPING_TURN : SIDE_TURN, move)) return;
  move.set(heading.x, 0, heading.z).normalize().multiplyScalar(step).setY(heading.y * step);
  const isHeld = towing !== null && match.checkForwardCollision(move.add(pullToward(entity, towing, scale)), start);
  if (isHeld) move.x = move.z = 0;
  const isSloping = (!isHeld && isSlope(start.y, target.y)) || (towing !== null && isSlope(start.y, towing.sp.transform.position.y));
  if (isSloping) followFloor(start, move, move.length());

  const distance = Math.sqrt(Utils3D.distancePointXZ(start, target));
  if (distance < Math.abs(step)) {
    path.changeToNext();
    if (!path.curPathTargetPoint) onArrive?.();
  } else if (!isHeld) {
    transform.translate(move, false);
    const share = isGroping ? GROPING_TURN : TURN;
    if (!turnBeforeCorner(entity, path, distance, share, target)) turnToward(transform, move.x, move.z, share);
  }
}
