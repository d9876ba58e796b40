import { GameManager } from '../../match/GameManager.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { BackPackViewUI } from '../../ui/view/BackPackViewUI.ts';
import { bindShine } from '../bindShine.ts';
import { dragText } from '../dragText.ts';
import { fitBesideNotch } from '../fitContent.ts';
import { playBack } from '../playBack.ts';
import { throughBlack } from '../throughBlack.ts';
import { ItemOperation, type BackPackListData } from './BackPackListData.ts';
import { packBag } from './packBag.ts';

const TAP_MS = 100;
const NOTCH = 50;
const WAY = 112;
const WAY_GAP = 10;

type Cell = ReturnType<BackPackView['propList']['getCell']> & object;

/** The backpack: tabs, a grid of cells, and the details of the selected cell. */
export class BackPackView extends BackPackViewUI {
  /** The group that the chosen tab shows; 0: all. */
  currentBackPackSort = 0;
  checkBPData?: BackPackListData;
  private readonly tabs = [
    { sort: 0, box: this.allbtnbox, floor: this.floor1, picture: this.attribute, name: 'all' },
    { sort: 200, box: this.cardbtnbox, floor: this.floor2, picture: this.cardbtn, name: 'prop' },
    { sort: 300, box: this.propbtnbox, floor: this.floor3, picture: this.propbtn, name: 'role' },
  ];

  override onAwake(): void {
    fitBesideNotch(this, this.contentView, NOTCH);
    this.onShowProp();
    AndroidMgr.showWW();
    this.addEvent();
    UmengPlatform.trackEvent('outside', { outside_in: '4' });
  }

  addEvent(): void {
    for (const { sort, box } of this.tabs) this.regClick(box, () => this.selTab(sort), TAP_MS);
    bindShine(this, this.get_btn, this.onGetBtn);
    bindShine(this, this.sellBtn, this.onSellBtn);
    this.regClick(this.back_btn, this.onBack);
    dragText(this.usewayLabel);
  }

  selTab(sort: number): void {
    if (sort === this.currentBackPackSort) return;
    this.currentBackPackSort = sort;
    for (const { sort: own, floor, picture, name } of this.tabs) {
      floor.visible = own === sort;
      picture.skin = `commercializeIV/warehouse_${name}_${own === sort ? 1 : 2}.png`;
    }
    this.onShowProp();
  }

  /** Fills the cells again. The selection is kept if the same goods are still in the same cell. */
  onShowProp(): void {
    const cells = packBag(this.currentBackPackSort);
    const { checkBPData: chosen } = this;
    const same = chosen && cells[chosen.index];
    const first = cells[0]!.isEmpty ? undefined : cells[0];
    this.checkBPData = same && !same.isEmpty && same.propId === chosen.propId ? same : first;
    this.propList.show(cells, (cell, data) => this.renderPropList(cell, data));
    this.updateDetail();
  }

  onGetBtn(): void {
    const [screen] = this.checkBPData?.goodsCfg?.jumpToUI ?? [];
    if (!screen) UIMgr.showTips('该物品暂不可在背包使用');
    else if (GameManager.instance.JumpToUiView(screen)) this.leave();
  }

  onSellBtn(): void {
    const { checkBPData: data } = this;
    if (!data?.goodsCfg?.ifSell) UIMgr.showTips('该物品暂不可售卖');
    else UIMgr.openUI(UIConfig.BackTipView, { data, disposeWays: ItemOperation.Sell })?.setCloseCall(this.onShowProp, this);
  }

  onBack(): void {
    playBack();
    void throughBlack(() => this.leave());
  }

  private renderPropList(cell: Cell, data: BackPackListData): void {
    const { checkBPData: chosen } = this;
    cell.frame.visible = !data.isEmpty && chosen?.propId === data.propId && chosen.index === data.index;
    cell.noselect.visible = data.isEmpty;
    cell.bg.visible = cell.propNum.visible = !data.isEmpty;
    cell.propIcon.skin = data.iconUrl;
    cell.propNum.text = String(data.total);
    cell.offAll();
    if (!data.isEmpty) GameUtils.addClick2(cell, () => this.onPropClick(data), this);
  }

  private onPropClick(data: BackPackListData): void {
    this.checkBPData = data;
    this.updateDetail();
    this.propList.refresh();
  }

  private updateDetail(): void {
    const { checkBPData: data } = this;
    this.detail_box.visible = data !== undefined;
    this.propnull.visible = data === undefined;
    if (!data?.goodsCfg) return;
    const { goodsName, goodsDescription, gainPathway, gainWaySignImg } = data.goodsCfg;
    this.propIcon.skin = data.iconUrl;
    this.propName.text = goodsName;
    this.haveNum.text = String(data.total);
    this.usewayLabel.text = `  ${goodsDescription}`;
    this.accessList.width = gainPathway.length * (WAY + WAY_GAP) - WAY_GAP;
    this.accessList.show(gainPathway, (cell, way, i) => {
      cell.accessbg.skin = `commercializeIV/${gainWaySignImg[i]}`;
      GameUtils.addClick2(cell, () => this.onAccessClick(way, data), this);
    });
  }

  private onAccessClick(way: string, { propId }: BackPackListData): void {
    if (GameManager.instance.JumpToUiView(way, this.onShowProp, this, Math.floor(propId / 100))) this.leave();
  }
}
