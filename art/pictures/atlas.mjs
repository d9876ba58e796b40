// Packs the pictures of a folder onto pages and writes the atlas that the game's loader reads.
import { readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const PAGE = 2048;
const GAP = 2; // clear pixels between pictures, outside the repeated edge

/** Writes `<folder>.atlas` and its pages; pictures = [{ path, file, additive }]. Returns what the atlas weighs. */
export async function packAtlas(folder, pictures, target) {
  for (const old of readdirSync(target).filter(name => name === `${folder}.atlas` || name.match(/^(.*?)_?\d*\.webp$/)?.[1] === folder)) {
    rmSync(join(target, old));
  }
  const record = { pages: [], frames: {} };
  let bytes = 0;
  for (const group of [pictures.filter(picture => !picture.additive), pictures.filter(picture => picture.additive)]) {
    const trimmed = await Promise.all(group.map(trim));
    trimmed.sort((a, b) => b.h - a.h || b.w - a.w || (a.path < b.path ? -1 : 1));
    for (let rest = trimmed; rest.length > 0;) {
      const { placed, left, height } = fillPage(rest);
      if (placed.length === 0) throw new Error(`${left[0].path} does not fit a page`);
      const page = record.pages.length;
      const name = page === 0 ? `${folder}.webp` : `${folder}_${page}.webp`;
      const data = await drawPage(placed, height, group[0].additive);
      writeFileSync(join(target, name), data);
      bytes += data.length;
      record.pages.push(name);
      for (const picture of placed) record.frames[picture.path] = frameOf(picture, page);
      rest = left;
    }
  }
  record.frames = Object.fromEntries(Object.entries(record.frames).sort(([a], [b]) => (a < b ? -1 : 1)));
  const text = JSON.stringify(record);
  writeFileSync(join(target, `${folder}.atlas`), text);
  return { folder, pages: record.pages.length, pictures: pictures.length, bytes: bytes + text.length };
}

function frameOf({ x, y, w, h, left, top, full }, page) {
  const frame = { page, x, y, w, h };
  if (w === full.width && h === full.height) return frame;
  return { ...frame, fullWidth: full.width, fullHeight: full.height, offsetX: left, offsetY: top };
}

/** Cuts clear borders away. */
async function trim({ path, file }) {
  const image = await loadImage(file);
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
  return { path, canvas, left, top, w: right - left, h: bottom - top, full: { width: image.width, height: image.height } };
}

/** Lays pictures, highest first, on the lowest place of a skyline. */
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
    if (x > 0 && skyline[x] === skyline[x - 1]) continue; // a step down or up starts a new place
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

/** Clearness is stored without loss. In light, steps of 5 stay unseen and halve the file. */
function roundAlpha(context, height) {
  const image = context.getImageData(0, 0, PAGE, height);
  for (let i = 3; i < image.data.length; i += 4) image.data[i] = Math.round(image.data[i] / 5) * 5;
  context.putImageData(image, 0, 0);
}
