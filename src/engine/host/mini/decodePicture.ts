import { loader } from '../../assets/Loader.ts';
import type { Decoded } from '../decodePicture.ts';
import { runtime } from './findRuntime.ts';
import { bringPackageOf } from './packages.ts';

/** Hosts keep colours as they are in the file; the graphics card's driver multiplies them. */
export const isPremultiplied = false;

const TRIES = 5;
const WAIT_MS = 200;

/** The host fetches and decodes pictures by itself. */
export async function decodePicture(url: string): Promise<Decoded> {
  const src = loader.formatUrl(url);
  for (let tries = 1; ; tries++) {
    try {
      await bringPackageOf(src);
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
    image.onerror = () => fail(new Error(`${src} is no picture that can be had`));
    image.src = src;
  });
}
