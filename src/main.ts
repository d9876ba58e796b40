import { loader } from './engine/assets/Loader.ts';
import { pictures } from './engine/assets/pictures.ts';
import './engine/scene/loadPrefab.ts';
import { globals, query } from './engine/host/page.ts';
import { sounds } from './engine/sound/sounds.ts';
import { stage } from './engine/stage/stage.ts';
import { clock } from './engine/time/clock.ts';
import { timer } from './engine/time/timer.ts';
import { GameManager } from './match/GameManager.ts';
import { installPatterns } from './match/patterns.ts';
import { reloadOnUpdate } from './script/reloadOnUpdate.ts';
import { AndroidMgr } from './services/AndroidMgr.ts';
import { foldersOf } from './services/resources/networkFolders.ts';
import { CacheMgr } from './services/server/CacheMgr.ts';
import { SwitchMgr } from './services/SwitchMgr.ts';
import { UmengPlatform } from './services/UmengPlatform.ts';
import { UserData } from './services/UserData.ts';
import { EventMgr } from './shell/events/EventMgr.ts';
import { EventName } from './shell/events/EventName.ts';
import { GameConst } from './shell/GameConst.ts';
import { GameUtils } from './shell/GameUtils.ts';
import { showDeveloperCorner } from './shell/pages/developerCorner.ts';
import { installPlatform, platform } from './shell/platform/platform.ts';
import { SoundMgr } from './shell/SoundMgr.ts';
import { UIBaseView } from './shell/UIBaseView.ts';
import { UIConfig } from './shell/UIConfig.ts';
import { UIMgr } from './shell/UIMgr.ts';
import { SkillClassRegistry } from './skill/SkillClassRegistry.ts';
import { ShaderInit } from './world/materials/ShaderInit.ts';
import { StageConfig } from './StageConfig.ts';

const MANIFEST = 'version.json';

/** Runs before the first frame, in this order. Objects that only need to exist are created when they're imported. */
const buildOrder: readonly (() => void)[] = [
  () => UIBaseView.init(), // before screens: layouts name it as their root
  () => installPlatform(), // before services: they ask it which host this is
  () => StageConfig.init(), // every screen, before any is opened
  () => installPatterns(),
];

/** Runs in this order, once the lists of files have been loaded. */
const startOrder: readonly (() => void)[] = [
  () => redirectFolders(),
  () => AndroidMgr.init(),
  () => CacheMgr.instance.init(), // before the first log-in asks which modules there are
  () => SwitchMgr.init(),
  () => platform().isOppo || UmengPlatform.init(),
  () => SoundMgr.instance.init(),
  () => SkillClassRegistry.instance.init(), // before the first match looks for a skill
  () => ShaderInit.instance.init(), // before the first figure is dressed
  () => UIMgr.initPageAni(), // before the first screen fades
];

/** Global names for the host's page, the Android shell, and developers at the browser's console. */
const published = { EventMgr, SoundMgr, UIMgr, GameConst, UserData, UmengPlatform, AndroidMgr };

/** Creates all parts of the game, and starts it up to the first screen. */
export class Main {
  constructor() {
    for (const build of buildOrder) build();
    UIMgr.isNovice = () => UserData.instance.isnoviciate;
    Object.assign(stage, {
      scaleMode: StageConfig.scaleMode,
      screenMode: StageConfig.screenMode,
      alignV: StageConfig.alignV,
      alignH: StageConfig.alignH,
      bgColor: '#000000',
    });
    StageConfig.debug ||= query('debug') === 'true';
    StageConfig.stat ||= query('stat') === 'true';
    loader.maxLoader = platform().isOppo ? 20 : 10;
    loader.retryNum = 10;
    Object.assign(globals, published);
  }

  /** Resolves when the first screen is open. */
  async start(): Promise<void> {
    await loader.enableVersion(MANIFEST);
    reloadOnUpdate(MANIFEST);
    // Without this list each picture would be loaded separately.
    await pictures.enableAtlases('fileconfig.json');
    this.onConfigLoaded();
    showDeveloperCorner(StageConfig.stat, StageConfig.debug);
    await new Promise<void>(resolve => timer.frameOnce(1, this, () => {
      UIMgr.openUI(GameConst.debug_instGame ? UIConfig.LoadingView : UIConfig.LogoView);
      resolve();
    }));
  }

  private onConfigLoaded(): void {
    for (const start of startOrder) start();
    platform().onShow(() => {
      clock.resume('hidden');
      sounds.rest('host', false);
      if (platform().isWechat) EventMgr.instance.event(EventName.FOCUS_BACK_CHECK_SOUND);
      // Players who return the next morning would be told that there's no gift yet. The HUD is open once the profile is loaded.
      if (UIMgr.findUI(UIConfig.GameView)) void GameManager.instance.checkTimeChange();
    });
    platform().onHide(() => {
      clock.pause('hidden');
      sounds.rest('host', true);
    });
    if (platform().isWechat) platform().launchInfo();
    EventMgr.instance.on(EventName.UI_SHOW_TIPS, UIMgr, UIMgr.showTips);
  }
}

function redirectFolders(): void {
  const far = foldersOf(platform());
  if (far) GameUtils.initCDNFiles(far.path, far.folders);
}
