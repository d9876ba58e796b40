import { Actor } from '../../kit/Actor.ts';
import { dim, isFigure, lamp } from '../../kit/lamps.ts';
import { look, place } from '../../kit/lens.ts';
import { facing, type Place } from '../../kit/stage.ts';
import { thread } from '../../kit/thread.ts';

// The story picture after a defeat: the hunter looks at his newest puppet by the light of his fingers. The older ones
// hang behind her.
export const SIZE = [1920, 960];
export const GRADE = { air: 0.0006, mist: 0.1, mist_colour: [0.03, 0.008, 0.03], dof: 0.8, vignette: 0.5, above: 0.9, grain: 0.006, tints: [[992, 460, 400, [0.42, 0.4, 0.5]]] };

const EYE: Place = [0, 1.3, 12.5];
const GOLD: Place = [1, 0.72, 0.36];
const GREY: Place = [0.3, 0.24, 0.26];

export async function build(): Promise<void> {
  look(EYE, [0, 1.75, 0], 33.4);

  const hunterAt: Place = [-1.06, -1.14, EYE[2] - 3.3];
  const hunter = await Actor.enter('r_2001_1', hunterAt, facing(hunterAt, EYE) + 10, { scale: 1.22 });
  hunter.bend('Spine', [1, 0, 0], 12);
  hunter.reach('L', place(636, 520, 2.75), [0.6, -0.8, 0], [0.1, 1, 0.1]);
  hunter.reach('R', place(590, 800, 2.5), [-0.8, -0.5, 0], [0.5, 0.1, 0.8]);
  hunter.gaze(place(1300, 420, 2.6), 0.75);

  const girlAt = place(1430, 780, 3.9);
  const girl = await Actor.enter('r_1001_1', girlAt, facing(girlAt, EYE) - 6, { clip: 'stand', share: 0.1, mood: 'Afraid' });
  girl.reach('L', place(1545, 440, 3.7), [1, -0.2, 0], [0, -0.6, 0.6]);
  girl.reach('R', place(1318, 420, 3.7), [-1, -0.2, 0], [0, -0.6, 0.6]);
  girl.bend('Head', [0, 0, 1], 12);
  const fire = hunter.at('L Finger1');
  for (const [bone, x] of [['L Hand', 1545], ['R Hand', 1318], ['Head', 1430]] as const) thread([girl.at(bone), place(x, -80, 3.8)], GOLD);

  for (const [model, x, y, metres, yaw] of [['r_1003_1', 1600, 740, 5.6, -16], ['r_1002_1', 1290, 720, 6.6, 4], ['r_1006_1', 1730, 700, 7.2, -20]] as const) {
    const at = place(x, y, metres);
    const lost = await Actor.enter(model, at, facing(at, EYE) + yaw, { clip: 'stand', share: 0.1, mood: 'Hit' });
    lost.reach('L', [at[0] - 0.75, at[1] + 1.05, at[2]], [1, 0.4, 0], [0.1, -1, 0.1]);
    lost.reach('R', [at[0] + 0.75, at[1] + 1.05, at[2]], [-1, 0.4, 0], [-0.1, -1, 0.1]);
    lost.bend('Head', [1, 0, 0], 24).shade(0.5);
    for (const bone of ['L Hand', 'R Hand', 'Head']) {
      const from = lost.at(bone);
      thread([from, [from[0], from[1] + 4, from[2]]], GREY);
    }
  }

  dim({ rooms: [0.3, 0.26, 0.4], figures: [0.22, 0.22, 0.36], rim: 0.9 });
  lamp([fire[0], fire[1] + 0.2, fire[2] + 0.25], [2.4, 1.05, 0.34], { reach: 14, size: 0.06, near: 0.35 });
  lamp(place(1280, 300, 2.4), [1.1, 0.75, 0.5], { reach: 6, size: 0.1, aim: girl.at('Head'), cone: 0.85 });
  lamp(place(260, 300, 1.2), [0.5, 0.36, 0.3], { reach: 5, size: 0.1, aim: hunter.at('Head'), cone: 0.7 });
  lamp([0, 2.4, 1.2], [16, 2.6, 1.6], { reach: 14, size: 0.05, casts: isFigure });
}
