import type { Quaternion } from '../../engine/math/Quaternion.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import { timer } from '../../engine/time/timer.ts';
import { MapId } from '../../services/config/MapId.ts';
import type { PatrolRoute } from '../../services/config/rows/maps.ts';
import type { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { EntityMgr } from '../entity/EntityMgr.ts';
import type { OverlapSystem } from '../entity/OverlapSystem.ts';
import type { VisionSystem } from '../entity/VisionSystem.ts';
import { bossMove, type Stride } from '../nav/bossMove.ts';
import type { PathMsg } from '../nav/PathMsg.ts';
import type { BaseHidePointEntity } from '../objects/BaseHidePointEntity.ts';
import type { BaseMachineEntity } from '../objects/BaseMachineEntity.ts';
import type { BasePortalEntity } from '../objects/BasePortalEntity.ts';
import type { BasePropEntity } from '../objects/BasePropEntity.ts';
import { CollisionGroup } from '../rays/CollisionGroup.ts';
import { PhysicsMgr } from '../rays/PhysicsMgr.ts';
import type { BTDatabase } from '../tree/BTDatabase.ts';
import { GamePhase } from './GamePhase.ts';
import type { Hud } from './Hud.ts';
import { KeyBoardInput } from './KeyBoardInput.ts';
import { MemoryState } from './MemoryState.ts';
import { Night } from './Night.ts';
import type { PatternType } from './PatternType.ts';
import type { PlayerBehaviorMsg } from './PlayerBehaviorMsg.ts';
import type { PlayerData } from './PlayerData.ts';
import type { PlayerGameInfo } from './PlayerGameInfo.ts';
import { RoleType } from './RoleType.ts';
import type { Scenery } from './Scenery.ts';
import { ValueBox } from './ValueBox.ts';

declare module './Scenery.ts' {
  interface Scenery {
    readonly gameMgr: MatchState;
  }
}
declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    GameManager: MatchState;
    RoleMemoryState: readonly MemoryState<BaseRoleEntity>[];
    RoleAbsorbState: readonly MemoryState<BaseRoleEntity>[];
    /** The patrol route of a hunter. */
    PatrolPathCfg: PatrolRoute;
  }
}

interface Pooled {
  recover(): void;
}

/**
 * The state of the running match. Blackboards hold references to these lists, so they're emptied but never replaced.
 */
export abstract class MatchState {
  mapId: number = MapId.Castle;
  readonly curPhase = new ValueBox<GamePhase>(GamePhase.none);
  readonly keyBoardInput = new KeyBoardInput();
  /** Replaced at each new match, so don't store a reference. */
  night = new Night();
  /** Slots of the player's blackboard that HUD buttons write to: their ids, by name. */
  readonly roleDBkeyIds: Record<string, number> = {};
  /** The props that the player has brought along or picked up and not used yet, by goods id. */
  readonly tempProps: Record<number, number> = {};
  gameViewMgr!: Hud;
  mapMgr!: Scenery;
  overlapSys: OverlapSystem | null = null;
  visionSys: VisionSystem | null = null;

  // ---- Records of those who take part
  roleData!: PlayerData;
  readonly playerDatas: PlayerData[] = [];
  readonly bossDatas: PlayerData[] = [];
  readonly monsterDatas: PlayerData[] = [];
  readonly callRoBotDatas: PlayerData[] = [];
  aiNum = 0;
  bossNum = 0;
  monsterNum = 0;

  // ---- Figures
  /** The player's own figure. */
  roleEntity: BaseRoleEntity | null = null;
  /** The puppet that the player's hider was turned into. */
  playersPuppet: BaseRoleEntity | null = null;
  /** All figures, in the order in which they were created. */
  readonly allEntities: BaseRoleEntity[] = [];
  /** Hiders by the index of their records. */
  readonly playerCampEntities: BaseRoleEntity[] = [];
  readonly hiderEntities: BaseRoleEntity[] = [];
  readonly roleAIEntities: BaseRoleEntity[] = [];
  readonly bossMonsterEntities: BaseRoleEntity[] = [];
  /** Minions and puppets. */
  readonly monsterEntities: BaseRoleEntity[] = [];
  /** Bosses, minions and puppets. */
  readonly monsterCampEntities: BaseRoleEntity[] = [];
  readonly CallRobotCampEntities: BaseRoleEntity[] = [];

  // ---- Things
  readonly machines: BaseMachineEntity[] = [];
  readonly hidePoints: BaseHidePointEntity[] = [];
  readonly props: BasePropEntity[] = [];
  /** The grail that opens the gate. */
  portal: BasePortalEntity | null = null;
  roleBornPos: Vector3Ex | null = null;
  roleBornRt: Quaternion | null = null;
  playerBornPos: Vector3Ex[] | null = null;

  // ---- Who is using what, or wants to. Each list is parallel to its list of things.
  readonly machineMStates: MemoryState<BaseMachineEntity>[] = [];
  readonly hidePointMStates: MemoryState<BaseHidePointEntity>[] = [];
  readonly portalMStates: MemoryState<BasePortalEntity>[] = [];
  readonly roleMStates: MemoryState<BaseRoleEntity>[] = [];
  readonly absortRoleMStates: MemoryState<BaseRoleEntity>[] = [];

  // ---- What has happened
  /** The statistics of hiders and robots. */
  readonly playerInfos: PlayerGameInfo[] = [];
  readonly monsterInfos: PlayerGameInfo[] = [];
  readonly bossInfos: PlayerGameInfo[] = [];
  /** The records of robots, which `playerInfos` contains too. */
  readonly callRobotInfos: PlayerGameInfo[] = [];
  readonly globalMsg: PlayerBehaviorMsg[] = [];

  /** Whether the running match is of this kind. */
  abstract isPattern(type: PatternType): boolean;

  /** The figure whose surroundings the player sees and hears: their own, or the puppet that it was turned into. */
  get followed(): BaseRoleEntity | null {
    return this.playersPuppet ?? this.roleEntity;
  }

  /** Fills a tree's blackboard with what all trees share. The lists are the match's own, so later figures appear in them. */
  bindDataBase(database: BTDatabase): void {
    database.setData('MainRoleEntity', this.roleEntity);
    database.setData('AllEntities', this.allEntities);
    database.setData('PlayerCampEntities', this.playerCampEntities);
    database.setData('AIRoleEntities', this.roleAIEntities);
    database.setData('BossEntities', this.bossMonsterEntities);
    database.setData('MonsterEntities', this.monsterEntities);
    database.setData('MonsterCampEntities', this.monsterCampEntities);
    database.setData('CallRobotCampEntities', this.CallRobotCampEntities);
    database.setData('Machines', this.machines);
    database.setData('HidePoints', this.hidePoints);
    database.setData('PropEntities', this.props);
    database.setData('MachineMemoryState', this.machineMStates);
    database.setData('HidePointMemoryState', this.hidePointMStates);
    database.setData('RoleMemoryState', this.roleMStates);
    database.setData('RoleAbsorbState', this.absortRoleMStates);
    database.setData('GameManager', this);
    database.setData('MapMgr', this.mapMgr);
    database.setData('GameViewMgr', this.gameViewMgr);
    database.setData('MainCamera', this.mapMgr.camera);
  }

  /** Puts a new figure into the lists of its kind. */
  enlist(entity: BaseRoleEntity): void {
    const { roleData, gameInfo } = entity;
    entity._globalIndex = this.allEntities.push(entity) - 1;
    switch (roleData.type) {
      case RoleType.Player:
        entity._index = roleData.index;
        entity._hiderIndex = this.hiderEntities.push(entity) - 1;
        this.playerCampEntities[entity._index] = entity;
        if (!entity.isMainRole) this.roleAIEntities.push(entity);
        this.playerInfos.push(gameInfo);
        this.roleMStates.push(new MemoryState(entity));
        this.absortRoleMStates.push(new MemoryState(entity));
        return;
      case RoleType.robot:
        // Hunters count the robot as one more hider.
        entity._index = this.hiderEntities.length;
        this.CallRobotCampEntities.push(entity);
        this.playerInfos.push(gameInfo);
        this.callRobotInfos.push(gameInfo);
        return;
      case RoleType.Boss:
        this.bossMonsterEntities.push(entity);
        this.bossInfos.push(gameInfo);
        break;
      default:
        this.monsterEntities.push(entity);
        this.monsterInfos.push(gameInfo);
    }
    entity._index = this.monsterCampEntities.push(entity) - 1;
  }

  getPropNum(id: number): number {
    return (this.tempProps[id] ??= 0);
  }

  reduceProp(id: number, count: number): void {
    this.tempProps[id] = Math.floor(Math.max(0, this.getPropNum(id) - count));
  }

  addProp(id: number, count: number): void {
    this.tempProps[id] = Math.floor(this.getPropNum(id) + count);
  }

  /** Whether there is a wall directly ahead. */
  checkForwardCollision(direction: Vector3, position: Vector3): boolean {
    const { ray } = PhysicsMgr.instance;
    ray.origin.copy(position);
    ray.origin.y += 0.2;
    ray.direction.copy(direction);
    return PhysicsMgr.instance.rayCastSync(CollisionGroup.AllWall, CollisionGroup.Obstacle, 0.5).succeeded;
  }

  /** Moves a hunter along its path by one step; see `nav/bossMove.ts`. */
  bossMove(entity: BaseRoleEntity, path: PathMsg | null, stride: Stride): void {
    bossMove(this, entity, path, stride);
  }

  /** Returns the records of those who took part to their pool. */
  resetRoleMsg(): void {
    for (const list of [this.playerDatas, this.bossDatas, this.monsterDatas, this.callRoBotDatas]) recoverAll(list);
  }

  /** Clears the match, but keeps the records of those who take part for the next one. */
  resetData(): void {
    EntityMgr.instance.removeAllEntity();
    this.allEntities.length = 0;
    this.overlapSys = null;
    this.visionSys = null;
    this.keyBoardInput.reset();
    timer.clearAll(this.night);
    this.night = new Night();
    clear(this.roleDBkeyIds);
    this.resetBornPositions();
    this.resetEntities();
    this.resetThings();
    this.resetRecords();
    clear(this.tempProps);
  }

  private resetBornPositions(): void {
    this.roleBornPos?.recover();
    this.roleBornPos = null;
    for (const position of this.playerBornPos ?? []) position.recover();
    this.playerBornPos = null;
  }

  private resetEntities(): void {
    this.roleEntity = this.playersPuppet = null;
    // Entries for hiders who never joined are undefined.
    const everybody = [this.playerCampEntities, this.monsterCampEntities, this.CallRobotCampEntities];
    for (const camp of everybody) for (const entity of camp) entity?.destroy();
    for (const list of [...everybody, this.roleAIEntities, this.hiderEntities, this.monsterEntities, this.bossMonsterEntities]) list.length = 0;
  }

  private resetThings(): void {
    recoverAll(this.hidePoints);
    recoverAll(this.machines);
    this.portal?.recover();
    this.portal = null;
    recoverAll(this.props);
  }

  private resetRecords(): void {
    // Robots' records are in `playerInfos` too, and must be returned to the pool only once.
    this.callRobotInfos.length = 0;
    for (const list of [this.playerInfos, this.monsterInfos, this.bossInfos]) recoverAll(list);
    for (const list of [this.machineMStates, this.hidePointMStates, this.portalMStates, this.roleMStates, this.absortRoleMStates]) list.length = 0;
    recoverAll(this.globalMsg);
  }
}

function recoverAll(list: Pooled[]): void {
  for (const item of list) item.recover();
  list.length = 0;
}

function clear(record: Record<string, unknown>): void {
  for (const key of Object.keys(record)) delete record[key];
}
