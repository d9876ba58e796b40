import { MapId } from '../services/config/MapId.ts';
import { UIConfig, type ViewEntry } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { canHunt } from './shadowPass.ts';

const SCREENS: Record<string, ViewEntry> = {
  RoleShopView: UIConfig.roleShopView,
  DrawMainView: UIConfig.DrawMainView,
  NickNameView: UIConfig.NickNameView,
  TaskMgrView: UIConfig.TaskMgrView,
  PanaceaView: UIConfig.PanaceaView,
  SignView: UIConfig.SignView,
};

interface Start {
  mapId: number;
  changePattern(type: PatternType): void;
}

/** Opens the screen that a task or an item names as its source. Returns false if there is no such screen. */
export function jumpToView(match: Start, name: string, arg?: number): boolean {
  switch (name) {
    case 'SelRoleView':
      return toMatch(match, PatternType.Normal);
    case 'SelMonstView':
    case 'SelMonsterView':
      if (canHunt()) return toMatch(match, PatternType.CatcherIII);
      UIMgr.showTips('未拥有暗影通行证');
      return false;
    case 'roleShopView':
      UIMgr.openUI(UIConfig.roleShopView, { selectRoleId: arg });
      return true;
  }
  const screen = SCREENS[name];
  if (screen) UIMgr.openUI(screen);
  else UIMgr.showTips('暂未开放');
  return screen !== undefined;
}

function toMatch(match: Start, pattern: PatternType): boolean {
  match.mapId = MapId.Castle;
  match.changePattern(pattern);
  UIMgr.openUI(UIConfig.ResLoadView);
  return true;
}
