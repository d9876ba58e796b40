import { BoxGeometry, CylinderGeometry } from 'three';
import { Random } from '../../../../src/engine/core/random.ts';
import { Pile, standing } from '../kit/Pile.ts';
import { put, shade, type Place } from '../kit/stage.ts';
import { HALF_BRIDGE, MANOR, WATER } from './plan.ts';

const END = MANOR - 6;
/** The number of planks in the texture. */
const PLANKS = 5;
/** Distances in metres. Nearer lanterns have gone out, those in between are still smoking, and farther ones burn. */
const [SMOKING, BURNING] = [15, 31];

export async function bridge(): Promise<void> {
  await planks();
  await posts();
}

async function planks(): Promise<void> {
  const chance = new Random(7);
  const pile = new Pile();
  for (let z = 1.5, i = 0; z < END; i++) {
    const deep = chance.range(0.24, 0.36);
    const start = chance.next();
    const tone = chance.range(0.78, 1.15);
    const move = standing(chance.range(-0.05, 0.05), chance.range(-0.05, -0.04), z + deep / 2, { yaw: chance.range(-0.02, 0.02), aside: chance.range(-0.006, 0.006) });
    pile.add(new BoxGeometry(2 * HALF_BRIDGE + chance.range(0, 0.14), 0.09, deep), move, [tone * 1.15, tone * 0.98, tone * 0.76], at => [((i % PLANKS) + 0.5 + (at.z / deep) * 0.88) / PLANKS, at.x / 2.4 + start]);
    z += deep + chance.range(0.006, 0.02);
  }
  await pile.stand('t_plank.jpg', { mirror: [WATER, 0.25] });
}

async function posts(): Promise<void> {
  const chance = new Random(3);
  const [pile, smoke] = [new Pile(), new Pile()];
  for (let z = 8.4; z < END; z += 4.2)
    for (const x of [-HALF_BRIDGE - 0.12, HALF_BRIDGE + 0.12]) {
      const top = chance.range(1.05, 1.25);
      pile.add(new CylinderGeometry(0.07, 0.1, top + 0.9, 7), standing(x, (top - 0.9) / 2, z, { back: chance.range(-0.05, 0.05), aside: chance.range(-0.05, 0.05) }), [0.8, 0.7, 0.72]);
      if (z < MANOR * 0.6) shade(await put('i_1001', [x, top - 0.02, z], chance.range(0, 360), 1.1), z < BURNING ? 0.35 : 3);
      if (z > SMOKING && z < BURNING) smoke.addRibbon(wisp([x, top + 0.35, z], chance.range(0, 6)), share => 0.035 * Math.sin(Math.PI * share));
    }
  await pile.stand('t_bark.jpg', { mirror: [WATER, 0.4] });
  await smoke.stand(null, { look: 'unlit', colour: [0.75, 0.62, 0.85], alpha: 0.28 });
}

function wisp([x, y, z]: Place, turn: number): Place[] {
  return Array.from({ length: 13 }, (_, i) => [x + 0.02 * i + 0.008 * i * Math.sin(turn + i * 0.55), y + 0.09 * i, z]);
}
