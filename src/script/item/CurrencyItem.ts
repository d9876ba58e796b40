import { SHADOW_PASS } from '../../services/config/knownGoods.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr, type PlainEventKey } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { CurrencyItemUI, DiamondBoxUI, GatePassUI, GoldBoxUI } from '../../ui/item/CurrencyItemUI.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'script/item/CurrencyItem': CurrencyItem;
    'script/component/GoldBox': GoldBox;
    'script/component/DiamondBox': DiamondBox;
    'script/component/GatePass': GatePass;
  }
}


/** Draws a counter now and at each change, for as long as it lives. */
function keepCurrent(counter: { onRefreshTxt(): void }, event: PlainEventKey): void {
  EventMgr.instance.on(event, counter, counter.onRefreshTxt);
  counter.onRefreshTxt();
}

export class GoldBox extends GoldBoxUI {
  override onAwake(): void {
    keepCurrent(this, EventName.RefreshGold);
  }
  onRefreshTxt(): void {
    this.gold_txt.text = String(UserData.instance.gold);
  }
  protected override onDestroy(): void {
    EventMgr.instance.offAllCaller(this);
  }
}

export class DiamondBox extends DiamondBoxUI {
  override onAwake(): void {
    keepCurrent(this, EventName.RefreshDiamond);
  }
  onRefreshTxt(): void {
    this.diamond_txt.text = String(UserData.instance.diamond);
  }
  protected override onDestroy(): void {
    EventMgr.instance.offAllCaller(this);
  }
}

export class GatePass extends GatePassUI {
  override onAwake(): void {
    keepCurrent(this, EventName.RefreshPass);
  }
  onRefreshTxt(): void {
    this.gold_txt.text = String(UserData.instance.getPropNum(SHADOW_PASS));
  }
  protected override onDestroy(): void {
    EventMgr.instance.offAllCaller(this);
  }
}

/** Coins, soul crystals and shadow passes. */
export class CurrencyItem extends CurrencyItemUI {
  override onAwake(): void {
    for (const counter of [this.goldBox, this.diamondBox, this.passBox]) this.regClick(counter, () => UIMgr.showTips('暂未开放，敬请期待！'));
  }
}
