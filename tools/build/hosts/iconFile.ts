import { createCanvas, loadImage } from '@napi-rs/canvas';

/** The part of the title's picture that shows the hunter at a window. */
const HOUSE = 'public/loading/logo_purple_bg.jpg';
const WINDOW = { x: 1324, y: 74, size: 290 };
const SIZE = 192;

/** The game's icon for hosts. */
export async function iconFile(): Promise<Buffer> {
  const house = await loadImage(HOUSE);
  const canvas = createCanvas(SIZE, SIZE);
  canvas.getContext('2d').drawImage(house, WINDOW.x, WINDOW.y, WINDOW.size, WINDOW.size, 0, 0, SIZE, SIZE);
  return canvas.encode('png');
}
