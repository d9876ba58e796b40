import { mengbanviewUI } from '../ui/view/mengbanviewUI.ts';
import { fitContent } from './fitContent.ts';

/** Covers the game while the native shell shows an advertisement. Only the shell opens and closes it. */
export class mengbanView extends mengbanviewUI {
  override onAwake(): void {
    fitContent(this, this.contentView);
    this.regClick(this.bac, () => console.log('hello'));
  }
}
