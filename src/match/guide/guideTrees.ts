import { BossPatrolAction } from '../../ai/chase/BossPatrolAction.ts';
import { GuideBossAttackAction } from '../../ai/chase/GuideBossAttackAction.ts';
import { InAttackRangeCondition } from '../../ai/chase/InAttackRangeCondition.ts';
import { FollowAction } from '../../ai/chase/FollowAction.ts';
import { HasHatredTargetCondition } from '../../ai/chase/HasHatredTargetCondition.ts';
import { NoHatredTargetCondition } from '../../ai/chase/NoHatredTargetCondition.ts';
import { DataEqualsCondition } from '../../ai/common/DataEqualsCondition.ts';
import { StandStateB } from '../../ai/common/StandStateB.ts';
import { RoleControlMachineAction } from '../../ai/crystals/RoleControlMachineAction.ts';
import { PickPropAction } from '../../ai/finds/PickPropAction.ts';
import { HasExTargetHidePointCondition } from '../../ai/hiding/HasExTargetHidePointCondition.ts';
import { HasTargetHidePointCondition } from '../../ai/hiding/HasTargetHidePointCondition.ts';
import { RoleEnterHideAction } from '../../ai/hiding/RoleEnterHideAction.ts';
import { RoleExHideAction } from '../../ai/hiding/RoleExHideAction.ts';
import { RoleHidingAction } from '../../ai/hiding/RoleHidingAction.ts';
import { RoleMoveToHidePointAction } from '../../ai/hiding/RoleMoveToHidePointAction.ts';
import { PlayerIdleAction } from '../../ai/player/PlayerIdleAction.ts';
import { RockerIdleCondition } from '../../ai/player/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/player/RockerInputCondition.ts';
import { RoleMoveByRockerAction } from '../../ai/player/RoleMoveByRockerAction.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';
import { ownSkill } from '../figures/hiderTrees.ts';
import { bossSkills } from '../figures/seekerTrees.ts';
import { hitBranch, isSet, playerSkills, useSkill } from '../figures/skillLeaves.ts';

/** The tree of the player's hider in the tutorial. It can't fall, and walks to its hide point by itself. */
export function guidePlayerTree(player: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    new RoleExHideAction(new HasExTargetHidePointCondition()),
    hitBranch(),
    inTurn(new HasTargetHidePointCondition(), new RoleMoveToHidePointAction(), new RoleEnterHideAction(), new RoleHidingAction()),
    ownSkill(player),
    useSkill(playerSkills(player)),
    new RoleControlMachineAction(isSet(BTDataName.TargetMahine)),
    new PickPropAction(isSet(BTDataName.PickProp)),
    new RoleMoveByRockerAction(new RockerInputCondition()),
    new PlayerIdleAction(new RockerIdleCondition()),
  );
}

/** The tree of the tutorial's hunter: it walks its patrol, chases the player when it notices them, and waits at the end. */
export function guideBossTree(boss: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    useSkill(bossSkills(boss)),
    new GuideBossAttackAction(new InAttackRangeCondition()),
    new StandStateB(new DataEqualsCondition(BTDataName.MonsterStandBy, true)),
    firstOf(new HasHatredTargetCondition(), new FollowAction()),
    new BossPatrolAction(new NoHatredTargetCondition()),
  );
}
