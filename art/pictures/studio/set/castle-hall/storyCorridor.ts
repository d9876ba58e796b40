import { Actor } from '../../kit/Actor.ts';
import { dim, isFigure, lamp } from '../../kit/lamps.ts';
import { ground, look, place } from '../../kit/lens.ts';
import { facing, put, shade, type Place } from '../../kit/stage.ts';
import { thread } from '../../kit/thread.ts';

// A story picture: the hunter walks away with the light of the last lantern. The threads in his hand lead along the
// floor to a hider who is about to wake up as a puppet.
export const SIZE = [1920, 960];
export const GRADE = { air: 0.0008, mist: 0.1, dof: 0.5, vignette: 0.6, above: 0.9, grain: 0.006, tints: [[960, 440, 400, [0.5, 0.46, 0.56]]] };

const EYE: Place = [-15.9, 1.15, 13.7];
const GOLD: Place = [0.9, 0.62, 0.3];

export async function build(): Promise<void> {
  look(EYE, [-30, 1.2, 18.5], 33.4);

  const girlAt = ground(430, 4.1);
  const girl = await Actor.enter('r_1001_1', girlAt, facing(girlAt, EYE) - 6, { clip: 'squat', share: 0.1, mood: 'Afraid' });
  girl.reach('L', place(570, 500, 3.9), [1, -0.3, 0], [0, -0.7, 0.6]);
  girl.bend('Head', [0, 0, 1], 14);
  shade(await put('i_1001', ground(210, 4, 0.02), 30, 1.3), 0.25);

  const hunterAt = ground(1400, 8);
  const hunter = await Actor.enter('r_2001_1', hunterAt, facing(EYE, hunterAt) + 12, { clip: 'walk', share: 0.2, scale: 1.22 });
  const hand = hunter.at('R Hand');
  for (const [bone, aside] of [['L Hand', 0], ['R Hand', 50], ['Head', 110]] as const) {
    const from = girl.at(bone);
    thread([from, ground(620 + aside, 4.3, 0.05), ground(860 + aside, 5, 0.05), ground(1150 + aside / 2, 6.4, 0.05), hand], GOLD, 0.004);
  }

  dim({ rooms: [0.3, 0.3, 0.46], figures: [0.3, 0.3, 0.5], rim: 1.4 });
  const fire = hunter.at('Head');
  lamp([fire[0], fire[1] + 0.5, fire[2]], [5, 2.3, 0.75], { reach: 12, size: 0.06, near: 0.4 });
  lamp(place(800, 300, 2.2), [1.9, 1.75, 2.2], { reach: 6, size: 0.1, aim: girl.at('Head'), cone: 0.8 });
  lamp([hunterAt[0] - 1, 2.2, hunterAt[2]], [2, 0.9, 0.3], { reach: 6, casts: isFigure });
}
