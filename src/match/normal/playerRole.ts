import { PlayerIdleAction } from '../../ai/actions/PlayerIdleAction.ts';
import { RoleMoveByRockerAction } from '../../ai/actions/RoleMoveByRockerAction.ts';
import { RockerIdleCondition } from '../../ai/conditions/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/conditions/RockerInputCondition.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { buildFigure } from '../../world/entity/buildFigure.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { StateSystem } from '../../world/entity/StateSystem.ts';
import { PropSystem } from '../../world/objects/PropSystem.ts';
import { AttrSystem } from '../../world/skill/AttrSystem.ts';
import { SkillSystem } from '../../world/skill/SkillSystem.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { PrioritySelector } from '../../world/tree/PrioritySelector.ts';

/** What the HUD's buttons write into the player's blackboard. */
const BUTTON_KEYS = ['TargetMahine', 'TargetHidePoint', 'TreatTarget', 'ExTargetHidePoint', 'PickProp', 'SelSkill', 'roleSelfSkill', 'callRoBot'] as const;

/** Builds the player's own hider. */
export function createRoleEntity(match: MatchState): BaseRoleEntity {
  const player = buildFigure(match, {
    data: match.roleData,
    pattern: PatternType.Normal,
    isMainRole: true,
    parts: { attrSystem: AttrSystem, propSystem: PropSystem, skillSystem: SkillSystem, stateSystem: StateSystem },
    position: match.roleBornPos!,
    rotation: match.roleBornRt!,
    setUp: ({ skillSystem, roleData }) => skillSystem.initByCfg(roleData.skinCfg),
    tree: playerTree,
    slots: { KeyBoradInput: match.keyBoardInput },
  });
  const { database } = player.bttree;
  for (const key of BUTTON_KEYS) match.roleDBkeyIds[key] = database.getDataId(key);
  void player.playAni(RoleAni.stand, false, 0, false, true);
  return player;
}

/** What the player does, most urgent first. */
function playerTree(): BTNode {
  const root = new PrioritySelector();
  root.addChild(new RoleMoveByRockerAction(new RockerInputCondition()));
  root.addChild(new PlayerIdleAction(new RockerIdleCondition()));
  return root;
}
