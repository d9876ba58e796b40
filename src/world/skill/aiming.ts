import { Vector3 } from '../../engine/math/Vector3.ts';
import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkillRow } from '../../services/config/rows/skills.ts';
import { getTimeDelta } from '../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { CareerType } from '../entity/CareerType.ts';
import { faceDirection } from '../entity/facing.ts';
import { FRAME_SHARE } from '../nav/steering.ts';
import { RangeDetectUtil } from '../rays/RangeDetectUtil.ts';
import { isBlowStopped } from '../rays/walls.ts';
import { RoleType } from '../state/RoleType.ts';
import type { SkillData } from './SkillData.ts';

// How AI figures aim, and how they choose a target.

export interface Aim {
  /** Where the target is expected to be when the skill hits. */
  pos: Vector3;
  /** Whether the skill can hit that place. */
  can: boolean;
  /** Whether the figure already faces that place closely enough. */
  angle: boolean;
}

/** Targets that are slower than this, in units per second, are aimed at where they are. */
const SLOW = 3;
/** A figure stops this long between two decisions, which doesn't count as standing still. */
const HALT_MS = 60;

/** Remembers the present target, and when it last moved fast. */
export class AimMemory {
  private target: BaseRoleEntity | null = null;
  private readonly place = new Vector3();
  private movedAt = -Infinity;

  isWalking(target: BaseRoleEntity): boolean {
    const { position } = target.sp.transform;
    const isNew = target !== this.target;
    if (isNew) this.movedAt = target.stateSystem.isMove ? clock.currTimer : -Infinity;
    else if (position.distanceTo(this.place) > (SLOW * getTimeDelta()) / 1000) this.movedAt = clock.currTimer;
    this.target = target;
    this.place.copy(position);
    return clock.currTimer - this.movedAt < HALT_MS;
  }
}

const way = new Vector3();
const now = new Vector3();
const then = new Vector3();

/** A target that passes at a greater angle than this would be gone before the figure has turned. */
const PASSING = Math.PI / 4;
/** A walking target must be within this share of the reach, because it may turn. */
const SURE = 0.9;
/** Closer than this, in metres, a hunter strikes at every runner: a blow only misses those who sprint or turn sharply. */
const AT_HEELS = 1;

export function aim(user: BaseRoleEntity, { skillCfg }: SkillData, target: BaseRoleEntity, memory: AimMemory): Aim {
  const pos = target.sp.transform.position.clone();
  const isWalking = memory.isWalking(target);
  if (isWalking) {
    const ms = skillCfg.attackForwardTime + skillCfg.operantTime + flightMs(skillCfg, pos.distanceTo(user.sp.transform.position));
    const ahead = Math.abs(target.getSpeed()) * FRAME_SHARE * ms;
    pos.add(faceDirection(target.sp.transform, way).multiplyScalar(ahead));
  }
  const reach = skillCfg.predictionHitDistance * (isWalking ? SURE : 1);
  const { transform } = user.sp;
  const distance = transform.position.distanceTo(pos);
  now.subVectors(target.sp.transform.position, transform.position);
  then.subVectors(pos, transform.position);
  // A standing target can be hit at any distance: stepping back didn't help, or it's a robot that stays close.
  const least = isWalking && target.roleData.type !== RoleType.robot ? leastReach(reach) : 0;
  const isInReach = distance > least && distance < reach && now.angleTo(then) < PASSING;
  const isAtHeels = isWalking && now.length() < AT_HEELS;
  const can = (isAtHeels || isInReach) && !isHiding(target) && !isBlowStopped(transform.position, isAtHeels ? target.sp.transform.position : pos);
  const turned = RangeDetectUtil.getVectorAngle(transform.getForward(way), transform.position, pos.clone());
  return { pos, can, angle: can && turned <= skillCfg.predictionHitAngle };
}

/** Targets that are closer than this can't be hit. */
export const leastReach = (reach: number): number => Math.min(0.2 * reach, 2);

/** Whether the target is opening the door of a hide point, and would be inside before the blow lands. */
function isHiding(target: BaseRoleEntity): boolean {
  return target.bttree.database.getDataByName('TargetHidePoint')?.isTakenBy(target) ?? false;
}

/** The flight time of what the skill throws. */
function flightMs({ bulletID }: SkillRow, distance: number): number {
  const speed = (bulletID[0] && ConfigMgr.instance.getBulletCfg(bulletID[0])?.bulletFlySpeed) || 0;
  return speed > 0 ? (distance / speed) * 1000 : 0;
}

/**
 * Returns the target on which an AI hider would use its own skill now. True if the skill needs no target, and false if
 * it shouldn't be used now.
 */
export function chooseOwnSkillTarget(user: BaseRoleEntity): BaseRoleEntity | boolean {
  const { database } = user.bttree;
  const hunter = database.getDataByName('MonsterCampEntities')?.[0];
  if (!hunter) return false;
  const place = user.sp.transform.position;
  const away = (other: BaseRoleEntity) => other.sp.transform.position.distanceTo(place);
  const above = (other: BaseRoleEntity) => Math.abs(other.sp.transform.position.y - place.y);
  const isHunted = hunter.hatredSystem?.target === user;
  switch (user.CareerType) {
    case CareerType.Containment:
      return away(hunter) < 10 && above(hunter) < 1 && hunter;
    case CareerType.reconnoitre:
      return away(hunter) > 20 && !isHunted && hunter;
    case CareerType.Compression_resistance:
      return away(hunter) < 5 && above(hunter) < 1 && isHunted && hunter;
    case CareerType.bring_a_patient_out_of_danger:
      return database.getDataByName('PlayerCampEntities')?.find(hider => away(hider) < 5 && above(hider) < 2 && hider.roleData.HP <= 500) ?? false;
    case CareerType.auxiliary:
      return true;
    default:
      return false;
  }
}

/** The point to which a hunter steps back: the nearest one of its patrol route that leads away from the target. */
export function findBackOffPoint(user: BaseRoleEntity, target: BaseRoleEntity): Vector3 | undefined {
  const place = user.sp.transform.position;
  const away = place.clone().sub(target.sp.transform.position).setY(0);
  const points = (user.bttree.database.getDataByName('PatrolPathCfg')?.PathPoint ?? []).map(({ position }) => new Vector3().fromArray(position));
  const nearest = (list: readonly Vector3[]) => list.toSorted((a, b) => a.distanceTo(place) - b.distanceTo(place))[0];
  return nearest(points.filter(point => point.clone().sub(place).dot(away) > 0)) ?? nearest(points);
}
