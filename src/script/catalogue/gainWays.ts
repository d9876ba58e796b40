import { GameManager } from '../../match/GameManager.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';

/** Opens the screen where a skin can be got. The catalogue closes only if that screen has opened. */
export function followGainWay(way: string): void {
  if (!GameManager.instance.JumpToUiView(way)) return;
  UIMgr.closeUI(UIConfig.RoleDataView);
  UIMgr.closeUI(UIConfig.roleShopView);
}
