import { engine } from '../../src/engine/Engine.ts';
import { FRAME_MS } from '../../src/engine/time/frames.ts';
import { castleMatch } from './kit/castleMatch.ts';
import type { Figure } from './kit/Figure.ts';

const ROUNDS = 9;
const FRAMES = 600;
const SUMS = 20_000;

/** The work with which a frame is compared. It's the same on every machine, and a busy one slows both. */
function yardstick(): number {
  let sum = 0;
  for (let i = 1; i <= SUMS; i++) sum += Math.hypot(i, sum % 7);
  return sum;
}

const middle = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!;

/** Measures some rounds and takes the median. The first round doesn't count, because the code is still being compiled. */
export async function run(): Promise<Figure[]> {
  const match = await castleMatch();
  const times: number[] = [];
  const ratios: number[] = [];
  for (let round = 0; round <= ROUNDS; round++) {
    const start = performance.now();
    for (let frame = 0; frame < FRAMES; frame++) {
      if (frame % 60 === 0) match.keyBoardInput.rockerDeg += 77;
      engine.step(FRAME_MS);
      // Lets the promises of the path search resolve between two frames.
      await null;
    }
    const between = performance.now();
    for (let frame = 0; frame < FRAMES; frame++) yardstick();
    const end = performance.now();
    if (round === 0) continue;
    times.push((between - start) / FRAMES);
    ratios.push((between - start) / (end - between));
  }
  match.stop();
  match.scene.removeSelf();
  return [
    { what: 'a frame of 12 walking figures, without drawing', value: middle(times), unit: 'ms' },
    { what: `the same, against ${SUMS} sums`, value: middle(ratios), unit: '×', atMost: 0.7 },
  ];
}
