import { UIConfig } from '../../shell/UIConfig.ts';
import { AddCollectAwardUI } from '../../ui/item/AddCollectAwardUI.ts';
import { bindBackButton } from './backButton.ts';
import { showSharedRewards } from './SharedRewards.ts';

declare module '../../shell/UIConfig.ts' {
  interface Screens {
    'script/item/AddCollectAward': AddCollectAward;
  }
}

/** Shows the reward for opening the game from the favourites. The home screen credits it. */
export class AddCollectAward extends AddCollectAwardUI {
  override onAwake(): void {
    showSharedRewards(this.img_reward, 'addCollectAward');
    bindBackButton(this, this.no, UIConfig.AddCollectAward);
  }
}
