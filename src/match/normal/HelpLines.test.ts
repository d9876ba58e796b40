import { afterEach, beforeAll, expect, it } from 'vitest';
import { MindMatch } from '../../ai/testing.ts';
import { freshEngine, pass } from '../../engine/testing.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameSystemMgr } from '../../world/entity/GameSystemMgr.ts';
import type { PlayerBehaviorMsg } from '../../world/state/PlayerBehaviorMsg.ts';
import { loadTables } from '../../world/testing.ts';
import { HelpLines } from './HelpLines.ts';

beforeAll(loadTables);

const feed = new Set<PlayerBehaviorMsg>();
const read = () => Array.from(feed, ({ desc, desc1 }) => desc1 || desc);

afterEach(() => {
  EventMgr.instance.offAllCaller(feed);
  feed.clear();
});

it.each([
  ['a friend lies there', [1], ['需要你的帮助']],
  ['two friends lie there', [1, 2], ['需要你的帮助', '需要你的帮助']],
  ['the player lies there', [0], ['不要放弃，伙伴正在赶来的路上。']],
  ['the player and a friend lie there', [0, 1], ['不要放弃，伙伴正在赶来的路上。']],
  ['everybody lies there', [0, 1, 2], []],
])('when %s, the feed only mentions help that is possible, until the fallen are up again', async (_when, fallen, lines) => {
  freshEngine();
  const match = new MindMatch();
  const hiders = [match.addPlayer(), match.add(), match.add()];
  match.roleEntity = hiders[0]!;
  match.hiderEntities.push(...hiders);
  EventMgr.instance.on(EventName.UpdatePlayerBehaviorMsg, feed, (msg: PlayerBehaviorMsg) => feed.add(msg));
  EventMgr.instance.on(EventName.RemovePlayerBehaviorMsg, feed, (msg: PlayerBehaviorMsg) => feed.delete(msg));
  GameSystemMgr.instance.addSystem(new HelpLines(match));
  match.start();
  for (const i of fallen) hiders[i]!.stateSystem.isFall = true;
  await pass(900);
  expect(read()).toEqual([]);
  await pass(200);
  expect(read()).toEqual(lines);
  for (const i of fallen) hiders[i]!.stateSystem.isFall = false;
  await pass(50);
  expect(read()).toEqual([]);
  match.stop();
});
