import { GameManager } from '../match/GameManager.ts';
import { MapId } from '../services/config/MapId.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { throughBlack } from './throughBlack.ts';

/** From the title into the lobby, or into a new player's first night. The HUD lies beneath it from now on, asleep until a match wakes it. */
export async function enterHome(): Promise<void> {
  UIMgr.initDarkCutPageAni();
  await throughBlack(
    () => {
      // On a slow device the title is still zooming toward its door, and a dialog that was opened on it meanwhile would stay.
      UIMgr.closeUIWithoutAny(UIConfig.GameView);
      if (UserData.instance.isnoviciate) {
        UIMgr.openUI(UIConfig.GuideSelectRoleView);
        return;
      }
      openHud();
      const match = GameManager.instance;
      match.changePattern(GameConst.debug_instGameModeBoss ? PatternType.CatcherIII : PatternType.Normal);
      if (!GameConst.debug_instGame) {
        UIMgr.openUI(UIConfig.IndexView);
        return;
      }
      match.mapId = GameConst.debug_map_106 ? MapId.Forest : MapId.Castle;
      UIMgr.openUI(UIConfig.ResLoadView);
    },
    [190, 500],
    [200, 500],
  );
}

/** Once a run. */
export function openHud(): void {
  const view = UIMgr.openUI(UIConfig.GameView);
  if (!view) return;
  GameManager.instance.init(view);
  view.active = false;
}
