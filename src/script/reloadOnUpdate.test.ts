import { expect, it, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { reloadPage } from '../engine/host/tabs.ts';
import { pass } from '../engine/testing.ts';
import { AndroidMgr } from '../services/AndroidMgr.ts';
import { changePlatform } from '../shell/platform/platform.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { openGame } from '../testing.ts';
import { reloadOnUpdate } from './reloadOnUpdate.ts';

vi.mock('../engine/host/tabs.ts', { spy: true });

it("after an update the page isn't reloaded during the fortune game, before the player has seen the prizes, or during a rewarded video", async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await openGame();
  vi.spyOn(loader, 'hasNewVersion').mockResolvedValue(true);
  reloadOnUpdate('version.json');
  UIMgr.openUI(UIConfig.DrawStartView);
  loader.onFileGone();
  await pass(3000);
  expect(reloadPage).not.toHaveBeenCalled();
  UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ id: 1, num: 5 }] });
  UIMgr.closeUI(UIConfig.DrawStartView);
  await pass(3000);
  expect(reloadPage).not.toHaveBeenCalled();
  let endVideo = (_isWatched: boolean): void => {};
  changePlatform({ playVideo: done => (endVideo = done) });
  AndroidMgr.playVideoAD(() => {});
  UIMgr.closeUI(UIConfig.GetRewardView);
  await pass(3000);
  expect(reloadPage).not.toHaveBeenCalled();
  endVideo(true);
  await pass(3000);
  expect(reloadPage).toHaveBeenCalledOnce();
});
