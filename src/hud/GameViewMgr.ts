import { UIEvent } from '../engine/ui/UIEvent.ts';
import type { Hud } from '../world/state/Hud.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';
import type { GameView } from './GameView.ts';
import type { RockerCall } from './Rocker.ts';

/** The only way to the HUD. What the HUD has no widget for is answered by doing nothing. */
export class GameViewMgr implements Hud {
  constructor(
    readonly gameMgr: MatchState,
    readonly view: GameView,
  ) {}

  init(): void {
    this.hideAll();
  }

  hideAll(): void {
    this.showRocker(false);
  }

  setTopUIByPattern(type: PatternType): void {
    this.setRockerSkin(type);
  }

  // ---- Joystick

  /** Showing it ends whatever touch it was following. */
  showRocker(isShown: boolean): void {
    this.view.rocker.removeControl();
    this.view.rocker.visible = isShown;
  }

  addRockerControl(call: RockerCall): void {
    this.view.rocker.addControl(call);
  }

  removeRockerControl(): void {
    this.view.rocker.removeControl();
  }

  playRockerMoveAni(): void {
    this.view.rocker.playMoveAni();
  }

  addRockerOnceMoveEvent(call: (first: number) => void): void {
    this.view.rocker.once(UIEvent.DOWN, call, call, [1]);
  }

  setRockerSkin(type: PatternType): void {
    const isBoss = type === PatternType.CatcherIII;
    this.view.rocker.roker.skin = isBoss ? 'gameiii/game_rocker_floor_boss.png' : 'gameiii/game_rocker_floor.png';
    this.view.rocker.roker_p.skin = isBoss ? 'gameiii/game_rocker_boss.png' : 'gameiii/game_prop_box.png';
  }

  // ---- Without widgets

  setCrystalPro(): void {}
  showSneakBtn(): void {}
  showRoleIndicationTip(): void {}
  showStrugleView(): void {}
  showMonsterSurvivalTime(): void {}
  showSkillDebug(): void {}
}
