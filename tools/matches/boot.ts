import '../../test/readFiles.ts';
import { engine } from '../../src/engine/Engine.ts';
import { loader } from '../../src/engine/assets/Loader.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { freshEngine } from '../../src/engine/testing.ts';
import { Main } from '../../src/main.ts';
import { GameManager } from '../../src/match/GameManager.ts';
import { mapFiles } from '../../src/match/matchFiles.ts';
import { ConfigMgr } from '../../src/services/config/ConfigMgr.ts';
import { ConfigTables } from '../../src/services/config/ConfigTables.ts';
import { UserData } from '../../src/services/UserData.ts';
import { changePlatform } from '../../src/shell/platform/platform.ts';
import { PlatformType } from '../../src/shell/platform/PlatformType.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import { SkillClassRegistry } from '../../src/skill/SkillClassRegistry.ts';
import { ShaderInit } from '../../src/world/materials/ShaderInit.ts';

/** Whatever the computer's clock says, the runs begin at the same time. */
const NOW = Date.UTC(2026, 0, 1);

/** The game as it stands when somebody enters a match, without a screen. */
export async function bootGame(mapId = 105): Promise<GameManager> {
  freshEngine();
  engine.useSteppedTime(NOW);
  stage.setDisplay(1334, 750);
  changePlatform({ platType: PlatformType.None });
  new Main();
  SkillClassRegistry.instance.init();
  ShaderInit.instance.init();
  await loader.load(Object.values(ConfigTables));
  ConfigMgr.instance.init();
  UserData.instance.init();
  UserData.instance.isnoviciate = false;
  UIMgr.initPageAni();
  UIMgr.initDarkCutPageAni();
  const match = GameManager.instance;
  match.mapId = mapId;
  await loader.load(mapFiles(match));
  match.init(UIMgr.openUI(UIConfig.GameView)!);
  return match;
}
