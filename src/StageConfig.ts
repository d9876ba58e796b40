import { classes, type Constructor } from './engine/core/classes.ts';
import { StageSize } from './shell/pages/StageSize.ts';
import { LoadingView } from './script/LoadingView.ts';
import { LogoView } from './script/LogoView.ts';
import { SaoGuangBtn } from './shell/pages/SaoGuangBtn.ts';

/** Screens and widgets under the paths by which the view table and the layouts name them. */
const scripts: Record<string, Constructor> = {
  'script/LoadingView': LoadingView,
  'script/LogoView': LogoView,
  'script/item/SaoGuangBtn': SaoGuangBtn,
};

/** How the stage is set up, and what can stand on it. */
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
