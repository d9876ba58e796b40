import { timer } from '../engine/time/timer.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { GameManager } from '../match/GameManager.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import type { SkinRoleRow } from '../services/config/rows/characters.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { UserData } from '../services/UserData.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { SelRoleViewUI } from '../ui/view/SelRoleViewUI.ts';
import { CarriedProps } from './choice/CarriedProps.ts';
import { changeRoleMsg } from './choice/changeRoleMsg.ts';
import { CharacterChoice, fillHead, type ChoiceScreen } from './choice/CharacterChoice.ts';
import { FigureSlot } from './choice/FigureSlot.ts';
import { FigureStage } from './choice/FigureStage.ts';
import { Wheel, wheelScale } from './choice/Wheel.ts';
import { SelectHeadIconItem, skinItem, type WheelEntry } from './item/headIconItems.ts';

const SKINS = 50;

/** The choice of a hider before a match, with its skin and the props to take along. */
export class SelRoleView extends SelRoleViewUI implements ChoiceScreen<SkinRoleRow> {
  readonly firstVisit = 'isHideModeFirst';
  readonly refusal = '暂未获得该英雄';
  readonly snapRange = 124;
  readonly choice = new CharacterChoice<SkinRoleRow>(this);
  readonly props = new CarriedProps(this, () => this.choice.showTrial());
  private skins!: Wheel<skinItem>;
  private skinCfgArr: WheelEntry<SkinRoleRow>[] = [];

  override onAwake(): void {
    this.touchBox.on(UIEvent.DOWN, this, () => this.props.HidePropBox());
    this.props.empty();
    timer.frameOnce(1, this, this.initView);
  }

  override onClosed(): void {
    this.choice.end();
  }

  /** Asks for confirmation if the player has props but takes none. */
  onStart(): void {
    if (!this.props.checkNeedTakeProp()) this.enterMatch();
    else UIMgr.openUI(UIConfig.TakePropTip, { fuc: isEntering => (isEntering ? this.enterMatch() : this.props.ShowPropBox()) });
  }

  onChosen({ roleID }: SkinRoleRow): void {
    const { orientIcon = '', orientText = '', skinID = [] } = ConfigMgr.instance.getRoleCfgById(roleID) ?? {};
    this.propertyIcon.skin = `commercializeiii/${orientIcon}`;
    this.propertytext.text = orientText;
    if (this.skinCfgArr[0]?.cfg.roleID !== roleID) this.updateFashionList(skinID);
  }

  onTried(): void {
    ServerApi.setAdTime();
  }

  onLeave(): void {
    this.skins.end();
  }

  private initView(): void {
    this.skins = new Wheel(this.skinpanle, {
      spacing: SKINS,
      x: this.skinpanle.width / 2,
      snapRange: SKINS,
      lay: (cell, distance) => cell.scale(wheelScale(distance, SKINS)),
      onSnap: index => this.choice.select(this.skinCfgArr[index]!.cfg),
    });
    this.openChoice();
    this.props.initPropList();
    this.props.updateSuitPropIcon();
    this.props.checkPropTip();
    AndroidMgr.setBannerVisible(false);
    const { entrance } = this.choice;
    entrance.bring(this.propBoxBg, 0, 500, 500);
    [this.propBox1, this.propBox2, this.propBox3].forEach((slot, i) => entrance.bring(slot, -129, 200 + i * 150, 500));
    this.skins.cells.forEach((cell, i) => entrance.bring(cell, 100, 300, 300 + i * 100));
  }

  private openChoice(): void {
    const stage3d = new FigureStage([-0.3, 1.3, 3.3], [-5, -5, 0]);
    // Above the picture of the floor, below everything that can be tapped.
    this.contentRoot.addChildAt(stage3d, 2);
    stage3d.layShadow(this.shadow, 0.9);
    const hider = {
      slot: new FigureSlot(stage3d.spRoot),
      urlOf: ({ id }: SkinRoleRow) => ConfigMgr.instance.getSkinModelUrl(id),
      make: ({ id }: SkinRoleRow) => GameManager.instance.mapMgr.createRoleBySkinId(id),
    };
    const rows = ConfigMgr.instance.list(ConfigTables.role);
    const heads = rows.filter(({ ifBeRole }) => ifBeRole).map(cfg => fillHead(new SelectHeadIconItem(), cfg, cfg.propertyText_profession));
    this.choice.open(stage3d, [hider], heads, UserData.instance.curSkin);
  }

  private updateFashionList(skinIds: readonly number[]): void {
    this.skinCfgArr = skinIds.map(id => ({ cfg: ConfigMgr.instance.getSkinRoleCfgById(id)!, icon: ConfigMgr.instance.getCountIconUrl(id) }));
    const cells = this.skinCfgArr.map(entry => {
      const cell = new skinItem();
      cell.refreshSkinItem(this.choice.skin, entry);
      return cell;
    });
    this.skins.fill(cells);
  }

  private enterMatch(): void {
    const match = GameManager.instance;
    match.updateRoleData(this.choice.skin);
    changeRoleMsg(match);
    this.choice.toMatch();
  }
}
