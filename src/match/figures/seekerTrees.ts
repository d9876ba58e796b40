import { BackOffAction } from '../../ai/chase/BackOffAction.ts';
import { CallEntityAction } from '../../ai/chase/CallEntityAction.ts';
import { CanCallEntityCondition } from '../../ai/chase/CanCallEntityCondition.ts';
import { ChaseHatredTargetCondition } from '../../ai/chase/ChaseHatredTargetCondition.ts';
import { ChaseTargetAction } from '../../ai/chase/ChaseTargetAction.ts';
import { FollowAction } from '../../ai/chase/FollowAction.ts';
import { HasHatredTargetCondition } from '../../ai/chase/HasHatredTargetCondition.ts';
import { NoHatredTargetCondition } from '../../ai/chase/NoHatredTargetCondition.ts';
import { PatrolAction } from '../../ai/chase/PatrolAction.ts';
import { ScareHiderAction } from '../../ai/chase/ScareHiderAction.ts';
import { SkillBackOffAction } from '../../ai/chase/SkillBackOffAction.ts';
import { TargetHidingCondition } from '../../ai/chase/TargetHidingCondition.ts';
import { TooCloseConditionA } from '../../ai/chase/TooCloseConditionA.ts';
import { TooCloseConditionB } from '../../ai/chase/TooCloseConditionB.ts';
import { PlayerIdleAction } from '../../ai/player/PlayerIdleAction.ts';
import { RockerIdleCondition } from '../../ai/player/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/player/RockerInputCondition.ts';
import { RoleMoveByRockerAction } from '../../ai/player/RoleMoveByRockerAction.ts';
import { FindFollowBossCondition } from '../../ai/robot/FindFollowBossCondition.ts';
import { NearFollowBossCondition } from '../../ai/robot/NearFollowBossCondition.ts';
import { RobotFollowBossAction } from '../../ai/robot/RobotFollowBossAction.ts';
import { RobotUseSkillAction } from '../../ai/robot/RobotUseSkillAction.ts';
import { ChooseSkillCondition } from '../../ai/skills/ChooseSkillCondition.ts';
import { ApproachTracTargetAction } from '../../ai/towing/ApproachTracTargetAction.ts';
import { BackOffFromFallTargetAction } from '../../ai/towing/BackOffFromFallTargetAction.ts';
import { BackOffFromTracTargetAction } from '../../ai/towing/BackOffFromTracTargetAction.ts';
import { CanTracCondition } from '../../ai/towing/CanTracCondition.ts';
import { CanTransFallTargetCondition } from '../../ai/towing/CanTransFallTargetCondition.ts';
import { DragToTransPosAction } from '../../ai/towing/DragToTransPosAction.ts';
import { HasTracTargetCondition } from '../../ai/towing/HasTracTargetCondition.ts';
import { MoveToTracAction } from '../../ai/towing/MoveToTracAction.ts';
import { MoveToTransAction } from '../../ai/towing/MoveToTransAction.ts';
import { SelectTracTargetCondition } from '../../ai/towing/SelectTracTargetCondition.ts';
import { TooCloseToFallTargetCondition } from '../../ai/towing/TooCloseToFallTargetCondition.ts';
import { TooCloseToTracTargetCondition } from '../../ai/towing/TooCloseToTracTargetCondition.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';
import { hitBranch, isSet, useSkill } from './skillLeaves.ts';

const scare = () => inTurn(new TargetHidingCondition(), new ScareHiderAction());
const strike = () => firstOf(new ChooseSkillCondition(), new SkillBackOffAction(new TooCloseConditionB()), new ChaseTargetAction());
export const follow = () => firstOf(new HasHatredTargetCondition(), new BackOffAction(new TooCloseConditionA()), new FollowAction());
const patrol = () => new PatrolAction(new NoHatredTargetCondition());

export const skinOf = (hunter: BaseRoleEntity): SkinMonsterRow => hunter.roleData.skinCfg as SkinMonsterRow;

/** All skills of a boss, in the order in which its tree checks them. */
export function bossSkills(boss: BaseRoleEntity): number[] {
  const { normalAttack, transversionSkill, tractionSkill, skillID } = skinOf(boss);
  return [...normalAttack, transversionSkill, tractionSkill, ...skillID].flat();
}

/**
 * The behaviour tree of an AI boss, with the most urgent branches first. It deals with the hiders that it has caught
 * before it looks for others.
 */
export function bossTree(boss: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    new CallEntityAction(new CanCallEntityCondition()),
    useSkill(bossSkills(boss)),
    scare(),
    firstOf(new ChaseHatredTargetCondition(), strike(), follow()),
    new DragToTransPosAction(new HasTracTargetCondition()),
    firstOf(
      new SelectTracTargetCondition(),
      firstOf(new CanTracCondition(), new BackOffFromTracTargetAction(new TooCloseToTracTargetCondition()), new MoveToTracAction()),
      new ApproachTracTargetAction(),
    ),
    firstOf(new CanTransFallTargetCondition(), new BackOffFromFallTargetAction(new TooCloseToFallTargetCondition()), new MoveToTransAction()),
    patrol(),
    follow(), // its target, when nothing else fits
  );
}

/** The player's own boss: buttons write into its blackboard, and the joystick moves it. */
export function playerBossTree(boss: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    useSkill(bossSkills(boss)),
    new CallEntityAction(isSet(BTDataName.CallEntity)),
    new RoleMoveByRockerAction(new RockerInputCondition()),
    new PlayerIdleAction(new RockerIdleCondition()),
  );
}

/** The tree of servants of the player's boss. Other servants have the same branches, and more. */
export function servantTree(servant: BaseRoleEntity): BTNode {
  return firstOf(null, ...hunt(servant));
}

/** The tree of a minion of an AI boss. It also reacts to hits, because the player's items can hurt it. */
export function minionTree(minion: BaseRoleEntity): BTNode {
  return firstOf(null, hitBranch(), scare(), ...hunt(minion));
}

/** The tree of a puppet of an AI boss. */
export function puppetTree(puppet: BaseRoleEntity): BTNode {
  return firstOf(null, scare(), ...hunt(puppet));
}

const hunt = (servant: BaseRoleEntity) => [useSkill(skinOf(servant).normalAttack), strike(), follow(), patrol()];

/** The tree of a robot that a hider has called: it tows a hunter away. */
export function robotTree(robot: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    useSkill((robot.roleData.skinCfg as SkinRoleRow).SpecialSkill),
    new RobotUseSkillAction(new NearFollowBossCondition()),
    new RobotFollowBossAction(new FindFollowBossCondition()),
  );
}
