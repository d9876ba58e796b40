import { loader } from '../../engine/assets/Loader.ts';
import { random } from '../../engine/core/random.ts';
import { stage } from '../../engine/stage/stage.ts';
import { clock } from '../../engine/time/clock.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { Image } from '../../engine/ui/Image.ts';
import type { View } from '../../engine/ui/View.ts';
import { packBag } from '../../script/bag/packBag.ts';
import { RoleDataAttribute } from '../../script/catalogue/RoleDataAttribute.ts';
import { openHud } from '../../script/enterHome.ts';
import { achievementTaskView } from '../../script/tasks/achievementTaskView.ts';
import { MoneyTaskList } from '../../script/tasks/MoneyTaskList.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { shrinkToFit } from '../../shell/pages/StageSize.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { enrich } from '../enrich.ts';
import { title } from '../title.ts';

const ABOVE_ALL = 200_000;
/** One picture of each atlas that the home screen would have loaded already. */
const PICTURES = ['commercializeiii/time.png', 'gameiii/black.png', 'game/blank.png', 'skinIconiii/card_blue.png', 'pieces/sp_1001_1.png', 'headIconiii/r_1001.png'];

let held: Image | undefined;
const GOODS = { 50: 3, 51: 1, 30101: 150, 30102: 7, 30201: 8, 30202: 2, 30301: 4, 30302: 1, 901001: 1, 10010201: 6, 10050201: 35, 10020201: 64, 20010201: 3, 100302001: 1 };

/** Prepares the profile of a player who has played for some days. */
async function player(): Promise<UserData> {
  if (!UIMgr.findUI(UIConfig.GameView)) await title(true);
  await loader.load(PICTURES);
  openHud();
  clock.resume('look');
  held?.destroy();
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  const user = UserData.instance;
  Object.assign(user, { isnoviciate: false, is20230714first: false, gold: 35_800, diamond: 260, playerLevel: 3, playerExp: 170, playerMaxExp: 200, dailyHideTimes: 2, dailyRescueTimes: 3, dailyLitStatueTimes: 1, dailyWinTimes: 1, dailyTaskExp: 70 });
  for (const [id, count] of Object.entries(GOODS)) user.addProp(id, count - user.getprops(id));
  for (const skin of [100102, 100502, 101002]) user.addRoleSkin(skin);
  user.addMonsterSkin(200102);
  user.addDailyTaskRw(3);
  user.adddailyTaksExpRw(1);
  enrich(user);
  return user;
}

const opened = (entry: Parameters<typeof UIMgr.openUI>[0], data?: unknown) => async () => {
  await player();
  UIMgr.openUI(entry, data);
};

/** Opens a popup above the screen to which it belongs. */
const over = (below: Parameters<typeof UIMgr.openUI>[0], entry: Parameters<typeof UIMgr.openUI>[0], data?: unknown) => async () => {
  await opened(below)();
  UIMgr.openUI(entry, data);
};

/** Stops the card game in one of its rounds, `ms` after a card was chosen. */
const cards = (turn: number, ms: number, isDevil = false) => async () => {
  await player();
  const table = UIMgr.openUI(UIConfig.DrawStartView)!;
  const { game } = table;
  while (game.drawTotal < turn - 1) if (game.draw()[0] === 'devil') game.numerator = 1;
  await table.reset(turn);
  if (ms === 0) return;
  game.devilSafeLeft = isDevil ? 0 : 9;
  if (isDevil) game.numerator = 1000;
  random.seed(4);
  void table.buttonClick(1);
  await timeOnce(ms, table);
  clock.pause('look');
};

async function brewing(ms: number): Promise<void> {
  await player();
  const view = UIMgr.openUI(UIConfig.PanaceaView)!;
  for (const counter of [view.jar, view.box, view.crystal]) counter.ani1.play(0, false);
  await timeOnce(ms, view);
  clock.pause('look');
}

async function sell(): Promise<void> {
  await player();
  const bag = UIMgr.openUI(UIConfig.BackPackView)!;
  bag.checkBPData = packBag().filter(({ goodsCfg }) => goodsCfg?.ifSell).sort((a, b) => b.total - a.total)[0];
  bag.onSellBtn();
  UIMgr.findUI(UIConfig.BackTipView)!.onChangeSellNum(Infinity);
}

async function signIn(): Promise<void> {
  const user = await player();
  for (const day of [1, 2]) {
    user.canSign = true;
    user.addSign(day);
  }
  user.canSign = true;
  UIMgr.openUI(UIConfig.SignView);
}

const character = (id: number, curskin = 0) => async () => {
  await player();
  const rolecfg = ConfigMgr.instance.getRoleCfgById(id) ?? ConfigMgr.instance.getMonsterCfgById(id)!;
  UIMgr.openUI(UIConfig.RoleDataView, { rolecfg, curskin });
};

/** Shows a panel that no screen contains, in front of a background of its own. */
async function alone<T extends View>(Panel: new () => T): Promise<T> {
  await player();
  held = stage.addChild(Object.assign(new Image('commercializeIV/task_bg.jpg'), { centerX: 0, zOrder: ABOVE_ALL }));
  const panel = Object.assign(new Panel(), { centerX: 0, centerY: 0 });
  shrinkToFit(panel);
  return held.addChild(panel);
}

async function path(): Promise<void> {
  const panel = await alone(achievementTaskView);
  UserData.instance.adddLevelTaskRw(1);
  UserData.instance.adddLevelTaskVideoRw(1);
  UserData.instance.adddLevelTaskRw(2);
  panel.MovePanel();
}

async function radar(): Promise<void> {
  const panel = await alone(RoleDataAttribute);
  panel.init(ConfigMgr.instance.getMonsterCfgById(2001)!, ConfigMgr.instance.getSkinMonsterCfgById(200102)!);
}

export const places = {
  divination: opened(UIConfig.DrawMainView),
  'divination-cards': cards(3, 0),
  'divination-gold': cards(5, 0),
  'divination-prize': cards(3, 450),
  'divination-others': cards(3, 1600),
  'divination-gold-prize': cards(5, 700),
  'divination-devil': cards(12, 600, true),
  devil: cards(12, 2600, true),
  chips: over(UIConfig.DrawMainView, UIConfig.DrawGetSuiPian),
  brewing: opened(UIConfig.PanaceaView),
  'brewing-effects': () => brewing(600),
  odds: over(UIConfig.PanaceaView, UIConfig.Announcement, [[{ title: '秘宝炼药概率', content: ['生命药水25%', '净化药剂25%', '炼金药剂25%', '潜行药剂25%'] }], 'panacea_head_1.png']),
  backpack: opened(UIConfig.BackPackView),
  sell,
  'sign-in': signIn,
  tasks: opened(UIConfig.TaskMgrView),
  catalogue: opened(UIConfig.roleShopView),
  'catalogue-hunters': opened(UIConfig.roleShopView, { selectRoleId: 200102 }),
  'role-detail': character(1001),
  'role-story': character(1001, 1),
  'hunter-detail': character(2001),

  // Screens that can't be reached in the game.
  UseItemTipView: opened(UIConfig.UseItemTipView, { targetSkinId: 100302001 }),
  DrawContinueView: opened(UIConfig.DrawContinueView),
  NoviceGiftView: opened(UIConfig.NoviceGiftView),
  NickNameView: opened(UIConfig.NickNameView),
  HeadIconView: opened(UIConfig.HeadIconView),
  RankView: opened(UIConfig.RankView, { deturCoins: 160, isWin: true }),
  MoneyTaskList: () => alone(MoneyTaskList),
  achievementTaskView: path,
  RoleDataAttribute: radar,
};
