// Turns drawn pictures into the files that the game loads: atlases, single files, and an index.
import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { packAtlas } from './atlas.mjs';
import { isSeenAlone, sheetOf } from './lists/sheets.js';
import { looksAlike, unpack } from './shipped.mjs';

/**
 * Writes the changed pictures into the game's files, and moves pictures that now belong to another atlas. Unchanged
 * pictures of the same atlas come from the cache if they're up to date, or otherwise from the shipped atlas. Atlases
 * without changes keep their files.
 */
export async function ship(changed, fresh, { pictures, cache, shipped }) {
  const drawn = picture => join(cache, picture.path);
  for (const picture of changed.filter(isOwnFile)) await writeOwnFile(drawn(picture), join(shipped, picture.path));

  const indexFile = join(shipped, 'fileconfig.json');
  const { atlases = {} } = existsSync(indexFile) ? JSON.parse(readFileSync(indexFile, 'utf8')) : {};
  const placeBefore = new Map(Object.entries(atlases).flatMap(([file, paths]) => paths.map(path => [path, file])));
  const packed = pictures.filter(picture => !isOwnFile(picture));
  const toPack = packed.filter(picture => changed.includes(picture) || (placeBefore.get(picture.path) ?? fileOf(picture)) !== fileOf(picture));
  const files = new Set(toPack.flatMap(picture => [fileOf(picture), placeBefore.get(picture.path) ?? fileOf(picture)]));
  const asShipped = await unpack([...files].filter(file => atlases[file]), shipped, atlases);
  const [inCache, chosen] = [fresh, changed].map(some => new Set(some.map(({ path }) => path)));
  for (const file of files) {
    const onSheet = [];
    for (const picture of packed.filter(picture => fileOf(picture) === file)) {
      const before = asShipped.get(picture.path);
      const now = inCache.has(picture.path) ? await loadImage(drawn(picture)) : undefined;
      const isAsBefore = now && looksAlike(now, before);
      const isNew = now && !isAsBefore && (chosen.has(picture.path) || !before);
      const image = isAsBefore || isNew ? now : before;
      if (image) onSheet.push({ ...picture, image, redrawn: isNew || placeBefore.get(picture.path) !== file });
    }
    if (onSheet.length > 0) await write(file, onSheet, shipped);
    else remove(file, shipped);
    atlases[file] = onSheet.length > 0 ? onSheet.map(({ path }) => path).sort() : undefined;
  }
  writeFileSync(indexFile, JSON.stringify({ atlases: Object.fromEntries(Object.entries(atlases).sort()) }));
}

/** The other pictures on the same sheets as the chosen ones. */
export function neighboursOf(chosen, pictures) {
  const files = new Set(chosen.filter(picture => !isOwnFile(picture)).map(fileOf));
  return pictures.filter(picture => !isOwnFile(picture) && files.has(fileOf(picture)) && !chosen.includes(picture));
}

const SHEETS = 'res/atlas';

/** The name of a picture's sheet, or of its own file. */
const fileOf = ({ path }) => (isSeenAlone(path) ? path.replace(/\.\w+$/, '.webp') : `${SHEETS}/${sheetOf(path)}.atlas`);

/** Pictures that are larger than a phone's screen get a file of their own. */
const isOwnFile = ({ w, h, alone }) => alone ?? (w > 1000 || h > 1000);

async function write(file, packed, shipped) {
  const target = join(shipped, file);
  mkdirSync(dirname(target), { recursive: true });
  if (file.endsWith('.atlas')) console.log(await packAtlas(basename(file, '.atlas'), packed, dirname(target)));
  else if (packed[0].redrawn) writeFileSync(target, await copyOf(packed[0].image).encode('webp', 88));
}

function remove(file, shipped) {
  const { pages } = file.endsWith('.atlas') ? JSON.parse(readFileSync(join(shipped, file), 'utf8')) : { pages: [] };
  for (const name of [basename(file), ...pages]) rmSync(join(shipped, dirname(file), name));
}

function copyOf(image) {
  const canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  return canvas;
}

async function writeOwnFile(file, target) {
  mkdirSync(dirname(target), { recursive: true });
  const canvas = copyOf(await loadImage(file));
  if (target.endsWith('.png')) roundColours(canvas.getContext('2d'), canvas);
  writeFileSync(target, target.endsWith('.jpg') ? await canvas.encode('jpeg', 76) : await canvas.encode('png'));
}

/** Rounds colours to steps of 3. That isn't visible, and makes the PNG a third smaller. */
function roundColours(context, { width, height }) {
  const image = context.getImageData(0, 0, width, height);
  for (let i = 0; i < image.data.length; i++) image.data[i] = Math.round(image.data[i] / 3) * 3;
  context.putImageData(image, 0, 0);
}
