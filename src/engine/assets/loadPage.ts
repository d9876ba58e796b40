import { imageSize } from './imageSize.ts';
import { loader } from './Loader.ts';
import { ImagePage } from './Texture.ts';

/** Fetches and decodes a picture file. */
export async function loadPage(url: string): Promise<ImagePage> {
  const bytes = await loader.fetchBytes(url);
  if (typeof createImageBitmap === 'function') {
    const image = await createImageBitmap(new Blob([bytes]), { premultiplyAlpha: 'premultiply', colorSpaceConversion: 'none' });
    return new ImagePage(image.width, image.height, image);
  }
  const size = imageSize(bytes);
  if (!size) throw new Error('not a picture that can be read');
  return new ImagePage(size.width, size.height);
}
