import type { Page } from 'playwright-core';
import type { Rounds } from '../../src/dev/rounds.ts';

declare const rounds: Rounds;
declare const UserData: { instance: { addProp(id: number, count: number): void } };

const REACH_MS = 120_000;
/** The goods that a hunter's match costs. */
export const SHADOW_PASS = 50;
/** He isn't new, and nobody has anything to tell him. */
const PLAYER = { isnoviciate: false, roleSkins: [100102], monsterSkins: [200102], is20230714first: false, canSign: false, isHideModeFirst: false, isBossModeFirst: false };

/** The title, past the notes of the day. */
export async function toTitle(page: Page, address: string): Promise<void> {
  await page.goto(`${address}?look=title`, { timeout: REACH_MS });
  await page.waitForSelector('html[data-look=reached]', { state: 'attached', timeout: REACH_MS });
}

/** Somebody who may hunt so often. In matches an AI plays for him. */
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
