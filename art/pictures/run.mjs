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
  await ship(new Set(chosen.map(atlasOf)));
  return 0;
}

/** Heads wait for their models, backdrops for their render. */
function canBeDrawn(picture) {
  return !picture.render || existsSync(join(root, 'art/.cache/renders', `${picture.render}.png`));
}

/** Writes the files and atlases that hold the given pictures anew. */
async function ship(atlases) {
  const drawn = pictures.map(picture => ({ ...picture, file: join(cache, picture.path) })).filter(picture => existsSync(picture.file));
  const atlasFolder = join(shipped, 'res/atlas');
  mkdirSync(atlasFolder, { recursive: true });
  for (const atlas of atlases) {
    const inAtlas = drawn.filter(picture => atlasOf(picture) === atlas);
    for (const picture of inAtlas.filter(isOwnFile)) await writeOwnFile(picture);
    const packed = inAtlas.filter(picture => !isOwnFile(picture));
    if (packed.length > 0) console.log(await packAtlas(atlas, packed, atlasFolder));
  }
  writeAtlasIndex(drawn.filter(picture => !isOwnFile(picture)));
}

function atlasOf({ path, atlas }) {
  return atlas ?? path.split('/')[0];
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
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  if (path.endsWith('.png')) roundColours(context, image);
  writeFileSync(target, path.endsWith('.jpg') ? await canvas.encode('jpeg', 74) : await canvas.encode('png'));
}

/** PNG keeps every speck of grain. In steps of 3 nobody sees the difference, and the file is a third smaller. */
function roundColours(context, { width, height }) {
  const image = context.getImageData(0, 0, width, height);
  for (let i = 0; i < image.data.length; i++) image.data[i] = Math.round(image.data[i] / 3) * 3;
  context.putImageData(image, 0, 0);
}

function writeAtlasIndex(packed) {
  const file = join(shipped, 'fileconfig.json');
  const index = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  index.atlases = {};
  for (const picture of packed) (index.atlases[`res/atlas/${atlasOf(picture)}.atlas`] ??= []).push(picture.path);
  for (const paths of Object.values(index.atlases)) paths.sort();
  writeFileSync(file, JSON.stringify(index));
}
