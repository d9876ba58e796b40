import { timeOnce } from '../engine/time/waits.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { GameManager } from '../match/GameManager.ts';
import { enterCastle, loadCastle } from '../script/enterCastle.ts';
import { UserData } from '../services/UserData.ts';
import { UIConfig, type ViewEntry } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import type { LoadingView } from '../script/LoadingView.ts';
import { castleRound } from './castleRound.ts';
import { showEffects } from './effects.ts';
import { marks } from './marks.ts';
import { showWidgetsPage } from './widgets.ts';

const STEP_MS = 50;

async function until(isThere: () => boolean | undefined): Promise<void> {
  while (!isThere()) await timeOnce(STEP_MS, places);
}

async function opened<T>(entry: ViewEntry): Promise<T> {
  await until(() => !!UIMgr.findUI(entry));
  return UIMgr.findUI(entry) as T;
}

/** The title, with today's notes as the player left them. */
async function title(areNotesRead: boolean): Promise<LoadingView> {
  const view = await opened<LoadingView>(UIConfig.LoadingView);
  await until(() => view.btn_enter.visible);
  UserData.instance.issurestartgame = areNotesRead;
  view.closebetatest.visible = !areNotesRead;
  return view;
}

/** Into the castle, without the zoom before it. */
async function castle(at?: [x: number, y: number, z: number], yaw = 180): Promise<void> {
  await title(true);
  marks['passed'] = 'title';
  await loadCastle();
  void enterCastle();
  await until(() => GameManager.instance.roleEntity !== null);
  UIMgr.closeUI(UIConfig.LoadingView);
  marks['passed'] += ' castle';
  // The start of a match turns the camera once more.
  await timeOnce(1500, places);
  const { roleEntity, mapMgr } = GameManager.instance;
  if (at) roleEntity!.sp.transform.position = new Vector3(...at);
  mapMgr.cameraScript.setCameraPos(yaw, 10);
}

/** Places of the game by name, each with the way there. A new screen or map adds its own. */
export const places: Record<string, () => Promise<unknown> | void> = {
  widgets: showWidgetsPage,
  effects: showEffects,
  'castle-hall': () => castle(),
  'castle-upper': () => castle([-17, 6.4, 20], 90),
  'castle-round': () => castle().then(castleRound).then(costs => (marks['costs'] = JSON.stringify(costs))),
  logo: () => opened(UIConfig.LogoView),
  loading: () => opened(UIConfig.LoadingView),
  title: () => title(true),
  notes: () => title(false),
  age: () => title(true).then(() => UIMgr.openUI(UIConfig.ageTip)),
  desktop: () => title(true).then(() => UIMgr.openUI(UIConfig.AddDesktopView)),
  account: () => title(true).then(() => UIMgr.openUI(UIConfig.OfficialAccountsView)),
  notice: () => title(true).then(() => UIMgr.openUI(UIConfig.PopupView, { title: '躲藏成功', tips: '你躲进了衣柜。屏住呼吸，等脚步声走远。', typeId: 1001 })),
  consent: () => title(true).then(() => UIMgr.openUI(UIConfig.PrivacyView)),
  privacy: () => title(true).then(() => UIMgr.openUI(UIConfig.PrivacyView2)),
};
