import { Actor } from './Actor.ts';
import { dim, lamp } from './lamps.ts';
import { look } from './lens.ts';
import type { Place } from './stage.ts';

/** Settings of the post-processing for figures without a background. */
export const PORTRAIT = { mist: 0, air: 0, dof: 0, vignette: 0, bloom: 0.25, grain: 0, contrast: 0.2 };

const AT: Place = [3.2, 0, 6.2];
const FIELD = 18;

interface Frame {
  /** The lower and upper edge of the picture, and its horizontal centre, in metres. */
  low: number;
  top: number;
  middle?: number;
}

/**
 * Takes a picture of a figure in its usual pose. The light is warm from the upper left, and from behind it's teal for
 * hiders and red for hunters.
 */
export async function portray(model: string, frameOf: (figure: Actor) => Frame): Promise<void> {
  const hides = model.startsWith('r_1');
  const figure = await Actor.enter(model, AT, -6, { clip: hides ? 'stance' : 'stand' });
  const { low, top, middle = AT[0] } = frameOf(figure);
  const tall = top - low;
  const heart: Place = [middle, low + tall / 2, AT[2]];
  const from = (x: number, y: number, z: number): Place => [heart[0] + x * tall, heart[1] + y * tall, heart[2] + z * tall];
  look(from(-0.4, 0.15, 0.5 / Math.tan((FIELD * Math.PI) / 360)), heart, FIELD);

  const light = (...colour: [number, number, number]) => colour.map(share => share * tall ** 2) as [number, number, number];
  dim({ figures: [0.5, 0.52, 0.66], rim: 0.6 });
  lamp(from(-0.7, 0.8, 1.2), light(2, 1.6, 1.15), { size: 0.06 });
  lamp(from(0.8, 0.4, -0.7), hides ? light(0.5, 1.7, 1.5) : light(2.4, 0.45, 0.28), { size: 0.05 });
  lamp(from(-0.1, -0.1, 1.5), light(0.5, 0.46, 0.46), { size: 0.08 });
}
