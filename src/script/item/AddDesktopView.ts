import { UIConfig } from '../../shell/UIConfig.ts';
import { AddDesktopViewUI } from '../../ui/item/AddDesktopViewUI.ts';
import { bindBackButton } from './backButton.ts';
import { showSharedRewards } from './SharedRewards.ts';

/** Shows the reward for opening the game from the desktop. The home screen credits it. */
export class AddDesktopView extends AddDesktopViewUI {
  override onAwake(): void {
    showSharedRewards(this.img_reward, 'addDesktopAward');
    bindBackButton(this, this.no, UIConfig.AddDesktopView);
  }
}
