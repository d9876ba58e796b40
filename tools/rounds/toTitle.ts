import type { Page } from 'playwright-core';
import type { Rounds } from '../../src/dev/rounds.ts';
import { SHADOW_PASS } from '../../src/services/config/knownGoods.ts';

declare const rounds: Rounds;
declare const UserData: { instance: { addProp(id: number, count: number): void } };

const REACH_MS = 120_000;
/** The profile of a player who isn't new, and for whom no popups open. */
const PLAYER = { isnoviciate: false, roleSkins: [100102], monsterSkins: [200102], is20230714first: false, canSign: false, isHideModeFirst: false, isBossModeFirst: false };

/** Opens the title and closes the notes of the day. */
export async function toTitle(page: Page, address: string): Promise<void> {
  await page.goto(`${address}?look=title`, { timeout: REACH_MS });
  await page.waitForSelector('html[data-look=reached]', { state: 'attached', timeout: REACH_MS });
}

/** Sets the profile, with enough passes for this many hunter's matches. An AI plays the matches. */
export async function seatPlayer(page: Page, hunts: number): Promise<void> {
  await page.evaluate(
    ([player, pass, hunts]) => {
      Object.assign(UserData.instance, player);
      UserData.instance.addProp(pass, hunts);
      rounds.takeSeat();
    },
    [PLAYER, SHADOW_PASS, hunts] as const,
  );
}
