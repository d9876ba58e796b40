// node art/models/castle/view/shot.mjs <folder> [name…]: pictures of the castle from the places below, by software GL.
import { createServer } from 'node:http';
import { mkdirSync, readFile } from 'node:fs';
import { extname, join, resolve } from 'node:path';
import { chromium } from 'playwright-core';

/** The views, as parameters for `show` in castle.js. */
const PLACES = {
  hall: 'h=0,0,3.2,0',
  hall_back: 'h=2,0,22,180',
  hall_side: 'h=-11,0,8,60',
  stairs: 'h=-1.5,0,22.5,10',
  landing: 'h=0,4.07,33.6,180',
  gallery: 'h=-8,6.33,41,50',
  gallery_hall: 'h=0,6.33,39.4,180',
  arcade: 'h=-17.2,6.33,14,0',
  trophies: 'h=-19,6.33,6.4,265',
  nursery: 'h=19,6.33,6.4,95',
  library: 'h=-34,0,13.4,250',
  library_south: 'h=-38.5,0,17,165',
  balcony: 'h=-40,6.33,4,60',
  chapel: 'h=34,0,12.5,110',
  chapel_north: 'h=38,0,6.4,350',
  corridor: 'h=-17.5,0,15.5,270',
  passage: 'h=-36.2,0,24,0',
  cellar: 'h=-22,0,29,310',
  kitchen: 'h=22,0,29,50',
  crypt: 'h=-11.5,0,41,70',
  crypt_mid: 'h=0,0,41.6,10',
  study: 'h=-23,6.33,34.5,300',
  bedchamber: 'h=23,6.33,34.5,60',
  end: 'cam=0,6.4,10,0,4.9,14.6&glow',
};
const [, , folder = 'art/.work/shots', ...chosen] = process.argv;
const root = resolve(import.meta.dirname, '../../../..');
const kinds = { '.js': 'text/javascript', '.html': 'text/html', '.json': 'application/json', '.jpg': 'image/jpeg', '.png': 'image/png' };
const server = createServer((request, response) => {
  const path = decodeURIComponent(request.url.split('?')[0]);
  readFile(join(root, path), (error, data) => {
    response.writeHead(error ? 404 : 200, { 'content-type': kinds[extname(path)] ?? 'application/octet-stream' });
    response.end(data);
  });
});
await new Promise(done => server.listen(0, '127.0.0.1', done));
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
  args: ['--use-angle=swiftshader', '--use-gl=angle', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist', '--no-sandbox'],
});
const page = await browser.newPage({ viewport: { width: 1334, height: 750 } });
page.on('console', message => /GL Driver|GPU stall/.test(message.text()) || console.log(message.text()));
page.on('pageerror', error => console.log('error', error.message));
mkdirSync(folder, { recursive: true });
const all = Object.entries(PLACES).filter(([name]) => !chosen.length || chosen.includes(name));
const free = chosen.filter(word => word.includes('=')).map((query, i) => [`free${i}`, query]);
await page.goto(`http://127.0.0.1:${server.address().port}/art/models/castle/view/castle.html`, { timeout: 300000 });
await page.waitForFunction(() => window.show, null, { timeout: 300000 });
for (const [name, query] of [...all, ...free]) {
  console.log(name, await page.evaluate(words => window.show(words), query));
  await page.screenshot({ path: join(folder, `${name}.jpg`), type: 'jpeg', quality: 90 });
}
await browser.close();
server.close();
