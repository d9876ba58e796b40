import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { freshEngine, steps } from '../testing.ts';
import { Image } from '../ui/Image.ts';
import { loader } from './Loader.ts';
import { pictures } from './pictures.ts';
import type { Texture } from './Texture.ts';

const { source } = loader;
const atlas = {
  pages: ['inn.webp'],
  frames: { 'inn/lamp.png': { page: 0, x: 1, y: 1, w: 20, h: 30 }, 'inn/bed.png': { page: 0, x: 30, y: 1, w: 50, h: 20, fullWidth: 64, fullHeight: 32, offsetX: 6, offsetY: 7 } },
};
let asked: string[];

/** The header of a picture file. Nothing else is read without a browser. */
function png(width: number, height: number): ArrayBuffer {
  const view = new DataView(new ArrayBuffer(33));
  view.setUint32(0, 0x89504e47);
  view.setUint32(16, width);
  view.setUint32(20, height);
  return view.buffer;
}

const text = (value: unknown) => new TextEncoder().encode(JSON.stringify(value)).buffer as ArrayBuffer;

beforeEach(async () => {
  freshEngine();
  asked = [];
  const files: Record<string, ArrayBuffer> = {
    'inns.json': text({ atlases: { 'res/inn.atlas': Object.keys(atlas.frames) } }),
    'res/inn.atlas': text(atlas),
    'res/inn.webp': png(128, 64),
    'lone.png': png(300, 200),
    'other.png': png(10, 20),
  };
  loader.source = async url => {
    asked.push(url);
    return files[url] ?? 'missing';
  };
  await pictures.enableAtlases('inns.json');
  asked = [];
});

afterEach(() => {
  for (const url of ['inns.json', 'res/inn.atlas', 'lone.png', 'other.png']) loader.clearRes(url);
  loader.source = source;
});

it('a node takes the size of its picture, unless a size was set', async () => {
  const image = new Image('lone.png');
  expect([image.width, image.height]).toEqual([0, 0]);
  await steps(3);
  expect([image.width, image.height]).toEqual([300, 200]);
  image.width = 120;
  image.skin = 'other.png';
  await steps(3);
  expect([image.width, image.height]).toEqual([120, 20]);
  image.destroy();
  expect(pictures.userCount).toBe(0);
});

it('an atlas is loaded once, and trimmed borders count for the size', async () => {
  const images = [new Image('inn/lamp.png'), new Image('inn/bed.png'), new Image('inn/lamp.png')];
  await steps(5);
  expect(images.map(({ width, height }) => [width, height])).toEqual([[20, 30], [64, 32], [20, 30]]);
  expect(asked).toEqual(['res/inn.atlas', 'res/inn.webp']);
  for (const image of images) image.destroy();
});

it('an atlas that is already queued is not requested twice', async () => {
  const { maxLoader } = loader;
  loader.maxLoader = 1;
  await loader.load(['inn/lamp.png', 'res/inn.atlas', 'inn/bed.png']);
  loader.maxLoader = maxLoader;
  expect(asked).toEqual(['res/inn.atlas', 'res/inn.webp']);
  expect(pictures.find('inn/lamp.png')!.page).toBe(pictures.find('inn/bed.png')!.page);
});

it.each([['lone.png', 'lone.png'], ['inn/lamp.png', 'res/inn.atlas']])('%s is loaded again if it is freed while it is visible', async (skin, released) => {
  const image = new Image(skin);
  await steps(5);
  const { page } = image.source!;
  loader.clearRes(released);
  expect([page.isReleased, image.source]).toEqual([true, undefined]);
  await steps(5);
  expect(image.source?.page.isReleased).toBe(false);
  image.destroy();
  loader.clearRes(released);
  asked = [];
  await steps(5);
  expect(asked).toEqual([]);
});

it('unused pictures are freed, and loaded again on request', async () => {
  const image = new Image('lone.png');
  await loader.load(['other.png', 'res/inn.atlas']);
  const page = () => loader.getRes<Texture>('other.png')?.page;
  const pages = [page()!, pictures.find('inn/bed.png')!.page];
  loader.unloadAllBut(['inns.json', 'res/inn.atlas']);
  expect([image.source?.page.isReleased, ...pages.map(({ isReleased }) => isReleased)]).toEqual([false, true, false]);
  image.skin = 'inn/lamp.png';
  loader.unloadAllBut(['inns.json']);
  expect([image.source, loader.getRes('lone.png')]).toEqual([expect.anything(), undefined]);
  image.destroy();
  loader.unloadAllBut(['inns.json']);
  expect(pictures.find('inn/lamp.png')).toBeUndefined();
  expect(await loader.load('other.png')).toBe(true);
  expect(page()!.isReleased).toBe(false);
});

it('a visible picture is requested again until the connection is back', async () => {
  const { source: answer, retryNum } = loader;
  const cut = () => Promise.reject(new Error('cut'));
  Object.assign(loader, { source: cut, retryNum: 0 });
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const images = ['lone.png', 'other.png'].map(skin => new Image(skin));
  await vi.waitFor(() => expect(warn).toHaveBeenCalledTimes(2));
  images[1]!.destroy();
  Object.assign(loader, { source: answer, retryNum });
  await vi.waitFor(() => expect(images[0]!.width).toBe(300));
  expect(asked).toEqual(['lone.png']);
  warn.mockRestore();
});

it('a missing picture shows nothing and is reported once', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const images = [new Image('gone.png'), new Image('gone.png')];
  await steps(3);
  images.push(new Image('gone.png'));
  await steps(3);
  expect(images[0]!.source).toBeUndefined();
  expect(warn).toHaveBeenCalledTimes(1);
  warn.mockRestore();
});
