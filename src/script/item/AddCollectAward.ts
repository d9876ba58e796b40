import { UIConfig } from '../../shell/UIConfig.ts';
import { AddCollectAwardUI } from '../../ui/item/AddCollectAwardUI.ts';
import { bindBackButton } from './backButton.ts';
import { showSharedRewards } from './SharedRewards.ts';

/** Shows the reward for opening the game from the favourites. The home screen credits it. */
export class AddCollectAward extends AddCollectAwardUI {
  override onAwake(): void {
    showSharedRewards(this.img_reward, 'addCollectAward');
    bindBackButton(this, this.no, UIConfig.AddCollectAward);
  }
}
