import { expect, it, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { UserData } from '../services/UserData.ts';
import { openGame, receive } from '../testing.ts';
import { fetchNext } from './fetchAhead.ts';

it("the home screen is loaded if a known player's profile only arrives after the tap on the title", async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await openGame();
  const isThere = fetchNext();
  receive({ _isnoviciate: false });
  expect([UserData.instance.isnoviciate, await isThere, loader.isCompletelyLoaded('gameiii/home_bg.jpg')]).toEqual([false, true, true]);
});
