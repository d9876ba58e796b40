import { stage } from '../engine/stage/stage.ts';
import { timer } from '../engine/time/timer.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { platform } from '../shell/platform/platform.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { EntityMgr } from '../world/entity/EntityMgr.ts';
import { GameSystemMgr } from '../world/entity/GameSystemMgr.ts';
import { OverlapSystem } from '../world/entity/OverlapSystem.ts';
import { VisionSystem } from '../world/entity/VisionSystem.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { PhysicsMgr } from '../world/rays/PhysicsMgr.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { BasePattern } from './BasePattern.ts';
import { keyboardWay } from './normal/keyboard.ts';
import { initEntityBornPos, initHidePointEntity, initMachinesEntity, initPortalEntity } from './normal/mapObjects.ts';
import { createRoleEntity } from './normal/playerRole.ts';
import { makePlayerRecord } from './normal/roster.ts';

/** After so long the camera stands where the map wants it. */
const CAMERA_START_MS = 700;
const CUTSCENE_NODES = ['start_shot', 'ef_door_fengyin_02', 'start2_shot', 'fx_jinglingmen_02'];

/** The player hides. */
export class NormalPattern extends BasePattern {
  static readonly instance = new NormalPattern();
  override readonly type = PatternType.Normal;
  override readonly patternId = 1;
  /** The keys steer now, not the joystick. */
  private isSteeredByKeys = false;

  override initRoleMsg(): void {
    const { gameMgr } = this;
    gameMgr.resetRoleMsg();
    gameMgr.roleData = makePlayerRecord();
    gameMgr.playerDatas.push(gameMgr.roleData);
  }

  override startGame(): void {
    const { gameMgr } = this;
    const user = UserData.instance;
    AndroidMgr.setBannerVisible(true);
    user.CrystalNum = 0;
    user.CrystalAdd = 0;
    user.gameTimes++;
    user.curTryRoleSkin = -1;
    this.initGameInfo();
    this.startLoops();
    gameMgr.gameViewMgr.showRocker(true);
    timer.once(CAMERA_START_MS, this, this.setStartCamera);
    gameMgr.mapMgr.cameraScript.setTarget(gameMgr.roleEntity!.sp);
    this.addCameraControl();
    this.addRockerControl();
    stage.multiTouch = true;
    if (!GameConst.IS_CHEAP_PHONE) gameMgr.mapMgr.curMap.prePlayEffect();
  }

  override initGameInfo(): void {
    const { gameMgr } = this;
    gameMgr.mapMgr.curMap.bossIsShow = false;
    gameMgr.overlapSys = GameSystemMgr.instance.addSystem(new OverlapSystem());
    gameMgr.visionSys = GameSystemMgr.instance.addSystem(new VisionSystem());
    initHidePointEntity(gameMgr);
    initMachinesEntity(gameMgr);
    initPortalEntity(gameMgr);
    initEntityBornPos(gameMgr);
    const player = createRoleEntity(gameMgr);
    gameMgr.overlapSys.setEntity(EntityMgr.instance.entities);
    gameMgr.overlapSys.mainRoleIndex = player._globalIndex;
  }

  override onGameEnd(): void {
    this.gameMgr.curPhase.value = GamePhase.end;
    this.stopLoops();
  }

  override onBackIndexView(): void {
    const { gameMgr } = this;
    const { curMap } = gameMgr.mapMgr;
    const view = UIMgr.findUI(UIConfig.GameView);
    if (view) view.active = false;
    for (const name of CUTSCENE_NODES) curMap.scene3d.root.getChildByName(name)?.destroy();
    timer.clearAll(this);
    this.removeCameraControl();
    this.removeRockerControl();
    gameMgr.mapMgr.cameraScript.removeTarget();
    gameMgr.resetData();
    curMap.removeFromView();
  }

  addCameraControl(): void {
    this.isCameraControl = true;
    this.gameMgr.mapMgr.cameraScript.addControl();
  }

  removeCameraControl(): void {
    this.isCameraControl = false;
    this.gameMgr.mapMgr.cameraScript.removeControl();
  }

  addRockerControl(): void {
    this.isRockerControl = true;
    this.gameMgr.gameViewMgr.addRockerControl((angle, strength) => this.onRockerControlMainRole(angle, strength));
    if (platform().getSystemInfoSync().brand === 'PC') timer.frameLoop(1, this, this.onKeyBoard);
  }

  removeRockerControl(): void {
    this.isRockerControl = false;
    timer.clear(this, this.onKeyBoard);
    this.gameMgr.gameViewMgr.removeRockerControl();
  }

  private onRockerControlMainRole(angle: number, strength: number): void {
    const { keyBoardInput, mapMgr } = this.gameMgr;
    keyBoardInput.rockerDeg = angle;
    keyBoardInput.rockerPer = strength;
    keyBoardInput.cameraRtY = mapMgr.cameraRoot.transform.localRotationEuler.y;
  }

  /** Keys stand for the joystick. Without a key the joystick is left alone. */
  private onKeyBoard(): void {
    const way = keyboardWay();
    if (way !== undefined) this.onRockerControlMainRole(way, 1);
    else if (this.isSteeredByKeys) this.onRockerControlMainRole(this.gameMgr.keyBoardInput.rockerDeg, 0);
    this.isSteeredByKeys = way !== undefined;
  }

  private setStartCamera(): void {
    const { curMap, cameraScript } = this.gameMgr.mapMgr;
    const [yaw = 180, pitch = 20] = curMap.sceneCfg.roleInitCameraRtParam;
    cameraScript.setCameraPos(yaw, pitch);
  }

  /** Each frame they run in this order. */
  private startLoops(): void {
    PhysicsMgr.instance.startCheckOrder();
    NavMeshMgr.instance.startCheck();
    EntityMgr.instance.startUpdate(); // each figure's parts, then its tree
    GameSystemMgr.instance.startUpdate(); // after everybody has moved: who stands in whose way
  }

  private stopLoops(): void {
    PhysicsMgr.instance.stopCheckOrder();
    NavMeshMgr.instance.stopCheck();
    EntityMgr.instance.stopUpdate();
    GameSystemMgr.instance.stopUpdate(true);
  }
}
