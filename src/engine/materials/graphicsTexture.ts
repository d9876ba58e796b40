import { ClampToEdgeWrapping, DataTexture, LinearFilter, LinearMipmapLinearFilter, RepeatWrapping, SRGBColorSpace, Texture as GraphicsTexture } from 'three';
import type { ImagePage, Texture } from '../assets/Texture.ts';

const SHARPNESS = 4;

const made = new WeakMap<ImagePage, GraphicsTexture>();

/** What the graphics card draws with for a picture. It goes when the picture's memory is given back. */
export function graphicsTexture({ page }: Texture): GraphicsTexture {
  let texture = made.get(page);
  if (!texture) {
    texture = new GraphicsTexture(page.image, undefined, RepeatWrapping, RepeatWrapping, LinearFilter, LinearMipmapLinearFilter);
    texture.colorSpace = SRGBColorSpace;
    texture.flipY = false;
    texture.anisotropy = SHARPNESS;
    texture.needsUpdate = page.image !== undefined;
    made.set(page, texture);
    page.onRelease.add(() => texture!.dispose());
  }
  return texture;
}

/** Light maps are put together of many small parts: their neighbours must not shine in from afar. */
export function lightMapTexture(picture: Texture): GraphicsTexture {
  const texture = graphicsTexture(picture);
  texture.wrapS = texture.wrapT = ClampToEdgeWrapping;
  texture.generateMipmaps = false;
  texture.minFilter = LinearFilter;
  texture.anisotropy = 1;
  return texture;
}

function plain(value: number): GraphicsTexture {
  const texture = new DataTexture(new Uint8Array([value, value, value, 255]), 1, 1);
  texture.colorSpace = SRGBColorSpace;
  texture.needsUpdate = true;
  return texture;
}

export const WHITE = plain(255);
export const BLACK = plain(0);
