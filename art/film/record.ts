import { spawn } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { once } from 'node:events';
import { playGame } from '../../tools/playedGame.ts';

const OUT = 'public/cg/house.mp4';
const MUSIC = 'public/bgmCDN/bgmTheme.mp3';
const SIZE = { width: 960, height: 540 };
const FRAMES_A_SECOND = 25;

/** Runs in the page. After `hold`, frames are only drawn on request. */
const STEPPED = `{
  const soon = window.requestAnimationFrame.bind(window);
  let isHeld = false, waiting = () => {}, now = 0;
  window.requestAnimationFrame = callback => (isHeld ? ((waiting = callback), 0) : soon(time => { now = time; callback(time); }));
  window.hold = () => (isHeld = true);
  window.frame = ms => waiting((now += ms));
}`;

/** Records a video of the game frame by frame, and adds the game's music. */
const game = await playGame();
const page = await game.browser.newPage({ viewport: SIZE });
await page.addInitScript(STEPPED);
await page.goto(`${game.address}?look=film`);
await page.waitForFunction(() => document.documentElement.dataset['film'] === 'ready', undefined, { timeout: 120_000 });
await page.evaluate('hold()');

mkdirSync('public/cg', { recursive: true });
const film = spawn('ffmpeg', [
  ...['-y', '-loglevel', 'error', '-f', 'image2pipe', '-c:v', 'mjpeg', '-framerate', `${FRAMES_A_SECOND}`, '-i', '-', '-i', MUSIC],
  ...['-c:v', 'libx264', '-crf', '25', '-preset', 'slow', '-pix_fmt', 'yuv420p', '-c:a', 'aac', '-b:a', '80k', '-shortest', '-movflags', '+faststart', OUT],
], { stdio: ['pipe', 'inherit', 'inherit'] });
const isOver = () => page.evaluate(() => document.documentElement.dataset['film'] === 'over');
while (!(await isOver())) {
  await page.evaluate(`frame(${1000 / FRAMES_A_SECOND})`);
  film.stdin.write(await page.screenshot({ type: 'jpeg', quality: 95 }));
}
film.stdin.end();
await once(film, 'close');
await game.close();
process.exit();
