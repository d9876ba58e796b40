import { loader } from '../../engine/assets/Loader.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GameManager } from '../../match/GameManager.ts';
import { mapFiles, rosterFiles } from '../../match/matchFiles.ts';
import type { HiderResult, MatchResult } from '../../match/MatchResult.ts';
import { openHud } from '../../script/enterHome.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { MapId } from '../../services/config/MapId.ts';
import { UserData } from '../../services/UserData.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { cg00_aniUI, cg03_aniUI, cg04_aniUI, cg05_aniUI, cg06_aniUI, cg07_aniUI } from '../../ui/ani/cgStories.ts';
import { GamePhase } from '../../world/state/GamePhase.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { enrich } from '../enrich.ts';
import { painted } from '../painted.ts';
import { leaveMatch } from '../playMatch.ts';
import { title } from '../title.ts';

const SKIN = 100502;
const HUNTER = 200102;
const PROPS = [30101, 30102, 30201];
/** Rewards with long names and large numbers. */
const LONG_NAMES = [{ id: 1, num: 9_999_999 }, { id: 20010201, num: 999 }, { id: 10150201, num: 999 }];
/** How long until figures are loaded and opening animations have ended. */
const SETTLED_MS = 2500;

/** Opens the lobby, which is beneath every screen, for a player who has played for a while. */
async function lobby(pattern = PatternType.Normal): Promise<GameManager> {
  if (!UIMgr.findUI(UIConfig.GameView)) await title(true);
  if (GameManager.instance.curPhase.value === GamePhase.InGame) leaveMatch();
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  const user = UserData.instance;
  Object.assign(user, { isnoviciate: false, is20230714first: false, isHideModeFirst: false, isBossModeFirst: false, curSkin: SKIN, canSign: false, gold: 35_800, diamond: 260, playerExp: 2300 });
  user.addPlayerExp(60);
  for (const skin of [100102, SKIN]) user.addRoleSkin(skin);
  for (const prop of [...PROPS, 50]) user.addProp(prop, 3 - user.getprops(prop));
  enrich(user);
  openHud();
  const match = GameManager.instance;
  match.mapId = MapId.Castle;
  match.changePattern(pattern);
  match.initRoleMsg();
  return match;
}

async function home(): Promise<void> {
  await lobby();
  UIMgr.openUI(UIConfig.IndexView);
}

async function choice(pattern = PatternType.Normal): Promise<void> {
  await lobby(pattern);
  const urls = pattern === PatternType.Normal ? [SKIN] : [HUNTER, 300102];
  await loader.load(urls.map(id => ConfigMgr.instance.getSkinModelUrl(id)));
  UIMgr.openUI(pattern === PatternType.Normal ? UIConfig.SelRoleView : UIConfig.SelMonsterView);
  await painted();
  await timeOnce(SETTLED_MS, choice);
}

async function carriedProps(): Promise<void> {
  await choice();
  for (const [slot, prop] of PROPS.slice(0, 2).entries()) UserData.instance.replaceSuitProps(`${prop}_3`, slot);
  const view = UIMgr.findUI(UIConfig.SelRoleView)!;
  view.props.updateSuitPropIcon();
  view.props.updatePropList();
  view.props.ShowPropBox();
}

async function matching(pattern = PatternType.Normal): Promise<void> {
  await lobby(pattern);
  // The match starts behind this screen.
  await loader.load(mapFiles(GameManager.instance));
  UIMgr.openUI(UIConfig.MatchView);
}

async function mapLoading(): Promise<void> {
  await lobby();
  const screen = UIMgr.openUI(UIConfig.ResLoadView)!;
  await timeOnce(1000, mapLoading);
  screen.onClosed(); // stops its progress bar, so that the screen stays open
}

async function story(win: boolean): Promise<void> {
  await lobby();
  UIMgr.openUI(UIConfig.CGView, { win });
  await timeOnce(7000, story);
}

const untoldStories = { prologue: cg00_aniUI, 'story-3': cg03_aniUI, 'story-4': cg04_aniUI, 'story-5': cg05_aniUI, 'story-6': cg06_aniUI, 'story-7': cg07_aniUI };

/** Shows a story that isn't used at the end of any match. */
async function untoldStory(Story: (typeof untoldStories)[keyof typeof untoldStories]): Promise<void> {
  await lobby();
  const { contentRoot, cg1 } = UIMgr.openUI(UIConfig.CGView, { win: true })!;
  cg1.visible = false;
  const story = contentRoot.addChild(new Story());
  // The prologue is centred by its own layout.
  if (Story !== cg00_aniUI) Object.assign(story, { x: cg1.x, y: cg1.y });
  story.visible = true;
  story.ani1.play(0, false);
  await timeOnce(9000, story);
}

function sampleResult({ playerDatas, bossDatas }: GameManager, isBossMode: boolean): MatchResult {
  const config = ConfigMgr.instance;
  const hider = (i: number, told: Partial<HiderResult>): HiderResult => {
    const { cfg, skinId, skinCfg, fakeName } = playerDatas[i]!;
    const zero = { collapseNum: 0, rescueNum: 0, pinMonsterTime: 0, crystalNum: 0, Cure: 0, Strike: 0, contain: 0, isDead: false, isClear: false };
    return { roleName: cfg.name, userName: fakeName ?? skinCfg.name, roleImage: config.getSkinRoleGammingIconUrl(skinId), lihuiImage: '', ...zero, ...told };
  };
  const boss = bossDatas[0]!;
  return {
    isBossMode,
    isWin: true,
    rewardNum: 0,
    playerArray: [
      hider(0, { crystalNum: 3, rescueNum: 2, contain: 4, Strike: 250, isClear: true, pinMonsterTime: 42_000 }),
      hider(1, { crystalNum: 2, Strike: 120, isClear: true }),
      hider(2, { rescueNum: 3, collapseNum: 1 }),
      hider(3, { crystalNum: 1, isDead: true, collapseNum: 2 }),
    ],
    bossInfo: { roleName: '', userName: boss.fakeName ?? boss.skinCfg.name, roleImage: config.getSkinMonsterGammingIconUrl(boss.skinId), soulSuck: 1, hitCount: 9, knockout: 5, breakNum: 3, monsterCampTotalDamage: 700 },
  };
}

async function result(isBossMode = false): Promise<void> {
  const match = await lobby(isBossMode ? PatternType.CatcherIII : PatternType.Normal);
  const skin = isBossMode ? HUNTER : SKIN;
  UserData.instance.setNowSp(ConfigMgr.instance.getSkinCfgById(skin));
  UserData.instance.CrystalAdd = 4;
  await loader.load([...mapFiles(match), ...rosterFiles(match), ConfigMgr.instance.getSkinModelUrl(skin)]);
  UIMgr.openUI(UIConfig.FinishView, sampleResult(match, isBossMode));
  await timeOnce(SETTLED_MS + 3000, result);
}

async function rewards(): Promise<void> {
  await lobby();
  UIMgr.openUI(UIConfig.RankGetRewardView, { arr: [{ id: -1, num: 1 }, ...LONG_NAMES, { id: 50, num: 1 }, { id: -2, num: 1 }], deturMastery: 80 });
  await timeOnce(SETTLED_MS, rewards);
}

async function rewardPopup(): Promise<void> {
  await home();
  UIMgr.openUI(UIConfig.GetRewardView, { arr: [...LONG_NAMES, { id: 30101, num: 1 }] });
  await timeOnce(SETTLED_MS, rewardPopup);
}

async function newSkin(id = SKIN): Promise<void> {
  await lobby();
  UIMgr.openUI(UIConfig.GetRoleView, { id });
  await timeOnce(SETTLED_MS, newSkin);
}

async function over(open: () => unknown): Promise<void> {
  await lobby(PatternType.CatcherIII);
  UIMgr.openUI(UIConfig.SelMapView);
  open();
}

const screens: Record<string, () => Promise<unknown>> = {
  home,
  'map-choice': () => over(() => {}),
  'no-pass': () => over(() => UIMgr.openUI(UIConfig.itemPathTipView)),
  'props-forgotten': () => choice().then(() => UIMgr.openUI(UIConfig.TakePropTip, { fuc: () => {} })),
  'hider-choice': () => choice(),
  'hunter-choice': () => choice(PatternType.CatcherIII),
  'carried-props': carriedProps,
  matching: () => matching(),
  'map-loading': mapLoading,
  'story-won': () => story(true),
  'story-lost': () => story(false),
  ...Object.fromEntries(Object.entries(untoldStories).map(([name, Story]) => [name, () => untoldStory(Story)])),
  result: () => result(),
  'result-hunter': () => result(true),
  rewards,
  'reward-popup': rewardPopup,
  'new-skin': () => newSkin(),
  'new-hunter': () => newSkin(HUNTER),
};

/** Each place is ready only when all its pictures have been loaded. */
export const places = Object.fromEntries(Object.entries(screens).map(([name, open]) => [name, () => open().then(painted)]));
