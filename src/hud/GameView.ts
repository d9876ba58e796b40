import { stage } from '../engine/stage/stage.ts';
import { GameViewUI } from './GameViewUI.ts';

/** The HUD's root. It stays open beneath the lobby for the whole run. */
export class GameView extends GameViewUI {
  /** What the back button does; whoever opens the way into a match sets it. */
  onBack: () => void = () => {};

  override onAwake(): void {
    super.onAwake();
    this.left = this.right = 0;
    this.width = stage.width;
    this.regClick(this.btn_back, () => this.onBack());
  }
}
