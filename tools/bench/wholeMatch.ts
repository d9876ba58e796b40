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

const MATCHES = 4;
/** Each match is the same every time, so a frame that does much is dear in every round. What a busy machine or a collection of garbage adds hits another frame each time. */
const ROUNDS = 3;
const LONGEST_FRAMES = 5 * 60 * 60;
/** The board of those who play still covers these. */
const COVERED_FRAMES = 30;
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
  const costs = Array.from({ length: MATCHES }, () => new Float64Array(LONGEST_FRAMES).fill(Infinity));
  // The first round compiles everything, and brings everybody on stage once.
  await playAll(match, costs);
  const heap = process.memoryUsage().heapUsed;
  for (let round = 0; round < ROUNDS; round++) await playAll(match, costs);
  const left = process.memoryUsage().heapUsed - heap;
  const frames = costs.flatMap(ofMatch => [...ofMatch.subarray(COVERED_FRAMES)].filter(Number.isFinite));
  return [
    { what: 'a frame of a match, without drawing', value: frames.reduce((sum, ms) => sum + ms, 0) / frames.length, unit: 'ms', atMost: 0.5 },
    { what: 'its dearest frame', value: frames.reduce((most, ms) => Math.max(most, ms)), unit: 'ms', atMost: 8 },
    { what: `memory that ${ROUNDS * MATCHES} more matches leave`, value: left / MB, unit: 'MB', atMost: 2 },
  ];
}

/** Notes what each frame costs, where it's less than before. */
async function playAll(match: GameManager, costs: readonly Float64Array[]): Promise<void> {
  for (const [i, ofMatch] of costs.entries()) await play(match, i + 1, ofMatch);
  collect();
}

async function play(match: GameManager, seed: number, costs: Float64Array): Promise<void> {
  await startMatch({ seed, seatLevel: 1 });
  for (let i = 0; match.curPhase.value === GamePhase.InGame && i < LONGEST_FRAMES; i++) {
    const start = spentMs();
    engine.step(FRAME_MS, false);
    await breathe();
    costs[i] = Math.min(costs[i]!, spentMs() - start);
  }
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  leaveMatch();
  await playFor(1000);
}
