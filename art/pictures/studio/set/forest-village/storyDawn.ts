import { Actor } from '../../kit/Actor.ts';
import { takeAway } from '../../kit/furniture.ts';
import { dim, lamp } from '../../kit/lamps.ts';
import { ground as onGround, lookNorth, place, seen } from '../../kit/lens.ts';
import { facing, part, type Place } from '../../kit/stage.ts';

// Victory: the sun comes up behind the old tree, and they run toward us hand in hand.
export const SIZE = [1920, 960];
export const GRADE = {
  air: 0.0005, mist: 0.55, mist_near: 9, mist_far: 55, mist_colour: [0.9, 0.36, 0.2], dof: 0.8, vignette: 0.45, contrast: 0.42, saturation: 1.2, grain: 0.006,
  sky: [[0, [0.05, 0.06, 0.26]], [0.28, [0.24, 0.11, 0.34]], [0.48, [0.9, 0.32, 0.26]], [0.62, [1.4, 0.8, 0.4]]],
  glows: [[1176, 430, 900, [1, 0.5, 0.16], 0.45], [1176, 430, 180, [1, 0.85, 0.5], 1.2]],
  tints: [[960, 440, 430, [0.42, 0.34, 0.46]]],
};

const FLOOR = 15.05;
const EYE: Place = [-48, FLOOR + 0.92, 60.4];

export async function build(): Promise<void> {
  lookNorth(EYE, -88, 4.4, 33.4);
  for (const ofNight of ['moon', 'pools']) part(ofNight).active = false;
  takeAway(/_fine/, at => seen(at)[2] < 7);
  const ground = (x: number, metres: number, height = 0) => onGround(x, metres, FLOOR + height);

  const runner = async (model: string, x: number, metres: number, share: number, height: number, turn: number) => {
    const at = ground(x, metres, height);
    return Actor.enter(model, at, facing(at, EYE) + turn, { clip: 'run', share, mood: 'Glad' });
  };
  const girl = await runner('r_1001_1', 616, 4.7, 0.12, 0, -8);
  const boy = await runner('r_1002_1', 448, 5.1, 0.12, 0, -10);
  const boxer = await runner('r_1003_1', 1336, 5.3, 0.5, 0.25, 10);
  const dame = await runner('r_1006_1', 1496, 5.5, 0.5, 0.05, 12);
  const hold = (left: Actor, right: Actor, x: number, y: number, metres: number) => {
    left.reach('L', place(x, y, metres), [0.6, -0.6, -0.3], [0.6, -0.4, 0.2]);
    right.reach('R', place(x, y, metres), [-0.6, -0.6, -0.3], [-0.6, -0.4, 0.2]);
  };
  hold(boy, girl, 532, 600, 4.8);
  hold(boxer, dame, 1416, 570, 5.3);
  girl.reach('L', place(730, 330, 4.5), [0.8, -0.4, 0], [0.2, 1, 0]);
  dame.reach('L', place(1600, 340, 5.3), [0.8, -0.4, 0], [0.2, 1, 0]);
  for (const one of [girl, boy, boxer, dame]) one.gaze([EYE[0], EYE[1] + 0.4, EYE[2]], 0.6);

  dim({ rooms: [1.5, 0.95, 0.8], figures: [0.8, 0.62, 0.66], rim: 0.4 });
  lamp(place(1176, 400, 60), [9000, 4300, 1500], { reach: 140, size: 0.01, near: 12 });
  for (const x of [760, 1700]) lamp(place(x, 260, 6.8), [9, 4.6, 1.7], { reach: 6, size: 0.05 });
  lamp([EYE[0] + 0.5, EYE[1] + 1.2, EYE[2]], [8, 6, 4.6], { reach: 12, size: 0.1, casts: () => false });
}
