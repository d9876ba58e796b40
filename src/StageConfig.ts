import { classes, type Constructor } from './engine/core/classes.ts';
import { StageSize } from './shell/pages/StageSize.ts';
import { GameView } from './hud/GameView.ts';
import { Rocker } from './hud/Rocker.ts';
import { AddCollectAward } from './script/item/AddCollectAward.ts';
import { AddDesktopView } from './script/item/AddDesktopView.ts';
import { ageTip } from './script/item/ageTip.ts';
import { OfficialAccountsView } from './script/item/OfficialAccountsView.ts';
import { LoadingView } from './script/LoadingView.ts';
import { LogoView } from './script/LogoView.ts';
import { mengbanView } from './script/mengbanView.ts';
import { PopupView } from './script/PopupView.ts';
import { PrivacyView } from './script/PrivacyView.ts';
import { PrivacyView2 } from './script/PrivacyView2.ts';
import { SaoGuangBtn } from './shell/pages/SaoGuangBtn.ts';

/** Screens and widgets under the paths by which the view table and the layouts name them. */
const scripts: Record<string, Constructor> = {
  'script/GameView': GameView,
  'script/LoadingView': LoadingView,
  'script/LogoView': LogoView,
  'script/mengbanView': mengbanView,
  'script/PopupView': PopupView,
  'script/PrivacyView': PrivacyView,
  'script/PrivacyView2': PrivacyView2,
  'script/component/Rocker': Rocker,
  'script/item/AddCollectAward': AddCollectAward,
  'script/item/AddDesktopView': AddDesktopView,
  'script/item/ageTip': ageTip,
  'script/item/OfficialAccountsView': OfficialAccountsView,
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
