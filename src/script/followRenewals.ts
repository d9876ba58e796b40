import { loader } from '../engine/assets/Loader.ts';
import { reloadPage } from '../engine/host/tabs.ts';
import { wallTimer } from '../engine/time/timer.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';

const LOOK_MS = 1000;
/** A file that was never there isn't asked after all the time. */
const AGAIN_MS = 60_000;
/** Whoever is in a match, or reads what it came to, goes on first. */
const OF_MATCHES = [UIConfig.CGView, UIConfig.FinishView, UIConfig.RankGetRewardView];

let isLooking = false;

/** The game was renewed while this page was open, and files that it knows are gone: it begins anew, with the new ones. */
export function followRenewals(manifestUrl: string): void {
  loader.onGone = () => void look(manifestUrl);
}

async function look(manifestUrl: string): Promise<void> {
  if (isLooking) return;
  isLooking = true;
  if (await loader.isRenewed(manifestUrl)) wallTimer.loop(LOOK_MS, look, beginAnew);
  else wallTimer.once(AGAIN_MS, look, () => (isLooking = false));
}

function beginAnew(): void {
  if (UIMgr.findUI(UIConfig.GameView)?.active || OF_MATCHES.some(screen => UIMgr.findUI(screen))) return;
  wallTimer.clearAll(look);
  reloadPage();
}
