import { GameUtils } from '../../shell/GameUtils.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { ageTipUI } from '../../ui/item/ageTipUI.ts';

declare module '../../shell/UIConfig.ts' {
  interface Screens {
    'script/item/ageTip': ageTip;
  }
}

/** For whom the game is. */
export class ageTip extends ageTipUI {
  override onAwake(): void {
    this.addEvent();
    GameUtils.showDialog(this.no, 1);
  }

  addEvent(): void {
    this.regClick(this.no, () => {
      SoundMgr.instance.playSoundByName('clickBack');
      this.leave();
    });
  }
}
