// Turns drawn pictures into what the game loads: atlases, files of their own, and the index of both.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { packAtlas } from './atlas.mjs';
import { pictures } from './lists/all.js';

/** Writes the files and atlases that hold the given pictures anew, and the list of what lies in which atlas. */
export async function ship(changed, { cache, shipped }) {
  const drawn = pictures.map(picture => ({ ...picture, file: join(cache, picture.path) })).filter(picture => existsSync(picture.file));
  const atlasFolder = join(shipped, 'res/atlas');
  mkdirSync(atlasFolder, { recursive: true });
  for (const atlas of new Set(changed.map(atlasOf))) {
    const inAtlas = drawn.filter(picture => atlasOf(picture) === atlas);
    for (const picture of inAtlas.filter(isOwnFile)) await writeOwnFile(picture, join(shipped, picture.path));
    const packed = inAtlas.filter(picture => !isOwnFile(picture));
    if (packed.length > 0) console.log(await packAtlas(atlas, packed, atlasFolder));
  }
  writeAtlasIndex(drawn.filter(picture => !isOwnFile(picture)), join(shipped, 'fileconfig.json'));
}

function atlasOf({ path, atlas }) {
  return atlas ?? path.split('/')[0];
}

/** What is larger than a phone's screen is loaded alone, and can be dropped alone. */
function isOwnFile({ w, h, alone }) {
  return alone ?? (w > 1000 || h > 1000);
}

async function writeOwnFile({ path, file }, target) {
  mkdirSync(dirname(target), { recursive: true });
  const image = await loadImage(file);
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  if (path.endsWith('.png')) roundColours(context, image);
  writeFileSync(target, path.endsWith('.jpg') ? await canvas.encode('jpeg', 76) : await canvas.encode('png'));
}

/** PNG keeps every speck of grain. In steps of 3 nobody sees the difference, and the file is a third smaller. */
function roundColours(context, { width, height }) {
  const image = context.getImageData(0, 0, width, height);
  for (let i = 0; i < image.data.length; i++) image.data[i] = Math.round(image.data[i] / 3) * 3;
  context.putImageData(image, 0, 0);
}

function writeAtlasIndex(packed, file) {
  const index = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  index.atlases = {};
  for (const picture of packed) (index.atlases[`res/atlas/${atlasOf(picture)}.atlas`] ??= []).push(picture.path);
  for (const paths of Object.values(index.atlases)) paths.sort();
  writeFileSync(file, JSON.stringify(index));
}
