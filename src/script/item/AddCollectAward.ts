import { stage } from '../../engine/stage/stage.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { AddCollectAwardUI } from '../../ui/item/AddCollectAwardUI.ts';
import { bindBackButton } from './backButton.ts';
import { showSharedRewards } from './SharedRewards.ts';

/** Tells what entering from the favourites earns; the home screen grants it. */
export class AddCollectAward extends AddCollectAwardUI {
  override onAwake(): void {
    super.onAwake();
    this.width = stage.width;
    showSharedRewards(this.img_reward, 'addCollectAward');
    bindBackButton(this, this.no, UIConfig.AddCollectAward);
  }
}
