import { classes } from '../engine/core/classes.ts';
import { stage } from '../engine/stage/stage.ts';
import { freshEngine, steps } from '../engine/testing.ts';
import { changePlatform } from '../shell/platform/platform.ts';
import { PlatformType } from '../shell/platform/PlatformType.ts';
import { UIBaseView } from '../shell/UIBaseView.ts';
import { BareMatch } from '../world/testing.ts';
import { GameView } from './GameView.ts';
import { GameViewMgr } from './GameViewMgr.ts';
import * as hudWidgets from './widgets.ts';

/** Creates a HUD with a bare match. The tables must be loaded. */
export async function bareHud(): Promise<{ match: BareMatch; hud: GameViewMgr; view: GameView }> {
  freshEngine();
  changePlatform({ platType: PlatformType.None });
  UIBaseView.init();
  for (const [path, widget] of Object.entries(hudWidgets)) classes.register(path, widget);
  const match = new BareMatch();
  const view = stage.addChild(new GameView());
  const hud = new GameViewMgr(match, view);
  Object.assign(match, { gameViewMgr: hud });
  hud.init();
  hud.setTopUIByPattern(match.pattern);
  stage.multiTouch = true;
  await steps(1);
  return { match, hud, view };
}
