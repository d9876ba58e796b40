import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { inputLock } from '../engine/core/inputLock.ts';
import { pass, steps } from '../engine/testing.ts';
import { stage } from '../engine/stage/stage.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { Main } from '../main.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { ReplyHandler } from '../services/server/NetRequest.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { UserData } from '../services/UserData.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { loadTables } from '../world/testing.ts';
import { tap } from '../testing.ts';
import { packBag } from './bag/packBag.ts';
import { ShopList } from './catalogue/ShopList.ts';
import { faultOfName } from './NickNameView.ts';
import { creditRewards } from './rewards/creditRewards.ts';
import { achievementTaskView } from './tasks/achievementTaskView.ts';
import { MoneyTaskList } from './tasks/MoneyTaskList.ts';
import type { SignView } from './tasks/SignView.ts';
import { TaskList } from './tasks/TaskList.ts';
import { freshPlayer, press } from './testing.ts';
import { Brew } from './treasury/Brew.ts';

const user = UserData.instance;
const CHIP = 10010201;

beforeAll(async () => {
  await loadTables();
  new Main();
});

beforeEach(() => void freshPlayer());

afterEach(() => {
  for (const screen of [...UIMgr._uiArray]) UIMgr.closeUI(screen.$uiConfig);
  vi.restoreAllMocks();
});

/** The parts of the profile that these screens change. */
const purse = () => ({ gold: user.gold, diamond: user.diamond, props: Object.fromEntries(Object.entries(user.props).filter(([, count]) => count > 0)) });

it.each([811, 812, 813])('100,000 brews of %i match the published odds and prices', jackpot => {
  const brew = new Brew(jackpot);
  const pool = ConfigMgr.instance.getPackagePoolsCfg()![jackpot]!;
  const purse = jackpot === 811 ? 'gold' : 'diamond';
  let wronged = 0;
  for (let i = 0; i < 100_000; i++) {
    user[purse] = brew.price + i;
    const id = brew.draw();
    const had = user.getprops(id);
    creditRewards([{ id, num: 1 }]);
    brew.pay();
    if (user[purse] !== i || user.getprops(id) !== had + 1) wronged++;
  }
  expect(wronged).toBe(0);
  brew.odds.forEach((line, i) => {
    const { goodsName, goodsID } = pool[i]!;
    expect(line).toBe(`${goodsName}${Math.round(user.getprops(goodsID) / 1000)}%`);
  });
});

describe('prices and prizes are always booked together', () => {
  const brewing = async () => {
    user.gold = 5000;
    await press(UIMgr.openUI(UIConfig.PanaceaView)!.sure_btn);
  };

  it('a brew is paid when its prize is credited', async () => {
    await brewing();
    expect([purse(), inputLock.isLocked]).toEqual([{ gold: 5000, diamond: 0, props: {} }, true]);
    await pass(2000);
    expect([user.gold, Object.values(purse().props), inputLock.isLocked]).toEqual([0, [1], false]);
  });

  it('a brew that is cancelled costs nothing', async () => {
    await brewing();
    await pass(900);
    UIMgr.closeUI(UIConfig.PanaceaView);
    await pass(3000);
    expect([purse(), inputLock.isLocked]).toEqual([{ gold: 5000, diamond: 0, props: {} }, false]);
  });

  it('players who go on tapping after a prize buy no other, but a later tap does', async () => {
    user.gold = 10_000;
    const { sure_btn } = UIMgr.openUI(UIConfig.PanaceaView)!;
    sure_btn.size(200, 70);
    await press(sure_btn);
    await pass(2000);
    UIMgr.closeUI(UIConfig.GetRewardView);
    for (let i = 0; i < 3; i++) {
      await tap(sure_btn);
      await pass(150);
    }
    await pass(3000);
    expect(user.gold).toBe(5000);
    await tap(sure_btn);
    await pass(3100);
    expect(user.gold).toBe(0);
  });

  it('nothing happens with one coin too few', async () => {
    user.gold = 4999;
    await press(UIMgr.openUI(UIConfig.PanaceaView)!.sure_btn);
    await pass(2500);
    expect(purse()).toEqual({ gold: 4999, diamond: 0, props: {} });
  });

  it('sells the chosen number, up to the number in the cell', async () => {
    user.addProp(CHIP, 3);
    const bag = UIMgr.openUI(UIConfig.BackPackView)!;
    bag.onSellBtn();
    const dialog = UIMgr.findUI(UIConfig.BackTipView)!;
    for (let i = 0; i < 5; i++) dialog.onChangeSellNum(1);
    dialog.onChangeSellNum(-1);
    expect([dialog.have.text, dialog.sell.text]).toEqual([' 2', '×3700']);
    dialog.onAccept();
    expect(purse()).toEqual({ gold: 3700, diamond: 0, props: { [CHIP]: 1 } });
    expect(bag.checkBPData!.total).toBe(1);
  });

  it('a tap changes the number by one, and holding the button continues', async () => {
    user.addProp(CHIP, 99);
    UIMgr.openUI(UIConfig.BackPackView)!.onSellBtn();
    await pass(1200);
    const dialog = UIMgr.findUI(UIConfig.BackTipView)!;
    // Without pictures the button has no size, so it couldn't be hit.
    dialog.add_btn.size(50, 50);
    const { x, y } = dialog.add_btn.localToGlobal({ x: 25, y: 25 });
    stage.pointer('down', x, y);
    await pass(50);
    stage.pointer('up', x, y);
    expect(dialog.sellNum).toBe(2);
    await pass(500);
    stage.pointer('down', x, y);
    await pass(6000);
    stage.pointer('up', x, y);
    expect(dialog.sellNum).toBe(99);
  });

  /** All ways to get a reward, prepared so that it can be claimed. */
  const claims: Record<string, () => () => unknown> = {
    'a brew': () => {
      user.gold = 5000;
      const view = UIMgr.openUI(UIConfig.PanaceaView)!;
      return () => press(view.sure_btn).then(() => pass(2500));
    },
    'a sale': () => {
      user.addProp(CHIP, 3);
      UIMgr.openUI(UIConfig.BackPackView)!.onSellBtn();
      return () => UIMgr.findUI(UIConfig.BackTipView)!.onAccept();
    },
    'a sign-in': () => {
      const view = UIMgr.openUI(UIConfig.SignView)!;
      return () => view.checkedDay(user.getSignDay());
    },
    'a box of the day': () => {
      user.dailyTaskExp = 40;
      const list = stage.addChild(new TaskList());
      return () => list.dailyreward(1);
    },
    'a level': () => {
      user.playerLevel = 2;
      const path = stage.addChild(new achievementTaskView());
      return () => path.getreward(ConfigMgr.instance.getPlayerLevelCfg()![1]!);
    },
    'a payment from the pool': () => {
      user.collectMoney = 50;
      const list = stage.addChild(new MoneyTaskList());
      list.collectList.selectedIndex = 0;
      return () => list.getCollect();
    },
    'a game of fortune': () => {
      const table = UIMgr.openUI(UIConfig.DrawStartView)!;
      table.game.draw();
      return () => table.onReceive();
    },
  };
  const claimed = () => JSON.stringify([purse(), user.canSign, user.dailyTaksExpRw, user.LevelTaskRw, user.collectMoney, user.moneyReceivePhase]);

  it.each(Object.keys(claims))('%s waits while another reward is visible, and is then credited once', async name => {
    const claim = claims[name]!();
    const other = UIMgr.openUI(UIConfig.GetRewardView, { arr: [{ id: 1, num: 5 }] })!;
    const before = claimed();
    await claim();
    expect(claimed()).toBe(before);
    other.leave();
    await steps(3);
    if (name === 'a sale') UIMgr.findUI(UIConfig.BackPackView)!.onSellBtn();
    await claim();
    const after = claimed();
    expect(after).not.toBe(before);
    UIMgr.closeUI(UIConfig.GetRewardView);
    if (name === 'a sale' || name === 'a brew' || name === 'a game of fortune') return;
    await claim();
    expect(claimed()).toBe(after);
  });

  it.each([
    ['is owned', [100302], 0, undefined],
    ['is owned, with some chips for the other skin', [100302], 5, '5/100'],
    ['can be won with the other skin first', [], 100, '100/100'],
  ])('the card of a character that %s shows that', async (_case, skins, chips, told) => {
    user.roleSkins = skins;
    user.addProp(10030301, chips);
    const list = stage.addChild(new ShopList());
    list.initView([ConfigMgr.instance.getRoleCfgById(1003)!]);
    await steps(1);
    const { hasRoleicon, btn_Ok, fragment_lab, fragment_text } = list.itemList.getCell(0)!;
    expect([hasRoleicon.visible, btn_Ok.visible, fragment_lab.visible ? fragment_text.text : undefined]).toEqual([!told, !!told, told]);
  });

  it('chips buy a skin only once', () => {
    user.addProp(CHIP, 170);
    const list = stage.addChild(new ShopList());
    for (let i = 0; i < 2; i++) list.OngetSKin(100102, String(CHIP));
    expect([user.roleSkins, user.getprops(CHIP)]).toEqual([[100102], 90]);
  });
});

describe('a new name', () => {
  it.each([
    ['a b', '名字中不能带有空格'],
    ['', '名字不能为空'],
    ['一二三四五六七八', '名字长度超出限制!!'],
    ['夜，猫', '名字中不能带有特殊字符'],
    ['100%', undefined],
  ])('"%s": %s', (name, fault) => expect(faultOfName(name)).toBe(fault));

  it.each([
    ['accepted', (done: ReplyHandler) => done({ data: { data: { bads: [] } } }), ['夜猫', 1]],
    ['refused', (done: ReplyHandler) => done({ data: { data: { bads: ['猫'] } } }), ['旧名', 2]],
    ['answered without a result', (done: ReplyHandler) => done({ data: {} }), ['旧名', 2]],
    ['lost on the way', (_: ReplyHandler, fail: ReplyHandler) => fail({ data: 'timeout' }), ['旧名', 2]],
  ])('that is %s only costs a card if the name has changed, and unlocks the input', (_case, answer, after) => {
    user.setPlayerName('旧名');
    user.addProp(51, 2);
    let reply = () => {};
    vi.spyOn(ServerApi, 'requestServerBus').mockImplementation((_request, done, fail) => void (reply = () => answer(done!, fail!)));
    const dialog = UIMgr.openUI(UIConfig.NickNameView)!;
    dialog.nickname_input.text = '夜猫';
    dialog.onUse();
    expect([UIMgr.findUI(UIConfig.NickNameView), inputLock.isLocked]).toEqual([null, true]);
    reply();
    expect([[user.getPlayerName(), user.getprops(51)], inputLock.isLocked]).toEqual([after, false]);
  });
});

it("a signature may have 35 characters, and isn't checked by the server", () => {
  user.addProp(51, 1);
  const request = vi.spyOn(ServerApi, 'requestServerBus').mockImplementation(() => {});
  const tips = vi.spyOn(UIMgr, 'showTips').mockImplementation(() => {});
  const dialog = UIMgr.openUI(UIConfig.NickNameView, { data: 1 })!;
  dialog.nickname_input.write('夜'.repeat(36));
  expect(dialog.nickname_input.text).toHaveLength(35);
  for (const text of ['夜'.repeat(36), '夜\n猫', '夜，猫']) {
    dialog.nickname_input.text = text;
    dialog.onUse();
  }
  expect(tips.mock.calls).toEqual([['签名长度超出限制!!'], ['签名中不能带有回车']]);
  expect([UIMgr.findUI(UIConfig.NickNameView), request.mock.calls]).toEqual([null, []]);
});

describe('the backpack', () => {
  it('stacks and sorts goods, and fills empty cells', () => {
    for (const [id, count] of [[CHIP, 5], [50, 2], [30101, 150], [100302001, 1], [1001, 1]] as const) user.addProp(id, count);
    const told = (tab: number) => packBag(tab).map(cell => (cell.isEmpty ? 0 : [cell.propId, cell.total]));
    const cells = told(0);
    expect([cells.length, cells.filter(cell => cell !== 0)]).toEqual([24, [[CHIP, 5], [50, 2], [30101, 99], [30101, 51], [100302001, 1]]]);
    expect(told(200).filter(cell => cell !== 0)).toEqual([[30101, 99], [30101, 51]]);
    user.addProp(30102, 99 * 20);
    expect(packBag().length).toBe(30);
  });

  it('scrolling through 300 cells creates no new ones', async () => {
    user.addProp(30101, 99 * 300);
    const { propList } = UIMgr.openUI(UIConfig.BackPackView)!;
    await steps(2);
    const built = new Set(propList.children);
    for (let y = 0; y < propList.vScrollBar.max; y += 37) {
      propList.vScrollBar.value = y;
      for (const cell of propList.cells) expect(built.has(cell)).toBe(true);
    }
    expect(propList.length).toBe(300);
  });
});

it("after midnight a tap on yesterday's box shows today's conditions", () => {
  user.dailyTaskExp = 40;
  const list = stage.addChild(new TaskList());
  const tips = vi.spyOn(UIMgr, 'showTips');
  user.dailyTaskExp = 0;
  list.dailyreward(1);
  expect([list.lever_Lab.text, tips.mock.lastCall, user.isGetdailyTaksExpRw(1)]).toEqual(['0', ['需要达到30积分'], false]);
  list.destroy();
});

it("after midnight a tap on yesterday's finished task shows today's progress instead of leaving", async () => {
  user.dailyWinTimes = 1;
  const list = UIMgr.openUI(UIConfig.TaskMgrView)!.dailyList;
  const texts = () => [0, 1].map(i => list.taskList.getCell(i)!.task_ProgressNum.text);
  await steps(1);
  expect(texts()).toEqual(['1/1', '1/1']);
  user.dailyWinTimes = 0;
  await press(list.taskList.getCell(1)!.btn_ok);
  expect([UIMgr.findUI(UIConfig.TaskMgrView) !== null, texts()]).toEqual([true, ['1/1', '0/1']]);
});

it('taps right after a claim do not leave the task list, later ones do', async () => {
  UIMgr.openUI(UIConfig.TaskMgrView);
  const list = stage.addChild(new TaskList());
  const [done, undone] = ConfigMgr.instance.getDailyTaskArr();
  vi.spyOn(user, 'getTaskNum').mockImplementation(field => (field === done!.typeField ? done!.relatedValue : 0));
  list.OnOK(done!);
  await pass(1100);
  list.OnOK(undone!);
  expect(UIMgr.findUI(UIConfig.TaskMgrView)).not.toBeNull();
  await pass(1000);
  list.OnOK(undone!);
  expect(UIMgr.findUI(UIConfig.TaskMgrView)).toBeNull();
  list.destroy();
});

it("after midnight the open sign-in board gives the new day's gift, and never the same gift twice", async () => {
  const board = UIMgr.openUI(UIConfig.SignView)!;
  const day = user.getSignDay();
  const take = async (tile: number) => {
    (board[`d${tile}` as keyof SignView] as Node2D).event(UIEvent.CLICK, { stopPropagation() {} });
    await steps(1);
    const isGiven = UIMgr.findUI(UIConfig.GetRewardView) !== null;
    UIMgr.closeUI(UIConfig.GetRewardView);
    await pass(400);
    return isGiven;
  };
  expect(await take(day)).toBe(true);
  user.canSign = true;
  expect([await take(day), await take(day + 1), await take(day + 1)]).toEqual([false, true, false]);
});
