import { operatorLines } from '../../services/server/operatorTexts.ts';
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
    void this.tell();
    GameUtils.showDialog(this.no, 1);
  }

  private async tell(): Promise<void> {
    const paragraphs = await operatorLines('ageNotice', () => !this.destroyed);
    if (this.destroyed) return;
    const labels = [this.item0, this.item1, this.item2, this.item3, this.item4, this.item5];
    // The first line leaves room for its number.
    labels.forEach((label, i) => (label.text = `　 ${paragraphs[i] ?? ''}`));
  }

  addEvent(): void {
    this.regClick(this.no, () => {
      SoundMgr.instance.playSoundByName('clickBack');
      this.leave();
    });
  }
}
