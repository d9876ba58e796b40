import type { GameView } from '../../hud/GameView.ts';
import type { CoolingButton } from '../../hud/buttons/CoolingButton.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { Deed, type Press } from './Deed.ts';

type SkillButton = { [K in keyof GameView]-?: GameView[K] extends CoolingButton ? K : never }[keyof GameView];

/** An action that uses a skill. Its button has a cooldown. */
export abstract class SkillDeed extends Deed {
  /** The button's `var` in the HUD's layout. */
  abstract readonly button: SkillButton;
  protected abstract readonly coolMs: number;

  show(isShown: boolean): void {
    this.match.gameViewMgr.view[this.button].showBtn(isShown);
  }

  bind(press: Press): void {
    this.match.gameViewMgr.view[this.button].bindClick(press, this.coolMs);
  }

  /** Makes the figure use a skill, unless it's still using another one. Returns whether it does. */
  protected release(draw: () => SkillData | undefined): boolean {
    if (this.board.getDataByName('SelSkill')) return false;
    this.board.setData('SelSkill', draw() ?? null);
    return true;
  }
}
