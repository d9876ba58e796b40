import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage, type Image } from '@napi-rs/canvas';
import type { AtlasFrame, AtlasIndex, AtlasRecord } from '../src/engine/assets/AtlasRecord.ts';

const SHIPPED = join(import.meta.dirname, '../public');
const GROUNDS = ['#171a2e', '#d9cdb0'];
const WIDTH = 1900;
const HEIGHT = 2400;
/** Larger pictures are shown at this size. */
const LARGEST = 300;
const NARROWEST = 130;
const LABEL = 16;
const GAP = 8;

interface Picture {
  path: string;
  frame: AtlasFrame;
  page: Image;
}

interface Cell extends Picture {
  scale: number;
  wide: number;
  tall: number;
  width: number;
  height: number;
}

type Placed = Cell & { x: number; y: number };

/**
 * Draws all shipped pictures with their names on a sheet, each on a dark and on a light ground. If one sheet isn't enough, the
 * names of the files are `out` with numbers. Returns these names.
 */
export async function contactSheet(out: string, folder?: string): Promise<string[]> {
  const sheets: Placed[][] = [[]];
  let [x, y, row] = [GAP, GAP, 0];
  for (const cell of (await packedPictures(folder)).map(cellOf)) {
    if (x + cell.width + GAP > WIDTH) [x, y, row] = [GAP, y + row + GAP, 0];
    if (y + cell.height + GAP > HEIGHT) {
      sheets.push([]);
      [x, y, row] = [GAP, GAP, 0];
    }
    sheets.at(-1)!.push({ ...cell, x, y });
    x += cell.width + GAP;
    row = Math.max(row, cell.height);
  }
  return sheets.map((sheet, i) => {
    const file = i === 0 ? out : out.replace(/(\.\w+)$/, `_${i + 1}$1`);
    writeFileSync(file, drawSheet(sheet));
    return file;
  });
}

async function packedPictures(folder?: string): Promise<Picture[]> {
  const { atlases } = readRecord<AtlasIndex>('fileconfig.json');
  const found: Picture[] = [];
  for (const [atlas, [path = '']] of Object.entries(atlases)) {
    if (folder && !atlas.endsWith(`/${folder}.atlas`) && !atlas.startsWith(`${folder}/`)) continue;
    if (!atlas.endsWith('.atlas')) {
      const page = await loadImage(join(SHIPPED, atlas));
      found.push({ path, frame: { page: 0, x: 0, y: 0, w: page.width, h: page.height }, page });
      continue;
    }
    const record = readRecord<AtlasRecord>(atlas);
    const pages = await Promise.all(record.pages.map(page => loadImage(join(SHIPPED, dirname(atlas), page))));
    for (const [name, frame] of Object.entries(record.frames)) found.push({ path: name, frame, page: pages[frame.page]! });
  }
  return found;
}

const readRecord = <T>(file: string): T => JSON.parse(readFileSync(join(SHIPPED, file), 'utf8')) as T;

function cellOf(picture: Picture): Cell {
  const { w, h, fullWidth = w, fullHeight = h } = picture.frame;
  const scale = Math.min(1, LARGEST / Math.max(fullWidth, fullHeight));
  const [wide, tall] = [Math.ceil(fullWidth * scale), Math.ceil(fullHeight * scale)];
  return { ...picture, scale, wide, tall, width: Math.max(wide * GROUNDS.length, NARROWEST), height: tall + LABEL };
}

function drawSheet(cells: readonly Placed[]): Buffer {
  const canvas = createCanvas(WIDTH, Math.max(...cells.map(cell => cell.y + cell.height)) + GAP);
  const context = canvas.getContext('2d');
  context.fillStyle = '#0b0c14';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.font = '10px sans-serif';
  for (const { path, page, frame, scale, wide, tall, x, y, width } of cells) {
    const { offsetX = 0, offsetY = 0 } = frame;
    for (const [i, ground] of GROUNDS.entries()) {
      context.fillStyle = ground;
      context.fillRect(x + i * wide, y, wide, tall);
      context.drawImage(page, frame.x, frame.y, frame.w, frame.h, x + i * wide + offsetX * scale, y + offsetY * scale, frame.w * scale, frame.h * scale);
    }
    context.fillStyle = '#aab6cc';
    context.fillText(path.split('/').pop()!, x, y + tall + 11, width);
  }
  return canvas.toBuffer('image/png');
}
