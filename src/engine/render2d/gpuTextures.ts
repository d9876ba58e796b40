import { Rectangle, Texture as GpuTexture } from 'pixi.js';
import type { ImagePage } from '../assets/ImagePage.ts';
import type { Texture } from '../assets/Texture.ts';
import { PageSource } from './PageSource.ts';

const sources = new WeakMap<ImagePage, PageSource>();
const textures = new WeakMap<Texture, GpuTexture>();

/** The PixiJS texture for a picture. It's created once, and freed together with the picture. */
export function gpuTexture(texture: Texture): GpuTexture {
  let known = textures.get(texture);
  if (known) return known;
  const { frame } = texture;
  known = new GpuTexture({
    source: sourceOf(texture.page),
    frame: frame && new Rectangle(frame.x, frame.y, frame.w, frame.h),
    orig: frame && new Rectangle(0, 0, texture.width, texture.height),
    trim: frame?.fullWidth === undefined ? undefined : new Rectangle(frame.offsetX ?? 0, frame.offsetY ?? 0, frame.w, frame.h),
  });
  textures.set(texture, known);
  return known;
}

/**
 * A rectangular part of a picture. Its position includes transparent borders that were trimmed in the atlas. The caller
 * must destroy it.
 */
export function gpuPart(texture: Texture, part: { x: number; y: number; width: number; height: number }): GpuTexture {
  const { frame, page } = texture;
  const kept = new Rectangle(frame?.offsetX ?? 0, frame?.offsetY ?? 0, frame?.w ?? page.width, frame?.h ?? page.height);
  const seen = new Rectangle(part.x, part.y, part.width, part.height).fit(kept);
  return new GpuTexture({
    source: sourceOf(page),
    frame: new Rectangle((frame?.x ?? 0) + seen.x - kept.x, (frame?.y ?? 0) + seen.y - kept.y, seen.width, seen.height),
    orig: new Rectangle(0, 0, part.width, part.height),
    trim: new Rectangle(seen.x - part.x, seen.y - part.y, seen.width, seen.height),
  });
}

export function sourceOf(page: ImagePage): PageSource {
  let source = sources.get(page);
  if (source) return source;
  source = new PageSource(page);
  sources.set(page, source);
  const made = source;
  page.onRelease.add(() => made.destroy());
  return source;
}
