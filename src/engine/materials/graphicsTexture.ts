import { ClampToEdgeWrapping, DataTexture, LinearFilter, LinearMipmapLinearFilter, LinearMipmapNearestFilter, RepeatWrapping, SRGBColorSpace, Texture as GraphicsTexture, type WebGLRenderer } from 'three';
import type { ImagePage } from '../assets/ImagePage.ts';
import type { Texture } from '../assets/Texture.ts';
import { report } from '../core/report.ts';
import { ModelPage } from './ModelPage.ts';

/** The number of samples (anisotropy) for textures that are seen at a flat angle. */
const ANISOTROPY = 4;

const made = new Map<ImagePage, GraphicsTexture>();
/** Textures that haven't been drawn yet. */
const notUploaded = new Set<GraphicsTexture>();

/** The texture on the graphics card for a picture. It's freed together with the picture. */
export function graphicsTexture({ page }: Texture): GraphicsTexture {
  return made.get(page) ?? makeTexture(page);
}

function makeTexture(page: ImagePage): GraphicsTexture {
  const texture = new GraphicsTexture<ImageBitmap | null>(null, undefined, RepeatWrapping, RepeatWrapping, LinearFilter, LinearMipmapNearestFilter);
  texture.colorSpace = SRGBColorSpace;
  texture.flipY = false;
  texture.onUpdate = () => {
    notUploaded.delete(texture);
    page.dropPixels();
    texture.source.data = null;
  };
  setImage(texture, page.pixelsToUpload);
  made.set(page, texture);
  page.isUsedByModels = true;
  if (page instanceof ModelPage) {
    page.onUnload = () => {
      notUploaded.delete(texture);
      texture.source.data = null;
      texture.dispose();
      forget(texture);
    };
    page.onReload = image => setImage(texture, image);
  }
  page.onRelease.add(() => {
    made.delete(page);
    notUploaded.delete(texture);
    texture.onUpdate = null;
    texture.dispose();
  });
  return texture;
}

function setImage(texture: GraphicsTexture, image: ImageBitmap | undefined): void {
  if (!image) return;
  texture.image = image;
  texture.needsUpdate = true;
  notUploaded.add(texture);
}

/** Uploads some textures before they're needed, so that the frame that first shows them isn't slow. */
export function uploadAhead(renderer: WebGLRenderer, count: number): void {
  for (const texture of notUploaded) {
    if (count-- === 0) return;
    notUploaded.delete(texture);
    renderer.initTexture(texture);
  }
}

/** Call it after the WebGL context was lost and restored. Until a picture has been loaded again, things are drawn without it. */
export function reloadTextures(): void {
  for (const [page, texture] of made) {
    const isWanted = () => made.has(page) && !(page instanceof ModelPage && page.isUnloaded);
    if (!isWanted()) continue;
    forget(texture);
    page.reloadPixels(isWanted).then(image => setImage(texture, image), report);
  }
}

/** Makes three.js treat the texture as new, without a warning. */
const forget = (texture: GraphicsTexture) => Object.assign(texture, { version: 0 });

/** A light map consists of many small parts. Without mipmaps the colours of neighbouring parts can't mix at a distance. */
export function lightMapTexture(picture: Texture): GraphicsTexture {
  const texture = graphicsTexture(picture);
  texture.wrapS = texture.wrapT = ClampToEdgeWrapping;
  texture.generateMipmaps = false;
  texture.minFilter = LinearFilter;
  return texture;
}

/** Improves a texture that is seen at a flat angle. Must be called before it's first drawn. Not for all textures, because it costs time. */
export function useAnisotropy(picture: Texture): void {
  graphicsTexture(picture).anisotropy = ANISOTROPY;
}

/**
 * Makes mipmap levels change gradually. On floors, paths and walls the border between two levels would be visible
 * otherwise.
 */
export function blendMipmaps(picture: Texture): void {
  graphicsTexture(picture).minFilter = LinearMipmapLinearFilter;
}

function plain(value: number): GraphicsTexture {
  const texture = new DataTexture(new Uint8Array([value, value, value, 255]), 1, 1);
  texture.colorSpace = SRGBColorSpace;
  texture.needsUpdate = true;
  return texture;
}

export const WHITE = plain(255);
export const BLACK = plain(0);
