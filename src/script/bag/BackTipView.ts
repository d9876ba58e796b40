import { timer } from '../../engine/time/timer.ts';
import type { Image } from '../../engine/ui/Image.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { platform } from '../../shell/platform/platform.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { BackTipViewUI } from '../../ui/view/BackTipViewUI.ts';
import { bindShine } from '../bindShine.ts';
import { fitContent } from '../fitContent.ts';
import type { BackPackListData } from './BackPackListData.ts';

const TAP_MS = 100;
const HOLD_MS = 400;
const EACH_MS = 40;
/** Moves the dialog up to make room for the host's advertisement. */
const WECHAT_LIFT = -86;

/** Asks how many of a cell's goods to sell, and shows their price. */
export class BackTipView extends BackTipViewUI {
  declare dataSource: { data: BackPackListData; disposeWays: number };
  sellNum = 1;

  override onAwake(): void {
    if (platform().isWechat) this.contentView.centerY = WECHAT_LIFT;
    fitContent(this, this.contentView);
    this.icon.skin = this.dataSource.data.iconUrl;
    this.onUpdateProgress();
    this.regCount(this.cut_btn, -1);
    this.regCount(this.add_btn, 1);
    this.regClick(this.btn_close, this.leave);
    bindShine(this, this.btn_Ok, this.onAccept);
    GameUtils.showDialog(this.contentView, 0);
    GameUtils.showDialog(this.btn_close, 1);
  }

  onUpdateProgress(): void {
    const [currency = 0, price = 0] = this.gains[0] ?? [];
    this.have.text = ` ${this.sellNum}`;
    this.priceIcon.skin = this.sellIcon.skin = ConfigMgr.instance.getGoodsImageUrlById(currency);
    this.price.text = `×${price}`;
    this.sell.text = `×${price * this.sellNum}`;
  }

  onChangeSellNum(step: number): void {
    this.sellNum = Math.max(1, Math.min(this.sellNum + step, this.dataSource.data.total));
    this.onUpdateProgress();
  }

  /** A tap changes the number by one. Holding the button keeps changing it. */
  private regCount(button: Image, step: number): void {
    let hasCounted = false;
    const count = () => {
      hasCounted = true;
      this.onChangeSellNum(step);
    };
    const countOn = () => timer.loop(EACH_MS, this, count);
    const stop = () => {
      timer.clear(this, countOn);
      timer.clear(this, count);
    };
    this.regClick(button, () => hasCounted || this.onChangeSellNum(step), TAP_MS);
    button.on(UIEvent.DOWN, this, () => {
      hasCounted = false;
      timer.once(HOLD_MS, this, countOn);
    });
    button.on(UIEvent.UP, this, stop);
    button.on(UIEvent.OUT, this, stop);
  }

  /** Takes the goods only if the popup that credits the money has opened. */
  onAccept(): void {
    const { propId } = this.dataSource.data;
    const arr = this.gains.map(([id = 0, price = 0]) => ({ num: price * this.sellNum, id }));
    if (UserData.instance.getprops(propId) >= this.sellNum && UIMgr.openUI(UIConfig.GetRewardView, { arr })) UserData.instance.reduceProp(propId, this.sellNum);
    this.leave();
  }

  private get gains(): readonly (readonly number[])[] {
    return this.dataSource.data.goodsCfg?.recycleGain ?? [];
  }
}
