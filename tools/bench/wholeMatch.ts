import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { FRAME_MS, leaveMatch, playFor, startMatch } from '../../src/dev/playMatch.ts';
import { engine } from '../../src/engine/Engine.ts';
import { breathe } from '../../src/engine/time/breathe.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import { GamePhase } from '../../src/world/state/GamePhase.ts';
import { bootGame } from '../matches/boot.ts';
import type { Figure } from './Figure.ts';

const MATCHES = 8;
const LONGEST_FRAMES = 5 * 60 * 60;
const MB = 1e6;

export const name = 'whole-match';

setFlagsFromString('--expose-gc');
const collect = runInNewContext('gc') as () => void;

/** The processor's own time: what else the machine does doesn't count. */
const spentMs = (): number => {
  const { user, system } = process.cpuUsage();
  return (user + system) / 1000;
};

/** A match with all its minds, skills and screens, without drawing. */
export async function run(): Promise<Figure[]> {
  console.warn = () => {};
  const match = await bootGame();
  // The first round compiles everything, and brings everybody on stage once.
  await playAll(match);
  const heap = process.memoryUsage().heapUsed;
  const frames = await playAll(match);
  const left = process.memoryUsage().heapUsed - heap;
  frames.sort((a, b) => b - a);
  return [
    { what: 'a frame of a match, without drawing', value: frames.reduce((sum, ms) => sum + ms, 0) / frames.length, unit: 'ms' },
    { what: 'its dearest frame in ten thousand', value: frames[Math.floor(frames.length / 10_000)]!, unit: 'ms' },
    { what: 'its dearest frame', value: frames[0]!, unit: 'ms' },
    { what: `memory that ${MATCHES} more matches leave`, value: left / MB, unit: 'MB', atMost: 2 },
  ];
}

/** What each frame cost. The figures lie outside the heap, which is measured too. */
async function playAll(match: GameManager): Promise<Float64Array> {
  const frames = new Float64Array(MATCHES * LONGEST_FRAMES);
  let count = 0;
  for (let seed = 1; seed <= MATCHES; seed++) {
    const costs = await play(match, seed);
    frames.set(costs, count);
    count += costs.length;
  }
  collect();
  return frames.subarray(0, count);
}

async function play(match: GameManager, seed: number): Promise<number[]> {
  await startMatch({ seed, seatLevel: 1 });
  const costs: number[] = [];
  while (match.curPhase.value === GamePhase.InGame && costs.length < LONGEST_FRAMES) {
    const start = spentMs();
    engine.step(FRAME_MS, false);
    costs.push(spentMs() - start);
    await breathe();
  }
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  leaveMatch();
  await playFor(1000);
  return costs;
}
