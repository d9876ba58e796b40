import { loader } from '../../engine/assets/Loader.ts';
import { reportOnce } from '../../engine/core/report.ts';
import { Color } from '../../engine/math/Color.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab, ScenePrefab } from '../../engine/scene/Prefab.ts';
import { Scene3D } from '../../engine/scene/Scene3D.ts';
import { timer } from '../../engine/time/timer.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { MapId } from '../../services/config/MapId.ts';
import type { SceneRow } from '../../services/config/rows/maps.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import type { Night } from '../../world/state/Night.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import type { Scenery } from '../../world/state/Scenery.ts';
import { DebugLines } from '../DebugLines.ts';
import { copyOf } from '../EffectPool.ts';
import { playBossEntrance } from '../shots/bossEntrance.ts';
import { playCountDown } from '../shots/countDown.ts';
import { playGateOpening } from '../shots/gateOpening.ts';
import { playOpening } from '../shots/opening.ts';
import { playRunningOut } from '../shots/runningOut.ts';
import type { ShotMap } from '../shots/ShotMap.ts';
import { PlaceVoices } from '../sounds/PlaceVoices.ts';
import { setEntranceWind } from './entranceWind.ts';
import type { MapStage } from './MapStage.ts';
import { MapType } from './MapType.ts';

/** Effects that are shown once far away, so that their first use isn't slow. */
const SCENE_EFFECTS = ['ClueFail_ef', 'ClueGlow_ef', 'xihun_ef', 'er_3010_01', 'ef_3d_puppet_ef', 'ef_role_door_flee'];
const OUT_OF_SIGHT = new Vector3(0, 0, 108);

const FOG_RANGE = 90;
const GRAIL_CAMERA = 'end_ani_camera';
const WARM_UP_MS = 800;
/** The time between the hiders' entrance and that of the boss. */
const ALONE_MS = 6000;
const BEFORE_COUNT_DOWN_MS = 1000;
const FADE = { ms: 150, delayMs: 24 };

/** The part of `MapMgr` that a map uses. */
export interface MapHost extends Scenery {
  /** The HUD's screen, above the map. */
  readonly view: Node2D;
  readonly lines: DebugLines;
}

/** A map. It's kept between matches, and set up again for each one. */
export abstract class MapScene implements ShotMap {
  mapType = MapType.MAP_103;
  mapId: number = MapId.Castle;
  isInit = false;
  sceneCfg!: SceneRow;
  scene3d!: Scene3D;
  navMesh: Node3D | null = null;
  cameraWall: Node3D | null = null;
  curCamera: Camera | null = null;
  mapMgr!: MapHost;

  // ---- The grail: its stand, its water, and its light once all crystals are full
  portal: Node3D | null = null;
  water: Animator | null = null;
  glow: Node3D | null = null;
  endAniSp: Node3D | null = null;
  /** The camera that looks down at the grail. */
  endAniCamera: Camera | null = null;

  // ---- The boss's entrance
  bossBornEffect: Node3D | null = null;
  bossBornCamera: Camera | null = null;
  boss_point: Node3D | null = null;

  abstract readonly stage: MapStage;
  private voices?: PlaceVoices;

  // ---- The state of the match, for code that asks the map
  get bossIsShow(): boolean { return this.night.hasCrystals; }
  get isEasyMode(): boolean { return this.night.isEasy; }
  get doorOpen(): boolean { return this.night.gate === 'open'; }
  get doorOpenAniPlay(): boolean { return this.night.gate !== 'shut'; }

  private get night(): Night {
    return this.mapMgr.gameMgr.night;
  }

  bindMgr(mapMgr: MapHost): void {
    this.mapMgr = mapMgr;
  }

  /** Resets the map for a new match. */
  restore(): void {
    this.init();
    this.recover();
  }

  init(): void {
    this.isInit = true;
    this.mapId = this.mapMgr.gameMgr.isPattern(PatternType.Guide) ? MapId.Tutorial : this.stage.mapId;
    this.sceneCfg = ConfigMgr.instance.getSceneCfgById(this.mapId)!;
    this.initScene();
    this.initNavMesh();
    this.initNavWall();
    this.initCameraWall();
    this.initEffect();
    this.initEntrance();
    this.initGrail();
  }

  recover(): void {
    this.removeDoorEffect();
    this.showOpenGate(false);
    if (this.endAniSp) this.endAniSp.active = false;
  }

  removeFromView(): void {
    if (!this.scene3d) return;
    timer.clearAll(this);
    this.voices?.stop();
    this.scene3d.removeSelf();
    this.recover();
  }

  addToView(): void {
    if (!this.scene3d || this.scene3d.parent) return;
    this.mapMgr.view.addChild(this.scene3d);
    this.voices ??= new PlaceVoices(this.stage.voices ?? [], () => this.mapMgr.gameMgr.followed?.sp?.transform.position);
    this.voices.start();
  }

  changeToCamera(camera: Camera | null): void {
    if (this.curCamera && !this.curCamera.owner.destroyed) this.curCamera.owner.active = false;
    if (camera) camera.owner.active = true;
    this.curCamera = camera;
  }

  toMainCamera(): void {
    this.changeToCamera(this.mapMgr.camera);
  }

  /** Switches the current camera on or off. Cutscenes have cameras of their own. */
  switchCamera(isOn: boolean): void {
    if (this.curCamera) this.curCamera.owner.active = isOn;
  }

  // ---- Cutscenes

  async playHiderStart(pattern: object): Promise<void> {
    await playOpening(this, pattern);
    if (!GameConst.skipStart) await timeOnce(ALONE_MS, pattern);
    await this.playBossBornAniHp(pattern);
  }

  async catcherstart(pattern: object): Promise<void> {
    await playOpening(this, pattern);
    if (!GameConst.skipStart) {
      await timeOnce(BEFORE_COUNT_DOWN_MS, pattern);
      await playCountDown(this, pattern);
      void UIMgr.playDarkPageAni(true, FADE);
      await timeOnce(FADE.ms + FADE.delayMs, pattern);
    }
    const entrance = this.playBossBornAniCp(pattern);
    this.mapMgr.cameraScript.IsEnter = true;
    void UIMgr.playDarkPageAni(false, FADE);
    await entrance;
  }

  playBossBornAniHp(pattern: object): Promise<void> {
    return playBossEntrance(this, pattern, false);
  }

  playBossBornAniCp(pattern: object): Promise<void> {
    return playBossEntrance(this, pattern, true);
  }

  playNewEndAni(): void {
    playGateOpening(this);
  }

  playRunningOut(): void {
    const gate = this.find('gate_open');
    const dawn = gate?.active && Utils3D.getChildByName(gate, 'dawn');
    if (dawn) playRunningOut(this.mapMgr, gate, dawn);
  }

  getBossBornEffect(): Node3D | null {
    return this.bossBornEffect;
  }

  /** Adds the light at the gate. It's inactive until the gate opens. */
  initdooref(): void {
    this.removeDoorEffect();
    const door = copyOf(this.stage.prefabs['dooref']!);
    door.name = 'dooref';
    this.scene3d.addChild3D(door);
    door.transform.position = this.stage.wayOut;
    door.active = false;
  }

  /** Opens or closes the gate, on maps that have one. Its animation starts when the node becomes active. */
  showOpenGate(isOpen: boolean): void {
    const gate = this.find('gate_open');
    if (gate) gate.active = isOpen;
  }

  /** Plays the player's own skill once below the floor, so that its first use isn't slow. */
  prePlayEffect(): void {
    const { roleEntity } = this.mapMgr.gameMgr;
    const skillId = (roleEntity?.roleData.skinCfg.skillID as number[] | undefined)?.[0];
    const skill = skillId === undefined ? undefined : ConfigMgr.instance.getSkillById(skillId);
    if (!roleEntity || !skill) return;
    const below = roleEntity.sp.transform.position.clone();
    below.y -= 10;
    this.mapMgr.showEffectForTimeByName(skill.releaseEffect, below, 3000);
  }

  protected initScene(): void {
    const url = ConfigMgr.instance.getSceneUrl(this.mapId);
    const prefab = loader.getRes<ScenePrefab>(url);
    if (!prefab) reportOnce(`scene ${url}`, `${url} is not loaded; the match has no ground.`);
    this.scene3d = prefab?.original ?? this.scene3d ?? new Scene3D();
    // The HUD is above it.
    this.scene3d.zOrder = -2;
    this.scene3d.fog.fogRange = FOG_RANGE;
  }

  /** Loads the floor, which figures stand on and on which paths are searched. */
  protected initNavMesh(): void {
    const { navMesh } = this.sceneCfg;
    this.navMesh = this.findPart(navMesh);
    NavMeshMgr.instance.loadNavMeshJson(navMesh, ConfigMgr.instance.getSceneNavMeshCfgUrl(this.mapId));
    Utils3D.setColliderMsg(this.navMesh, CollisionGroup.NavMesh, CollisionGroup.NavMesh);
    if ((GameConst.Debug && GameConst.debug_aiNavMesh) || DebugLines.hasStatistics) this.drawMesh(this.navMesh);
  }

  protected initNavWall(): void {
    const wall = this.findPart(this.sceneCfg.navMeshWall);
    Utils3D.setColliderMsg(wall, CollisionGroup.AllWall, CollisionGroup.Obstacle);
    if (GameConst.debug_wallMesh || DebugLines.hasStatistics) this.drawMesh(wall);
  }

  protected initCameraWall(): void {
    this.cameraWall = this.findPart(this.sceneCfg.camerawall);
    if (!this.cameraWall) return;
    this.cameraWall.active = true;
    Utils3D.setColliderMsg(this.cameraWall, CollisionGroup.AllWall, CollisionGroup.CameraWall1);
  }

  protected initEffect(): void {
    timer.frameOnce(1, this, () => {
      for (const effect of SCENE_EFFECTS) this.mapMgr.showEffectForTime(effect, OUT_OF_SIGHT, 500);
    });
  }

  /** Prepares the boss's entrance, and plays its wind once out of sight, so that the cutscene isn't slow. */
  private initEntrance(): void {
    const entrance = loader.getRes<Prefab>(this.stage.prefabs['bossborn_ani']!)?.original;
    if (!entrance) return;
    this.bossBornEffect = entrance;
    entrance.active = true;
    this.bossBornCamera = entrance.getChildByName('camera')?.getComponent(Camera) ?? null;
    if (this.bossBornCamera) this.bossBornCamera.owner.active = false;
    this.boss_point = entrance.getChildByName('boss_point');
    setEntranceWind(entrance, true);
    this.changeToCamera(this.bossBornCamera);
    timer.once(WARM_UP_MS, this, () => {
      entrance.active = false;
      setEntranceWind(entrance, false);
    });
    this.scene3d.addChild3D(entrance);
  }

  private initGrail(): void {
    this.portal = this.find('crystal');
    const grail = this.portal?.getChildByName('grail') ?? null;
    this.water = grail?.getComponent(Animator) ?? null;
    this.glow = this.endAniSp = (grail && Utils3D.getChildByName(grail, 'glow')) ?? null;
    if (this.find(GRAIL_CAMERA)) return;
    const camera = new Node3D(GRAIL_CAMERA);
    this.scene3d.addChild3D(camera);
    camera.transform.position = this.stage.grailView.position;
    camera.transform.rotationEuler = this.stage.grailView.rotation;
    this.endAniCamera = camera.addComponent(Camera);
    camera.active = false;
  }

  private find(name: string): Node3D | null {
    return Utils3D.getChildByName(this.scene3d.root, name);
  }

  private removeDoorEffect(): void {
    this.scene3d?.root.getChildByName('dooref')?.destroy();
  }

  /** Finds a floor or wall by its name in the map's row. */
  protected findPart(name: string): Node3D | null {
    return findByName(this.scene3d.root, name);
  }

  private drawMesh(mesh: Node3D | null): void {
    const { lineSp } = this.mapMgr.lines;
    if (mesh && lineSp) Utils3D.linearModel(mesh, lineSp, Color.BLUE);
  }
}

/** Ignores case, because scenes and tables use it differently. */
function findByName(root: Node3D, name: string): Node3D | null {
  for (const child of root.children) {
    const found = child.name.toLowerCase() === name.toLowerCase() ? child : findByName(child, name);
    if (found) return found;
  }
  return null;
}
