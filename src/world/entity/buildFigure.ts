import type { Quaternion } from '../../engine/math/Quaternion.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { MatchState } from '../state/MatchState.ts';
import type { PlayerData } from '../state/PlayerData.ts';
import { PlayerGameInfo } from '../state/PlayerGameInfo.ts';
import type { PatternType } from '../state/PatternType.ts';
import type { Blackboard, SlotName } from '../tree/BTDataName.ts';
import type { BTNode } from '../tree/BTNode.ts';
import { BTTree } from '../tree/BTTree.ts';
import { BaseRoleEntity, type RoleParts } from './BaseRoleEntity.ts';
import type { BaseSystem } from './BaseSystem.ts';
import { EntityMgr } from './EntityMgr.ts';

/**
 * The class of each part, by the field that holds it. The parts are updated in this order, and then the behaviour tree.
 */
export type PartClasses = { readonly [K in keyof RoleParts]: new (entity: BaseRoleEntity) => NonNullable<RoleParts[K]> & BaseSystem };

/** What makes one kind of figure different from the others. */
export interface FigurePlan {
  readonly data: PlayerData;
  readonly pattern: PatternType;
  readonly parts: PartClasses;
  /** Whether it's the player's own figure, which HUD and camera follow. */
  readonly isMainRole?: boolean;
  readonly hasFootsteps?: boolean;
  /** Taken instead of the model that the record names. */
  readonly model?: Node3D;
  readonly position?: Vector3;
  readonly rotation?: Quaternion;
  /** Sets values on the parts, once all of them exist and before the tree starts. */
  setUp?(entity: BaseRoleEntity): void;
  /** The figure's behaviour tree, most urgent branches first. */
  tree(entity: BaseRoleEntity): BTNode;
  /** Additional slots on its blackboard, beside those that all trees of a match share. */
  readonly slots?: { readonly [K in SlotName]?: Blackboard[K] | null };
}

/** Creates a figure and adds it to the match. */
export function buildFigure(match: MatchState, plan: FigurePlan): BaseRoleEntity {
  const { data } = plan;
  const entity = EntityMgr.instance.createEntity(BaseRoleEntity);
  entity.inPattern = plan.pattern;
  entity.isMainRole = plan.isMainRole ?? false;
  if (entity.isMainRole) match.roleEntity = entity; // before the blackboard is filled: every tree needs the player
  const info = PlayerGameInfo.create();
  info.playerData = data;
  entity.setRoleData(data).setGameInfo(info).setBTtree(new BTTree()); // before the parts: their constructors look up slots of the tree
  const model = plan.model ?? match.mapMgr.createRole(data, entity, plan.hasFootsteps);
  addParts(entity, match, plan.parts);
  plan.setUp?.(entity);
  entity.setSpriteModel(model); // before the tree wakes
  entity.setPixelLineSp();
  place(entity, plan);
  const { database } = entity.bttree;
  match.bindDataBase(database);
  database.setData('SelfEntity', entity);
  for (const [name, value] of Object.entries(plan.slots ?? {})) database.setData(name as SlotName, value);
  entity.bttree._root = plan.tree(entity);
  entity.bttree.activate();
  match.enlist(entity);
  return entity;
}

function addParts(entity: BaseRoleEntity, match: MatchState, parts: PartClasses): void {
  for (const [field, Part] of Object.entries(parts)) Object.assign(entity, { [field]: entity.sysMgr.addSystem(Part) });
  const { cfg } = entity.roleData;
  entity.attrSystem.initByCfg(cfg);
  entity.propSystem.initSuitProps();
  entity.stateSystem.gameMgr = match;
  if (entity.isMainRole) entity.stateSystem.gameViewMgr = match.gameViewMgr;
  if ('orient' in cfg) entity.initentityCareer(cfg);
  entity.overlabSys = match.overlapSys;
  entity.visionSystem = match.visionSys;
}

function place(entity: BaseRoleEntity, { position, rotation }: FigurePlan): void {
  const { transform } = entity.sp;
  if (position) {
    entity.bornPosData.pos.copy(position);
    transform.position = position;
  }
  if (!rotation) return;
  transform.rotation = rotation;
  entity.bornPosData.rotation.copy(transform.rotationEuler);
}
