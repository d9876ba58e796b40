import { stage } from '../../engine/stage/stage.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { AddDesktopViewUI } from '../../ui/item/AddDesktopViewUI.ts';
import { bindBackButton } from './backButton.ts';
import { showSharedRewards } from './SharedRewards.ts';

/** Tells what entering from the desktop earns; the home screen grants it. */
export class AddDesktopView extends AddDesktopViewUI {
  override onAwake(): void {
    super.onAwake();
    this.width = stage.width;
    showSharedRewards(this.img_reward, 'addDesktopAward');
    bindBackButton(this, this.no, UIConfig.AddDesktopView);
  }
}
