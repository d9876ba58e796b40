import { PlayerIdleAction } from '../../ai/actions/PlayerIdleAction.ts';
import { RoleMoveByRockerAction } from '../../ai/actions/RoleMoveByRockerAction.ts';
import { RockerIdleCondition } from '../../ai/conditions/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/conditions/RockerInputCondition.ts';
import type { RoleRow } from '../../services/config/rows/characters.ts';
import { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { EntityMgr } from '../../world/entity/EntityMgr.ts';
import { StateSystem } from '../../world/entity/StateSystem.ts';
import { PropSystem } from '../../world/objects/PropSystem.ts';
import { AttrSystem } from '../../world/skill/AttrSystem.ts';
import { SkillSystem } from '../../world/skill/SkillSystem.ts';
import { MemoryState } from '../../world/state/MemoryState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { PlayerGameInfo } from '../../world/state/PlayerGameInfo.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { BTTree } from '../../world/tree/BTTree.ts';
import { PrioritySelector } from '../../world/tree/PrioritySelector.ts';
import type { GameManager } from '../GameManager.ts';

/** What the HUD's buttons write into the player's blackboard. */
const BUTTON_KEYS = ['TargetMahine', 'TargetHidePoint', 'TreatTarget', 'ExTargetHidePoint', 'PickProp', 'SelSkill', 'roleSelfSkill', 'callRoBot'] as const;

/** Builds the player's own hider. */
export function createRoleEntity(match: GameManager): BaseRoleEntity {
  const { roleData } = match;
  const entity = EntityMgr.instance.createEntity(BaseRoleEntity);
  const model = match.mapMgr.createRole(roleData, entity);
  const info = PlayerGameInfo.create();
  info.playerData = roleData;
  entity.inPattern = PatternType.Normal;
  entity.isMainRole = true;
  match.roleEntity = entity;
  entity.setRoleData(roleData).setGameInfo(info).setBTtree(new BTTree());
  entity.initentityCareer(roleData.cfg as RoleRow);
  addParts(entity, match);
  entity.bornPosData.pos.copy(match.roleBornPos!);
  model.transform.position = match.roleBornPos!;
  model.transform.rotation = match.roleBornRt!;
  entity.bttree._root = playerTree();
  fillBlackboard(entity.bttree.database, entity, match);
  entity.setSpriteModel(model);
  entity.bttree.activate();
  enlist(entity, info, match);
  void entity.playAni(RoleAni.stand, false, 0, false, true);
  return entity;
}

function addParts(entity: BaseRoleEntity, match: GameManager): void {
  const { cfg, skinCfg } = entity.roleData;
  entity.attrSystem = entity.sysMgr.addSystem(AttrSystem);
  entity.propSystem = entity.sysMgr.addSystem(PropSystem);
  entity.skillSystem = entity.sysMgr.addSystem(SkillSystem);
  entity.stateSystem = entity.sysMgr.addSystem(StateSystem);
  entity.stateSystem.gameViewMgr = match.gameViewMgr;
  entity.stateSystem.gameMgr = match;
  entity.attrSystem.initByCfg(cfg);
  entity.skillSystem.initByCfg(skinCfg);
  entity.overlabSys = match.overlapSys;
  entity.propSystem.initSuitProps();
}

/** What the player does, most urgent first. */
function playerTree(): BTNode {
  const root = new PrioritySelector();
  root.addChild(new RoleMoveByRockerAction(new RockerInputCondition()));
  root.addChild(new PlayerIdleAction(new RockerIdleCondition()));
  return root;
}

function fillBlackboard(database: BTDatabase, entity: BaseRoleEntity, match: GameManager): void {
  database.setData(BTDataName.KeyBoradInput, match.keyBoardInput);
  database.setData(BTDataName.SelfEntity, entity);
  for (const key of BUTTON_KEYS) match.roleDBkeyIds[key] = database.setData(BTDataName[key], null);
  bindDataBase(database, match);
}

/** What every tree of a match may ask for. The lists are the match's own, so later figures appear in them. */
export function bindDataBase(database: BTDatabase, match: GameManager): void {
  const shared: Partial<Record<keyof typeof BTDataName, unknown>> = {
    MainRoleEntity: match.roleEntity,
    MonsterEntities: match.monsterEntities,
    BossEntities: match.bossMonsterEntities,
    MonsterCampEntities: match.monsterCampEntities,
    PlayerCampEntities: match.playerCampEntities,
    Machines: match.machines,
    HidePoints: match.hidePoints,
    MachineMemoryState: match.machineMStates,
    HidePointMemoryState: match.hidePointMStates,
    AllEntities: match.allEntities,
    PropEntities: match.props,
    GameManager: match,
    MapMgr: match.mapMgr,
    GameViewMgr: match.gameViewMgr,
    MainCamera: match.mapMgr.camera,
    RoleMemoryState: match.roleMStates,
    RoleAbsorbState: match.absortRoleMStates,
  };
  for (const [key, value] of Object.entries(shared)) database.setData(BTDataName[key as keyof typeof BTDataName], value);
}

function enlist(entity: BaseRoleEntity, info: PlayerGameInfo, match: GameManager): void {
  entity._index = entity.roleData.index;
  entity._hiderIndex = match.hiderEntities.push(entity) - 1;
  entity._globalIndex = match.allEntities.push(entity) - 1;
  match.playerCampEntities[entity._index] = entity;
  match.playerInfos.push(info);
  match.roleMStates.push(new MemoryState(entity));
  match.absortRoleMStates.push(new MemoryState(entity));
}
