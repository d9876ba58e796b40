import type { GameView } from '../../hud/GameView.ts';
import type { CoolingButton } from '../../hud/buttons/CoolingButton.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { Deed, type Press } from './Deed.ts';

type SkillButton = { [K in keyof GameView]-?: GameView[K] extends CoolingButton ? K : never }[keyof GameView];

/** A deed that is a skill: its button rests after each use. */
export abstract class SkillDeed extends Deed {
  /** As the HUD's layout names it. */
  abstract readonly button: SkillButton;
  protected abstract readonly coolMs: number;

  show(isShown: boolean): void {
    this.match.gameViewMgr.view[this.button].showBtn(isShown);
  }

  bind(press: Press): void {
    this.match.gameViewMgr.view[this.button].bindClick(press, this.coolMs);
  }

  /** The figure releases one thing at a time. */
  protected release(draw: () => SkillData | undefined): boolean {
    if (this.board.getDataByName('SelSkill')) return false;
    this.board.setData('SelSkill', draw() ?? null);
    return true;
  }
}
