import { ClampToEdgeWrapping, DataTexture, LinearFilter, LinearMipmapLinearFilter, LinearMipmapNearestFilter, RepeatWrapping, SRGBColorSpace, Texture as GraphicsTexture, type WebGLRenderer } from 'three';
import type { ImagePage } from '../assets/ImagePage.ts';
import type { Texture } from '../assets/Texture.ts';
import { report } from '../core/report.ts';
import { ModelPage } from './ModelPage.ts';

/** How many times a picture is looked up where it's seen at a flat angle. */
const ASLANT = 4;

const made = new Map<ImagePage, GraphicsTexture>();
/** Nobody has drawn with them yet. */
const unsent = new Set<GraphicsTexture>();

/** What the graphics card draws with for a picture. It goes when the picture's memory is given back. */
export function graphicsTexture({ page }: Texture): GraphicsTexture {
  return made.get(page) ?? makeTexture(page);
}

function makeTexture(page: ImagePage): GraphicsTexture {
  const texture = new GraphicsTexture<ImageBitmap | null>(null, undefined, RepeatWrapping, RepeatWrapping, LinearFilter, LinearMipmapNearestFilter);
  texture.colorSpace = SRGBColorSpace;
  texture.flipY = false;
  texture.onUpdate = () => {
    unsent.delete(texture);
    page.sent();
    texture.source.data = null;
  };
  send(texture, page.unsent);
  made.set(page, texture);
  page.isWorn = true;
  if (page instanceof ModelPage) {
    page.onRest = () => {
      unsent.delete(texture);
      texture.source.data = null;
      texture.dispose();
      forget(texture);
    };
    page.onWake = image => send(texture, image);
  }
  page.onRelease.add(() => {
    made.delete(page);
    unsent.delete(texture);
    texture.onUpdate = null;
    texture.dispose();
  });
  return texture;
}

function send(texture: GraphicsTexture, image: ImageBitmap | undefined): void {
  if (!image) return;
  texture.image = image;
  texture.needsUpdate = true;
  unsent.add(texture);
}

/** Gives some pictures to the graphics card before they're needed: whoever enters later doesn't hold up the frame. */
export function sendAhead(renderer: WebGLRenderer, count: number): void {
  for (const texture of unsent) {
    if (count-- === 0) return;
    unsent.delete(texture);
    renderer.initTexture(texture);
  }
}

/** The context was lost and is there again. Until a picture has come anew, what it's for is drawn without it. */
export function bringTexturesAgain(): void {
  for (const [page, texture] of made) {
    const isWanted = () => made.has(page) && !(page instanceof ModelPage && page.isResting);
    if (!isWanted()) continue;
    forget(texture);
    page.fetchAgain(isWanted).then(image => send(texture, image), report);
  }
}

/** three takes it for one that was never filled, and doesn't complain. */
const forget = (texture: GraphicsTexture) => Object.assign(texture, { version: 0 });

/** Light maps are put together of many small parts: their neighbours must not shine in from afar. */
export function lightMapTexture(picture: Texture): GraphicsTexture {
  const texture = graphicsTexture(picture);
  texture.wrapS = texture.wrapT = ClampToEdgeWrapping;
  texture.generateMipmaps = false;
  texture.minFilter = LinearFilter;
  return texture;
}

/** For what one may see at a flat angle, before it is first drawn; nothing else is worth the time. */
export function seeAslant(picture: Texture): void {
  graphicsTexture(picture).anisotropy = ASLANT;
}

/** For floors, paths and walls, too. One looks along them, and would see where a smaller copy of the picture begins. */
export function seeAlong(picture: Texture): void {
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
