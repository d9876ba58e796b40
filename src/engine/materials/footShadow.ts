import { DataTexture, LinearFilter, SRGBColorSpace } from 'three';

const SIZE = 64;
/** Dark blue, in sRGB. */
const COLOR = [6, 3, 18] as const;
/** The darkness in the middle, at 40 % of the radius, and at the edge. */
const DARKNESS = [0.92, 0.66, 0] as const;

let texture: DataTexture | undefined;

/** The soft dark spot under a figure. */
export function footShadow(): DataTexture {
  if (texture) return texture;
  const pixels = new Uint8Array(SIZE * SIZE * 4);
  for (let i = 0; i < SIZE * SIZE; i++) {
    const x = ((i % SIZE) + 0.5) / (SIZE / 2) - 1;
    const y = (Math.floor(i / SIZE) + 0.5) / (SIZE / 2) - 1;
    const out = Math.min(1, Math.hypot(x, y));
    const [middle, half, edge] = DARKNESS;
    const darkness = out < 0.4 ? middle + (half - middle) * (out / 0.4) : half + (edge - half) * ((out - 0.4) / 0.6);
    pixels.set([...COLOR, darkness * 255], i * 4);
  }
  texture = new DataTexture(pixels, SIZE, SIZE);
  texture.colorSpace = SRGBColorSpace;
  texture.magFilter = texture.minFilter = LinearFilter;
  texture.needsUpdate = true;
  return texture;
}
