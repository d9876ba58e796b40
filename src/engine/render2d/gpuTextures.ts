import { ImageSource, Rectangle, Texture as GpuTexture } from 'pixi.js';
import type { ImagePage, Texture } from '../assets/Texture.ts';
import { isPremultiplied } from '../host/decodePicture.ts';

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

/** A rectangle out of a picture, counted with the borders that its atlas may have trimmed. The caller destroys it. */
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

export function sourceOf(page: ImagePage): ImageSource {
  let source = sources.get(page);
  if (source) return source;
  // In small windows thin strokes would fall between the pixels; the nearest smaller copy keeps them, and stays sharp.
  source = new ImageSource({ resource: page.image, width: page.width, height: page.height, alphaMode: isPremultiplied ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload', autoGenerateMipmaps: true, mipmapFilter: 'nearest' });
  sources.set(page, source);
  const made = source;
  page.leaveCard = () => made.unload();
  page.onRelease.add(() => {
    page.leaveCard = () => {};
    made.destroy();
  });
  return source;
}
