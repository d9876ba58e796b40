import { parseArgs } from 'node:util';
import type { Page } from 'playwright-core';
import { contactSheet } from './contactSheet.ts';
import { listenForTrouble, playGame } from './playedGame.ts';

const USAGE = `npm run look -- <place …> [options]    Saves a screenshot of each place in the game. Without a place it lists them all.
  --out file.png      output file (default look.png; with several places look-<place>.png)
  --size 1334x750     the window's size
  --wait 1000         milliseconds between reaching the place and the picture
  --keys w:500,Space  keys to press, each with milliseconds to hold it
  --taps 667,400;10,10  points to tap, in window coordinates
  --clip run@400,…    hiders, hunters: their clips, stopped after this many milliseconds
  --turn 90           hiders, hunters: their rotation in degrees; skill: the camera's rotation around the figure
  --who r_1006_1,…    hiders, hunters: only these models
  --id 30204,201      skill: their ids; --wait is game time then
  --rich              home and lobby screens: with the longest names and largest numbers
  --no-build          uses the last result of \`npm run build\`

npm run look -- pictures [--folder gameiii]    Shows all 2D pictures with their names, on several sheets.`;

/** Time to reach a place. Some moments come late in a match, and the machine may be busy. */
const REACH_MS = 300_000;
const PICTURES_MS = 20_000;
const FRAMES = 4;
/** Endings of places that go through a whole map and report what they found. */
const ROUND = /-(round|costs|dearest)$/;
const ROUND_MS = 1_500_000;
const ROUND_SIZE = '667x375';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string', default: 'look.png' },
    size: { type: 'string' },
    wait: { type: 'string' },
    keys: { type: 'string', default: '' },
    taps: { type: 'string', default: '' },
    folder: { type: 'string' },
    clip: { type: 'string', default: '' },
    turn: { type: 'string', default: '' },
    who: { type: 'string', default: '' },
    id: { type: 'string', default: '' },
    rich: { type: 'boolean', default: false },
    build: { type: 'boolean', default: true },
    help: { type: 'boolean', default: false },
  },
  allowNegative: true,
});

async function act(page: Page): Promise<void> {
  for (const tap of values.taps.split(';').filter(Boolean)) {
    const [x = 0, y = 0] = tap.split(',').map(Number);
    await page.mouse.click(x, y);
    await page.waitForTimeout(400);
  }
  for (const stroke of values.keys.split(',').filter(Boolean)) {
    const [key = '', ms = '100'] = stroke.split(':');
    await page.keyboard.down(key);
    await page.waitForTimeout(Number(ms));
    await page.keyboard.up(key);
  }
}

/** Waits until all pictures are loaded and drawn. On a busy machine a single frame may take a second. */
async function settle(page: Page): Promise<void> {
  await page.waitForFunction('isPainted()', undefined, { timeout: PICTURES_MS }).catch(() => {});
  await page.evaluate(async frames => {
    for (let i = 0; i < frames; i++) await new Promise(requestAnimationFrame);
  }, FRAMES);
}

/** Takes the picture of a place. Returns the number of errors in the page. */
async function look(page: Page, address: string, place: string, id: string): Promise<number> {
  const complaints = listenForTrouble(page);
  const { clip, turn, who, rich, wait = '' } = values;
  await page.goto(`${address}?${new URLSearchParams({ look: place, clip, turn, who, id, wait, ...(rich && { rich: '' }) }).toString()}`, { timeout: REACH_MS });
  const seen = () => page.evaluate(() => ({ ...document.documentElement.dataset }));
  await page.waitForFunction(() => 'places' in document.documentElement.dataset, undefined, { timeout: REACH_MS });
  const names = (await seen())['places']!.split(' ');
  if (!names.includes(place)) {
    if (place) console.error(`There is no place "${place}".`);
    console.log(names.join('\n'));
    return place ? 1 : 0;
  }
  await page.waitForFunction(() => 'look' in document.documentElement.dataset, undefined, { timeout: ROUND.test(place) ? ROUND_MS : REACH_MS }).catch(() => complaints.push("The place wasn't reached in time."));
  const { told } = await seen();
  if (told) console.log(told);
  await settle(page);
  await act(page);
  await page.waitForTimeout(Number(wait || 1000));
  const out = positionals.length > 1 || values.id.includes(',') ? values.out.replace(/(\.\w+)?$/, `-${place}${id}$1`) : values.out;
  await page.screenshot({ path: out, timeout: REACH_MS });
  for (const complaint of complaints) console.error(complaint);
  console.log(`${place}: ${out}`);
  return complaints.length;
}

if (values.help) {
  console.log(USAGE);
} else if (positionals[0] === 'pictures') {
  console.log((await contactSheet(values.out, values.folder)).join('\n'));
} else {
  const game = await playGame(values.build ? undefined : 'dist');
  try {
    const views = (positionals.length > 0 ? positionals : ['']).flatMap(place => values.id.split(',').map(id => ({ place, id })));
    for (const { place, id } of views) {
      const [width = 1334, height = 750] = (values.size ?? (ROUND.test(place) ? ROUND_SIZE : '')).split('x').filter(Boolean).map(Number);
      const page = await game.browser.newPage({ viewport: { width, height } });
      if ((await look(page, game.address, place, id)) > 0) process.exitCode = 1;
      await page.close();
    }
  } finally {
    await game.close();
  }
}
