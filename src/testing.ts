import { loader } from './engine/assets/Loader.ts';
import { stage } from './engine/stage/stage.ts';
import { freshEngine, pass, steps } from './engine/testing.ts';
import type { Node2D } from './engine/ui/Node2D.ts';
import { Main } from './main.ts';
import { ConfigMgr } from './services/config/ConfigMgr.ts';
import { ConfigTables } from './services/config/ConfigTables.ts';
import { ServerData } from './services/server/ServerData.ts';
import { UserData } from './services/UserData.ts';
import { pageMask } from './shell/pages/pageMask.ts';
import { changePlatform } from './shell/platform/platform.ts';
import { PlatformType } from './shell/platform/PlatformType.ts';
import type { ViewEntry } from './shell/UIConfig.ts';
import { UIMgr } from './shell/UIMgr.ts';
import { SkillClassRegistry } from './skill/SkillClassRegistry.ts';
import { ShaderInit } from './world/materials/ShaderInit.ts';

/** In real time, because loading files takes as long as it takes, however fast the game is stepped. */
const LONGEST_MS = 60_000;
const LOOK_MS = 50;

/** Starts the whole game without a screen, for a new player. */
export async function openGame(): Promise<void> {
  freshEngine();
  stage.setDisplay(1334, 750);
  changePlatform({ platType: PlatformType.None });
  new Main();
  SkillClassRegistry.instance.init();
  ShaderInit.instance.init();
  await loader.load(Object.values(ConfigTables));
  ConfigMgr.instance.init();
  UserData.instance.init();
  UIMgr.initPageAni();
}

/** Runs the game until `isSo` returns true. */
export async function until(isSo: () => unknown): Promise<void> {
  for (const start = performance.now(); !isSo(); ) {
    if (performance.now() - start > LONGEST_MS) throw new Error(`Timeout. The current screen is ${UIMgr.topUI()?.$uiConfig?.class}.`);
    await pass(LOOK_MS);
  }
}

/** Waits until the screen is on top and can be pressed. */
export async function reach<E extends ViewEntry>(entry: E) {
  await until(() => UIMgr.topUI()?.$uiConfig === entry && !pageMask()?.visible);
  return UIMgr.findUI(entry)!;
}

/** Taps a node at its position on the stage. Waits until it has a size: a button that grows has none in the first frame. */
export async function tap(node: Node2D): Promise<void> {
  await until(() => node.visible && node.width * node.scaleX !== 0);
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  stage.pointer('down', x, y, 0);
  await steps(2);
  stage.pointer('up', x, y, 0);
}

/** The server's copy of the profile arrives, which another device has sent. */
export function receive(fields: object): void {
  const updatetime = Math.max(1, ...Object.values(ServerData.instance.serverCacheVersion)) + 1;
  ServerData.instance.serverStorgeData = [{ module: 'roleInfo', updatetime, data: JSON.stringify(fields) }];
  UserData.instance.readServeData();
}
