import { timer } from '../engine/time/timer.ts';
import { clock } from '../engine/time/clock.ts';
import { GameViewMgr } from '../hud/GameViewMgr.ts';
import type { GameView } from '../hud/GameView.ts';
import { MapMgr } from '../render/MapMgr.ts';
import { mapTypeOf } from '../render/maps/MapType.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { SkinRoleRow } from '../services/config/rows/characters.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { ServerData } from '../services/server/ServerData.ts';
import { UmengPlatform } from '../services/UmengPlatform.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { showCurAciton } from './actionLabels.ts';
import { jumpToView } from './jumpToView.ts';
import { PatternFsm } from './PatternFsm.ts';
import { fillHider } from './normal/roster.ts';
import { getSortTaskList } from './sortTasks.ts';

const TIME_CHECK_MS = 30_000;
/** The server's time is requested again if it differs from the device's by more than this. */
const DRIFT_MS = 240_000;
const MILESTONES = [1, 2, 3, 4, 5, 10, 20];

/** Owns the running match. Everything that depends on the kind of match is done by the current pattern. */
export class GameManager extends MatchState {
  static readonly instance = new GameManager();

  declare gameViewMgr: GameViewMgr;
  declare mapMgr: MapMgr;
  readonly patternFsm = new PatternFsm();
  /** Whether the sounds of matches have been loaded. */
  isLoadMapSound = false;

  readonly JumpToUiView = (name: string, _callback?: unknown, _owner?: unknown, arg?: number): boolean => jumpToView(this, name, arg);
  readonly getSortTaskList = getSortTaskList;
  readonly showCurAciton = showCurAciton;

  /** Call it once, when the HUD's screen is opened for the first time. */
  init(view: GameView): void {
    this.gameViewMgr = new GameViewMgr(this, view);
    this.gameViewMgr.init();
    this.mapMgr = new MapMgr(this, view);
    EventMgr.instance.on(EventName.FOCUS_BACK_CHECK_SOUND, this, this.checkSound);
    timer.loop(TIME_CHECK_MS, this, this.checkTimeChange);
  }

  startGame(type = this.patternFsm.currentPattern!.type): void {
    if (this.curPhase.value === GamePhase.InGame) {
      if (GameConst.DebugLog) console.log('遊戲已開始');
      return;
    }
    this.curPhase.value = GamePhase.InGame;
    const user = UserData.instance;
    user.actGameTimes++;
    user.startGameTime = clock.currTimer;
    if (!user.isnoviciate) this.umengData(user.gameTimes + 1);
    this.resetData();
    this.gameViewMgr.hideAll();
    this.changePattern(type);
    this.mapMgr.initCommonRes();
    this.mapMgr.changeMap(mapTypeOf(this.mapId));
    this.gameViewMgr.setTopUIByPattern(type);
    this.patternFsm.currentPattern!.startGame();
    SoundMgr.instance.stopBGM();
    if (type === PatternType.Guide) SoundMgr.instance.playBGM(2);
  }

  changePattern(type: PatternType = PatternType.Normal): void {
    this.patternFsm.changePattern(type);
  }

  override isPattern(type: PatternType): boolean {
    return this.patternFsm.currentPattern?.isPattern(type) ?? false;
  }

  initRoleMsg(): void {
    this.patternFsm.currentPattern?.initRoleMsg();
  }

  initGameInfo(): void {
    this.patternFsm.currentPattern?.initGameInfo();
  }

  onGameEnd(isWin: boolean): void {
    this.patternFsm.currentPattern?.onGameEnd(isWin);
  }

  onBackIndexView(): void {
    this.patternFsm.currentPattern?.onBackIndexView();
  }

  /** Called when the player has chosen another skin. */
  updateRoleData({ id }: Pick<SkinRoleRow, 'id'>): void {
    const skin = ConfigMgr.instance.getSkinRoleCfgById(id);
    if (!skin) return;
    fillHider(this.roleData, skin);
    Object.assign(this.roleData, { normalTexture: skin.normalTexture, zombieTexture: skin.zombieTexture });
  }

  /** Does nothing. No code here calls it: see `tools/lint/kept.txt`. */
  showTipDialogWithAd(_tipId: number, _time = 1200): void {}

  umengData(matchNumber: number): void {
    if (MILESTONES.includes(matchNumber)) UmengPlatform.onceTrackEvent(`stage_${matchNumber}`);
  }

  checkSound(): void {
    timer.once(10, this, this.replayMusic);
  }

  /** Asks for the server's time if its last reply is old. If it's another day by now, that day begins at once. */
  async checkTimeChange(): Promise<void> {
    const { serveTimestamp } = ServerData.instance;
    const now = ServerData.instance.predictTimestamp();
    if (Math.abs(now - serveTimestamp) < DRIFT_MS) return;
    await ServerApi.getTimestamp();
    UserData.instance.checkNewDay();
  }

  private replayMusic(): void {
    const { isBGM, curType } = SoundMgr.instance;
    if (isBGM) SoundMgr.instance.playBGM(curType);
  }
}
