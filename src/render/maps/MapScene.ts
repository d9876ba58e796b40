import { loader } from '../../engine/assets/Loader.ts';
import { reportOnce } from '../../engine/core/report.ts';
import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Camera } from '../../engine/scene/Camera.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { ScenePrefab } from '../../engine/scene/Prefab.ts';
import { Scene3D } from '../../engine/scene/Scene3D.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SceneRow } from '../../services/config/rows/maps.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { DebugLines } from '../DebugLines.ts';
import type { MapMgr } from '../MapMgr.ts';
import { MapType } from './MapType.ts';

/** Shown once far away, so that their first real use doesn't stall. */
const SCENE_EFFECTS = ['ClueFail_ef', 'ClueGlow_ef', 'xihun_ef', 'er_3010_01', 'ef_3d_puppet_ef', 'ef_role_door_flee'];
const OUT_OF_SIGHT = new Vector3(0, 0, 108);

/** One map: it outlives matches and is set up anew for each. */
export abstract class MapScene {
  mapType = MapType.MAP_103;
  mapId = 105;
  /** The boss has made its entrance. */
  bossIsShow = false;
  isInit = false;
  /** The way out is open. */
  doorOpen = false;
  doorOpenAniPlay = false;
  /** Few hiders are left, and crystals are kinder. */
  isEasyMode = false;
  sceneCfg!: SceneRow;
  scene3d!: Scene3D;
  navMesh: Node3D | null = null;
  cameraWall: Node3D | null = null;
  curCamera: Camera | null = null;
  mapMgr!: MapMgr;
  /** The stand of the grail. */
  portal: Node3D | null = null;

  bindMgr(mapMgr: MapMgr): void {
    this.mapMgr = mapMgr;
  }

  /** Ready for a new match. */
  restore(): void {
    this.init();
    this.recover();
  }

  init(): void {
    this.isInit = true;
    this.sceneCfg = ConfigMgr.instance.getSceneCfgById(this.mapId)!;
    this.isEasyMode = false;
    this.initScene();
    this.initNavMesh();
    this.initNavWall();
    this.initCameraWall();
    this.initEffect();
    this.initInstallJewelAni();
    this.initPortal();
  }

  recover(): void {
    this.restorePortal();
    this.restoreInstallJewelAni();
  }

  removeFromView(): void {
    if (!this.scene3d) return;
    timer.clearAll(this);
    this.scene3d.removeSelf();
    this.recover();
  }

  addToView(): void {
    if (this.scene3d && !this.scene3d.parent) this.mapMgr.view.addChild(this.scene3d);
  }

  changeToCamera(camera: Camera | null): void {
    if (this.curCamera && !this.curCamera.owner.destroyed) this.curCamera.owner.active = false;
    if (camera) camera.owner.active = true;
    this.curCamera = camera;
  }

  toMainCamera(): void {
    this.changeToCamera(this.mapMgr.camera);
  }

  /** The boss's entrance as it stands in the scene. */
  getBossBornEffect(): Node3D | null {
    return null;
  }

  /** Shows the player's own skill once, out of sight. */
  prePlayEffect(): void {}

  protected initScene(): void {
    const url = ConfigMgr.instance.getSceneUrl(this.mapId);
    const prefab = loader.getRes<ScenePrefab>(url);
    if (!prefab) reportOnce(`scene ${url}`, `${url} is not loaded; the match has no ground.`);
    this.scene3d = prefab?.original ?? this.scene3d ?? new Scene3D();
    // The HUD lies above it.
    this.scene3d.zOrder = -2;
  }

  /** The floor: what figures stand on, and what their ways are searched on. */
  protected initNavMesh(): void {
    const { navMesh } = this.sceneCfg;
    this.navMesh = Utils3D.getChildByName(this.scene3d.root, navMesh);
    NavMeshMgr.instance.loadNavMeshJson(navMesh, ConfigMgr.instance.getSceneNavMeshCfgUrl(this.mapId));
    Utils3D.setColliderMsg(this.navMesh, CollisionGroup.NavMesh, CollisionGroup.NavMesh);
    if ((GameConst.Debug && GameConst.debug_aiNavMesh) || DebugLines.hasStatistics) this.drawMesh(this.navMesh);
  }

  protected initNavWall(): void {
    const wall = findByName(this.scene3d.root, '5_NavMeshwall');
    Utils3D.setColliderMsg(wall, CollisionGroup.AllWall, CollisionGroup.Obstacle);
    if (GameConst.debug_wallMesh || DebugLines.hasStatistics) this.drawMesh(wall);
  }

  protected initCameraWall(): void {
    this.cameraWall = Utils3D.getChildByName(this.scene3d.root, this.sceneCfg.camerawall);
    if (!this.cameraWall) return;
    this.cameraWall.active = true;
    Utils3D.setColliderMsg(this.cameraWall, CollisionGroup.AllWall, CollisionGroup.CameraWall1);
  }

  protected initEffect(): void {
    timer.frameOnce(1, this, () => {
      for (const effect of SCENE_EFFECTS) void this.mapMgr.showEffectForTime(effect, OUT_OF_SIGHT, 500);
    });
  }

  protected initInstallJewelAni(): void {}
  protected initPortal(): void {}
  protected restorePortal(): void {}
  protected restoreInstallJewelAni(): void {}

  private drawMesh(mesh: Node3D | null): void {
    const { lineSp } = this.mapMgr.lines;
    if (mesh && lineSp) Utils3D.linearModel(mesh, lineSp, Color.BLUE);
  }
}

/** The scenes and the tables don't agree on capitals. */
function findByName(root: Node3D, name: string): Node3D | null {
  for (const child of root.children) {
    const found = child.name.toLowerCase() === name.toLowerCase() ? child : findByName(child, name);
    if (found) return found;
  }
  return null;
}
