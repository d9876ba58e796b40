import { loader } from '../../engine/assets/Loader.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import type { DivinationOddsRow } from '../../services/config/rows/rewards.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { DrawMainViewUI } from '../../ui/view/DrawMainViewUI.ts';
import { bindShine } from '../bindShine.ts';
import { fitContent } from '../fitContent.ts';
import { playBack } from '../playBack.ts';
import { throughBlack } from '../throughBlack.ts';
import { watchFilm } from '../watchFilm.ts';
import { changeConstellationsChip } from './starSign.ts';

/** The number of goods from a pool that the player must own before its odds change. */
const FULL = 50;
const TABLE = 'commercializeIV/draw_card_bg.jpg';

/** The entrance to the fortune game. It's free once a day, and after that costs a rewarded video. */
export class DrawMainView extends DrawMainViewUI {
  override onAwake(): void {
    fitContent(this, this.contentView, this.glFrame, this.helloFrame);
    if (UserData.instance.firstDraw) UserData.instance.firstDraw = false;
    this.refreshView();
    this.initTips();
    this.explainPanel.vScrollBarSkin = '';
    this.constellation.skin = `commercializeIV/${changeConstellationsChip().calendarIcon}`;
    bindShine(this, this.startDraw_btn, this.onClickStartDraw);
    bindShine(this, this.btn_video, this.onVideo);
    this.regClick(this.back_btn, this.onBack_btn);
    this.bindPanel(this.gl_btn, this.gl, this.gl_btn_close);
    this.bindPanel(this.btn_explain, this.hello, this.close_btn);
    void loader.load(TABLE); // loaded ahead for the next screen
  }

  refreshView(): void {
    const isFree = UserData.instance.firstZhanbu;
    this.startDraw_btn.visible = isFree;
    this.btn_video.visible = !isFree;
  }

  initTips(): void {
    const rows = ConfigMgr.instance.list(ConfigTables.divinationPoolControl);
    [this.lab1, this.lab2, this.lab3, this.lab4, this.lab5, this.lab6].forEach((label, i) => {
      const row = rows[i];
      label.visible = row !== undefined;
      if (row) label.text = oddsText(row);
    });
  }

  /** The free game of the day only counts as used if the game has really started. */
  onClickStartDraw(): void {
    // It may have been used on another device since the button was shown.
    if (UserData.instance.firstZhanbu && this.startDraw()) UserData.instance.firstZhanbu = false;
    this.refreshView();
  }

  /** Starts a game after a video, or at once if midnight has made one free again since the button was shown. */
  onVideo(): void {
    if (UserData.instance.firstZhanbu) this.onClickStartDraw();
    else watchFilm(() => this.startDraw());
  }

  startDraw(): boolean {
    return UIMgr.openUI(UIConfig.DrawStartView) !== undefined;
  }

  onBack_btn(): void {
    playBack();
    void throughBlack(() => this.leave());
  }

  private bindPanel(opener: Node2D, panel: Node2D, closer: Node2D): void {
    this.regClick(opener, () => {
      panel.visible = true;
      GameUtils.showDialog(panel, 0);
      GameUtils.showDialog(closer, 1);
    });
    this.regClick(closer, () => {
      playBack();
      panel.visible = false;
    });
  }
}

function oddsText({ id, goodsName, chanceText_probability, chanceText_alternateName, chanceText_alternateProbability }: DivinationOddsRow): string {
  const user = UserData.instance;
  const isFull = (pool: number, hasSkin: boolean) => id === pool && hasSkin && user.getprops(id) >= FULL;
  const isOther = isFull(GameConst.zhanbuchangeOne, user.hasOneSkin) || isFull(GameConst.zhanbuchangeTwo, user.hasTwoSkin);
  return isOther ? `${chanceText_alternateName}${Number(chanceText_alternateProbability) * 100}%` : `${goodsName}${Number(chanceText_probability) * 100}%`;
}
