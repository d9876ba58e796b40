import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { pass } from '../../engine/testing.ts';
import { PointerEvent2D, UIEvent } from '../../engine/ui/UIEvent.ts';
import { Main } from '../../main.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ServerApi } from '../../services/server/ServerApi.ts';
import { UserData } from '../../services/UserData.ts';
import { initPageAni } from '../../shell/pages/pageMask.ts';
import { changePlatform } from '../../shell/platform/platform.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { loadTables } from '../../world/testing.ts';
import { creditRewards } from '../rewards/creditRewards.ts';
import { freshPlayer, press } from '../testing.ts';
import { DivinationGame } from './DivinationGame.ts';

const user = UserData.instance;

beforeAll(async () => {
  await loadTables();
  new Main();
});

beforeEach(() => {
  freshPlayer();
  vi.spyOn(ServerApi, 'setAdTime').mockImplementation(() => {});
});

afterEach(() => {
  for (const screen of [...UIMgr._uiArray]) UIMgr.closeUI(screen.$uiConfig);
  vi.restoreAllMocks();
});

it('10,000 draws match the published odds, and credit what was won', () => {
  const drawn: Record<string, number> = {};
  let total = 0;
  for (let i = 0; i < 10_000; i++) {
    const game = new DivinationGame();
    const before = { gold: user.gold, diamond: user.diamond };
    while (game.drawTotal < game.prizeDrawMaxTimes) {
      const [chosen] = game.draw();
      if (chosen === 'devil') continue;
      total++;
      drawn[chosen!.id] = (drawn[chosen!.id] ?? 0) + 1;
    }
    creditRewards(game.itemObj);
    const won = (id: number) => game.itemObj.find(item => item.id === id)?.num ?? 0;
    expect([user.gold, user.diamond]).toEqual([before.gold + won(1), before.diamond + won(2)]);
  }
  const notice = ConfigMgr.instance.getDivinationPoolControlCfg()!;
  const chips = total - drawn[1]! - drawn[2]!;
  for (const [id, count] of [[1, drawn[1]!], [2, drawn[2]!], [105, chips]] as const) expect(count / total).toBeCloseTo(Number(notice[id]!.chanceText_probability), 1.7);
});

it('the devil never appears at first, in golden draws and within three draws after the last time, but always in between', () => {
  for (let i = 0; i < 300; i++) {
    const game = new DivinationGame();
    let safeUntil = 5;
    let visits = 0;
    while (game.drawTotal < game.prizeDrawMaxTimes) {
      const cards = game.draw();
      const turn = game.drawTotal;
      const isGold = turn % 5 === 0;
      expect([turn, cards.length, cards.filter(card => card === 'devil').length]).toEqual([turn, 4, isGold ? 0 : 1]);
      if (cards[0] !== 'devil') continue;
      expect(turn).toBeGreaterThan(safeUntil);
      visits++;
      safeUntil = turn;
      for (let left = 3; left > 0; ) if (++safeUntil % 5 !== 0) left--;
    }
    expect(visits).toBeGreaterThan(1);
  }
});

describe('at the card table', () => {
  beforeEach(() => {
    initPageAni();
    changePlatform({ playVideo: (done: (isWatched: boolean) => void) => done(true) });
  });

  it('the prizes are paid out after 25 draws', async () => {
    const { game } = UIMgr.openUI(UIConfig.DrawStartView)!;
    await pass(300);
    for (let turn = 1; turn <= 25; turn++) {
      const table = UIMgr.findUI(UIConfig.DrawStartView)!;
      // A second tap while the cards are turning must be ignored.
      void table.buttonClick(turn % 4);
      void table.buttonClick((turn + 1) % 4);
      await pass(turn % 5 === 0 ? 2800 : 2300);
      expect(game.drawTotal).toBe(turn);
      const devil = UIMgr.findUI(UIConfig.DrawEmoView);
      if (devil) await press(devil.killemo_btn);
    }
    expect([UIMgr.findUI(UIConfig.DrawStartView), UIMgr.topUI()!.$uiConfig]).toEqual([null, UIConfig.GetRewardView]);
    expect([user.gold, user.diamond]).toEqual([1, 2].map(id => game.itemObj.find(item => item.id === id)!.num));
  });

  it('leaving during a draw has no effects', async () => {
    const table = UIMgr.openUI(UIConfig.DrawStartView)!;
    await pass(300);
    table.game.draw();
    Object.assign(table.game, { drawTotal: 11, numerator: 1000 });
    void table.buttonClick(0);
    await pass(1500);
    table.back_tips.yes.event(UIEvent.CLICK, new PointerEvent2D(UIEvent.CLICK, table, 0, 0, 0));
    await pass(4000);
    expect([UIMgr.findUI(UIConfig.DrawEmoView), UIMgr.topUI()!.$uiConfig, user.gold]).toEqual([null, UIConfig.DrawGetSuiPian, 0]);
  });
});

describe('a rewarded video', () => {
  it.each([
    [[false, true], '视频未观看完整'],
    [[false, false], '暂无广告,请稍后再试'],
  ] as const)('that ends with %j shows a reason, and the devil stays', async (answer, reason) => {
    changePlatform({ playVideo: (done: (isWatched: boolean, isShown?: boolean) => void) => done(answer[0], answer[1]) });
    const tips = vi.spyOn(UIMgr, 'showTips').mockImplementation(() => {});
    user.firstEmo = false;
    const closeCb = vi.fn();
    const devil = UIMgr.openUI(UIConfig.DrawEmoView, { closeCb })!;
    await press(devil.killemo_Vediobtn);
    expect([tips.mock.calls, closeCb.mock.calls.length, UIMgr.findUI(UIConfig.DrawEmoView)]).toEqual([[[reason]], 0, devil]);
  });
});
