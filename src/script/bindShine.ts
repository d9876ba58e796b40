import type { Image } from '../engine/ui/Image.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import type { UIBaseView } from '../shell/UIBaseView.ts';
import { UIMgr } from '../shell/UIMgr.ts';

/**
 * Lets a light run over a button when it's pressed. The action follows a second later. Until then all input is locked,
 * unless `locksInput` is false.
 */
export function bindShine(screen: UIBaseView, button: Image, action: () => void, { locksInput = true } = {}): void {
  button.off(UIEvent.DOWN, screen, UIMgr.ButtonSaoGuangAni);
  button.on(UIEvent.DOWN, screen, UIMgr.ButtonSaoGuangAni, [button, action, null, locksInput]);
}
