import { UIConfig } from '../../shell/UIConfig.ts';
import { AddDesktopViewUI } from '../../ui/item/AddDesktopViewUI.ts';
import { bindBackButton } from './backButton.ts';
import { showSharedRewards } from './SharedRewards.ts';

declare module '../../shell/UIConfig.ts' {
  interface Screens {
    'script/item/AddDesktopView': AddDesktopView;
  }
}

/** Tells what entering from the desktop earns; the home screen grants it. */
export class AddDesktopView extends AddDesktopViewUI {
  override onAwake(): void {
    showSharedRewards(this.img_reward, 'addDesktopAward');
    bindBackButton(this, this.no, UIConfig.AddDesktopView);
  }
}
