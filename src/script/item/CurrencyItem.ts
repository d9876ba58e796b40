import { SHADOW_PASS } from '../../services/config/knownGoods.ts';
import { UserData } from '../../services/UserData.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { CurrencyItemUI, DiamondBoxUI, GatePassUI, GoldBoxUI } from '../../ui/item/CurrencyItemUI.ts';

export class GoldBox extends GoldBoxUI {
  override onAwake(): void {
    this.regEvent(EventName.RefreshGold, this.onRefreshTxt);
    this.onRefreshTxt();
  }
  onRefreshTxt(): void {
    this.gold_txt.text = String(UserData.instance.gold);
  }
}

export class DiamondBox extends DiamondBoxUI {
  override onAwake(): void {
    this.regEvent(EventName.RefreshDiamond, this.onRefreshTxt);
    this.onRefreshTxt();
  }
  onRefreshTxt(): void {
    this.diamond_txt.text = String(UserData.instance.diamond);
  }
}

export class GatePass extends GatePassUI {
  override onAwake(): void {
    this.regEvent(EventName.RefreshPass, this.onRefreshTxt);
    this.onRefreshTxt();
  }
  onRefreshTxt(): void {
    this.gold_txt.text = String(UserData.instance.getPropNum(SHADOW_PASS));
  }
}

/** The counters for coins, soul crystals and shadow passes. */
export class CurrencyItem extends CurrencyItemUI {
  override onAwake(): void {
    for (const counter of [this.goldBox, this.diamondBox, this.passBox]) this.regClick(counter, () => UIMgr.showTips('暂未开放，敬请期待！'));
  }
}
