import '../engine/scene/loadPrefab.ts';
import { loader } from '../engine/assets/Loader.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import { Scene3D } from '../engine/scene/Scene3D.ts';
import type { Prefab, ScenePrefab } from '../engine/scene/Prefab.ts';
import { timer } from '../engine/time/timer.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { UserData } from '../services/UserData.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from './entity/BaseRoleEntity.ts';
import { buildFigure, type FigurePlan } from './entity/buildFigure.ts';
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
import { RoleType } from './state/RoleType.ts';
import type { CameraRig, Scenery } from './state/Scenery.ts';
import { PrioritySelector } from './tree/PrioritySelector.ts';

// Helpers for tests and measurements: tables, a match, figures, and the maps with their floors.

export async function loadTables(): Promise<void> {
  await loader.load(Object.values(ConfigTables));
  ConfigMgr.instance.init();
}

/** Creates an object that records all calls in `heard`. Only the methods in `real` do something. */
export function listening<T extends object>(real: Partial<T> = {}): T & { heard: [string, ...unknown[]][] } {
  const heard: [string, ...unknown[]][] = [];
  const get = (known: Partial<T>, name: string) => {
    if (name === 'heard') return heard;
    const own = Reflect.get(known, name) as unknown;
    if (name in known && typeof own !== 'function') return own;
    return (...args: unknown[]) => {
      heard.push([name, ...args]);
      return typeof own === 'function' ? (own.apply(known, args) as unknown) : undefined;
    };
  };
  return new Proxy(real, { get: (known, name) => (typeof name === 'string' ? get(known, name) : undefined) }) as T & { heard: [string, ...unknown[]][] };
}

/** A map without cutscenes. Effects are plain nodes that disappear when they're removed. */
export function plainScenery(match: MatchState, scene: Scene3D): Scenery & { heard: [string, ...unknown[]][] } {
  const show = (name: string, position: Vector3, parent = scene.root) => {
    const effect = parent.addChild(new Node3D(name));
    effect.transform.position = position;
    return effect;
  };
  return listening<Scenery>({
    gameMgr: match,
    curMap: { mapId: match.mapId, scene3d: scene, portal: null, getBossBornEffect: () => null, playNewEndAni: () => {}, playRunningOut: () => {} },
    camera: null,
    cameraRoot: new Node3D('camera'),
    cameraScript: listening<CameraRig>({ toMarkPos: () => Promise.resolve(), moveToFixedPos: () => Promise.resolve(), moveToFixedPosWithRt: () => Promise.resolve() }),
    createRole: data => scene.addChild3D(new Node3D(data.skinCfg.model)),
    createGhostRole: () => ({ showGhostInTime: () => {} }),
    getPropModel: id => new Node3D(`prop${id}`),
    showEffect: (key, position) => show(key, position),
    showEffectByName: (name, position, rotationEuler) => {
      const effect = show(name, position);
      if (rotationEuler) effect.transform.rotationEuler = rotationEuler;
      return effect;
    },
    showEffectForTime: (key, position, ms) => {
      const effect = show(key, position);
      timer.once(ms, effect, effect.removeSelf);
    },
    showEffectInRootByName: (name, position, parent) => (name ? show(name, position, parent) : undefined),
    recoverEffect: effect => effect?.removeSelf(),
  });
}

/** A match without rules for winning, in an empty scene or in a given one. */
export class BareMatch extends MatchState {
  override readonly gameViewMgr = listening<Hud>({ getGuideTxtVisible: () => false });
  override readonly mapMgr: Scenery & { heard: [string, ...unknown[]][] };
  pattern = PatternType.Normal;

  constructor(readonly scene = new Scene3D()) {
    super();
    this.mapMgr = plainScenery(this, scene);
    EntityMgr.instance.removeAllEntity();
    PhysicsMgr.instance.setPhysicsSimulation(scene);
    UserData.instance.isnoviciate = false;
  }

  override isPattern(type: PatternType): boolean {
    return type === this.pattern;
  }

  /** Adds a figure that stands still, or uses the given behaviour tree. Row ids from 2000 on are monsters. */
  add(rowId = 1001, { type = kindOf(rowId), model = new Node3D('figure'), parts, ...plan }: BareFigure = {}): BaseRoleEntity {
    const data = PlayerData.create();
    const config = ConfigMgr.instance;
    const cfg = (isMonster(rowId) ? config.getMonsterCfgById(rowId) : config.getRoleCfgById(rowId))!;
    const index = type === RoleType.Player ? this.playerCampEntities.length : this.allEntities.length;
    Object.assign(data, { type, cfg, skinCfg: config.getSkinCfgById(cfg.skinID[0]!)!, HP: cfg.healthPoint, MaxHP: cfg.healthPoint, index });
    this.scene.addChild3D(model);
    return buildFigure(this, {
      data,
      pattern: this.pattern,
      model,
      parts: { attrSystem: AttrSystem, propSystem: PropSystem, skillSystem: SkillSystem, stateSystem: StateSystem, ...parts },
      tree: () => new PrioritySelector(),
      ...plan,
    });
  }

  /** Adds the figure that the joystick moves. */
  addPlayer(rowId = 1001, plan: BareFigure = {}): BaseRoleEntity {
    return this.add(rowId, { isMainRole: true, slots: { KeyBoradInput: this.keyBoardInput }, ...plan });
  }

  /** Starts all systems, in the same order as a real match. */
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

type BareFigure = Partial<Omit<FigurePlan, 'data' | 'pattern' | 'parts'>> & { type?: RoleType; parts?: Partial<FigurePlan['parts']> };

const ROBOT = 5001;
const isMonster = (rowId: number) => rowId >= 2000 && rowId !== ROBOT;
const kindOf = (rowId: number): RoleType => (isMonster(rowId) ? RoleType.Boss : RoleType.Player);

/** Loads the castle with its floor, walls and paths for tests. */
export async function castle(): Promise<Scene3D> {
  const scene = await map('castle01', '5_NavMesh');
  const part = (name: string) => Utils3D.getChildByName(scene.root, name);
  Utils3D.setColliderMsg(part('5_NavMesh'), CollisionGroup.NavMesh, CollisionGroup.NavMesh);
  Utils3D.setColliderMsg(part('5_NavMeshwall'), CollisionGroup.AllWall, CollisionGroup.Obstacle);
  Utils3D.setColliderMsg(part('4_CameraWall'), CollisionGroup.AllWall, CollisionGroup.CameraWall1);
  return scene;
}

/** Loads the forest's scene for tests. Its floor and river banks are separate files. */
export async function forest(): Promise<Scene3D> {
  const scene = await map('forest', '6_NavMesh');
  const part = async (name: string) => scene.addChild3D((await loadModel(name)).original);
  Utils3D.setColliderMsg(await part('6_NavMesh'), CollisionGroup.NavMesh, CollisionGroup.NavMesh);
  Utils3D.setColliderMsg(await part('6_NavMeshWall'), CollisionGroup.AllWall, CollisionGroup.CameraWall1);
  return scene;
}

async function map(name: string, floor: string): Promise<Scene3D> {
  const [url, ways] = [`scene/Conventional/${name}.ls`, `cfg/navMesh/${floor}.json`];
  await loader.load([url, ways]);
  NavMeshMgr.instance.loadNavMeshJson(floor, ways);
  NavMeshMgr.instance.setCurGroupName(floor);
  return loader.getRes<ScenePrefab>(url)!.original;
}

export async function loadModel(name: string): Promise<Prefab> {
  const url = `scene/Conventional/${name}.lh`;
  await loader.load(url);
  return loader.getRes<Prefab>(url)!;
}

export const at = (x: number, y: number, z: number) => new Vector3(x, y, z);
