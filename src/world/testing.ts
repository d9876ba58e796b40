import '../engine/scene/loadPrefab.ts';
import { loader } from '../engine/assets/Loader.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import { Scene3D } from '../engine/scene/Scene3D.ts';
import type { Prefab, ScenePrefab } from '../engine/scene/Prefab.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { UserData } from '../services/UserData.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';
import { BaseRoleEntity } from './entity/BaseRoleEntity.ts';
import { EntityMgr } from './entity/EntityMgr.ts';
import { GameSystemMgr } from './entity/GameSystemMgr.ts';
import { OverlapSystem } from './entity/OverlapSystem.ts';
import { StateSystem } from './entity/StateSystem.ts';
import { NavMeshMgr } from './nav/NavMeshMgr.ts';
import { PropSystem } from './objects/PropSystem.ts';
import { CollisionGroup } from './rays/CollisionGroup.ts';
import { PhysicsMgr } from './rays/PhysicsMgr.ts';
import { AttrSystem } from './skill/AttrSystem.ts';
import { SkillSystem } from './skill/SkillSystem.ts';
import type { Hud } from './state/Hud.ts';
import { MatchState } from './state/MatchState.ts';
import { PatternType } from './state/PatternType.ts';
import { PlayerData } from './state/PlayerData.ts';
import { PlayerGameInfo } from './state/PlayerGameInfo.ts';
import { RoleType } from './state/RoleType.ts';
import type { Scenery } from './state/Scenery.ts';
import { BTDataName } from './tree/BTDataName.ts';
import { BTTree } from './tree/BTTree.ts';

// What tests and measurements of everything from this floor up need: tables, a match, figures and the castle's floor.

const CASTLE = 'scene/Conventional/castle01.ls';
const CASTLE_WAYS = 'cfg/navMesh/5_NavMesh.json';

export async function loadTables(): Promise<void> {
  await loader.load(Object.values(ConfigTables));
  ConfigMgr.instance.init();
}

/** A HUD that writes down what it's told. */
export function listeningHud(): Hud & { heard: [string, ...unknown[]][] } {
  const heard: [string, ...unknown[]][] = [];
  const tell = (name: string) => (...args: unknown[]) => void heard.push([name, ...args]);
  return {
    heard,
    setCrystalPro: tell('setCrystalPro'),
    showSneakBtn: tell('showSneakBtn'),
    showRoleIndicationTip: tell('showRoleIndicationTip'),
    showStrugleView: tell('showStrugleView'),
    showMonsterSurvivalTime: tell('showMonsterSurvivalTime'),
    showSkillDebug: tell('showSkillDebug'),
  };
}

/** A match that nobody judges, in an empty scene or in a given one. */
export class BareMatch extends MatchState {
  override readonly gameViewMgr = listeningHud();
  override readonly mapMgr: Scenery;
  pattern = PatternType.Normal;

  constructor(readonly scene = new Scene3D()) {
    super();
    this.mapMgr = { gameMgr: this, curMap: { scene3d: scene }, recoverEffect: effect => effect?.removeSelf() };
    EntityMgr.instance.removeAllEntity();
    PhysicsMgr.instance.setPhysicsSimulation(scene);
    UserData.instance.isnoviciate = false;
  }

  override isPattern(type: PatternType): boolean {
    return type === this.pattern;
  }

  /** Adds a figure with all its parts and an empty tree. Row ids from 2000 on are monsters'. */
  add(rowId = 1001, type = rowId < 2000 ? RoleType.Player : RoleType.Boss, model = new Node3D('figure')): BaseRoleEntity {
    const entity = EntityMgr.instance.createEntity(BaseRoleEntity);
    const data = PlayerData.create();
    const config = ConfigMgr.instance;
    const cfg = rowId < 2000 || rowId === 5001 ? config.getRoleCfgById(rowId)! : config.getMonsterCfgById(rowId)!;
    Object.assign(data, { type, cfg, skinCfg: config.getSkinCfgById(cfg.skinID[0]!)!, HP: cfg.healthPoint, MaxHP: cfg.healthPoint, index: this.allEntities.length });
    const info = PlayerGameInfo.create();
    info.playerData = data;
    entity.setRoleData(data).setGameInfo(info).setBTtree(new BTTree());
    entity.bttree.database.setData(BTDataName.SelfEntity, entity);
    entity.inPattern = this.pattern;
    entity.attrSystem = entity.sysMgr.addSystem(AttrSystem);
    entity.attrSystem.initByCfg(cfg);
    entity.propSystem = entity.sysMgr.addSystem(PropSystem);
    entity.propSystem.initSuitProps();
    entity.skillSystem = entity.sysMgr.addSystem(SkillSystem);
    entity.stateSystem = entity.sysMgr.addSystem(StateSystem);
    entity.stateSystem.gameMgr = this;
    this.scene.addChild3D(model);
    entity.setSpriteModel(model);
    entity._index = data.index;
    entity._globalIndex = this.allEntities.push(entity) - 1;
    (type === RoleType.Player ? this.playerCampEntities : this.monsterCampEntities).push(entity);
    this.playerInfos.push(info);
    return entity;
  }

  /** Adds the figure that the joystick moves. */
  addPlayer(rowId = 1001, model?: Node3D): BaseRoleEntity {
    const entity = this.add(rowId, undefined, model);
    entity.isMainRole = true;
    entity.stateSystem.gameViewMgr = this.gameViewMgr;
    const { database } = entity.bttree;
    database.setData(BTDataName.KeyBoradInput, this.keyBoardInput);
    database.setData(BTDataName.AllEntities, this.allEntities);
    database.setData(BTDataName.MapMgr, this.mapMgr);
    database.setData(BTDataName.GameManager, this);
    this.roleEntity = entity;
    return entity;
  }

  /** Lets everything run, in the order of a match. */
  start(): void {
    this.overlapSys = GameSystemMgr.instance.addSystem(new OverlapSystem());
    this.overlapSys.setEntity(EntityMgr.instance.entities);
    PhysicsMgr.instance.startCheckOrder();
    NavMeshMgr.instance.startCheck();
    EntityMgr.instance.startUpdate();
    GameSystemMgr.instance.startUpdate();
  }

  stop(): void {
    PhysicsMgr.instance.stopCheckOrder();
    NavMeshMgr.instance.stopCheck();
    EntityMgr.instance.stopUpdate();
    GameSystemMgr.instance.stopUpdate(true);
  }
}

/** The castle with its floor, walls and ways, as a match finds it. */
export async function castle(): Promise<Scene3D> {
  await loader.load([CASTLE, CASTLE_WAYS]);
  const scene = loader.getRes<ScenePrefab>(CASTLE)!.original;
  const part = (name: string) => Utils3D.getChildByName(scene.root, name);
  Utils3D.setColliderMsg(part('5_NavMesh'), CollisionGroup.NavMesh, CollisionGroup.NavMesh);
  Utils3D.setColliderMsg(part('5_NavMeshwall'), CollisionGroup.AllWall, CollisionGroup.Obstacle);
  Utils3D.setColliderMsg(part('4_CameraWall'), CollisionGroup.AllWall, CollisionGroup.CameraWall1);
  NavMeshMgr.instance.loadNavMeshJson('5_NavMesh', CASTLE_WAYS);
  NavMeshMgr.instance.setCurGroupName('5_NavMesh');
  return scene;
}

export async function loadModel(name: string): Promise<Prefab> {
  const url = `scene/Conventional/${name}.lh`;
  await loader.load(url);
  return loader.getRes<Prefab>(url)!;
}

export const at = (x: number, y: number, z: number) => new Vector3(x, y, z);
