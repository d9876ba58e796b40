// A contact sheet of the shipped pictures: each on a dark and on a light ground, with its name.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const shipped = join(dirname(fileURLToPath(import.meta.url)), '../../public');
const GROUNDS = ['#171a2e', '#d9cdb0'];
const LABEL = 16;
const GAP = 8;

/** Writes the sheet as PNG files, `out` with a number before its ending where one is not enough; returns their names. */
export async function contactSheet(out, { folder, name = '', width = 1900, largest = 300, height = 2400 } = {}) {
  const cells = (await packedPictures(folder)).filter(({ path }) => path.match(name)).map(picture => cellOf(picture, largest));
  const sheets = [[]];
  let [x, y, row] = [GAP, GAP, 0];
  for (const cell of cells) {
    if (x + cell.width + GAP > width) [x, y, row] = [GAP, y + row + GAP, 0];
    if (y + cell.height + GAP > height) {
      sheets.push([]);
      [x, y, row] = [GAP, GAP, 0];
    }
    sheets.at(-1).push({ ...cell, x, y });
    x += cell.width + GAP;
    row = Math.max(row, cell.height);
  }
  return sheets.map((sheet, i) => {
    const file = i === 0 ? out : out.replace(/(\.\w+)$/, `_${i + 1}$1`);
    writeFileSync(file, drawSheet(sheet, width));
    return file;
  });
}

async function packedPictures(folder) {
  const index = JSON.parse(readFileSync(join(shipped, 'fileconfig.json'), 'utf8')).atlases;
  const found = [];
  for (const [atlas, [path]] of Object.entries(index)) {
    if (folder && !atlas.endsWith(`/${folder}.atlas`) && !atlas.startsWith(`${folder}/`)) continue;
    if (!atlas.endsWith('.atlas')) {
      const page = await loadImage(join(shipped, atlas));
      found.push({ path, frame: { x: 0, y: 0, w: page.width, h: page.height }, page });
      continue;
    }
    const record = JSON.parse(readFileSync(join(shipped, atlas), 'utf8'));
    const pages = await Promise.all(record.pages.map(page => loadImage(join(shipped, dirname(atlas), page))));
    for (const [path, frame] of Object.entries(record.frames)) found.push({ path, frame, page: pages[frame.page] });
  }
  return found;
}

function cellOf(picture, largest) {
  const { w, h, fullWidth = w, fullHeight = h } = picture.frame;
  const scale = Math.min(1, largest / Math.max(fullWidth, fullHeight));
  const [wide, tall] = [Math.ceil(fullWidth * scale), Math.ceil(fullHeight * scale)];
  return { ...picture, scale, wide, tall, width: Math.max(wide * 2, 130), height: tall + LABEL };
}

function drawSheet(cells, width) {
  const canvas = createCanvas(width, Math.max(...cells.map(cell => cell.y + cell.height)) + GAP);
  const context = canvas.getContext('2d');
  context.fillStyle = '#0b0c14';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.font = '10px sans-serif';
  for (const { path, page, frame, scale, wide, tall, x, y, width: cellWidth } of cells) {
    GROUNDS.forEach((ground, i) => {
      context.fillStyle = ground;
      context.fillRect(x + i * wide, y, wide, tall);
      const { offsetX = 0, offsetY = 0 } = frame;
      context.drawImage(page, frame.x, frame.y, frame.w, frame.h, x + i * wide + offsetX * scale, y + offsetY * scale, frame.w * scale, frame.h * scale);
    });
    context.fillStyle = '#aab6cc';
    context.fillText(path.split('/').pop(), x, y + tall + 11, cellWidth);
  }
  return canvas.toBuffer('image/png');
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const [out = 'pictures.png', folder, name] = process.argv.slice(2);
  if (!existsSync(join(shipped, 'fileconfig.json'))) throw new Error('No atlases yet: npm run art -- pictures');
  console.log((await contactSheet(out, { folder, name })).join('\n'));
}
