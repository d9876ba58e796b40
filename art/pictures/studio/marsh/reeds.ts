import { CylinderGeometry } from 'three';
import { Random } from '../../../../src/engine/core/random.ts';
import { Pile, standing } from '../kit/Pile.ts';
import type { Place } from '../kit/stage.ts';
import { HALF_BRIDGE, WATER } from './plan.ts';

const CLUMPS = 46;
const LEAVES = 13;
const STEPS = 5;

export async function reeds(): Promise<void> {
  const chance = new Random(12);
  const pile = new Pile();
  for (let clump = 0; clump < CLUMPS; clump++) {
    const z = chance.range(5, 40);
    const x = (clump % 2 ? -1 : 1) * (HALF_BRIDGE + 0.9 + chance.range(0, 0.6 + z * 0.42));
    const near = (): [number, number] => [x + chance.range(-0.3, 0.3), z + chance.range(-0.3, 0.3)];
    for (let i = 0; i < LEAVES; i++) {
      const [tall, bow, half, tone] = [chance.range(0.35, 1.15), chance.range(-0.5, 0.5), chance.range(0.016, 0.03), chance.range(0.4, 0.8)];
      const [px, pz] = near();
      const line = Array.from({ length: STEPS + 1 }, (_, k): Place => [px + bow * tall * (k / STEPS) ** 2, WATER - 0.02 + tall * (k / STEPS) * (1 - (0.12 * k) / STEPS), pz]);
      pile.addRibbon(line, share => half * (1 - share), [tone * 0.8, tone * 0.85, tone * 0.4]);
    }
    const top = WATER + chance.range(0.8, 1.5);
    const [px, pz] = near();
    pile.add(new CylinderGeometry(0.008, 0.008, top - WATER, 4), standing(px, (top + WATER) / 2, pz), [0.25, 0.25, 0.15]);
    pile.add(new CylinderGeometry(0.028, 0.028, 0.17, 8), standing(px, top - 0.06, pz), [0.2, 0.11, 0.07]);
  }
  await pile.stand(null, { colour: [0.55, 0.55, 0.55], mirror: [WATER, 0.5] });
}
