import { BoxGeometry, ConeGeometry, PlaneGeometry } from 'three';
import { Pile, standing } from '../kit/Pile.ts';
import type { Place } from '../kit/stage.ts';
import { MANOR } from './plan.ts';

/** The walls: centre, foot, width, height, tilt. */
const WALLS = [[0, -0.5, 7, 4.6, 0], [-4.4, -0.5, 2.2, 6.6, 0.03], [4.6, -0.5, 2.4, 5, -0.03], [1.4, 4, 1.3, 5, -0.03], [-1.9, 5, 0.6, 2.8, 0.05]] as const;
/** The roofs: centre, foot, half the width, height, tilt, number of sides. */
const ROOFS = [[0, 4, 5.6, 4.2, 0, 4], [-4.7, 6, 2, 4.4, 0.07, 8], [4.8, 4.4, 2.1, 4, -0.1, 8], [1.25, 8.9, 1.3, 3.5, 0.09, 8]] as const;
const WINDOW = { width: 0.55, height: 0.95 };
const [LIT, DARK] = [[[-4.5, 5.1], [0, 5.3], [-1.8, 1.3]], [[-4.5, 2.2], [1.8, 1.3], [4.6, 1.4], [1.35, 7.4]]] as const;
const DUSK: Place = [0.2, 0.13, 0.32];

/** Adds the manor at the other end of the bridge, small and dark, with a few lit windows. */
export async function manor(): Promise<void> {
  const [walls, roofs, lit, dark] = [new Pile(), new Pile(), new Pile(), new Pile()];
  for (const [x, y, width, height, aside] of WALLS) walls.add(new BoxGeometry(width, height, Math.min(width, 4)), standing(x, y + height / 2, MANOR, { aside }));
  for (const [x, y, half, height, aside, sides] of ROOFS) {
    const yaw = Math.PI / sides;
    roofs.add(new ConeGeometry(half, height * 0.5, sides), standing(x, y + height * 0.25, MANOR, { yaw }));
    roofs.add(new ConeGeometry(half * 0.68, height * 0.9, sides), standing(x, y + height * 0.55, MANOR, { aside }).multiply(standing(0, 0, 0, { yaw })));
  }
  const pane = new PlaneGeometry(WINDOW.width, WINDOW.height);
  const ahead = (x: number, y: number) => standing(x, y, MANOR - 2.3, { yaw: Math.PI });
  // The other half of the texture is empty.
  for (const [x, y] of LIT) lit.add(pane, ahead(x, y), undefined, at => [(at.x / WINDOW.width + 0.5) / 2, at.y / WINDOW.height + 0.5]);
  for (const [x, y] of DARK) dark.add(pane, ahead(x, y));
  await walls.stand('t_plank.jpg', { colour: [0.3, 0.19, 0.44] });
  await roofs.stand('t_shingle.jpg', { colour: DUSK });
  await lit.stand('t_windows.jpg', { look: 'unlit', colour: [2, 1.4, 0.8] });
  await dark.stand(null, { colour: [0.07, 0.05, 0.13] });
}
