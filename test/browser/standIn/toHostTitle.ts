import type { Page } from 'playwright-core';

/** The game's globals that the tests use. */
interface GameScope {
  UIMgr?: { topUI(): { btn_enter?: { visible: boolean }; closebetatest: { visible: boolean } } | undefined };
  UserData: { instance: { issurestartgame: boolean } };
}

declare const host: { scope?: GameScope };

const KNOWN = ['rounds', 'UIMgr', 'UserData', 'GameManager'];
const REACH_MS = 200_000;

/** Opens the game in a host's stand-in, goes to the title and closes the notes of the day. */
export async function toHostTitle(page: Page, address: string): Promise<void> {
  await page.goto(address);
  // The page's load event doesn't wait until the host exists.
  await page.waitForFunction(() => 'host' in window && host.scope?.UIMgr?.topUI()?.btn_enter?.visible, undefined, { timeout: REACH_MS });
  await page.evaluate(known => {
    const scope = host.scope!;
    scope.UserData.instance.issurestartgame = true;
    scope.UIMgr!.topUI()!.closebetatest.visible = false;
    for (const name of known) (window as unknown as Record<string, unknown>)[name] = (scope as unknown as Record<string, unknown>)[name];
  }, KNOWN);
}
