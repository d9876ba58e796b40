import { BoxGeometry } from 'three';
import { DEGREE } from '../../../../../src/engine/math/degree.ts';
import { Actor } from '../../kit/Actor.ts';
import { furniture, takeAway } from '../../kit/furniture.ts';
import { headstone } from '../../kit/headstone.ts';
import { dim, isCrystal, isFigure, lamp } from '../../kit/lamps.ts';
import { lantern } from '../../kit/lantern.ts';
import { ground as onGround, lookNorth, place, seen } from '../../kit/lens.ts';
import { Pile, standing } from '../../kit/Pile.ts';
import { facing, put, type Place } from '../../kit/stage.ts';
import { touch } from '../../kit/touch.ts';

// The home screen's background: the hunter stands among the graves in the moonlight and listens. One hider is behind a
// gravestone, another in the tomb under his hand.
export const SIZE = [1800, 750];
export const GRADE = { air: 0.0008, mist: 0.12, mist_near: 12, mist_far: 70, dof: 0.6, vignette: 0.6, far: [0.7, 0.78, 0.92], glows: [[900, 400, 420, [0.05, 0.6, 0.5], 0.08], [350, 700, 260, [1, 0.42, 0.08], 0.22]] };

const FLOOR = 15.05;
const EYE: Place = [-77, FLOOR + 0.5, 76.6];
const TOMB: readonly [Place, Place] = [[-89.2, FLOOR - 0.1, 76.9], [-86.8, FLOOR + 2.2, 79.1]];
const ground = (x: number, metres: number, height = 0) => onGround(x, metres, FLOOR + height);

export const build = (): Promise<void> => compose(0);

/**
 * Builds the scene. `breath` is how much brighter the crystal shines than usual: the screen fades between two such
 * pictures.
 */
export async function compose(breath: number): Promise<void> {
  lookNorth(EYE, -92, 7, 26, 3);
  const isBetween = (at: Place, left: number, right: number, near: number) => {
    const [x, , metres] = seen(at);
    return metres > near && x > left && x < right;
  };
  takeAway(/firs/, at => isBetween(at, 900, 1300, 0));
  takeAway(/bark|woods/, at => isBetween(at, 780, 1060, 9));
  takeAway(/leaves/, at => seen(at)[2] < 5.8 || isBetween(at, 1300, 1700, 0));

  const altar = ground(900, 6.3, 0.02);
  await put('crystal1', altar, facing(altar, EYE) + 35);

  const hunterAt = ground(1140, 7.2, -0.08);
  const hunter = await Actor.enter('r_2001_1', hunterAt, facing(hunterAt, EYE) + 6, { clip: 'summon', share: 0.4, scale: 1.17 });
  hunter.bend('Spine', [1, 0, 0], 14);
  hunter.reach('R', place(960, 208, 6.6), [-1, 0.5, 0], [-0.25, -0.75, 0.5]);
  hunter.reach('L', place(1320, 236, 6.5), [1, 0.6, 0], [0.25, -0.6, 0.7]);
  hunter.gaze(place(700, 420, 3), 0.9).shade(0.85);

  const tomb = ground(1410, 6.6);
  furniture(TOMB, tomb, { yaw: facing(tomb, EYE) + 8, but: /ground|cobble/ });
  takeAway(/plain|wall/, at => at.every((value, i) => value > TOMB[0][i]! && value < TOMB[1][i]!));
  const boy = await Actor.enter('r_1013_1', [tomb[0], FLOOR - 0.25, tomb[2]], facing(tomb, EYE) + 8, { clip: 'squat', share: 0.1, mood: 'Afraid' });
  boy.gaze(place(1200, 250, 3.2), 0.5);

  const stone = ground(590, 5.6);
  await headstone(standing(stone[0], FLOOR - 0.06, stone[2], { yaw: (facing(stone, EYE) - 14) * DEGREE, aside: -0.04 }));
  const girlAt = ground(484, 5.3);
  const girl = await Actor.enter('r_1001_1', girlAt, facing(girlAt, EYE) - 8, { clip: 'squat', share: 0.1, mood: 'Afraid' });
  girl.gaze(place(860, 240, 3.4), 0.9).shade(0.74);
  await slab(ground(430, 5.56), 4, [0.88, 0.08, 0.42], 0.28);
  await slab(ground(430, 5.56), 4, [0.78, 0.26, 0.34], 0.11, [0.04, 0.042, 0.068]);
  // The grave's stone border, behind which the second hider crouches.
  await slab(ground(1394, 6.2), 8, [1.02, 0.2, 0.16], 0.03, [0.1, 0.105, 0.155]);
  await slab(ground(1394, 6.2), 8, [1.08, 0.05, 0.22], 0.155, [0.2, 0.21, 0.3]);
  await lantern(ground(350, 5, 0.01), 1.3);
  for (const [x, metres, wide] of [[482, 5.2, 0.5], [350, 4.97, 0.24], [606, 5.42, 0.64], [1130, 7.1, 0.6], [1410, 6.3, 0.5]] as const) await touch(ground(x, metres), wide);

  dim({ rooms: [0.4, 0.48, 0.74], figures: [0.25, 0.3, 0.48], rim: 1.1, crystal: 0.95 + 0.2 * breath });
  const fire = hunter.at('L Finger1');
  const heart: Place = [altar[0], FLOOR + 1.45, altar[2]];
  const shine = { size: 0.07, casts: (each: Parameters<typeof isCrystal>[0]) => !isCrystal(each) };
  lamp(heart, [0.7, 3, 2.7], { ...shine, reach: 9 });
  if (breath > 0) lamp(heart, [0.7 * breath, 3 * breath, 2.7 * breath], { ...shine, reach: 2.8 }); // doesn't reach the middle of the picture
  lamp([fire[0] + 0.6, fire[1] + 0.1, fire[2]], [1.7, 0.7, 0.2], { reach: 14, size: 0.06, near: 0.3 });
  lamp(place(250, 630, 4.45), [5.4, 2.4, 0.66], { reach: 6, size: 0.04, casts: isFigure }); // the lantern's light, placed in front of it so that the hider's shadow falls on the grave
}

/** A block of stone: its size, the height of its middle and its colour. */
async function slab(at: Place, turn: number, size: Place, height: number, colour: Place = [0.085, 0.09, 0.13]): Promise<void> {
  const stands = standing(...at, { yaw: (facing(at, EYE) + turn) * DEGREE, aside: 0.02 });
  const pile = new Pile();
  pile.add(new BoxGeometry(...size), stands.multiply(standing(0, height, 0)), colour);
  await pile.stand('t_plain.jpg');
}
