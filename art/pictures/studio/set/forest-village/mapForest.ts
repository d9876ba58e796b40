import { DEGREE } from '../../../../../src/engine/math/degree.ts';
import { Actor } from '../../kit/Actor.ts';
import { furniture } from '../../kit/furniture.ts';
import { dim, lamp } from '../../kit/lamps.ts';
import { ground as onGround, look, place } from '../../kit/lens.ts';
import { facing, type Place } from '../../kit/stage.ts';

// The forest on the screen that chooses the map: the hunter, whose head is a lamp, looks for a boy who hides in a
// hollow tree.
export const SIZE = [976, 491];
export const GRADE = { air: 0.0008, mist: 0.1, mist_near: 12, mist_far: 70, dof: 0.4, vignette: 0.5 };

const FLOOR = 15.05;
const EYE: Place = [-48, FLOOR + 0.75, 60.8];
/** The box of the map that contains the village's hollow tree. */
const HOLLOW: readonly [Place, Place] = [[-58, FLOOR - 0.2, 52], [-54, FLOOR + 9, 56.2]];

export async function build(): Promise<void> {
  look(EYE, [-80, FLOOR + 5.2, 62], 38);
  const ground = (x: number, metres: number) => onGround(x, metres, FLOOR);

  const hunterAt = ground(650, 5.8);
  const hunter = await Actor.enter('r_2007_1', hunterAt, facing(hunterAt, EYE) + 12, { clip: 'walk', share: 0.3, scale: 1.28 });
  hunter.reach('R', place(470, 236, 5.0), [-1, -0.5, 0], [-0.3, 0.1, 1]);
  hunter.gaze(place(520, 330, 3), 0.7);

  const tree = ground(238, 4.3);
  const yaw = facing(tree, EYE) + 4;
  furniture(HOLLOW, tree, { yaw, but: /ground|cobble/ });
  const turn = yaw * DEGREE;
  const inTree = (side: number, front: number): Place => [tree[0] + Math.cos(turn) * side + Math.sin(turn) * front, FLOOR + 0.05, tree[2] - Math.sin(turn) * side + Math.cos(turn) * front];
  const boy = await Actor.enter('r_1003_1', inTree(0, -0.25), yaw + 6, { clip: 'surprised', share: 0.35, mood: 'Afraid' });
  boy.gaze(place(520, 230, 2.6), 0.6);

  dim({ rooms: [0.7, 0.78, 1], figures: [0.4, 0.45, 0.65] });
  const head = hunter.at('Head');
  lamp([head[0] + 0.35, head[1] + 0.05, head[2]], [3.8, 2.1, 0.66], { reach: 16, size: 0.04, near: 0.45 });
  // Some of his light reaches the hollow. The other side stays dark.
  lamp(place(430, 250, 2.9), [2.2, 1.25, 0.45], { reach: 6, size: 0.08, aim: boy.at('Head'), cone: 0.8 });
  lamp(place(60, 200, 2.2), [0.5, 0.8, 1.3], { reach: 6, size: 0.08, aim: boy.at('Head'), cone: 0.8 });
}
