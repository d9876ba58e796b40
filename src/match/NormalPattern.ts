import { timer } from '../engine/time/timer.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { EntityMgr } from '../world/entity/EntityMgr.ts';
import { GameSystemMgr } from '../world/entity/GameSystemMgr.ts';
import { OverlapSystem } from '../world/entity/OverlapSystem.ts';
import { VisionSystem } from '../world/entity/VisionSystem.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { BasePattern } from './BasePattern.ts';
import { createRoleEntity } from './normal/playerRole.ts';
import { makePlayerRecord } from './normal/roster.ts';
import { initEntityBornPos, initHidePointEntity, initMachinesEntity, initPortalEntity } from './shared/mapObjects.ts';

/** After so long the camera stands where the map wants it. */
const CAMERA_START_MS = 700;

/** The player hides. */
export class NormalPattern extends BasePattern {
  static readonly instance = new NormalPattern();
  override readonly type = PatternType.Normal;
  override readonly patternId = 1;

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

  private setStartCamera(): void {
    const { curMap, cameraScript } = this.gameMgr.mapMgr;
    const [yaw = 180, pitch = 20] = curMap.sceneCfg.roleInitCameraRtParam;
    cameraScript.setCameraPos(yaw, pitch);
  }
}
