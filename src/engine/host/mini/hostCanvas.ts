import { newCanvas } from './screen.ts';

/** Creates the canvas for the screen, which must be the first one. Adds the members of a page's canvas that the drawing libraries need. */
export function hostCanvas(): HTMLCanvasElement {
  const canvas = newCanvas();
  const missing: Record<string, unknown> = { addEventListener() {}, removeEventListener() {}, setAttribute() {}, style: {} };
  for (const [name, value] of Object.entries(missing)) if (!(canvas as unknown as typeof missing)[name]) (canvas as unknown as typeof missing)[name] = value;
  return canvas;
}
