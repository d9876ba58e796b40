import { AiDrinkMedicineSystem } from '../../ai/finds/AiDrinkMedicineSystem.ts';
import { MemorySystem } from '../../ai/memory/MemorySystem.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { shuffle } from '../../shell/numbers/chance.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { buildFigure } from '../../world/entity/buildFigure.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { StateSystem } from '../../world/entity/StateSystem.ts';
import { PropSystem } from '../../world/objects/PropSystem.ts';
import { AttrSystem } from '../../world/skill/AttrSystem.ts';
import { SkillSystem } from '../../world/skill/SkillSystem.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import type { PlayerData } from '../../world/state/PlayerData.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { playerTree } from './hiderTrees.ts';

/** The slots of the player's blackboard that the HUD's buttons write to. */
const BUTTON_KEYS = ['TargetMahine', 'TargetHidePoint', 'TreatTarget', 'ExTargetHidePoint', 'PickProp', 'SelSkill', 'roleSelfSkill', 'callRoBot'] as const;

/** Creates the player's own hider. */
export function createPlayerHider(match: MatchState, pattern: PatternType, tree = playerTree): BaseRoleEntity {
  const player = buildFigure(match, {
    data: match.roleData,
    pattern,
    isMainRole: true,
    parts: { attrSystem: AttrSystem, propSystem: PropSystem, skillSystem: SkillSystem, stateSystem: StateSystem },
    position: match.roleBornPos!,
    rotation: match.roleBornRt!,
    setUp: ({ skillSystem, roleData }) => skillSystem.initByCfg(roleData.skinCfg),
    tree,
    slots: { KeyBoradInput: match.keyBoardInput },
  });
  const { database } = player.bttree;
  for (const key of BUTTON_KEYS) match.roleDBkeyIds[key] = database.getDataId(key);
  player.playAni(RoleAni.stand, { crossFade: false, restart: true });
  return player;
}

/** Creates the player's hider with an AI of the given level, for matches without a human player. */
export function createSeatHider(match: MatchState, pattern: PatternType, tree: (hider: BaseRoleEntity) => BTNode, level: number): BaseRoleEntity {
  return createAIHider(match, { data: match.roleData, pattern, tree, level, isMainRole: true });
}

/** Creates the AI hiders. Each has its own level for filling crystals. */
export function createAIHiders(match: MatchState, pattern: PatternType, tree: (hider: BaseRoleEntity) => BTNode, hasFootsteps = false): void {
  if (GameConst.justme) return;
  const levels = shuffle([...ConfigMgr.instance.getGlobalCfg()!.aiDecryptIDList_hideMode.value]);
  match.playerDatas.forEach((data, slot) => {
    if (!data.isMe) createAIHider(match, { data, pattern, tree, hasFootsteps, level: levels[slot] ?? levels.at(-1)! });
  });
  for (const { memorySystem } of match.playerCampEntities) memorySystem?.initRoleMState(match.roleMStates);
}

interface AIHider {
  data: PlayerData;
  pattern: PatternType;
  tree: (hider: BaseRoleEntity) => BTNode;
  hasFootsteps?: boolean;
  isMainRole?: boolean;
  level: number;
}

function createAIHider(match: MatchState, { level, ...plan }: AIHider): BaseRoleEntity {
  const hider = buildFigure(match, {
    ...plan,
    parts: {
      attrSystem: AttrSystem,
      propSystem: PropSystem,
      buffSystem: AiDrinkMedicineSystem,
      skillSystem: SkillSystem,
      stateSystem: StateSystem,
      memorySystem: MemorySystem,
    },
    position: match.playerBornPos![plan.data.index],
    setUp(entity) {
      entity.AiLevel = level;
      entity.memorySystem!.setPlayerEntities(match.playerCampEntities);
      entity.memorySystem!.initHidePointMState(match.hidePointMStates);
      entity.memorySystem!.initMachineMState(match.machineMStates);
    },
    slots: { ArriveAtTargetPortal: false },
  });
  hider.buffSystem!.init(plan.pattern !== PatternType.CatcherIII); // When the player is the hunter, hiders also drink while they're hunted.
  hider.playAni(RoleAni.stand, { crossFade: false, restart: true });
  hider.setPause(GameConst.debug_noAI || (GameConst.debug_oneAI && hider._index !== 1));
  return hider;
}
