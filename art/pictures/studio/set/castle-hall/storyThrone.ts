import { Actor } from '../../kit/Actor.ts';
import { dim, isFigure, lamp } from '../../kit/lamps.ts';
import { ground, look, place } from '../../kit/lens.ts';
import { facing, put, shade, type Place } from '../../kit/stage.ts';
import { thread } from '../../kit/thread.ts';

// A story picture: nobody has escaped. Three hiders hang beside their lanterns, and the hunter ties up the fourth.
export const SIZE = [1920, 960];
export const GRADE = { air: 0.0006, mist: 0.1, mist_colour: [0.03, 0.008, 0.03], dof: 0.7, vignette: 0.55, above: 0.9, grain: 0.006, tints: [[960, 440, 400, [0.45, 0.42, 0.52]]] };

const EYE: Place = [0.6, 1.15, 8.5];
const GOLD: Place = [0.9, 0.62, 0.3];
const GREY: Place = [0.42, 0.34, 0.36];

export async function build(): Promise<void> {
  look(EYE, [1.4, 1.75, 24], 33.4);

  const girlAt = ground(640, 4.6);
  const girl = await Actor.enter('r_1001_1', girlAt, facing(girlAt, EYE) - 12, { clip: 'stand', share: 0.1, mood: 'Afraid' });
  girl.reach('L', place(745, 560, 4.4), [1, -0.2, 0], [0, -0.6, 0.6]);
  girl.reach('R', place(545, 590, 4.4), [-1, -0.2, 0], [0, -0.6, 0.6]);

  const hunterAt = ground(300, 5.6);
  const hunter = await Actor.enter('r_2001_1', hunterAt, facing(hunterAt, EYE) + 22, { clip: 'summon', share: 0.4, scale: 1.1 });
  hunter.bend('Spine', [1, 0, 0], 16);
  hunter.reach('L', place(640, 215, 4.7), [0.7, 0.5, 0], [0.4, -0.8, 0.3]);
  hunter.reach('R', place(150, 520, 4.6), [-0.8, -0.4, 0], [0.2, -0.3, 0.9]);
  hunter.gaze(girl.at('Head'), 0.8);
  for (const bone of ['L Hand', 'R Hand', 'Head']) thread([girl.at(bone), hunter.at('L Finger1')], GOLD, 0.004);

  const lights: Place[] = [];
  for (const [model, x, metres, yaw] of [['r_1002_1', 1330, 5.9, 12], ['r_1003_1', 1530, 5.4, 6], ['r_1006_1', 1750, 4.9, 0]] as const) {
    const at = ground(x, metres);
    const lost = await Actor.enter(model, at, facing(at, EYE) + yaw, { clip: 'stand', share: 0.1, mood: 'Afraid' });
    lost.bend('Head', [0, 0, 1], 10 - yaw);
    for (const bone of ['L Hand', 'R Hand', 'Head']) {
      const from = lost.at(bone);
      thread([from, [from[0], from[1] + 5, from[2]]], GREY, 0.004);
    }
    const [lx, , lz] = ground(x - 70, metres - 0.4);
    shade(await put('i_1001', [lx, 0.02, lz], 20, 1.2), 2.2);
    lights.push([lx, 0.5, lz]);
  }

  dim({ rooms: [0.3, 0.27, 0.42], figures: [0.24, 0.24, 0.4], rim: 1.1 });
  const fire = hunter.at('L Finger1');
  lamp([fire[0] + 0.1, fire[1] + 0.1, fire[2] - 0.45], [2.6, 1.2, 0.4], { reach: 9, size: 0.06, near: 0.3 });
  lamp(place(760, 420, 3), [1.2, 0.8, 0.55], { reach: 5, size: 0.1, aim: girl.at('Head'), cone: 0.85 });
  for (const at of lights) lamp(at, [0.7, 0.34, 0.11], { reach: 4, size: 0.08, casts: isFigure });
}
