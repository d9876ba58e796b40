import { GameManager } from '../match/GameManager.ts';
import { MapId } from '../services/config/MapId.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { throughBlack } from './throughBlack.ts';

/**
 * Goes from the title to the home screen, or to the tutorial for new players. Also opens the HUD, which stays inactive
 * below all screens until a match starts.
 */
export async function enterHome(): Promise<void> {
  UIMgr.initDarkCutPageAni();
  const isNew = UserData.instance.isnoviciate;
  await throughBlack(
    () => {
      // Closes all screens, including dialogs that were opened while the title was still zooming.
      UIMgr.closeUIWithoutAny(UIConfig.GameView);
      if (isNew) {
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
    // The tutorial's first screen lifts a black curtain of its own.
    isNew ? { fadeOut: { ms: 0, delayMs: 0 } } : { fadeIn: { ms: 190, delayMs: 500 }, fadeOut: { ms: 200, delayMs: 500 } },
  );
}

/** Opens the HUD. Called once per page load. */
export function openHud(): void {
  const view = UIMgr.openUI(UIConfig.GameView);
  if (!view) return;
  GameManager.instance.init(view);
  view.active = false;
}
