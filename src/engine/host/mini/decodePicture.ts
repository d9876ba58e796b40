import { loader } from '../../assets/Loader.ts';
import type { Decoded } from '../decodePicture.ts';
import { runtime } from './findRuntime.ts';
import { loadPackageOf } from './packages.ts';

/**
 * False, because hosts don't multiply colours by alpha when decoding. That happens during the upload to the graphics
 * card.
 */
export const isPremultiplied = false;

const TRIES = 5;
const WAIT_MS = 200;

/** The host itself loads and decodes the picture. */
export async function decodePicture(url: string): Promise<Decoded> {
  const src = loader.formatUrl(url);
  for (let tries = 1; ; tries++) {
    try {
      await loadPackageOf(src);
      return await decode(src);
    } catch (error) {
      if (tries === TRIES) throw error;
      await new Promise(done => setTimeout(done, WAIT_MS * tries));
    }
  }
}

function decode(src: string): Promise<Decoded> {
  return new Promise((done, fail) => {
    const image = runtime.createImage();
    image.crossOrigin = 'anonymous';
    image.onload = () => done({ width: image.width, height: image.height, image: Object.assign(image, { close() {} }) as unknown as ImageBitmap });
    image.onerror = () => fail(new Error(`${src} couldn't be loaded as a picture`));
    image.src = src;
  });
}
