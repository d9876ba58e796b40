import type { Hud } from '../world/state/Hud.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { PatternType } from '../world/state/PatternType.ts';
import type { GameView } from './GameView.ts';
import { rockerOperations } from './rockerOperations.ts';

const widgets = [rockerOperations];

/** The only way to the HUD. Each widget's operations lie beside it. */
export class GameViewMgr {
  isHidePunish = false;

  constructor(
    readonly mgr: MatchState,
    readonly view: GameView,
  ) {
    // What has no widget yet is answered by doing nothing.
    const whole = new Proxy(this, { get: (hud, name) => (name in hud ? Reflect.get(hud, name) : () => {}) });
    for (const make of widgets) Object.assign(this, make(whole));
    return whole;
  }

  init(): void {
    this.hideAll();
  }

  hideAll(): void {
    this.showRocker(false);
  }

  setTopUIByPattern(type: PatternType): void {
    this.setRockerSkin(type);
  }
}
export interface GameViewMgr extends Hud {}
