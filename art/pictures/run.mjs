// npm run art -- pictures [name or pattern]   draws the pictures of the lists and packs them for the game.
// npm run art -- pictures scenes [name …] renders the painted backgrounds and heads first (Blender, takes minutes).
import { existsSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { pictures } from './lists/all.js';
import { draw, stampsOf } from './painters.mjs';
import { render } from './renders.mjs';
import { neighboursOf, ship } from './ship.mjs';

const here = dirname(fileURLToPath(import.meta.url));
const root = join(here, '../..');
const cache = join(root, 'art/.cache/pictures');

export async function run([pattern = '', ...names]) {
  if (pattern === 'scenes') {
    const usesOne = picture => picture.render && (names.length === 0 || names.some(name => picture.render.includes(name)));
    return render(names, pictures, { root, here }) || drawAndShip(pictures.filter(usesOne));
  }
  const wanted = new RegExp(pattern);
  return drawAndShip(pictures.filter(picture => wanted.test(picture.path)));
}

async function drawAndShip(wanted) {
  const chosen = wanted.filter(canBeDrawn);
  const stamps = stampsOf({ root, here, cache });
  // Pictures on the same atlas page are packed again too. They're drawn anew, because copies from the compressed atlas would get worse each time.
  const failed = await draw([...chosen, ...neighboursOf(chosen, pictures).filter(canBeDrawn)], stamps, { root, cache });
  if (failed.length > 0) return 1;
  await ship(chosen, pictures.filter(stamps.isFresh), { pictures, cache, shipped: join(root, 'public') });
  return 0;
}

/** Skips heads without a model and backgrounds without a render. */
function canBeDrawn(picture) {
  return !picture.render || existsSync(join(root, 'art/.cache/renders', `${picture.render}.png`));
}
