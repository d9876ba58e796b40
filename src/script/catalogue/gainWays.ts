import { GameManager } from '../../match/GameManager.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';

/** Leads from a character to where its skin is to be had. The catalogue closes only when that has opened. */
export function followGainWay(way: string): void {
  if (!GameManager.instance.JumpToUiView(way)) return;
  UIMgr.closeUI(UIConfig.RoleDataView);
  UIMgr.closeUI(UIConfig.roleShopView);
}
