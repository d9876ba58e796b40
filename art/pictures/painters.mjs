// Draws pictures in several browsers at once. Unchanged pictures come from the cache.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { launch, serve } from './browser.mjs';

const BROWSERS = Number(process.env.BROWSERS ?? 3); // Several browsers, because the pages of one browser share a process.

/** Returns the pictures whose cached version is up to date. */
export function stampsOf({ root, here, cache }) {
  const file = join(cache, 'stamps.json');
  const stamps = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  const kit = stampOfFolder(join(here, 'draw'));
  const stampOf = picture => digest([kit, JSON.stringify(picture), picture.render ? stampOfFile(join(root, 'art/.cache/renders', `${picture.render}.png`)) : '']);
  return {
    isFresh: picture => stamps[picture.path] === stampOf(picture) && existsSync(join(cache, picture.path)),
    keep: picture => (stamps[picture.path] = stampOf(picture)),
    save: () => writeFileSync(file, JSON.stringify(stamps)),
  };
}

/** Draws missing and outdated pictures. Returns the paths that failed. */
export async function draw(pictures, stamps, { root, cache }) {
  const todo = pictures.filter(picture => !stamps.isFresh(picture));
  if (todo.length === 0) return [];

  const failed = [];
  const queue = [...todo];
  const server = await serve(root);
  const browsers = await Promise.all(Array.from({ length: Math.min(BROWSERS, todo.length) }, launch));
  await Promise.all(
    browsers.map(async browser => {
      const page = await browser.newPage();
      page.on('pageerror', error => console.error(error.message));
      await page.goto(`${server.address}/art/pictures/page.html`);
      await page.waitForFunction(() => window.ready);
      for (let picture = queue.shift(); picture; picture = queue.shift()) {
        try {
          const png = await page.evaluate(path => window.drawPicture(path), picture.path);
          const file = join(cache, picture.path);
          mkdirSync(dirname(file), { recursive: true });
          writeFileSync(file, Buffer.from(png, 'base64'));
          stamps.keep(picture);
        } catch (error) {
          failed.push(picture.path);
          console.error(`${picture.path}: ${error.message.split('\n')[0]}`);
        }
      }
    }),
  );
  await Promise.all(browsers.map(browser => browser.close()));
  server.close();
  stamps.save();
  console.log(`Drew ${todo.length - failed.length} pictures, ${pictures.length - todo.length} were up to date.`);
  return failed;
}

function digest(parts) {
  return createHash('md5').update(parts.join('\n')).digest('hex');
}

function stampOfFile(file) {
  return existsSync(file) ? digest([readFileSync(file, 'base64')]) : '';
}

function stampOfFolder(folder) {
  const files = readdirSync(folder, { recursive: true }).map(name => join(folder, name));
  return digest(files.filter(file => statSync(file).isFile()).sort().map(stampOfFile));
}
