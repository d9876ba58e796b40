import { imageSize } from '../assets/imageSize.ts';
import { loader } from '../assets/Loader.ts';

export interface Decoded {
  width: number;
  height: number;
  /** Undefined in Node. */
  image?: ImageBitmap;
}

/** Whether colours are multiplied by alpha after decoding, if that was requested. */
export const isPremultiplied: boolean = true;

/** Fetches a picture file and decodes it. */
export async function decodePicture(url: string, premultiplyAlpha: 'premultiply' | 'none'): Promise<Decoded> {
  const bytes = await loader.fetchBytes(url);
  if (typeof createImageBitmap === 'function') {
    const image = await createImageBitmap(new Blob([bytes]), { premultiplyAlpha, colorSpaceConversion: 'none' });
    return { width: image.width, height: image.height, image };
  }
  const size = imageSize(bytes);
  if (!size) throw new Error('unreadable picture');
  return size;
}
