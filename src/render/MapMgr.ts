import { loader } from '../engine/assets/Loader.ts';
import type { Vector3 } from '../engine/math/Vector3.ts';
import { Camera } from '../engine/scene/Camera.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab } from '../engine/scene/Prefab.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { EffectPrefabs } from '../services/resources/prefabTables.ts';
import { GameConst } from '../shell/GameConst.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { PhysicsMgr } from '../world/rays/PhysicsMgr.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { PlayerData } from '../world/state/PlayerData.ts';
import { CameraOverlays } from './camera/CameraOverlays.ts';
import { RoleCameraScript } from './camera/RoleCameraScript.ts';
import { DebugLines } from './DebugLines.ts';
import { copyOf, EffectPool } from './EffectPool.ts';
import type { GhostRole } from './GhostRole.ts';
import { CastleMapScene } from './maps/CastleMapScene.ts';
import { ForestMapScene } from './maps/ForestMapScene.ts';
import type { MapHost, MapScene } from './maps/MapScene.ts';
import { type MapType, mapTypeOf } from './maps/MapType.ts';
import { RoleModels } from './models/RoleModels.ts';

/** The layers that the match's camera draws. */
const LAYERS = 0xfffff;
const CHEAP_FAR_PLANE = 200;

const MAPS: readonly MapScene[] = [CastleMapScene.instance, ForestMapScene.instance];

/** Types without a scene of their own, such as the tutorial's, use the castle. */
const mapOf = (type: MapType | undefined): MapScene => MAPS.find(map => map.mapType === type) ?? CastleMapScene.instance;

/** The 3D side of a match: the current map, and the camera, figures and effects that all maps share. */
export class MapMgr implements MapHost {
  curMap: MapScene;
  cameraRoot!: Node3D;
  camera: Camera | null = null;
  cameraScript!: RoleCameraScript;
  /** The tutorial's boss. */
  guideBossEntity: Node3D | null = null;
  lookAtBossNode: Node3D | null = null;
  readonly lines = new DebugLines(() => this.root);
  private overlays?: CameraOverlays;
  private isInitCommonRes = false;
  private readonly effects = new EffectPool(() => this.root);
  private readonly models = new RoleModels(() => this.root, () => this.gameMgr.followed);

  constructor(
    readonly gameMgr: MatchState,
    /** The HUD's screen. The map is below it, and the player turns the view by dragging on its free area. */
    readonly view: Node2D & { readonly touchBox: Node2D },
  ) {
    for (const map of MAPS) map.bindMgr(this);
    this.curMap = mapOf(mapTypeOf(gameMgr.mapId));
  }

  private get root(): Node3D {
    return this.curMap.scene3d.root;
  }

  /** Sets up the camera rig, once. */
  initCommonRes(): void {
    if (this.isInitCommonRes) return;
    this.isInitCommonRes = true;
    this.initCamera();
  }

  /** Makes a map ready for a match and shows it. */
  changeMap(mapType?: MapType): void {
    this.lines.lineSp?.clear();
    // In castle matches `mapType` is undefined, so the castle is always removed and set up again.
    if (mapType !== this.curMap.mapType) this.curMap.removeFromView();
    this.curMap = mapOf(mapType);
    this.curMap.restore();
    NavMeshMgr.instance.setCurGroupName(ConfigMgr.instance.getSceneNavMesh(this.curMap.mapId));
    PhysicsMgr.instance.setPhysicsSimulation(this.curMap.scene3d);
    this.overlays?.setCameraMask(false);
    this.overlays?.showYsEffect(false);
    this.overlays?.showTsMask(false);
    this.root.addChild(this.cameraRoot);
    this.lines.moveToScene();
    this.toMainCamera();
    this.cameraScript.clearFixedAni();
    this.cameraScript.IsEnter = true;
    this.curMap.addToView();
  }

  toMainCamera(): void {
    this.curMap.toMainCamera();
  }

  lookOutOf({ owner }: Camera): void {
    const { transform } = this.camera!.owner;
    transform.position = owner.transform.position;
    transform.rotation = owner.transform.rotation;
    this.playCameraMaskAni(true);
    this.cameraScript.addCampRtControl();
  }

  isLoadedScene(mapId = 3): boolean {
    return mapOf(mapTypeOf(mapId)).isInit;
  }

  // ---- Camera overlays

  setCameraMask(isShown: boolean): void {
    this.overlays?.setCameraMask(isShown);
  }

  playCameraMaskAni(isIn: boolean): void {
    this.overlays?.playCameraMaskAni(isIn);
  }

  resetCameraMaskAni(): void {
    this.overlays?.resetCameraMaskAni();
  }

  showYsEffect(isOn: boolean): void {
    this.overlays?.showYsEffect(isOn);
  }

  showQCEffect(isOn: boolean): void {
    this.overlays?.showQCEffect(isOn);
  }

  showTsMask(isOn: boolean): void {
    this.overlays?.showTsMask(isOn);
  }

  // ---- Figures and props

  createRole(data: PlayerData, entity: BaseRoleEntity, hasFootsteps = false): Node3D {
    return this.models.createRole(data, entity, hasFootsteps);
  }

  createRoleBySkinId(skinId: number | string): Node3D {
    return this.models.createRoleBySkinId(skinId);
  }

  createRoleBySummonId(monsterId: number | string): Node3D {
    return this.models.createRoleBySummonId(monsterId);
  }

  destroyAllRoleBySkinId(skinId: number | string): void {
    this.models.destroyAllRoleBySkinId(skinId);
  }

  createGhostRole(data: PlayerData): GhostRole {
    return this.models.createGhostRole(data);
  }

  createfootStepSp(): Node3D {
    return this.models.createfootStepSp();
  }

  getPropModel(propId: number | string): Node3D {
    return this.models.getPropModel(propId);
  }

  setBossHightLight(isOn: boolean): void {
    if (this.guideBossEntity) this.models.setBossHightLight(this.guideBossEntity, isOn);
  }

  /** Adds the node for the cutscene that shows the boss. It's inactive at first. */
  initLookAtBossCamNode(): void {
    this.lookAtBossNode ??= copyOf(ConfigMgr.instance.getLookAtBossCamNodeUrl());
    this.lookAtBossNode.active = false;
    this.root.addChild(this.lookAtBossNode);
  }

  removeLookAtBossCam(): void {
    this.lookAtBossNode?.removeSelf();
  }

  // ---- Effects

  showEffect(key: string, position: Vector3): Node3D {
    return this.effects.showEffect(key, position);
  }

  showEffectByName(name: string, position: Vector3, rotationEuler?: Vector3): Node3D {
    return this.effects.showEffectByName(name, position, rotationEuler);
  }

  showEffectForTime(key: string, position: Vector3, ms: number): void {
    this.effects.showEffectForTime(key, position, ms);
  }

  showEffectForTimeByName(name: string, position: Vector3, ms: number, rotationEuler?: Vector3): void {
    this.effects.showEffectForTimeByName(name, position, ms, rotationEuler);
  }

  showEffectInRootByName(name: string, position: Vector3, parent: Node3D): Node3D | undefined {
    return this.effects.showEffectInRootByName(name, position, parent);
  }

  recoverEffect(effect: Node3D | null | undefined, delayMs?: number): void {
    this.effects.recoverEffect(effect, delayMs);
  }

  private initCamera(): void {
    const rig = loader.getRes<Prefab>(EffectPrefabs['roleCamera']!)?.original ?? copyOf('');
    this.cameraRoot = rig;
    const lens = rig.getChildByName('Camera');
    this.camera = lens?.getComponent(Camera) ?? null;
    if (!lens || !this.camera) throw new Error('The camera rig has no camera.');
    this.camera.cullingMask = LAYERS;
    SoundMgr.instance.ear = this.camera.owner;
    if (GameConst.IS_CHEAP_PHONE) this.camera.farPlane = CHEAP_FAR_PLANE;
    this.overlays = new CameraOverlays(lens);
    this.cameraScript = rig.addComponent(RoleCameraScript);
    this.cameraScript.setTouchView(this.view.touchBox);
    void this.overlays.warmUp();
  }
}
