import { beforeAll, expect, it, vi } from 'vitest';
import { playFor, startMatch } from '../../src/dev/playMatch.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { bootGame } from './boot.ts';
import { playOne } from './playOne.ts';

const LONG = 240_000;

let match: GameManager;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  match = await bootGame();
});

it.each([
  ['hides', false],
  ['hunts', true],
])('whoever %s: the match ends, and nothing goes wrong on the way', { timeout: LONG }, async (_, isHunter) => {
  const first = await playOne(match, { seed: 3, level: 1, isHunter });
  const second = await playOne(match, { seed: 4, level: 1, isHunter });
  for (const { hasEnded, troubles } of [first, second]) expect({ hasEnded, troubles }).toEqual({ hasEnded: true, troubles: [] });
  expect(second.left['timers']).toBeLessThanOrEqual(first.left['timers']! + 1);
  expect(second.left['nodes']).toBe(first.left['nodes']);
});

it('the same seed gives the same match, step by step', { timeout: LONG }, async () => {
  const places = async () => {
    await startMatch({ seed: 5, seatLevel: 1 });
    await playFor(90_000);
    return match.allEntities.map(({ sp, attrSystem }) => [...sp.transform.position.toArray(), attrSystem.healthPoint]);
  };
  const first = await places();
  expect(await places()).toEqual(first);
});
