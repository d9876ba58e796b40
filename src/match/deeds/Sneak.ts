import type { Control } from '../controls.ts';
import { Deed, type Press } from './Deed.ts';

/** Crouches, or stands up again. */
export class Sneak extends Deed {
  readonly control: Control = 'sneak';

  do(): void {
    const { keyBoardInput } = this.match;
    keyBoardInput.click_SneakBtn = !keyBoardInput.click_SneakBtn;
  }

  show(isShown: boolean): void {
    this.match.gameViewMgr.showSneakBtn(isShown);
  }

  bind(press: Press): void {
    this.match.gameViewMgr.setSneakBtnClick(press, this);
  }
}
