import { decodePicture } from '../host/decodePicture.ts';
import { ImagePage } from './ImagePage.ts';

/** Fetches and decodes a picture file. */
export async function loadPage(url: string): Promise<ImagePage> {
  const decode = () => decodePicture(url, 'premultiply');
  const { width, height, image } = await decode();
  return new ImagePage(width, height, image, async () => (await decode()).image);
}
