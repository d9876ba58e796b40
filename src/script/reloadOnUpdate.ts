import { loader } from '../engine/assets/Loader.ts';
import { inputLock } from '../engine/core/inputLock.ts';
import { reloadPage } from '../engine/host/tabs.ts';
import { wallTimer } from '../engine/time/timer.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';

const LOOK_MS = 1000;
/** Delay before the next check, if a file was missing although there is no new version. */
const AGAIN_MS = 60_000;
/**
 * During these screens and during a match the page isn't reloaded. The fortune game only pays out at its end, and players
 * would never see the results and rewards that the others show.
 */
const UNINTERRUPTED = [UIConfig.CGView, UIConfig.FinishView, UIConfig.RankGetRewardView, UIConfig.DrawStartView, UIConfig.GetRewardView];

let isLooking = false;

/** Reloads the page when a new version of the game was published while it was open, because the old files no longer exist. */
export function reloadOnUpdate(manifestUrl: string): void {
  loader.onFileGone = () => void look(manifestUrl);
}

async function look(manifestUrl: string): Promise<void> {
  if (isLooking) return;
  isLooking = true;
  if (await loader.hasNewVersion(manifestUrl)) wallTimer.loop(LOOK_MS, look, reloadWhenPossible);
  else wallTimer.once(AGAIN_MS, look, () => (isLooking = false));
}

function reloadWhenPossible(): void {
  // Input is locked while a rewarded video is running.
  if (inputLock.isLocked || UIMgr.findUI(UIConfig.GameView)?.active || UNINTERRUPTED.some(screen => UIMgr.findUI(screen))) return;
  wallTimer.clearAll(look);
  reloadPage();
}
