import { fork } from 'node:child_process';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import type { GameManager } from '../../src/match/GameManager.ts';
import { bootGame } from '../matches/boot.ts';
import { playOne } from '../matches/playOne.ts';
import type { Figure } from './kit/Figure.ts';

const SEEDS = [1, 2, 3];
/**
 * Each match is played this often, and the lowest time of each frame counts: its own work is the same every time, what a
 * busy machine adds isn't.
 */
const ROUNDS = 4;
/** The first frames, which the loading screen still covers. */
const COVERED_FRAMES = 30;
const LATER_MATCHES = 10;
const MB = 1e6;

const FIRST_MATCH = new URL('../matches/firstMatch.ts', import.meta.url);

setFlagsFromString('--expose-gc');
const collect = runInNewContext('gc') as () => void;

/** Measures whole matches with AI, skills and screens, but without drawing. */
export async function run(): Promise<Figure[]> {
  const frames: number[] = [];
  for (const seed of SEEDS) frames.push(...(await leastCosts(seed)).slice(COVERED_FRAMES));
  return [
    { what: 'a frame of a match, without drawing', value: frames.reduce((sum, ms) => sum + ms, 0) / frames.length, unit: 'ms', atMost: 0.5 },
    { what: 'its dearest frame, in the first match of all', value: frames.reduce((most, ms) => Math.max(most, ms)), unit: 'ms', atMost: 8 },
    { what: `memory that ${LATER_MATCHES} more matches leave`, value: (await growth()) / MB, unit: 'MB', atMost: 2 },
  ];
}

async function leastCosts(seed: number): Promise<number[]> {
  const rounds = await Promise.all(Array.from({ length: ROUNDS }, () => playFirst(seed)));
  return rounds[0]!.map((_, i) => Math.min(...rounds.map(costs => costs[i]!)));
}

function playFirst(seed: number): Promise<number[]> {
  return new Promise((resolve, reject) => {
    const player = fork(FIRST_MATCH, { execArgv: ['--disable-warning=ExperimentalWarning', '--import', 'tsx'] });
    player.on('message', costs => resolve(costs as number[]));
    player.on('disconnect', () => reject(new Error(`The match of seed ${seed} broke off.`)));
    player.send(seed);
  });
}

/** How much memory grows over more matches, after each figure has been loaded once. */
async function growth(): Promise<number> {
  const match = await bootGame();
  await playSome(match, 2 * SEEDS.length);
  const before = process.memoryUsage().heapUsed;
  await playSome(match, LATER_MATCHES);
  return process.memoryUsage().heapUsed - before;
}

async function playSome(match: GameManager, count: number): Promise<void> {
  for (let i = 0; i < count; i++) await playOne(match, { seed: SEEDS[i % SEEDS.length]!, level: 1, isHunter: i % (2 * SEEDS.length) >= SEEDS.length });
  collect();
}
