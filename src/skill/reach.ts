import { Vector3 } from '../engine/math/Vector3.ts';
import type { SkillRow } from '../services/config/rows/skills.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { RangeDetectUtil } from '../world/rays/RangeDetectUtil.ts';
import { BuffId } from '../world/skill/BuffId.ts';
import { SkillCounts } from '../world/skill/SkillCounts.ts';
import type { SkillData } from '../world/skill/SkillData.ts';

// Helpers that many skills share.

/** With this difference in height, two figures are on different levels. */
const LEVEL = 1.3;

const back = new Vector3();

export function isOnLevel(one: BaseRoleEntity, other: BaseRoleEntity, least = LEVEL): boolean {
  return Math.abs(one.sp.transform.position.y - other.sp.transform.position.y) < least;
}

export function isNear(one: BaseRoleEntity, other: BaseRoleEntity, distance: number): boolean {
  return one.sp.transform.position.distanceTo(other.sp.transform.position) <= distance;
}

/** Whether `other` is in the sector that the skill strikes in front of its user. */
export function isInSector({ sp }: BaseRoleEntity, { tiggerDistance, tiggerAngle, tiggerAnchorExcursionZ }: SkillRow, other: BaseRoleEntity): boolean {
  const { transform } = sp;
  const target = other.sp.transform.position;
  return RangeDetectUtil.sectorRangeDectect(transform.getForward(back), transform.position, target, tiggerDistance, tiggerAngle / 2, tiggerAnchorExcursionZ);
}

/**
 * Stops the robot that has the attacker on its rope, even if the blow can't reach it: it's often behind the attacker.
 * Without a rope, stops `struck`, the robot that the blow has hit.
 */
export function stopRobot(blow: SkillData, struck?: BaseRoleEntity): void {
  const rope = blow.originEntity?.attrSystem.buffs.find(({ cfg }) => cfg.id === BuffId.RobotRope);
  const robot = rope?.originEntity ?? struck;
  if (!robot) return;
  SkillCounts.current?.reach(blow);
  robot.stateSystem.makeDisable();
}

/** Plays a sound where the figure is. `name` is empty in many rows. */
export function playSound({ sp }: BaseRoleEntity, name: string, delayMs = 0): void {
  if (name) SoundMgr.instance.playSoundAt(sp.transform.position, name, delayMs);
}
