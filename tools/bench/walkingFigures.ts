import { engine } from '../../src/engine/Engine.ts';
import { FRAME_MS } from '../../src/engine/testing.ts';
import { castleMatch } from './castleMatch.ts';
import type { Figure } from './Figure.ts';

const ROUNDS = 9;
const FRAMES = 600;

export const name = 'walking figures';

/** Middle of some rounds, after a first one in which everything is still being compiled. */
export async function run(): Promise<Figure[]> {
  const match = await castleMatch();
  const rounds: number[] = [];
  for (let round = 0; round <= ROUNDS; round++) {
    const start = performance.now();
    for (let frame = 0; frame < FRAMES; frame++) {
      if (frame % 60 === 0) match.keyBoardInput.rockerDeg += 77;
      engine.step(FRAME_MS);
      // Answers of the path service arrive between two frames.
      await null;
    }
    if (round > 0) rounds.push((performance.now() - start) / FRAMES);
  }
  match.stop();
  match.scene.removeSelf();
  rounds.sort((a, b) => a - b);
  return [{ what: 'a frame of 12 walking figures, without drawing', value: rounds[Math.floor(ROUNDS / 2)]!, unit: 'ms', atMost: 1 }];
}
