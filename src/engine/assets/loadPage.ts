import { decodePicture } from '../host/decodePicture.ts';
import { ImagePage } from './Texture.ts';

/** Fetches and decodes a picture file. */
export async function loadPage(url: string): Promise<ImagePage> {
  const { width, height, image } = await decodePicture(url, 'premultiply');
  return new ImagePage(width, height, image);
}
