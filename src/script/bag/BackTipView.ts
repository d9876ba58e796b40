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

declare module '../../shell/UIConfig.ts' {
  interface Screens {
    'script/BackTipView': BackTipView;
  }
}

const TAP_MS = 100;
/** Room for the host's advertisement. */
const WECHAT_LIFT = -86;

/** How many of a cell's goods to sell, and what they bring. */
export class BackTipView extends BackTipViewUI {
  declare dataSource: { data: BackPackListData; disposeWays: number };
  sellNum = 1;

  override onAwake(): void {
    if (platform().isWechat) this.contentView.centerY = WECHAT_LIFT;
    fitContent(this, this.contentView);
    this.icon.skin = this.dataSource.data.iconUrl;
    this.onUpdateProgress();
    this.regClick(this.cut_btn, () => this.onChangeSellNum(-1), false, TAP_MS);
    this.regClick(this.add_btn, () => this.onChangeSellNum(1), false, TAP_MS);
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

  /** Goods and money change hands together, or neither does. */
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
