// Turns drawn pictures into what the game loads: atlases, files of their own, and the index of both.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { packAtlas } from './atlas.mjs';
import { looksAlike, unpackAtlases } from './shipped.mjs';

/**
 * Puts the changed pictures into the game. A neighbour in their atlas stays as it is: it comes from the cache if it is
 * fresh and looks the same there, and otherwise out of the shipped atlas. What comes out as it is shipped changes no file.
 */
export async function ship(changed, fresh, { pictures, cache, shipped }) {
  const drawn = picture => join(cache, picture.path);
  for (const picture of changed.filter(isOwnFile)) await writeOwnFile(drawn(picture), join(shipped, picture.path));

  const atlasFolder = join(shipped, 'res/atlas');
  const indexFile = join(shipped, 'fileconfig.json');
  const index = existsSync(indexFile) ? JSON.parse(readFileSync(indexFile, 'utf8')) : {};
  index.atlases ??= {};
  mkdirSync(atlasFolder, { recursive: true });
  const toPack = changed.filter(picture => !isOwnFile(picture));
  const names = atlasesToRepack(toPack, index.atlases);
  const asShipped = await unpackAtlases(names, atlasFolder);
  const [inCache, chosen] = [fresh, toPack].map(some => new Set(some.map(({ path }) => path)));
  for (const name of names) {
    const packed = [];
    for (const picture of pictures.filter(picture => !isOwnFile(picture) && atlasOf(picture) === name)) {
      const before = asShipped.get(picture.path);
      const now = inCache.has(picture.path) ? await loadImage(drawn(picture)) : undefined;
      const isAsBefore = now && looksAlike(now, before);
      const redrawn = now && !isAsBefore && (chosen.has(picture.path) || !before);
      const image = isAsBefore || redrawn ? now : before;
      if (image) packed.push({ ...picture, image, redrawn });
    }
    console.log(await packAtlas(name, packed, atlasFolder));
    index.atlases[fileOf(name)] = packed.map(({ path }) => path).sort();
  }
  writeFileSync(indexFile, JSON.stringify(index));
}

/** Who else lies in the atlases of the chosen pictures. */
export function neighboursOf(chosen, pictures) {
  const names = new Set(chosen.filter(picture => !isOwnFile(picture)).map(atlasOf));
  return pictures.filter(picture => !isOwnFile(picture) && names.has(atlasOf(picture)) && !chosen.includes(picture));
}

/** Where the pictures go, and where they lay until now. */
function atlasesToRepack(changed, atlases) {
  const names = new Set(changed.map(atlasOf));
  for (const [file, paths] of Object.entries(atlases)) {
    if (changed.some(({ path }) => paths.includes(path))) names.add(file.match(/([^/]+)\.atlas$/)[1]);
  }
  return names;
}

const fileOf = atlas => `res/atlas/${atlas}.atlas`;

function atlasOf({ path, atlas }) {
  return atlas ?? path.split('/')[0];
}

/** What is larger than a phone's screen is loaded alone, and can be dropped alone. */
function isOwnFile({ w, h, alone }) {
  return alone ?? (w > 1000 || h > 1000);
}

async function writeOwnFile(file, target) {
  mkdirSync(dirname(target), { recursive: true });
  const image = await loadImage(file);
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  if (target.endsWith('.png')) roundColours(context, image);
  writeFileSync(target, target.endsWith('.jpg') ? await canvas.encode('jpeg', 76) : await canvas.encode('png'));
}

/** PNG keeps every speck of grain. In steps of 3 nobody sees the difference, and the file is a third smaller. */
function roundColours(context, { width, height }) {
  const image = context.getImageData(0, 0, width, height);
  for (let i = 0; i < image.data.length; i++) image.data[i] = Math.round(image.data[i] / 3) * 3;
  context.putImageData(image, 0, 0);
}
