import type { GameView } from '../../hud/GameView.ts';
import type { ContextButton } from '../../hud/buttons/ContextButton.ts';
import type { Control } from '../controls.ts';
import { Deed, type Press } from './Deed.ts';

type OfferButton = { [K in keyof GameView]-?: GameView[K] extends ContextButton ? K : never }[keyof GameView];

/** An action that is only possible near something, such as a crystal. */
export abstract class Offer extends Deed {
  /** The button's `var` in the HUD's layout. */
  abstract readonly button: OfferButton;
  readonly control: Control = 'offers';

  /** Whether another figure is using it now. Then the button is dim, and a tap shows the reason. */
  protected get isTaken(): boolean {
    return false;
  }

  override refresh(): void {
    this.match.gameViewMgr.view[this.button].setDim(this.isTaken);
  }

  show(isShown: boolean): void {
    this.match.gameViewMgr.view[this.button].showBtn(isShown);
  }

  bind(press: Press): void {
    const tap = () => {
      // Ignores taps while the vortex is about to take the player away, who would otherwise do it from afar.
      if (!this.player.stateSystem.UsingSkill) press();
    };
    this.match.gameViewMgr.view[this.button].bindClick(tap, this);
  }
}
