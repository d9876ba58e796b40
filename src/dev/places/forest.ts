import { Vector3 } from '../../engine/math/Vector3.ts';
import { MapId } from '../../services/config/MapId.ts';
import { RadToDeg } from '../../shell/numbers/values.ts';
import type { Point } from '../stand.ts';
import { alone, company, standAtCrystal } from './castle.ts';

/** Starts a match in the forest at this position. The camera looks `toward` another one. */
export const forest = (at: Point = [-48, 15.05, 60.8], toward: Point = [-80, 15.05, 62]) => alone(MapId.Forest, at, toward);

/** The forest with all other figures in front of the player. */
async function party(at: Point, toward: Point): Promise<void> {
  await forest(at, toward);
  const { transform } = await company();
  transform.position = new Vector3(...at);
  transform.rotationEuler = new Vector3(0, RadToDeg(Math.atan2(at[0] - toward[0], at[2] - toward[2])), 0);
}

export const places = {
  'forest-village': () => forest(),
  'forest-water': () => forest([-57.2, 15.05, 39.6], [-59.6, 15.05, 33]),
  'forest-gate': () => forest([-100.6, 17.92, 58], [-108, 17.92, 56.8]),
  'forest-crystal': () => forest().then(standAtCrystal),
  'forest-hide-point': () => forest([-56, 15.05, 56.4], [-56, 15.05, 54]),
  'forest-circle': () => forest([-19, 18.5, 69], [-15, 18.5, 74]),
  'forest-graves': () => forest([-77, 15.05, 78.6], [-82, 15.05, 84]),
  'forest-camp': () => forest([-44.5, 15.05, 85], [-51, 15.05, 91]),
  'forest-hill': () => forest([-82.5, 18.5, 38], [-90, 18.5, 33]),
  'forest-party': () => party([-19, 18.5, 69], [-39, 18.5, 53]),
};
