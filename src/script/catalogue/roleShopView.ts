import { loader } from '../../engine/assets/Loader.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { roleShopViewUI } from '../../ui/view/roleShopViewUI.ts';
import { FIRST_MINION } from '../../world/entity/StateSystem.ts';
import { fitContent } from '../fitContent.ts';
import { playBack } from '../playBack.ts';
import { throughBlack } from '../throughBlack.ts';

const HIDERS = 1;
const HUNTERS = 2;
const TAP_MS = 100;
/** The background of the next screen, loaded ahead. */
const NEXT_ROOM = 'commercializeIV/role_bg_2.jpg';

/** The catalogue: hiders on one tab, hunters on the other. */
export class roleShopView extends roleShopViewUI {
  /** If it's a hunter's id, the hunters' tab opens first. */
  declare dataSource: { selectRoleId?: number } | undefined;
  lastBtnIndex = HIDERS;

  override onAwake(): void {
    fitContent(this, this.contentView);
    this.regClick(this.close_btn, this.onBack);
    this.regClick(this.tabBtn1, () => this.selectTab(HIDERS), TAP_MS);
    this.regClick(this.tabBtn2, () => this.selectTab(HUNTERS), TAP_MS);
    this.regEvent(EventName.ROLE_PANEL_ON_SELECT, rolecfg => UIMgr.openUI(UIConfig.RoleDataView, { rolecfg }));
    this.regEvent(EventName.REFRESH_PANEL_ITEMS, this.fillLists);
    UmengPlatform.trackEvent('outside', { outside_in: '3' });
    this.fillLists();
    const id = this.dataSource?.selectRoleId;
    if (id && !String(id).startsWith('1')) this.selectTab(HUNTERS);
    AndroidMgr.showWW();
    void loader.load(NEXT_ROOM);
  }

  selectTab(tab: number): void {
    if (tab === this.lastBtnIndex) return;
    this.lastBtnIndex = tab;
    this.roleList.visible = tab === HIDERS;
    this.monsterList.visible = tab === HUNTERS;
    this.tab1.skin = `commercializeIV/role_i_tab_hide_oneself_${tab === HIDERS ? 1 : 2}.png`;
    this.tab2.skin = `commercializeIV/role_i_tab_hunt_${tab === HUNTERS ? 1 : 2}.png`;
    this.fillLists();
  }

  private fillLists(): void {
    this.roleList.initView(ConfigMgr.instance.list(ConfigTables.role).filter(({ ifBeRole }) => ifBeRole));
    this.monsterList.initView(ConfigMgr.instance.list(ConfigTables.monster).filter(({ id }) => id < FIRST_MINION));
  }

  private onBack(): void {
    playBack();
    void throughBlack(() => this.leave());
  }
}
