import { GameManager } from '../../match/GameManager.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { SHADOW_PASS } from '../../services/config/knownGoods.ts';
import { fitContent } from '../fitContent.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { itemPathTipViewUI } from '../../ui/item/itemPathTipViewUI.ts';
import { throughBlack } from '../throughBlack.ts';
import { bindBackButton } from './backButton.ts';

/** Shown when a hunter has no shadow pass: lists where to get one. */
export class itemPathTipView extends itemPathTipViewUI {
  private readonly goodsId = SHADOW_PASS;

  override onAwake(): void {
    fitContent(this, this.noneTips);
    this.initItemPath();
    bindBackButton(this, this.no, UIConfig.itemPathTipView);
  }

  private initItemPath(): void {
    const { goodsName = '', gainPathway = [], gainWayText = [] } = ConfigMgr.instance.getGoodsCfgById(this.goodsId) ?? {};
    this.itemdesc.text = `${goodsName}不足，可通过以下方式获得：`;
    this.pathList.show(gainPathway, (cell, screen, i) => {
      cell.itemName.text = gainWayText[i] ?? '';
      this.regClick(cell, () => this.JumptoUI(screen));
    });
  }

  /** Goes to another screen. If it can't be opened yet, nothing changes. */
  private JumptoUI(screen: string): void {
    void throughBlack(
      () => {
        if (!GameManager.instance.JumpToUiView(screen)) return;
        this.leave();
        UIMgr.closeUI(UIConfig.SelMapView);
      },
      { fadeIn: { ms: 100, delayMs: 0 }, fadeOut: { ms: 100 } },
    );
  }
}
