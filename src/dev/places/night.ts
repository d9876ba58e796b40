import { loader } from '../../engine/assets/Loader.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { clock } from '../../engine/time/clock.ts';
import type { GameManager } from '../../match/GameManager.ts';
import { TUTORIAL } from '../../script/fetchAhead.ts';
import { MapId } from '../../services/config/MapId.ts';
import { UserData } from '../../services/UserData.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { openMap } from '../enterMap.ts';
import { NightPlayer } from '../NightPlayer.ts';
import { playUntil, startMatch } from '../playMatch.ts';
import { title } from '../title.ts';
import { until } from '../until.ts';
import { places as home } from './home.ts';

const HERO = 100102;
const SETTLED_MS = 2500;

async function chooseAHider(): Promise<void> {
  await title(true);
  UIMgr.closeUI(UIConfig.LoadingView);
  const view = UIMgr.openUI(UIConfig.GuideSelectRoleView)!;
  await until(() => view.contentView.visible);
}

async function chosen(): Promise<void> {
  await chooseAHider();
  UIMgr.findUI(UIConfig.GuideSelectRoleView)!.onSelSkin(3);
  await timeOnce(SETTLED_MS, chosen);
}

/** Plays the tutorial as its hints say, up to a moment of it. */
async function night(isThen: (match: GameManager) => boolean, afterMs = 0): Promise<void> {
  await openMap(MapId.Tutorial);
  UserData.instance.isnoviciate = true;
  await loader.load([...TUTORIAL]);
  const match = await startMatch({ mapId: MapId.Tutorial, skin: HERO });
  const player = new NightPlayer(match, 0);
  let then = Infinity;
  await playUntil(() => {
    if (then === Infinity && isThen(match)) then = clock.currTimer + afterMs;
    if (clock.currTimer >= then) return true;
    player.act();
    return false;
  });
}

const isTold = (box: number) => ({ gameViewMgr }: GameManager) => gameViewMgr.getGuideTxtVisible(box);
const hunterIsNear = (match: GameManager) => isTold(13)(match) && match.bossMonsterEntities[0]!.sp.transform.position.distanceTo(match.roleEntity!.sp.transform.position) < 6;

export const places = {
  'choose-a-hider': chooseAHider,
  'hider-chosen': chosen,
  'first-story': () => night(({ gameViewMgr }) => gameViewMgr.view.guideView.skip_box.visible, 500),
  'first-steps': () => night(isTold(1)),
  footprints: () => night(isTold(10), 1200),
  'first-crystal': () => night(({ gameViewMgr }) => gameViewMgr.view.gamePuzzleView.btn_speeds.visible),
  'it-comes': () => night(({ bossMonsterEntities }) => bossMonsterEntities[0]!.sp.active, 2500),
  'at-the-door': () => night(isTold(9), 100),
  'into-hiding': () => night(isTold(11), 600),
  'hold-your-breath': () => night(hunterIsNear),
  'try-the-mask': () => night(isTold(17), 600),
  'way-out': () => night(isTold(16), 900),
  'guide-over-hunters': async () => {
    await home['hunter-choice']!();
    UIMgr.openUI(UIConfig.GuidePropView, { isboss: true });
  },
  'guide-over-choice': async () => {
    await home['hider-choice']!();
    UserData.instance.isHideModeFirst = true;
    UIMgr.openUI(UIConfig.GuidePropView, { isboss: false });
  },
};
