import { ImageSource, Rectangle, Texture as GpuTexture } from 'pixi.js';
import type { ImagePage, Texture } from '../assets/Texture.ts';

const sources = new WeakMap<ImagePage, ImageSource>();
const textures = new WeakMap<Texture, GpuTexture>();

/** What the graphics card draws for a picture. It's made once and goes when the picture's memory is given back. */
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

function sourceOf(page: ImagePage): ImageSource {
  let source = sources.get(page);
  if (source) return source;
  source = new ImageSource({ resource: page.image, width: page.width, height: page.height, alphaMode: 'premultiplied-alpha' });
  sources.set(page, source);
  page.onRelease.add(() => source.destroy());
  return source;
}
