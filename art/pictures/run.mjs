// npm run art -- pictures [name or pattern]   draws the pictures of the lists and packs them for the game.
// npm run art -- pictures scenes [name …]      renders the painted backdrops and heads first (Blender, minutes).
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { packAtlas } from './atlas.mjs';
import { pictures } from './lists/all.js';
import { draw } from './painters.mjs';
import { render } from './renders.mjs';

const here = dirname(fileURLToPath(import.meta.url));
const root = join(here, '../..');
const cache = join(root, 'art/.cache/pictures');
const shipped = join(root, 'public');

export async function run([pattern = '', ...names]) {
  if (pattern === 'scenes') {
    const status = render(names, pictures, { root, here });
    return status || run([]);
  }
  const wanted = new RegExp(pattern);
  const chosen = pictures.filter(picture => wanted.test(picture.path) && canBeDrawn(picture));
  const failed = await draw(chosen, { root, here, cache });
  if (failed.length > 0) return 1;
  await ship(new Set(chosen.map(picture => picture.path.split('/')[0])));
  return 0;
}

/** Heads wait for their models, backdrops for their render. */
function canBeDrawn(picture) {
  return !picture.render || existsSync(join(root, 'art/.cache/renders', `${picture.render}.png`));
}

async function ship(folders) {
  const drawn = pictures.map(picture => ({ ...picture, file: join(cache, picture.path) })).filter(picture => existsSync(picture.file));
  const atlasFolder = join(shipped, 'res/atlas');
  mkdirSync(atlasFolder, { recursive: true });
  for (const folder of folders) {
    const inFolder = drawn.filter(picture => picture.path.startsWith(`${folder}/`));
    for (const picture of inFolder.filter(isOwnFile)) await writeOwnFile(picture);
    const packed = inFolder.filter(picture => !isOwnFile(picture));
    if (packed.length > 0) console.log(await packAtlas(folder, packed, atlasFolder));
  }
  writeAtlasIndex(drawn.filter(picture => !isOwnFile(picture)));
}

/** What is larger than a phone's screen is loaded alone, and can be dropped alone. */
function isOwnFile({ w, h, alone }) {
  return alone ?? (w > 1000 || h > 1000);
}

async function writeOwnFile({ path, file }) {
  const target = join(shipped, path);
  mkdirSync(dirname(target), { recursive: true });
  const image = await loadImage(file);
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  writeFileSync(target, path.endsWith('.jpg') ? await canvas.encode('jpeg', 82) : await canvas.encode('png'));
}

function writeAtlasIndex(packed) {
  const file = join(shipped, 'fileconfig.json');
  const index = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  index.atlases = {};
  for (const { path } of packed) (index.atlases[`res/atlas/${path.split('/')[0]}.atlas`] ??= []).push(path);
  for (const paths of Object.values(index.atlases)) paths.sort();
  writeFileSync(file, JSON.stringify(index));
}
