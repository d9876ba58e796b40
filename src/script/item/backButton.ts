import type { Node2D } from '../../engine/ui/Node2D.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import type { UIBaseView } from '../../shell/UIBaseView.ts';
import type { ViewEntry } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { playBack } from '../playBack.ts';

/** Makes a button close a popup, with the back sound instead of the usual click. The button also gets an opening animation. */
export function bindBackButton(popup: UIBaseView, button: Node2D, entry: ViewEntry): void {
  popup.regClick(button, () => {
    playBack();
    UIMgr.closeUI(entry);
  });
  GameUtils.showDialog(button, 1);
}
