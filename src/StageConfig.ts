import { classes } from './engine/core/classes.ts';
import { hudWidgets } from './hud/widgets.ts';
import { economyScreens } from './script/economyScreens.ts';
import { homeScreens } from './script/homeScreens.ts';
import { noviceScreens } from './script/noviceScreens.ts';
import { startScreens } from './script/startScreens.ts';
import { StageSize } from './shell/pages/StageSize.ts';

/** The classes of screens and widgets, by the paths that the view table and the layouts use for them. */
const scripts = { ...startScreens, ...hudWidgets, ...homeScreens, ...economyScreens, ...noviceScreens };

/** Sets up the stage, and registers all classes that layouts can create. */
export class StageConfig {
  static readonly width = StageSize.width;
  static readonly height = StageSize.height;
  static readonly scaleMode = 'fixedheight';
  static readonly screenMode = 'horizontal';
  static readonly alignV = 'top';
  static readonly alignH = 'left';
  static debug = false;
  static stat = false;
  static physicsDebug = false;
  static readonly exportSceneToJson = false;

  static init(): void {
    for (const [path, script] of Object.entries(scripts)) classes.register(path, script);
  }
}
