import { Actor } from '../../kit/Actor.ts';
import { takeAway } from '../../kit/furniture.ts';
import { dim, lamp } from '../../kit/lamps.ts';
import { ground, look, place } from '../../kit/lens.ts';
import { facing, part, type Place } from '../../kit/stage.ts';

// The castle on the screen that chooses the map: a hider runs towards the viewer, and the hunter's burning hand almost
// reaches her. The grail is behind them.
export const SIZE = [976, 491];
export const GRADE = { air: 0.0004, mist: 0.08, dof: 0.5, bloom: 0.36, above: 0.88, vignette: 0.5, glows: [[500, 125, 110, [1, 0.36, 0.08], 0.18]], tints: [[505, 130, 62, [1, 0.8, 0.5]]] };

const EYE: Place = [1.6, 0.42, 4.6];

export async function build(): Promise<void> {
  part('grail').active = true;
  look(EYE, [3.4, 2.2, 14.6], 38);
  takeAway(/./, ([x, y, z]) => Math.hypot(x - 4, z - 8.5) < 0.7 && y > 0.02 && y < 0.8); // removes the candles at his feet

  const girlAt = ground(548, 3.25);
  const girl = await Actor.enter('r_1001_1', girlAt, facing(girlAt, EYE) - 10, { clip: 'run', share: 0.12, mood: 'Afraid' });
  girl.gaze(place(600, 260, 1.6), 0.5);

  const hunterAt = ground(262, 4.5);
  const hunter = await Actor.enter('r_2001_1', hunterAt, facing(hunterAt, EYE) + 10, { clip: 'look', share: 0.15, scale: 1.22 });
  hunter.bend('Spine', [1, 0, 0], 6);
  hunter.reach('L', place(470, 112, 3.6), [0.7, 0.5, 0], [0.6, -0.5, 0.8]);
  hunter.reach('R', place(404, 330, 3.3), [-1, -0.4, 0.2], [0.5, 0.1, 0.9]);
  hunter.gaze(girl.at('Head'), 0.8);

  dim({ rooms: [0.55, 0.62, 0.9], figures: [0.38, 0.44, 0.68], rim: 1.6 });
  const fire = hunter.at('L Finger1');
  lamp([0.04, 1.9, 13.4], [2.5, 15, 13], { reach: 14, size: 0.05, near: 0.2, aim: [0.04, 0, 12.9], cone: 0.25 });
  lamp([fire[0], fire[1] + 0.3, fire[2] - 0.75], [1.45, 0.62, 0.17], { size: 0.05, near: 0.2 });
  lamp(place(680, 300, 1.6), [0.9, 0.64, 0.46], { reach: 6, size: 0.1, aim: girl.at('Head'), cone: 0.85 });
  lamp(place(40, 60, 2.5), [1.3, 1.9, 3], { reach: 6, size: 0.06, aim: hunter.at('R Hand'), cone: 0.8, casts: () => false });
}
