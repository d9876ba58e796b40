// Reads single pictures from the shipped sheets.
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';

/**
 * Reads all pictures of these atlases, so that the atlases can be written again. `index` lists the pictures of each.
 * Returns a map from path to picture.
 */
export async function unpack(files, folder, index) {
  const pictures = new Map();
  for (const file of files) {
    if (!file.endsWith('.atlas')) {
      pictures.set(index[file][0], await loadImage(join(folder, file)));
      continue;
    }
    const { pages, frames } = JSON.parse(readFileSync(join(folder, file), 'utf8'));
    const sheets = await Promise.all(pages.map(page => loadImage(join(folder, dirname(file), page))));
    for (const [path, frame] of Object.entries(frames)) pictures.set(path, cutOut(sheets[frame.page], frame));
  }
  return pictures;
}

function cutOut(sheet, { x, y, w, h, fullWidth = w, fullHeight = h, offsetX = 0, offsetY = 0 }) {
  const canvas = createCanvas(fullWidth, fullHeight);
  canvas.getContext('2d').drawImage(sheet, x, y, w, h, offsetX, offsetY, w, h);
  return canvas;
}

/** Pictures are compared by the mean colours of squares of this size, because compression changes single pixels but hardly their mean. */
const SQUARE = 8;
/** The largest difference that compression causes, for one square and on average, from 0 to 255. */
const UNSEEN = { atMost: 10, onAverage: 1 };

/** Whether two pictures only differ by compression. */
export function looksAlike(image, shipped) {
  if (!shipped || image.width !== shipped.width || image.height !== shipped.height) return false;
  const [one, other] = [image, shipped].map(squaresOf);
  const apart = one.map((value, i) => Math.abs(value - other[i]));
  return Math.max(...apart) <= UNSEEN.atMost && apart.reduce((sum, value) => sum + value, 0) / apart.length <= UNSEEN.onAverage;
}

/** The mean red, green, blue and alpha of each square. Transparent pixels don't count for the colours. */
function squaresOf(image) {
  const { width, height } = image;
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  const { data } = context.getImageData(0, 0, width, height);
  const columns = Math.ceil(width / SQUARE);
  const means = new Float32Array(columns * Math.ceil(height / SQUARE) * 4);
  for (let i = 0; i < data.length; i += 4) {
    const [x, y] = [(i / 4) % width, Math.floor(i / 4 / width)];
    const square = (Math.floor(y / SQUARE) * columns + Math.floor(x / SQUARE)) * 4;
    const alpha = data[i + 3] / 255;
    for (let k = 0; k < 3; k++) means[square + k] += (data[i + k] * alpha) / SQUARE ** 2;
    means[square + 3] += data[i + 3] / SQUARE ** 2;
  }
  return means;
}
