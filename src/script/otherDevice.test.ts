import { afterEach, beforeAll, beforeEach, expect, it } from 'vitest';
import { stage } from '../engine/stage/stage.ts';
import { Main } from '../main.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import { UserData } from '../services/UserData.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { receive } from '../testing.ts';
import { loadTables } from '../world/testing.ts';
import { MoneyTaskList } from './tasks/MoneyTaskList.ts';
import { freshPlayer } from './testing.ts';

// What another device has claimed or used can't be claimed again on a screen that was already open.

const user = UserData.instance;

beforeAll(async () => {
  await loadTables();
  new Main();
});
beforeEach(() => {
  freshPlayer();
  user.init();
});
afterEach(() => {
  for (const screen of [...UIMgr._uiArray]) UIMgr.closeUI(screen.$uiConfig);
});

it('a paid step of the soul crystals disappears from the list', () => {
  const [first, second] = ConfigMgr.instance.list(ConfigTables.bountyTaskReceivePhase);
  const list = stage.addChild(new MoneyTaskList());
  const shown = () => list.collectList.getCell(0)!.collectCount.text;
  expect(shown()).toBe(String(first!.bountyReceiveQuota));
  receive({ _moneyReceivePhase: [first!.id] });
  expect(shown()).toBe(String(second!.bountyReceiveQuota));
  list.destroy();
});

it("today's free round at the fortune-teller can't be started", () => {
  const entrance = UIMgr.openUI(UIConfig.DrawMainView)!;
  receive({ _firstZhanbu: false });
  entrance.onClickStartDraw();
  expect([UIMgr.findUI(UIConfig.DrawStartView), entrance.btn_video.visible]).toEqual([null, true]);
});
