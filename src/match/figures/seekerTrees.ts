import { ApproachTracTargetAction } from '../../ai/actions/ApproachTracTargetAction.ts';
import { BackOffAction } from '../../ai/actions/BackOffAction.ts';
import { BackOffFromFallTargetAction } from '../../ai/actions/BackOffFromFallTargetAction.ts';
import { BackOffFromTracTargetAction } from '../../ai/actions/BackOffFromTracTargetAction.ts';
import { CallEntityAction } from '../../ai/actions/CallEntityAction.ts';
import { ChaseTargetAction } from '../../ai/actions/ChaseTargetAction.ts';
import { DragToTransPosAction } from '../../ai/actions/DragToTransPosAction.ts';
import { FollowAction } from '../../ai/actions/FollowAction.ts';
import { MoveToTracAction } from '../../ai/actions/MoveToTracAction.ts';
import { MoveToTransAction } from '../../ai/actions/MoveToTransAction.ts';
import { PatrolAction } from '../../ai/actions/PatrolAction.ts';
import { PlayerIdleAction } from '../../ai/actions/PlayerIdleAction.ts';
import { RobotFollowBossAction } from '../../ai/actions/RobotFollowBossAction.ts';
import { RobotUseSkillAction } from '../../ai/actions/RobotUseSkillAction.ts';
import { RoleMoveByRockerAction } from '../../ai/actions/RoleMoveByRockerAction.ts';
import { ScareHiderAction } from '../../ai/actions/ScareHiderAction.ts';
import { SkillBackOffAction } from '../../ai/actions/SkillBackOffAction.ts';
import { CanCallEntityCondition } from '../../ai/conditions/CanCallEntityCondition.ts';
import { CanTracCondition } from '../../ai/conditions/CanTracCondition.ts';
import { CanTransFallTargetCondition } from '../../ai/conditions/CanTransFallTargetCondition.ts';
import { ChaseHatredTargetCondition } from '../../ai/conditions/ChaseHatredTargetCondition.ts';
import { ChooseSkillCondition } from '../../ai/conditions/ChooseSkillCondition.ts';
import { FindFollowBossCondition } from '../../ai/conditions/FindFollowBossCondition.ts';
import { HasHatredTargetCondition } from '../../ai/conditions/HasHatredTargetCondition.ts';
import { HasTracTargetCondition } from '../../ai/conditions/HasTracTargetCondition.ts';
import { NearFollowBossCondition } from '../../ai/conditions/NearFollowBossCondition.ts';
import { NoHatredTargetCondition } from '../../ai/conditions/NoHatredTargetCondition.ts';
import { NullCheck, NullCheckCondition } from '../../ai/conditions/NullCheckCondition.ts';
import { RockerIdleCondition } from '../../ai/conditions/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/conditions/RockerInputCondition.ts';
import { SelectTracTargetCondition } from '../../ai/conditions/SelectTracTargetCondition.ts';
import { SelSkillIsCondition } from '../../ai/conditions/SelSkillIsCondition.ts';
import { TargetHidingCondition } from '../../ai/conditions/TargetHidingCondition.ts';
import { TooCloseConditionA } from '../../ai/conditions/TooCloseConditionA.ts';
import { TooCloseConditionB } from '../../ai/conditions/TooCloseConditionB.ts';
import { TooCloseToFallTargetCondition } from '../../ai/conditions/TooCloseToFallTargetCondition.ts';
import { TooCloseToTracTargetCondition } from '../../ai/conditions/TooCloseToTracTargetCondition.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';
import { CARRIED_HITS, hitBranch, releases } from './skillLeaves.ts';

export const useSkill = (ids: readonly number[]) =>
  firstOf(new NullCheckCondition(BTDataName.SelSkill, NullCheck.NotNull), ...releases(ids, id => new SelSkillIsCondition(id)));

const scare = () => inTurn(new TargetHidingCondition(), new ScareHiderAction());
const strike = () => firstOf(new ChooseSkillCondition(), new SkillBackOffAction(new TooCloseConditionB()), new ChaseTargetAction());
export const follow = () => firstOf(new HasHatredTargetCondition(), new BackOffAction(new TooCloseConditionA()), new FollowAction());
const patrol = () => new PatrolAction(new NoHatredTargetCondition());

export const skinOf = (hunter: BaseRoleEntity): SkinMonsterRow => hunter.roleData.skinCfg as SkinMonsterRow;

/** All that a boss can do to somebody, in the order in which its tree looks for it. */
export function bossSkills(boss: BaseRoleEntity): number[] {
  const { normalAttack, transversionSkill, tractionSkill, skillID } = skinOf(boss);
  return [...normalAttack, transversionSkill, tractionSkill, ...skillID].flat();
}

/** What a boss does, most urgent first. It finishes whom it has before it looks for others. */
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
    follow(), // whoever is left when nothing else fits
  );
}

/** The player's own boss: buttons write into its blackboard, and the joystick moves it. */
export function playerBossTree(boss: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    useSkill(bossSkills(boss)),
    new CallEntityAction(new NullCheckCondition(BTDataName.CallEntity, NullCheck.NotNull)),
    new RoleMoveByRockerAction(new RockerInputCondition()),
    new PlayerIdleAction(new RockerIdleCondition()),
  );
}

/** A summoned minion. Hiders can hurt it with what they carry. */
export function minionTree(minion: BaseRoleEntity): BTNode {
  return firstOf(null, hitBranch(CARRIED_HITS), scare(), useSkill(skinOf(minion).normalAttack), strike(), follow(), patrol());
}

/** Who was a hider. */
export function puppetTree(puppet: BaseRoleEntity): BTNode {
  return firstOf(null, scare(), useSkill(skinOf(puppet).normalAttack), strike(), follow(), patrol());
}

/** Called by a hider: it tows a hunter away. */
export function robotTree(robot: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    useSkill((robot.roleData.skinCfg as SkinRoleRow).SpecialSkill),
    new RobotUseSkillAction(new NearFollowBossCondition()),
    new RobotFollowBossAction(new FindFollowBossCondition()),
  );
}
