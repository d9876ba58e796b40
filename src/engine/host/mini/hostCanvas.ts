import { newCanvas } from './screen.ts';

/** The first canvas that a host makes is the screen. The drawing libraries speak to it as to a page's. */
export function hostCanvas(): HTMLCanvasElement {
  const canvas = newCanvas();
  const missing: Record<string, unknown> = { addEventListener() {}, removeEventListener() {}, setAttribute() {}, style: {} };
  for (const [name, value] of Object.entries(missing)) if (!(canvas as unknown as typeof missing)[name]) (canvas as unknown as typeof missing)[name] = value;
  return canvas;
}
