import type { Page } from 'playwright-core';
import type { Rounds } from '../../src/dev/rounds.ts';

declare const rounds: Rounds;

/** On a busy machine a single frame may take seconds. */
const REACH_MS = 300_000;
const LOOK_MS = 50;
/** After this time without a reaction it taps again, as players do. */
const AGAIN_MS = 4000;

/** Operates the game in a page, by touch only. */
export class Finger {
  constructor(private readonly page: Page) {}

  screen(): Promise<string | undefined> {
    return this.page.evaluate(() => rounds.screen);
  }

  private async obstacles(): Promise<string> {
    return (await this.page.evaluate(() => rounds.obstacles)).join(' ');
  }

  /** Waits until a part of the top screen can be pressed, and taps it. */
  async tap(button: string): Promise<void> {
    const spot = await this.page.waitForFunction(name => rounds.find(name), button, { timeout: REACH_MS, polling: LOOK_MS });
    const { x, y } = (await spot.jsonValue())!;
    await this.page.touchscreen.tap(x, y);
  }

  /** Taps the button until this screen is on top. Other screens may come and go in between. */
  async tapTo(button: string, screen: string): Promise<void> {
    const from = await this.screen();
    const deadline = Date.now() + REACH_MS;
    while ((await this.screen()) !== screen) {
      if (Date.now() > deadline) throw new Error(`"${button}" led from ${from} to ${await this.screen()} instead of ${screen}. ${await this.obstacles()}`);
      const spot = await this.page.evaluate(([name, from]) => (rounds.screen === from ? rounds.find(name!) : undefined), [button, from]);
      if (spot) await this.page.touchscreen.tap(spot.x, spot.y);
      await this.comes(screen, spot ? AGAIN_MS : LOOK_MS);
    }
  }

  async comes(screen: string, withinMs = REACH_MS): Promise<boolean> {
    const isThere = this.page.waitForFunction(name => rounds.screen === name, screen, { timeout: withinMs, polling: LOOK_MS });
    return isThere.then(() => true, () => false);
  }
}
