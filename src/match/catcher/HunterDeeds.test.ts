import { beforeAll, expect, it } from 'vitest';
import { MindMatch } from '../../ai/testing.ts';
import { freshEngine } from '../../engine/testing.ts';
import { UserData } from '../../services/UserData.ts';
import { loadTables } from '../../world/testing.ts';
import type { GameManager } from '../GameManager.ts';
import { HunterDeeds } from './HunterDeeds.ts';

beforeAll(loadTables);

it('a call for the minion counts for the day', () => {
  freshEngine();
  const match = new MindMatch();
  match.roleEntity = match.addNumbHunter(0, 0, 0);
  new HunterDeeds(match as unknown as GameManager).bind();
  const [, press] = match.gameViewMgr.heard.find(([operation]) => operation === 'setCallBtnClick')! as [string, () => boolean];
  const before = UserData.instance.dailySummon;
  expect(press()).toBe(true);
  expect(UserData.instance.dailySummon).toBe(before + 1);
});
