import { createCanvas, loadImage } from '@napi-rs/canvas';
import { cached } from './cached.ts';

const QUALITY: Record<string, number> = { '.png': 90, '.jpg': 84 };

/** The picture as WebP, or undefined if that isn't smaller. */
export async function smallPicture(extension: string, content: Buffer): Promise<Buffer | undefined> {
  const quality = QUALITY[extension];
  if (!quality) return undefined;
  const small = await cached(`webp${quality}`, content, async () => {
    const image = await loadImage(content);
    const canvas = createCanvas(image.width, image.height);
    canvas.getContext('2d').drawImage(image, 0, 0);
    return canvas.encode('webp', quality);
  });
  return small.length < content.length ? small : undefined;
}
