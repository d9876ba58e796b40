import { operatorLines } from '../../services/server/operatorTexts.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { ageTipUI } from '../../ui/item/ageTipUI.ts';

const GAP = 14;
/** Numbers are larger than the text beside them, so they're moved up. */
const NUMBER_RISE = 3;

/** Shows the age rating. The operator provides the text, so its length varies. */
export class ageTip extends ageTipUI {
  override onAwake(): void {
    this.addEvent();
    void this.tell();
    GameUtils.showDialog(this.no, 1);
  }

  private async tell(): Promise<void> {
    const paragraphs = await operatorLines('ageNotice', () => !this.destroyed);
    if (this.destroyed) return;
    const numbers = [this.title0, this.title1, this.title2, this.title3, this.title4, this.title5];
    let { y } = this.item0;
    [this.item0, this.item1, this.item2, this.item3, this.item4, this.item5].forEach((label, i) => {
      // The first line leaves room for its number.
      label.text = `　 ${paragraphs[i] ?? ''}`;
      label.y = y;
      Object.assign(numbers[i]!, { y: y - NUMBER_RISE, visible: i < paragraphs.length });
      y += label.textHeight + GAP;
    });
  }

  addEvent(): void {
    this.regClick(this.no, () => {
      SoundMgr.instance.playSoundByName('clickBack');
      this.leave();
    });
  }
}
