import { AndroidMgr } from '../services/AndroidMgr.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { UIMgr } from '../shell/UIMgr.ts';

/** Shows a film that earns something. One that ends early, or never begins, says why, and changes nothing. */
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
