import { BossPatrolAction } from '../../ai/actions/BossPatrolAction.ts';
import { GuideBossAttackAction } from '../../ai/actions/GuideBossAttackAction.ts';
import { PickPropAction } from '../../ai/actions/PickPropAction.ts';
import { PlayerIdleAction } from '../../ai/actions/PlayerIdleAction.ts';
import { RoleControlMachineAction } from '../../ai/actions/RoleControlMachineAction.ts';
import { RoleEnterHideAction } from '../../ai/actions/RoleEnterHideAction.ts';
import { RoleExHideAction } from '../../ai/actions/RoleExHideAction.ts';
import { RoleHidingAction } from '../../ai/actions/RoleHidingAction.ts';
import { RoleMoveByRockerAction } from '../../ai/actions/RoleMoveByRockerAction.ts';
import { RoleMoveToHidePointAction } from '../../ai/actions/RoleMoveToHidePointAction.ts';
import { StandStateB } from '../../ai/actions/StandStateB.ts';
import { DataEqualsCondition } from '../../ai/conditions/DataEqualsCondition.ts';
import { HasExTargetHidePointCondition } from '../../ai/conditions/HasExTargetHidePointCondition.ts';
import { HasTargetHidePointCondition } from '../../ai/conditions/HasTargetHidePointCondition.ts';
import { InAttackRangeCondition } from '../../ai/conditions/InAttackRangeCondition.ts';
import { NoHatredTargetCondition } from '../../ai/conditions/NoHatredTargetCondition.ts';
import { RockerIdleCondition } from '../../ai/conditions/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/conditions/RockerInputCondition.ts';
import { SelSkillIsCondition } from '../../ai/conditions/SelSkillIsCondition.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';
import { isSet, ownSkill } from '../figures/hiderTrees.ts';
import { bossSkills, follow, useSkill } from '../figures/seekerTrees.ts';
import { HUNTERS_HITS, hitBranch, PLAYER_SKILLS, releases } from '../figures/skillLeaves.ts';

/** A new player's hider can't fall, and is led into his hide point from some way off. */
export function guidePlayerTree(player: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    new RoleExHideAction(new HasExTargetHidePointCondition()),
    hitBranch(HUNTERS_HITS),
    inTurn(new HasTargetHidePointCondition(), new RoleMoveToHidePointAction(), new RoleEnterHideAction(), new RoleHidingAction()),
    ownSkill(player),
    firstOf(isSet(BTDataName.SelSkill), ...releases(PLAYER_SKILLS, id => new SelSkillIsCondition(id))),
    new RoleControlMachineAction(isSet(BTDataName.TargetMahine)),
    new PickPropAction(isSet(BTDataName.PickProp)),
    new RoleMoveByRockerAction(new RockerInputCondition()),
    new PlayerIdleAction(new RockerIdleCondition()),
  );
}

/** It goes its round, runs after whom it notices, and waits at the end. */
export function guideBossTree(boss: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    useSkill(bossSkills(boss)),
    new GuideBossAttackAction(new InAttackRangeCondition()),
    new StandStateB(new DataEqualsCondition(BTDataName.MonsterStandBy, true)),
    follow(),
    new BossPatrolAction(new NoHatredTargetCondition()),
  );
}
