import { imageSize } from '../assets/imageSize.ts';
import { loader } from '../assets/Loader.ts';
import { ImagePage, Texture } from '../assets/Texture.ts';

/** A picture for a model. Unlike those of the 2D layer its colours aren't multiplied by alpha. */
export async function loadModelPicture(url: string): Promise<Texture> {
  const bytes = await loader.fetchBytes(url);
  if (typeof createImageBitmap === 'function') {
    const image = await createImageBitmap(new Blob([bytes]), { premultiplyAlpha: 'none', colorSpaceConversion: 'none' });
    return new Texture(new ImagePage(image.width, image.height, image));
  }
  const size = imageSize(bytes);
  return new Texture(new ImagePage(size?.width ?? 0, size?.height ?? 0));
}
