// Takes pictures out of the atlases that the game ships, as they were before they were packed.
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';

/** Reads whole atlases, so that they may be written anew afterwards. Returns path → picture. */
export async function unpackAtlases(names, folder) {
  const pictures = new Map();
  for (const name of names) {
    const file = join(folder, `${name}.atlas`);
    if (!existsSync(file)) continue;
    const { pages, frames } = JSON.parse(readFileSync(file, 'utf8'));
    const sheets = await Promise.all(pages.map(page => loadImage(join(folder, page))));
    for (const [path, frame] of Object.entries(frames)) pictures.set(path, cutOut(sheets[frame.page], frame));
  }
  return pictures;
}

function cutOut(sheet, { x, y, w, h, fullWidth = w, fullHeight = h, offsetX = 0, offsetY = 0 }) {
  const canvas = createCanvas(fullWidth, fullHeight);
  canvas.getContext('2d').drawImage(sheet, x, y, w, h, offsetX, offsetY, w, h);
  return canvas;
}
