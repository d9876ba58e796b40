import type { Image } from '../engine/ui/Image.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import type { UIBaseView } from '../shell/UIBaseView.ts';
import { UIMgr } from '../shell/UIMgr.ts';

/** Lets a light run over a pressed button. Nothing else can be pressed until it acts, a second later. */
export function bindShine(screen: UIBaseView, button: Image, action: () => void): void {
  button.off(UIEvent.DOWN, screen, UIMgr.ButtonSaoGuangAni);
  button.on(UIEvent.DOWN, screen, UIMgr.ButtonSaoGuangAni, [button, action, null]);
}
