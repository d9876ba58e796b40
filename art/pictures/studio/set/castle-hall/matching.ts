import { dim, lamp } from '../../kit/lamps.ts';
import { look } from '../../kit/lens.ts';
import { part } from '../../kit/stage.ts';

// The matching screen: red light on the hunter's side, teal on the hiders', and the grail between their cards.
export const SIZE = [1800, 750];
export const GRADE = { air: 0.0002, dof: 0, bloom: 0.35, exposure: 0.72, vignette: 0.7 };

export async function build(): Promise<void> {
  part('grail').active = true;
  look([0, 2.5, 2.2], [0, 3.15, 16], 36);
  dim({ rooms: [0.34, 0.36, 0.6] });
  lamp([6.4, 4.6, 6.5], [150, 14, 9], { reach: 26, size: 0.05, near: 0.2 });
  lamp([-6.4, 4.6, 6.5], [6, 95, 84], { reach: 26, size: 0.05, near: 0.2 });
  lamp([4.5, 3.4, 17], [50, 5, 3], { reach: 18, size: 0.05, near: 0.2 });
  lamp([-4.5, 3.4, 17], [2, 34, 30], { reach: 18, size: 0.05, near: 0.2 });
}
