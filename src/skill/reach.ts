import { Vector3 } from '../engine/math/Vector3.ts';
import type { SkillRow } from '../services/config/rows/skills.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { RangeDetectUtil } from '../world/rays/RangeDetectUtil.ts';

// What many skills ask and do alike.

/** Whoever stands higher or lower by so much is on other stairs. */
const LEVEL = 1.3;

const back = new Vector3();

export function isOnLevel(one: BaseRoleEntity, other: BaseRoleEntity, least = LEVEL): boolean {
  return Math.abs(one.sp.transform.position.y - other.sp.transform.position.y) < least;
}

export function isNear(one: BaseRoleEntity, other: BaseRoleEntity, distance: number): boolean {
  return one.sp.transform.position.distanceTo(other.sp.transform.position) <= distance;
}

/** In the sector that the skill strikes before its user's face. */
export function isInSector({ sp }: BaseRoleEntity, { tiggerDistance, tiggerAngle, tiggerAnchorExcursionZ }: SkillRow, other: BaseRoleEntity): boolean {
  const { transform } = sp;
  const target = other.sp.transform.position;
  return RangeDetectUtil.sectorRangeDectect(transform.getForward(back), transform.position, target, tiggerDistance, tiggerAngle / 2, tiggerAnchorExcursionZ);
}

/** Heard from where `who` is. Many rows name no sound. */
export function playSound({ sp }: BaseRoleEntity, name: string, delayMs = 0): void {
  if (name) SoundMgr.instance.playSoundAt(sp.transform.position, name, delayMs);
}
