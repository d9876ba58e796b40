// Packs the pictures of a folder onto pages and writes the atlas that the game's loader reads.
import { existsSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { createCanvas } from '@napi-rs/canvas';

const PAGE = 2048;
const GAP = 2; // clear pixels between pictures, outside the repeated edge

/**
 * Writes `<folder>.atlas` and its pages. `pictures` is a list of { path, image, additive, redrawn }. A page without any
 * redrawn picture keeps its file. Returns the size of the atlas in bytes.
 */
export async function packAtlas(folder, pictures, target) {
  const file = join(target, `${folder}.atlas`);
  const before = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : { pages: [], frames: {} };
  const record = { pages: [], frames: {} };
  let bytes = 0;
  for (const { placed, height, additive } of layOut(pictures)) {
    const page = record.pages.length;
    const name = page === 0 ? `${folder}.webp` : `${folder}_${page}.webp`;
    const frames = Object.fromEntries(placed.map(picture => [picture.path, frameOf(picture, page)]));
    const isAsBefore = placed.every(({ path, redrawn }) => !redrawn && isDeepStrictEqual(frames[path], before.frames[path]));
    if (!isAsBefore) writeFileSync(join(target, name), await drawPage(placed, height, additive));
    bytes += statSync(join(target, name)).size;
    record.pages.push(name);
    Object.assign(record.frames, frames);
  }
  for (const name of before.pages.slice(record.pages.length)) rmSync(join(target, name), { force: true });
  record.frames = Object.fromEntries(Object.entries(record.frames).sort(([a], [b]) => (a < b ? -1 : 1)));
  const text = JSON.stringify(record);
  writeFileSync(file, text);
  return { folder, pages: record.pages.length, pictures: pictures.length, bytes: bytes + text.length };
}

/** Pictures of light are on separate pages. */
function layOut(pictures) {
  const pages = [];
  for (const group of [pictures.filter(picture => !picture.additive), pictures.filter(picture => picture.additive)]) {
    let rest = group.map(trim).sort((a, b) => b.h - a.h || b.w - a.w || (a.path < b.path ? -1 : 1));
    while (rest.length > 0) {
      const { placed, left, height } = fillPage(rest);
      if (placed.length === 0) throw new Error(`${left[0].path} does not fit a page`);
      pages.push({ placed, height, additive: group[0].additive });
      rest = left;
    }
  }
  return pages;
}

function frameOf({ x, y, w, h, left, top, full }, page) {
  const frame = { page, x, y, w, h };
  if (w === full.width && h === full.height) return frame;
  return { ...frame, fullWidth: full.width, fullHeight: full.height, offsetX: left, offsetY: top };
}

/** Removes transparent borders. */
function trim({ path, image, redrawn }) {
  const canvas = createCanvas(image.width, image.height);
  const context = canvas.getContext('2d');
  context.drawImage(image, 0, 0);
  const { data } = context.getImageData(0, 0, image.width, image.height);
  let [left, top, right, bottom] = [image.width, image.height, 0, 0];
  for (let y = 0; y < image.height; y++) {
    for (let x = 0; x < image.width; x++) {
      if (data[(y * image.width + x) * 4 + 3] < 3) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = Math.max(bottom, y + 1);
    }
  }
  if (right <= left) throw new Error(`${path} is empty`);
  return { path, redrawn, canvas, left, top, w: right - left, h: bottom - top, full: { width: image.width, height: image.height } };
}

/** Packs pictures with the skyline algorithm: the highest first, each at the lowest free place. */
function fillPage(pictures) {
  const skyline = new Uint16Array(PAGE);
  const placed = [];
  const left = [];
  let height = 0;
  for (const picture of pictures) {
    const width = picture.w + 2 + GAP;
    const spot = lowestSpot(skyline, width);
    if (!spot || spot.y + picture.h + 2 > PAGE) {
      left.push(picture);
      continue;
    }
    skyline.fill(spot.y + picture.h + 2 + GAP, spot.x, spot.x + width);
    height = Math.max(height, spot.y + picture.h + 2);
    placed.push({ ...picture, x: spot.x + 1, y: spot.y + 1 });
  }
  return { placed, left, height };
}

function lowestSpot(skyline, width) {
  let best;
  for (let x = 0; x + width <= PAGE; x++) {
    if (x > 0 && skyline[x] === skyline[x - 1]) continue; // skips positions on the same level as the last one
    let y = 0;
    for (let i = x; i < x + width && (!best || y < best.y); i++) y = Math.max(y, skyline[i]);
    if (!best || y < best.y) best = { x, y };
  }
  return best;
}

async function drawPage(placed, height, additive) {
  const canvas = createCanvas(PAGE, height);
  const context = canvas.getContext('2d');
  for (const { canvas: picture, left, top, x, y, w, h } of placed) {
    // The edge pixels are repeated outwards by one, so that scaling never mixes in the clear gap.
    for (const [dx, dy] of [[-1, 0], [1, 0], [0, -1], [0, 1]]) {
      const strip = dx === 0 ? [left, dy < 0 ? top : top + h - 1, w, 1] : [dx < 0 ? left : left + w - 1, top, 1, h];
      context.drawImage(picture, ...strip, dx > 0 ? x + w : x + dx, dy > 0 ? y + h : y + dy, strip[2], strip[3]);
    }
    context.drawImage(picture, left, top, w, h, x, y, w, h);
  }
  if (additive) roundAlpha(context, height);
  return canvas.encode('webp', additive ? 78 : 85);
}

/** Rounds alpha, which is stored without loss, to steps of 5. That halves the size of pictures of light, and isn't visible. */
function roundAlpha(context, height) {
  const image = context.getImageData(0, 0, PAGE, height);
  for (let i = 3; i < image.data.length; i += 4) image.data[i] = Math.round(image.data[i] / 5) * 5;
  context.putImageData(image, 0, 0);
}
