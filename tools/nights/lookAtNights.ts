import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import type { SeenNight } from '../../src/dev/seenNight.ts';
import { listenForTrouble, playGame } from '../playedGame.ts';
import { Finger } from '../rounds/Finger.ts';
import { Touches } from './Touches.ts';

declare const seenNight: SeenNight;

/** A browser's window, a phone, a tablet, and two phones that are wider. */
const WINDOWS = [[1334, 750], [667, 375], [1000, 750], [1750, 750], [844, 390]] as const;
const HEROES = 4;
const REACH_MS = 300_000;
const SETTLED_MS = 1500;

/** Saves the pictures of a run, numbered in their order. */
class Album {
  private count = 0;

  constructor(
    private readonly page: Page,
    private readonly folder: string,
  ) {}

  async add(name: string): Promise<void> {
    const number = String(++this.count).padStart(2, '0');
    await this.page.screenshot({ path: join(this.folder, `${number}-${name}.png`), timeout: REACH_MS });
  }

  async addSettled(name: string): Promise<void> {
    await this.page.waitForTimeout(SETTLED_MS);
    await this.add(name);
  }
}

/** Plays the tutorial for several new players, each on another device. Returns false if a page had errors. */
export async function lookAtNights(folder: string, seed: number, count: number): Promise<boolean> {
  const game = await playGame();
  let isQuiet = true;
  try {
    for (let night = seed; night < seed + count; night++) {
      const [width, height] = WINDOWS[night % WINDOWS.length]!;
      const device = await game.browser.newContext({ viewport: { width, height }, hasTouch: true, isMobile: true });
      const page = await device.newPage();
      const trouble = listenForTrouble(page);
      const pictures = join(folder, `${night}-${width}x${height}`);
      await mkdir(pictures, { recursive: true });
      await lookAtNight(page, game.address, new Album(page, pictures), night % HEROES);
      await device.close();
      for (const complaint of trouble) console.error(complaint);
      isQuiet &&= trouble.length === 0;
      console.log(pictures);
    }
  } finally {
    await game.close();
  }
  return isQuiet;
}

/** Plays the tutorial for one new player, from the notes before the title to the rewards at home. */
async function lookAtNight(page: Page, address: string, album: Album, hero: number): Promise<void> {
  const finger = new Finger(page);
  await page.goto(`${address}?look=`, { timeout: REACH_MS });
  await page.waitForSelector('html[data-places]', { state: 'attached', timeout: REACH_MS });
  await album.addSettled('notes');
  await finger.tap('closebetatest.no');
  await album.addSettled('title');
  await finger.tapTo('btn_enter', 'GuideSelectRoleView');
  await album.addSettled('choice');
  await finger.tap(`rb${hero + 1}`);
  await album.addSettled('chosen');
  await finger.tapTo('continue_btn', 'ResLoadView');
  await album.add('way');
  await finger.comes('GameView');
  await playNight(page, album);
  for (const popup of ['GetRoleView', 'GetRewardView']) {
    await finger.comes(popup);
    await album.addSettled(popup);
    await finger.tap('sure_btn');
  }
  await finger.comes('IndexView');
  await album.addSettled('home');
}

async function playNight(page: Page, album: Album): Promise<void> {
  const touches = new Touches(await page.context().newCDPSession(page));
  await page.evaluate(() => seenNight.begin());
  for (let isOver = false; !isOver; ) {
    const news = await page.evaluate(() => seenNight.goOn());
    for (const touch of news.touches) await touches.make(touch);
    if (news.toSee !== undefined) {
      await page.evaluate(() => seenNight.draw());
      await album.add(news.toSee);
    }
    ({ isOver } = news);
  }
  await page.evaluate(() => seenNight.end());
}
