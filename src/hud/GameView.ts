import { GameViewUI } from './GameViewUI.ts';

declare module '../shell/UIConfig.ts' {
  interface Screens {
    'script/GameView': GameView;
  }
}

/** The HUD's root. It stays open beneath the lobby for the whole run. */
export class GameView extends GameViewUI {
  /** What the back button does; whoever opens the way into a match sets it. */
  onBack: () => void = () => {};

  override onAwake(): void {
    this.left = this.right = 0;
    this.regClick(this.btn_back, () => this.onBack());
  }
}
