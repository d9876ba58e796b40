import { timer } from '../engine/time/timer.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { GameManager } from '../match/GameManager.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { RoleRow, SkinMonsterRow, SkinRoleRow } from '../services/config/rows/characters.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { SelRoleViewUI } from '../ui/view/SelRoleViewUI.ts';
import { CarriedProps } from './choice/CarriedProps.ts';
import { changeRoleMsg } from './choice/changeRoleMsg.ts';
import { Entrance } from './choice/Entrance.ts';
import { FigurePreview } from './choice/FigurePreview.ts';
import { FigureSlot } from './choice/FigureSlot.ts';
import { FigureStage } from './choice/FigureStage.ts';
import { showName } from './choice/showName.ts';
import { showSkill } from './choice/showSkill.ts';
import { canWear, showTrial, tryForVideo } from './choice/SkinTrial.ts';
import { Wheel } from './choice/Wheel.ts';
import { fetchOpponents } from './fetchAhead.ts';
import { SelectHeadIconItem, skinItem, type WheelEntry } from './item/headIconItems.ts';
import { throughBlack } from './throughBlack.ts';

declare module '../shell/UIConfig.ts' {
  interface Screens {
    'script/SelRoleView': SelRoleView;
  }
}
declare module '../shell/events/EventName.ts' {
  interface EventPayloads {
    ROLE_SKIN_PANEL_ON_SELECT: [chosen: { cfg: SkinRoleRow | SkinMonsterRow }];
  }
}

const HEADS = 124;
const SKINS = 50;
/** As the middle of the wheel comes nearer, a cell grows to its full size. */
const FAR_SCALE = 0.8;
/** So near, a head tells its name. */
const NAMED = HEADS / 2;
const REFRESH_MS = 1000;
const ENTRANCE_MS = 1200;
const FADE_OUT = [200, 300] as const;

/** Before a match as a hider: who the player is, what he wears, and what he takes along. */
export class SelRoleView extends SelRoleViewUI {
  curSkinCfg!: SkinRoleRow;
  private roles: RoleRow[] = [];
  private stage3d!: FigureStage;
  private preview!: FigurePreview<SkinRoleRow>;
  private heads!: Wheel<SelectHeadIconItem>;
  private skins!: Wheel<skinItem>;
  private skinCfgArr: WheelEntry<SkinRoleRow>[] = [];
  private readonly entrance = new Entrance();
  readonly props = new CarriedProps(this, () => this.refreshCurRoleTryState());
  /** The player leaves, forward or back: nothing else counts any more. */
  private isToNext = false;

  override onAwake(): void {
    this.addEvent();
    this.props.empty();
    timer.frameOnce(1, this, this.initView);
  }

  override onClosed(): void {
    this.entrance.end();
    this.preview?.clear();
  }

  private addEvent(): void {
    this.regClick(this.aniMask, this.resetAni);
    this.touchBox.on(UIEvent.DOWN, this, () => this.props.HidePropBox());
    this.btn_try.on(UIEvent.DOWN, this, UIMgr.ButtonSaoGuangAni, [this.btn_try, this.SeeVideo, null, true]);
    this.start_btn.on(UIEvent.DOWN, this, UIMgr.ButtonSaoGuangAni, [this.start_btn, this.onStartGame, null, false]);
    this.regClick(this.close_btn, this.onQuit);
    this.regEvent(EventName.ROLE_SKIN_PANEL_ON_SELECT, ({ cfg }) => this.onSelSkin(cfg as SkinRoleRow));
    this.skillbox.on(UIEvent.CLICK, this, this.tellGuide);
  }

  private initView(): void {
    this.initScene3D();
    this.initList();
    this.props.initPropList();
    this.props.updateSuitPropIcon();
    this.props.checkPropTip();
    AndroidMgr.setBannerVisible(false);
    timer.loop(REFRESH_MS, this, this.refreshCurRoleTryState);
    this.aniMove();
    void fetchOpponents();
  }

  private initScene3D(): void {
    this.stage3d = new FigureStage([-0.3, 1.3, 3.3], [-5, -5, 0]);
    // Before what is painted under the figure, behind all that can be pressed.
    this.contentRoot.addChildAt(this.stage3d, 2);
    this.stage3d.layShadow(this.shadow, 0.9);
    this.stage3d.turnWith(this.touchBox);
    const actor = {
      slot: new FigureSlot(this.stage3d.spRoot),
      urlOf: ({ id }: SkinRoleRow) => ConfigMgr.instance.getSkinModelUrl(id),
      make: ({ id }: SkinRoleRow) => GameManager.instance.mapMgr.createRoleBySkinId(id),
    };
    this.preview = new FigurePreview(this.stage3d, this, [actor], ({ name, skinName }) => showName(this, name, skinName));
  }

  // ---- The wheels

  private initList(): void {
    const roles = Object.values(ConfigMgr.instance.getRoleCfg() ?? {}).sort((a, b) => a.id - b.id);
    this.roles = roles.filter(({ ifBeRole }) => ifBeRole);
    this.heads = new Wheel(this.headIconPanel, {
      spacing: HEADS,
      x: 73,
      snapMs: distance => (1 - distance / HEADS) * 50,
      lay: (cell, distance) => {
        const nearness = Math.max(0, 1 - distance / HEADS);
        cell.scale(FAR_SCALE + nearness * (1 - FAR_SCALE));
        cell.namebox.visible = distance < NAMED;
      },
      onNearest: index => this.onSkinClick(index),
      onPress: () => (this.btn_try.mouseEnabled = false),
      onSnap: () => (this.btn_try.mouseEnabled = true),
    });
    this.skins = new Wheel(this.skinpanle, {
      spacing: SKINS,
      x: this.skinpanle.width / 2,
      snapMs: distance => (1 - distance / SKINS) * 50,
      lay: (cell, distance) => cell.scale(FAR_SCALE + Math.max(0, 1 - distance / SKINS) * (1 - FAR_SCALE)),
      onSnap: index => this.select(this.skinCfgArr[index]!.cfg),
    });
    const start = this.roles.findIndex(({ skinID }) => skinID[0] === UserData.instance.curSkin);
    this.heads.fill(this.roles.map((cfg, index) => this.makeHead(cfg, index)), Math.max(0, start));
  }

  private makeHead(cfg: RoleRow, index: number): SelectHeadIconItem {
    const cell = new SelectHeadIconItem();
    cell.dataSource = { cfg, icon: ConfigMgr.instance.getPlayerRoleHeadIconById(cfg.id) };
    cell.index = index;
    cell.skinname.text = cfg.propertyText_profession;
    cell.refresh();
    return cell;
  }

  /** Whoever is in the middle is chosen, while the wheel still turns. */
  private onSkinClick(index: number): void {
    for (const cell of this.heads.cells) cell.switch_select(index);
    const role = this.roles[index]!;
    this.select(ConfigMgr.instance.getSkinRoleCfgById(role.skinID[0]!)!);
    this.updateFashionList(role);
  }

  private updateFashionList({ skinID }: RoleRow): void {
    this.skinCfgArr = skinID.map(id => ({ cfg: ConfigMgr.instance.getSkinRoleCfgById(id)!, icon: ConfigMgr.instance.getCountIconUrl(id) }));
    const cells = this.skinCfgArr.map(entry => {
      const cell = new skinItem();
      cell.refreshSkinItem(this.curSkinCfg, entry);
      return cell;
    });
    this.skins.fill(cells);
  }

  private select(cfg: SkinRoleRow): void {
    EventMgr.instance.event(EventName.ROLE_SKIN_PANEL_ON_SELECT, { cfg });
  }

  private onSelSkin(skin: SkinRoleRow): void {
    if (skin === this.curSkinCfg) return;
    this.curSkinCfg = skin;
    this.preview.show(skin);
    this.refreshCurRoleTryState();
  }

  // ---- What the choice means

  private refreshCurRoleTryState(): void {
    const skin = this.curSkinCfg;
    showTrial(this, skin);
    showSkill(this, skin.SpecialSkill[0]);
    const { orientIcon = '', orientText = '' } = ConfigMgr.instance.getRoleCfgById(skin.roleID) ?? {};
    this.propertyIcon.skin = `commercializeiii/${orientIcon}`;
    this.propertytext.text = orientText;
  }

  private SeeVideo(): void {
    tryForVideo(this, this.curSkinCfg.id, isWatched => {
      if (isWatched) ServerApi.setAdTime();
      if (!this.destroyed) this.refreshCurRoleTryState();
    });
  }

  // ---- The way on, and back

  private onStartGame(): void {
    if (this.isToNext) return;
    const skin = this.curSkinCfg;
    SoundMgr.instance.playSoundByName('promptEnter');
    UserData.instance.setNowSp(skin);
    UserData.instance.NowTryID = skin.id;
    UserData.instance.NowTryOutRewardNum = skin.adTryOutRewardNum;
    if (!canWear(skin.id)) {
      UIMgr.showTips('暂未获得该英雄');
      return;
    }
    if (!this.props.checkNeedTakeProp()) {
      this.enterMatch();
      return;
    }
    UIMgr.openUI(UIConfig.TakePropTip, { fuc: isEntering => (isEntering ? this.enterMatch() : this.props.ShowPropBox()) });
  }

  private enterMatch(): void {
    if (this.isToNext) return;
    this.stopInput();
    const match = GameManager.instance;
    match.updateRoleData(this.curSkinCfg);
    changeRoleMsg(match);
    void throughBlack(
      () => {
        this.leave();
        UIMgr.openUI(UIConfig.MatchView);
        UIMgr.closeUI(UIConfig.IndexView);
      },
      [300, 100],
      FADE_OUT,
    );
  }

  private onQuit(): void {
    if (this.isToNext) return;
    GameUtils.StopPlayclicksound = true;
    SoundMgr.instance.playSoundByName('clickBack');
    this.stopInput();
    void throughBlack(
      () => {
        this.leave();
        UIMgr.openUI(UIConfig.SelMapView);
      },
      [300, 100],
      FADE_OUT,
    );
  }

  private stopInput(): void {
    this.isToNext = true;
    this.preview.end();
    this.heads.end();
    this.skins.end();
    for (const button of [this.close_btn, this.start_btn, this.touchBox]) button.mouseEnabled = false;
    AndroidMgr.setBannerVisible(false);
  }

  // ---- How the screen opens

  private aniMove(): void {
    const { entrance } = this;
    entrance.bring(this.nameMask, -212, 300, 500);
    [this.propBox1, this.propBox2, this.propBox3].forEach((slot, i) => entrance.bring(slot, -129, 200 + i * 150, 500));
    const middle = this.heads.cells.findIndex(({ img_selected }) => img_selected.visible);
    this.heads.cells.slice(Math.max(0, middle - 2), middle + 3).forEach((cell, i) => entrance.bring(cell, 200, 300, 300 + i * 100));
    this.skins.cells.forEach((cell, i) => entrance.bring(cell, 100, 300, 300 + i * 100));
    timer.once(ENTRANCE_MS, this, this.resetAni);
  }

  private resetAni(): void {
    if (!this.aniMask.visible) return;
    this.entrance.end();
    this.aniMask.visible = false;
    if (UserData.instance.isHideModeFirst) UIMgr.openUI(UIConfig.GuidePropView, { isboss: false });
  }

  /** The guide's first step is a look at the skill. */
  private tellGuide(): void {
    if (!UserData.instance.isHideModeFirst || !UIMgr.findUI(UIConfig.GuidePropView)) return;
    this.skillbox.off(UIEvent.CLICK, this, this.tellGuide);
    EventMgr.instance.event(EventName.GuideProp);
  }
}
