import { classes, type Constructor } from './engine/core/classes.ts';
import * as hudWidgets from './hud/widgets.ts';
import * as economyScreens from './script/economyScreens.ts';
import * as homeScreens from './script/homeScreens.ts';
import * as noviceScreens from './script/noviceScreens.ts';
import * as startScreens from './script/startScreens.ts';
import { StageSize } from './shell/pages/StageSize.ts';

/**
 * The classes of screens and widgets. The lists export them under the paths that `UIConfig` and the layouts use. They
 * aren't objects, because the compiler would then need the types of all layouts to know the type of one widget.
 */
const lists = [startScreens, hudWidgets, homeScreens, economyScreens, noviceScreens];

type Instances<List> = { [Path in keyof List]: List[Path] extends Constructor<infer Script> ? Script : never };

declare module './engine/layout/LayoutRecord.ts' {
  interface WidgetClasses
    extends Instances<typeof startScreens>, Instances<typeof hudWidgets>, Instances<typeof homeScreens>, Instances<typeof economyScreens>, Instances<typeof noviceScreens> {}
}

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
    for (const scripts of lists) {
      for (const [path, script] of Object.entries(scripts)) classes.register(path, script);
    }
  }
}
