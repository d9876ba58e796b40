import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { ship } from './ship.mjs';

const pictures = ['desk/quill.png', 'desk/seal.png', 'hall/door.png'].map(path => ({ path, w: 32, h: 32 }));
const [quill, seal, door] = pictures;
let folder: string;
let places: { pictures: typeof pictures; cache: string; shipped: string };

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'pictures-'));
  places = { pictures, cache: join(folder, 'cache'), shipped: join(folder, 'public') };
});
afterEach(() => rmSync(folder, { recursive: true }));

function draw(path: string, colour: string): void {
  const canvas = createCanvas(32, 32);
  const context = canvas.getContext('2d');
  context.fillStyle = colour;
  context.fillRect(4, 4, 20, 20);
  mkdirSync(dirname(join(places.cache, path)), { recursive: true });
  writeFileSync(join(places.cache, path), canvas.toBuffer('image/png'));
}

const shippedText = (file: string): string => readFileSync(join(places.shipped, file), 'utf8');

async function colourOf(path: string): Promise<string> {
  const [atlas] = path.split('/');
  const { pages, frames } = JSON.parse(shippedText(`res/atlas/${atlas}.atlas`));
  const { page, x, y, w, h } = frames[path];
  const canvas = createCanvas(w, h);
  const context = canvas.getContext('2d');
  context.drawImage(await loadImage(join(places.shipped, 'res/atlas', pages[page])), -x, -y);
  const [red, green, blue] = context.getImageData(w / 2, h / 2, 1, 1).data;
  return ['red', 'green', 'blue'][[red, green, blue].indexOf(Math.max(red!, green!, blue!))]!;
}

it('changes no files if a picture is unchanged', async () => {
  draw(quill!.path, 'red');
  draw(seal!.path, 'blue');
  await ship([quill!, seal!], pictures.slice(0, 2), places);
  const page = () => readFileSync(join(places.shipped, 'res/atlas/desk.webp'));
  const before = page();

  rmSync(places.cache, { recursive: true });
  draw(quill!.path, '#fd0200'); // simulates the loss by compression
  await ship([quill!], [quill!], places);
  expect(page().equals(before)).toBe(true);

  draw(quill!.path, '#e00000');
  await ship([quill!], [quill!], places);
  expect(page().equals(before)).toBe(false);
});

it('redraws a single picture without drawing the others', async () => {
  draw(quill!.path, 'red');
  draw(seal!.path, 'blue');
  draw(door!.path, 'green');
  await ship(pictures, pictures, places);
  const hall = shippedText('res/atlas/hall.atlas');
  const index = shippedText('fileconfig.json');

  rmSync(places.cache, { recursive: true }); // as in a fresh clone
  draw(quill!.path, 'lime');
  await ship([quill!], [quill!], places);

  expect([await colourOf(quill!.path), await colourOf(seal!.path), await colourOf(door!.path)]).toEqual(['green', 'blue', 'green']);
  expect(shippedText('res/atlas/hall.atlas')).toBe(hall);
  expect(shippedText('fileconfig.json')).toBe(index);
});

it('keeps other pictures in the atlas unchanged, even if their recipe has changed', async () => {
  draw(quill!.path, 'red');
  draw(seal!.path, 'blue');
  await ship([quill!, seal!], [quill!, seal!], places);
  draw(quill!.path, 'lime');
  draw(seal!.path, 'red');
  await ship([quill!], [quill!, seal!], places);
  expect([await colourOf(quill!.path), await colourOf(seal!.path)]).toEqual(['green', 'blue']);
});
