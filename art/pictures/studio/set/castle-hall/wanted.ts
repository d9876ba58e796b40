import { Actor } from '../../kit/Actor.ts';
import { dim, lamp } from '../../kit/lamps.ts';
import { look, place } from '../../kit/lens.ts';
import type { Place } from '../../kit/stage.ts';

// The hunter of the next match, in its usual pose. It bends towards the viewer.
export const SIZE = [321, 436];
export const GRADE = { mist: 0.2, mist_near: 4, mist_far: 30, mist_colour: [0.03, 0.012, 0.05], dof: 9, sharp_to: 4, vignette: 0.6 };

const AT: Place = [3.2, 0, 6.2];

export async function build(model: string): Promise<void> {
  const hunter = await Actor.enter(model, AT, 200, { clip: 'stand' });
  hunter.bend('Spine', [1, 0, 0], 10);
  const head = hunter.at('Head');
  const from = (x: number, y: number, z: number): Place => [head[0] + x, head[1] + y, head[2] + z];
  // Includes hats and candles on the head.
  const crown = hunter.extent('Head').max.y - head[1] + 0.05;
  const shown = 1.2 + crown * 0.7;
  const eye = from(-0.48 * shown, crown - 0.75 * shown, -1.42 * shown);
  look(eye, from(0.02, crown - 0.5 * shown, 0), 38);
  hunter.gaze(eye, 0.85);

  dim({ rooms: [0.42, 0.4, 0.62], figures: [0.5, 0.5, 0.7] });
  lamp(place(20, 60, 1.2), [2.1, 1.6, 1.2], { reach: 7, size: 0.08, aim: head, cone: 0.4 });
  lamp(from(-1.5, 0.7, 1.3), [7.5, 0.9, 0.6], { reach: 7, size: 0.05 });
  lamp(from(1.5, 0.5, 1.3), [3, 0.5, 1.2], { reach: 7, size: 0.05 });
}
