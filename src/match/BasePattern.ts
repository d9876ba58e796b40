import { stage } from '../engine/stage/stage.ts';
import { timer } from '../engine/time/timer.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { ModeRow } from '../services/config/rows/match.ts';
import { GameConst } from '../shell/GameConst.ts';
import { platform } from '../shell/platform/platform.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { EntityMgr } from '../world/entity/EntityMgr.ts';
import { GameSystemMgr, type Updatable } from '../world/entity/GameSystemMgr.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { PhysicsMgr } from '../world/rays/PhysicsMgr.ts';
import type { PatternType } from '../world/state/PatternType.ts';
import type { Deed } from './deeds/Deed.ts';
import type { GameManager } from './GameManager.ts';
import { Eyes } from './Eyes.ts';
import { Hands } from './Hands.ts';
import type { Pattern } from './Pattern.ts';
import { keyboardWay } from './shared/keyboard.ts';
import { TopBar } from './TopBar.ts';

const CUTSCENE_NODES = ['dooref', 'start_shot', 'start2_shot', 'ef_door_fengyin_02', 'fx_jinglingmen_02'];

/**
 * The base of all patterns, which are the kinds of match: it runs the match's loops and the player's controls, and cleans up.
 * Each pattern has one instance for the whole run. It owns the timers of its match, so clearing those ends everything that waits.
 */
export abstract class BasePattern implements Pattern {
  gameMgr!: GameManager;
  /** The id of its row in the table of modes. */
  abstract readonly patternId: number;
  abstract readonly type: PatternType;
  patternCfg: ModeRow | null = null;
  isCameraControl = false;
  isRockerControl = false;
  /** Whether the keys steer now instead of the joystick. */
  private isSteeredByKeys = false;
  /** The objects that update the player's controls, camera and top bar. They end with the match. */
  private senses: readonly (Updatable & { end(): void })[] = [];

  init(gameMgr: GameManager): void {
    this.gameMgr = gameMgr;
  }

  enter(): void {
    this.patternCfg ??= ConfigMgr.instance.getModeCfgById(this.patternId) ?? null;
  }

  exit(): void {}

  isPattern(type: PatternType): boolean {
    return this.type === type;
  }

  abstract initRoleMsg(): void;
  abstract startGame(): void;
  abstract initGameInfo(): void;
  abstract onGameEnd(isWin: boolean): void;

  onBackIndexView(): void {
    const { mapMgr } = this.gameMgr;
    const view = UIMgr.findUI(UIConfig.GameView);
    if (view) view.active = false;
    for (const name of CUTSCENE_NODES) mapMgr.curMap.scene3d.root.getChildByName(name)?.destroy();
    this.stopLoops();
    timer.clearAll(this);
    UIMgr.dropPageAni();
    mapMgr.cameraScript.removeTarget();
    this.gameMgr.resetData();
    mapMgr.curMap.removeFromView();
  }

  // ---- Controls

  /**
   * Starts the player's controls, camera and top bar, once all figures have been created. From now on they follow the
   * state of the match.
   */
  protected giveHands(): void {
    const { gameMgr } = this;
    this.senses = [new Hands(gameMgr, this, this.deeds()), new Eyes(gameMgr, this), new TopBar(gameMgr)];
    for (const sense of this.senses) GameSystemMgr.instance.addSystem(sense);
  }

  /** Returns all actions that the player can do in this kind of match. */
  protected abstract deeds(): Deed[];

  get bossIsEnter(): boolean {
    return this.gameMgr.night.isHunterIn;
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
    stage.multiTouch = true;
    this.gameMgr.gameViewMgr.addRockerControl((angle, strength) => this.onRockerControlMainRole(angle, strength));
    if (platform().getSystemInfoSync().brand === 'PC') timer.frameLoop(1, this, this.onKeyBoard);
  }

  removeRockerControl(): void {
    this.isRockerControl = false;
    timer.clear(this, this.onKeyBoard);
    this.gameMgr.gameViewMgr.removeRockerControl();
  }

  startCheckObj(): void {
    timer.frameLoop(1, this, this.checkObj);
  }

  stopCheckObj(): void {
    timer.clear(this, this.checkObj);
  }

  /** Starts or stops watching whether the player touches the grail or reaches the gate. */
  watchGate(_isOn: boolean): void {}

  /** Shows markers at places near the player. */
  protected checkObj(): void {}

  // ---- The match's loops

  /** The loops run in this order in each frame. */
  protected startLoops(): void {
    timer.frameLoop(1, this, this.readView); // before the figures move: "up" is up in the picture that the player sees
    PhysicsMgr.instance.startCheckOrder();
    NavMeshMgr.instance.startCheck();
    EntityMgr.instance.startUpdate(); // each figure's parts, then its tree
    GameSystemMgr.instance.startUpdate(); // after all figures have moved: which of them overlap
  }

  protected stopLoops(): void {
    timer.clear(this, this.readView);
    PhysicsMgr.instance.stopCheckOrder();
    NavMeshMgr.instance.stopCheck();
    EntityMgr.instance.stopUpdate();
    GameSystemMgr.instance.stopUpdate(true);
    for (const sense of this.senses) sense.end();
    this.senses = [];
  }

  private onRockerControlMainRole(angle: number, strength: number): void {
    const { keyBoardInput } = this.gameMgr;
    keyBoardInput.rockerDeg = angle;
    keyBoardInput.rockerPer = strength;
    this.readView();
  }

  /** The joystick's direction is relative to the view. */
  private readView(): void {
    const { keyBoardInput, mapMgr } = this.gameMgr;
    keyBoardInput.cameraRtY = mapMgr.cameraRoot.transform.localRotationEuler.y;
  }

  /** Lets the keys steer like the joystick. Without a key, the joystick isn't touched. */
  private onKeyBoard(): void {
    const way = keyboardWay();
    if (way !== undefined) this.onRockerControlMainRole(way, 1);
    else if (this.isSteeredByKeys) this.onRockerControlMainRole(this.gameMgr.keyBoardInput.rockerDeg, 0);
    this.isSteeredByKeys = way !== undefined;
    if (GameConst.Debug) this.onDeveloperKeys(way);
  }

  /** Handles developers' keys. `_way` is the direction of the movement keys, if one is down. */
  protected onDeveloperKeys(_way: number | undefined): void {}
}
