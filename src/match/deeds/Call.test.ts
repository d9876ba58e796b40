import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { MindMatch } from '../../ai/testing.ts';
import { freshEngine } from '../../engine/testing.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import { ServerApi } from '../../services/server/ServerApi.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { GamePhase } from '../../world/state/GamePhase.ts';
import { loadTables } from '../../world/testing.ts';
import type { GameManager } from '../GameManager.ts';
import { Call } from './Call.ts';

beforeAll(loadTables);
afterEach(() => {
  GameConst.switchArr = {};
  vi.restoreAllMocks();
});

function hunt() {
  freshEngine();
  const match = new MindMatch();
  match.roleEntity = match.addNumbHunter(0, 0, 0);
  match.curPhase.value = GamePhase.InGame;
  Object.assign(match.mapMgr.curMap, { stage: { music: { hunter: 4 } } });
  return { match, call: new Call(match as unknown as GameManager) };
}

it('calling the minion counts for the daily task', () => {
  const { call } = hunt();
  const before = UserData.instance.dailySummon;
  expect(call.do()).toBe(true);
  expect(UserData.instance.dailySummon).toBe(before + 1);
});

it.each([
  ['watched to the end', true, false, 1],
  ['left early', false, false, 1],
  ['longer than the match', true, true, 0],
])('a video can be required before the call, at most every four minutes: %s', (_film, isWatched, isOver, calls) => {
  const { match, call } = hunt();
  const films = vi.spyOn(AndroidMgr, 'playVideoAD').mockImplementation(() => {});
  const told = vi.spyOn(ServerApi, 'setAdTime').mockImplementation(() => {});
  GameConst.switchArr = { yxz: true };
  Object.assign(UserData.instance, { dailySummon: 0, lastCallTime: 0 });
  call.do();
  expect([films.mock.calls.length, UserData.instance.dailySummon]).toEqual([1, 0]);
  if (isOver) match.curPhase.value = GamePhase.end;
  films.mock.calls[0]![0](isWatched);
  expect([UserData.instance.dailySummon, told.mock.calls.length]).toEqual([calls, isWatched ? 1 : 0]);
  call.do();
  expect([films.mock.calls.length, UserData.instance.dailySummon]).toEqual([1, calls + 1]);
});
