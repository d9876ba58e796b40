import { stage } from '../engine/stage/stage.ts';
import { Image } from '../engine/ui/Image.ts';
import { Label } from '../engine/ui/Label.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { fittingScale } from '../shell/pages/StageSize.ts';
import { ContextButton } from './buttons/ContextButton.ts';
import { CoolingButton } from './buttons/CoolingButton.ts';
import { GameViewUI } from './GameViewUI.ts';
import { monstIcon } from './heads/monstIcon.ts';
import { stopEffect } from './playEffect.ts';

const NOTCH_WIDTH = 72;

/** The HUD's root. It stays open beneath the lobby for the whole run. */
export class GameView extends GameViewUI {
  /** Whether the developers' panel is open. Its button switches this. */
  private isopen = true;

  override onAwake(): void {
    this.left = this.right = 0;
    this.adaptView();
    stage.on(UIEvent.RESIZE, this, this.adaptView);
    if (GameConst.debug_btn_game) this.addEndButtons();
    this.btn_gua.visible = GameConst.gua;
    this.regClick(this.btn_gua, () => (this.gameToolView.visible = this.isopen = !this.isopen));
  }

  override onClosed(): void {
    stage.off(UIEvent.RESIZE, this, this.adaptView);
  }

  /** Updates what depends on the window's shape and isn't laid out by itself. */
  adaptView(): void {
    this.maskBox1.visible = this.maskBox2.visible = fittingScale() < 1;
    this.msgbox.left = GameUtils.isBangPhone() ? NOTCH_WIDTH : 0;
  }

  /** Hides everything that belongs to a match, except the last text of the tip bar. */
  resetView(): void {
    const hidden = [
      this.msgbox, this.sneak_box, this.btnBox, this.guideView, this.jewelBox, this.guideLine, this.guide_p, this.bossHeadIcon, this.rocker, this.gameToolView,
    ];
    for (const part of hidden) part.visible = false;
    this.guideLine.graphics.clear();
    stopEffect(this.gameStartNumAni);
    const views = [
      this.headIconContainer, this.headIconContainerCatcher, this.strugleView, this.gamePuzzleView, this.propBox, this.buffBox, this.indicationView,
      this.FallBossindicationView, this.RoleindicationView, this.PerceiveView,
    ];
    for (const view of views) view.resetView();
    for (const button of this.btnBox.children) if (button instanceof ContextButton || button instanceof CoolingButton) button.resetBtnState();
    this.box_fail.resetBtnState();
    this.gameToolView.resetBtn();
    this.msgbox.recoverAll();
  }

  /** Shows the minion that the hunter can call, next to the hunter's head. */
  addMonst(skinId: number, seconds: number): void {
    const icon = this.bosscall.addChild(new monstIcon());
    icon.name = 'monstLife';
    icon.initIcon(skinId, seconds);
  }

  /** Adds buttons for developers that end the match as won or lost. */
  private addEndButtons(): void {
    [true, false].forEach((isWin, i) => {
      const button = this.addChild(new Image('gameiii/ty_button_ho.png'));
      button.pos(1098, 120 + i * 80);
      const label = button.addChild(new Label(isWin ? '游戏胜利' : '游戏结束'));
      Object.assign(label, { fontSize: 26, color: '#3b1507', centerX: 0, centerY: 0 });
      this.regClick(button, () => EventMgr.instance.event(EventName.GAME_END, isWin));
    });
  }
}
