import { beforeAll, expect, it, vi } from 'vitest';
import { clock } from '../../src/engine/time/clock.ts';
import { leaveMatch, playFor, playUntil, startMatch } from '../../src/dev/playMatch.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { UserData } from '../../src/services/UserData.ts';
import { GamePhase } from '../../src/world/state/GamePhase.ts';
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
])('a player who %s: the match ends without errors', { timeout: LONG }, async (_, isHunter) => {
  const first = await playOne(match, { seed: 3, level: 1, isHunter });
  const second = await playOne(match, { seed: 4, level: 1, isHunter });
  for (const { hasEnded, troubles } of [first, second]) expect({ hasEnded, troubles }).toEqual({ hasEnded: true, troubles: [] });
  expect(second.left['timers']).toBeLessThanOrEqual(first.left['timers']! + 1);
  expect(second.left['nodes']).toBe(first.left['nodes']);
});

it("a match that is left during the hunter's entrance does not affect the next one", { timeout: LONG }, async () => {
  await startMatch({ seed: 5 });
  await playUntil(({ night }) => night.isHunterIn);
  const entranceMs = clock.currTimer - UserData.instance.startGameTime;
  await startMatch({ seed: 5 });
  await playFor(entranceMs - 200);
  await startMatch({ seed: 5 });
  await playFor(3000);
  expect(match.globalMsg).toEqual([]);
});

it('a match ends even if the hunter guards the crystals', { timeout: LONG }, async () => {
  await startMatch({ seed: 5, isHunter: true });
  const { machines, hiderEntities, roleEntity, curPhase } = match;
  const hasEnded = await playUntil(() => {
    const open = machines.filter(crystal => crystal.ismachine && !crystal.isFull);
    const visits = open.flatMap(({ checkPos }) => hiderEntities.map(({ sp }) => ({ checkPos, distance: checkPos!.distanceTo(sp.transform.position) })));
    const next = visits.sort((one, other) => one.distance - other.distance)[0];
    if (next && match.night.isHunterIn) roleEntity!.sp.transform.position = next.checkPos!;
    return curPhase.value !== GamePhase.InGame;
  });
  leaveMatch();
  expect(hasEnded).toBe(true);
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

it('a simulated person hunts in the same way again, also after another match', { timeout: LONG }, async () => {
  const hunt = () => playOne(match, { seed: 4302, level: 1, isHunter: true, as: 'novice' });
  const { trail } = await hunt();
  expect((await hunt()).trail).toBe(trail);
});
