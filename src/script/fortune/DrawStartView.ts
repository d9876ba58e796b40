import { Ease } from '../../engine/time/ease.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { BlurFilter } from '../../engine/ui/BlurFilter.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { TimeUtils } from '../../shell/TimeUtils.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { DrawStartViewUI } from '../../ui/view/DrawStartViewUI.ts';
import { bindShine } from '../bindShine.ts';
import { fitContent, followShape } from '../fitContent.ts';
import { playBack } from '../playBack.ts';
import { throughBlack } from '../throughBlack.ts';
import { CardPage } from './CardPage.ts';
import { DivinationGame, type CardFace } from './DivinationGame.ts';

const PAGES = [1, 2, 3, 4] as const;
const SLOTS = [0, 1, 2, 3] as const;
const ROWS = [0, 1, 2, 3, 4, 5] as const;

/** Delay of each card when dealing. */
const DEAL_MS = [0, 80, 120, 160];
const DEALT_MS = 260;
const REVEAL_MS = 1000;
const GOLD_REVEAL_MS = 1500;
const SHOWN_MS = 1000;
const TURNED_MS = 400;
const GOLD_TURNED_MS = 650;
const POP_MS = 300;
const BLUR = 5;
const TOP = -316.5;

/** The table of the fortune game. */
export class DrawStartView extends DrawStartViewUI {
  readonly game = new DivinationGame();
  /** Whether cards are being turned or dealt, so that none can be chosen. */
  isOpen = false;
  private readonly cards = PAGES.map(
    k => new CardPage({ page: this[`page${k}`], enter: this[`enter${k}`], select: this[`select${k}`], selectGold: this[`selectGold${k}`], other: this[`other${k}`], demon: this[`demon${k}`] }),
  );

  override onAwake(): void {
    fitContent(this, this.contentView);
    followShape(this, share => (this.back_btn.centerY = TOP * share));
    this.initView();
    this.addEvent();
  }

  initView(): void {
    this.receive_btn.visible = false;
    this.tips_txt_view.ani1.play(0, true);
    void this.reset(1);
  }

  addEvent(): void {
    PAGES.forEach((k, i) => this.regClick(this[`page${k}`], () => void this.buttonClick(i)));
    bindShine(this, this.receive_btn, this.onReceive);
    this.regClick(this.back_btn, () => {
      playBack();
      this.back_tips.visible = true;
      GameUtils.showDialog(this.back_tips.no, 1);
    });
    this.regClick(this.back_tips.no, () => {
      playBack();
      this.back_tips.visible = false;
    });
    this.regClick(this.back_tips.yes, () => void this.giveUp());
  }

  /** Deals the next turn. After the last one all prizes are paid out. */
  async reset(next: number): Promise<void> {
    if (next > this.game.prizeDrawMaxTimes) {
      this.onReceive();
      return;
    }
    const isGold = this.game.isBonus(next);
    this.showTrack(next);
    this.tips_txt_view.lab.text = isGold ? '奖励关卡，本关没有小恶魔' : '欢迎来到星座占卜屋，占卜有几率获得绝美皮肤哦~';
    this.isOpen = true;
    SoundMgr.instance.playSoundByName('pokerDeal');
    this.cards.forEach((card, i) => {
      if (i === 0) card.deal(isGold);
      else timer.once(DEAL_MS[i]!, card, card.deal, [isGold]);
    });
    await TimeUtils.timeOnce(DEALT_MS, this);
    this.isOpen = false;
  }

  /** Turns the chosen card over, then shows the others. */
  async buttonClick(page: number): Promise<void> {
    if (this.isOpen) return;
    this.isOpen = true;
    this.receive_btn.visible = false;
    const [chosen, ...rest] = this.game.draw();
    const isGold = this.game.isBonus(this.game.drawTotal);
    const isDevil = chosen === 'devil';
    this.cards[page]!.reveal(chosen!, isGold);
    SoundMgr.instance.playSoundByName(isDevil ? 'pokerDevil' : isGold ? 'pokerBonus' : 'pokerPrize');
    // Shown at the bottom, so that it doesn't cover the card.
    if (isDevil) UIMgr.showTipsDown('抽到小恶魔！');
    // Waits until the card has turned, because the list of prizes would reveal it.
    timer.once(isGold ? GOLD_TURNED_MS : TURNED_MS, this, this.showHaul);
    await TimeUtils.timeOnce(isGold ? GOLD_REVEAL_MS : REVEAL_MS, this);
    this.turnOthers(page, rest, isGold);
    await TimeUtils.timeOnce(SHOWN_MS, this);
    for (const card of this.cards) card.clear();
    if (isDevil) this.meetDevil();
    else this.receive_btn.visible = true;
    void this.reset(this.game.drawTotal + 1);
  }

  /** Pays out the prizes. The popup credits them. */
  onReceive(): void {
    const arr = this.game.itemObj.map(({ id, num }) => ({ id, num }));
    // If another reward is still being shown, the popup doesn't open: the player can try again.
    if (UIMgr.openUI(UIConfig.GetRewardView, { arr, closeCallback: exit })) this.leave();
    else this.receive_btn.visible = true;
  }

  protected override onDestroy(): void {
    for (const card of this.cards) timer.clearAll(card);
  }

  private turnOthers(page: number, faces: readonly CardFace[], isGold: boolean): void {
    SoundMgr.instance.playSoundByName('pokerShow');
    this.cards.filter((_, i) => i !== page).forEach((card, i) => card.turn(faces[i]!, isGold));
  }

  /** Opens the devil's screen. The next turn is already being dealt behind it. */
  private meetDevil(): void {
    this.showPages(false);
    this.filters = [new BlurFilter(BLUR)];
    const closeCb = () => {
      this.filters = null;
      this.showPages(true);
      this.receive_btn.visible = true;
    };
    UIMgr.openUI(UIConfig.DrawEmoView, { data: this.game.itemObj, closeCb });
  }

  private showPages(areVisible: boolean): void {
    for (const k of PAGES) this[`page${k}`].visible = areVisible;
  }

  private async giveUp(): Promise<void> {
    this.back_tips.visible = false;
    // Cancels pending steps, because the devil could otherwise still appear after the game was left.
    timer.clearAll(this);
    await throughBlack(() => {
      this.leave();
      exit();
    });
  }

  /** Shows the next turns on the track. */
  private showTrack(next: number): void {
    for (const row of ROWS) {
      const turn = next + row;
      const isGold = this.game.isBonus(turn);
      const marker = this[`n${row}`];
      const label = this[`l${row}`];
      marker.skin = `commercializeIV/zb_guanqia_${isGold ? 2 : 1}.png`;
      marker.size(isGold ? 62 : 43, isGold ? 62 : 43);
      marker.visible = isGold || row === 0;
      label.text = String(turn);
      label.visible = turn <= this.game.prizeDrawMaxTimes;
    }
  }

  private showHaul(): void {
    for (const slot of SLOTS) {
      const item = this.game.itemObj[slot];
      const floor = this[`item${slot}`];
      const count = this[`itemNum${slot}`];
      floor.visible = item !== undefined;
      if (!item || count.text === `X ${item.num}`) continue;
      this[`logo${slot}`].skin = ConfigMgr.instance.getGoodsImageUrlById(item.id);
      count.text = `X ${item.num}`;
      tween.clearAll(floor);
      floor.scale(1.35);
      tween.to(floor, { scaleX: 1, scaleY: 1 }, POP_MS, { ease: Ease.backOut });
    }
  }
}

/** Shows the player's progress toward the skin of the day. */
const exit = (): void => void UIMgr.openUI(UIConfig.DrawGetSuiPian);
