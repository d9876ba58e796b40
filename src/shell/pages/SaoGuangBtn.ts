import { SaoGuangBtnUI } from '../layouts/SaoGuangBtnUI.ts';

/** The light sweep over a pressed button. */
export class SaoGuangBtn extends SaoGuangBtnUI {
  /** Shows the button's picture and plays the animation once. */
  sweep(skin: string): void {
    this.home_turtle_mode.skin = skin;
    this.home_turtle_glow.skin = skin;
    this.home_turtle_mask.skin = skin;
    this.ani1.play(0, false);
  }
}
