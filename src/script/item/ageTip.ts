import { stage } from '../../engine/stage/stage.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { ageTipUI } from '../../ui/item/ageTipUI.ts';

/** For whom the game is. */
export class ageTip extends ageTipUI {
  override onAwake(): void {
    super.onAwake();
    this.width = stage.width;
    this.addEvent();
    GameUtils.showDialog(this.no, 1);
  }

  addEvent(): void {
    this.regClick(this.no, () => {
      SoundMgr.instance.playSoundByName('clickBack');
      UIMgr.closeUI(UIConfig.ageTip);
    });
  }
}
