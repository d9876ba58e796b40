import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { MonsterRow, RoleRow } from '../../services/config/rows/characters.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { shopRoleListUI } from '../../ui/item/shopRoleListUI.ts';
import { bindShine } from '../bindShine.ts';

declare module '../../shell/events/EventName.ts' {
  interface EventPayloads {
    /** A card of the catalogue was tapped. */
    ROLE_PANEL_ON_SELECT: [character: RoleRow | MonsterRow];
  }
}

const TAP_MS = 100;
const TRACK = 110;
const GOLDEN_SCALE = 0.9;

type Cell = ReturnType<ShopList['itemList']['getCell']> & object;

const isRole = (id: number): boolean => String(id).startsWith('1');
const chipOf = (skinId: number): string => `${skinId}01`;
const priceOf = (chipId: string): number => ConfigMgr.instance.getSkinChipsById(chipId)?.exchangeNum ?? Infinity;
const picture = (file: string): string => `skinIconiii/${file}`;

/**
 * The skin that a card offers: one that the player has enough chips for, or else the character's first skin, or one with
 * some of its chips. Undefined if there is none: the card then shows the character as owned.
 */
function offeredSkin({ skinID }: RoleRow | MonsterRow): number | undefined {
  const user = UserData.instance;
  const missing = skinID.filter(id => !user.hasSkin(id));
  return missing.find(id => user.getprops(chipOf(id)) >= priceOf(chipOf(id))) ?? missing.find(id => id === skinID[0] || user.getprops(chipOf(id)) > 0);
}

/** The characters as cards. With chips the player buys a character's first skin, then the next ones. */
export class ShopList extends shopRoleListUI {
  initView(rows: readonly (RoleRow | MonsterRow)[]): void {
    this.itemList.show(rows, (cell, row) => this.onRenderHandler(cell, row));
  }

  /** Exchanges chips for a skin, if there are enough of them and the skin isn't owned yet. */
  OngetSKin(skinId: number, chipId: string): void {
    const user = UserData.instance;
    const price = priceOf(chipId);
    if (user.hasSkin(skinId)) return;
    if (user.getprops(chipId) < price) {
      UIMgr.showTips('碎片不足');
      return;
    }
    user.reduceProp(chipId, price);
    if (isRole(skinId)) user.addRoleSkin(skinId);
    else user.addMonsterSkin(skinId);
    UIMgr.openUI(UIConfig.GetRoleView, { id: skinId });
    EventMgr.instance.event(EventName.RED_POINT_REFRESH);
    this.itemList.refresh();
  }

  private onRenderHandler(cell: Cell, row: RoleRow | MonsterRow): void {
    const first = row.skinID[0]!;
    const isOwned = UserData.instance.hasSkin(first);
    const offered = offeredSkin(row);
    const skinId = offered ?? first;
    const isWhole = offered === undefined;
    const isLimited = offered === first && ConfigMgr.instance.getGoodsCfgById(first)?.ifLimit === 1;
    cell.itembg.skin = picture(`card_${isOwned ? 'golden' : isRole(skinId) ? 'blue' : 'red'}.png`);
    cell.itembg.scaleX = isOwned ? GOLDEN_SCALE : 1;
    cell.itemSkin.skin = picture(row.roleCardImg);
    cell.itemname.skin = picture(isOwned ? row.roleCardRedName : row.roleCardYellowName);
    cell.hasRoleicon.visible = isWhole;
    cell.fragment_lab.visible = !isWhole;
    cell.Limit.visible = cell.btn_toget.visible = isLimited;
    cell.btn_Ok.visible = !isWhole && !isLimited;
    this.showChips(cell, chipOf(skinId));
    bindShine(this, cell.btn_Ok, () => this.OngetSKin(skinId, chipOf(skinId)));
    bindShine(this, cell.btn_toget, () => UIMgr.showTips('当前拥有的该角色碎片不足'));
    GameUtils.addClick2(cell.getRoleInfo, () => EventMgr.instance.event(EventName.ROLE_PANEL_ON_SELECT, row), this, TAP_MS);
  }

  private showChips(cell: Cell, chipId: string): void {
    const held = UserData.instance.getprops(chipId);
    const price = ConfigMgr.instance.getSkinChipsById(chipId)?.exchangeNum ?? 0;
    cell.fragment_text.text = `${held}/${price}`;
    cell.pro.width = price > 0 ? Math.min(TRACK, (TRACK * held) / price) : 0;
    cell.pro.visible = held > 0;
  }
}
