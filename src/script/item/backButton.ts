import type { Node2D } from '../../engine/ui/Node2D.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import type { UIBaseView } from '../../shell/UIBaseView.ts';
import type { ViewEntry } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { playBack } from '../playBack.ts';

/** Lets a popup's cross pop in and close it, with the sound of going back instead of the general click. */
export function bindBackButton(popup: UIBaseView, button: Node2D, entry: ViewEntry): void {
  popup.regClick(button, () => {
    playBack();
    UIMgr.closeUI(entry);
  });
  GameUtils.showDialog(button, 1);
}
