import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { UIMgr } from '../shell/UIMgr.ts';

/** Shows a rewarded video. If it fails or is stopped early, the player is told why and nothing else happens. */
export function watchFilm(onWatched: () => void): void {
  AndroidMgr.playVideoAD((isWatched, reason = '') => {
    if (!isWatched) {
      UIMgr.showTips(reason);
      return;
    }
    onWatched();
    ServerApi.setAdTime();
  });
}
