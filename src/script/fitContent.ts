import { stage } from '../engine/stage/stage.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { fittingScale } from '../shell/pages/StageSize.ts';
import type { UIBaseView } from '../shell/UIBaseView.ts';

/** Calls `fit` with the `fittingScale`, now and whenever the window is resized. */
export function followShape(screen: UIBaseView, fit: (share: number) => void): void {
  const tell = () => fit(fittingScale());
  tell();
  stage.on(UIEvent.RESIZE, screen, tell);
  screen.setCloseCall(() => stage.off(UIEvent.RESIZE, screen, tell));
}

/** Makes a screen's content smaller on displays that would cut it off. */
export function fitContent(screen: UIBaseView, ...contents: Node2D[]): void {
  followShape(screen, share => {
    for (const content of contents) content.scale(share);
  });
}

/** Like `fitContent`, for content that is as wide as the screen. `notch`: its distance from both edges on displays with a notch. */
export function fitBesideNotch(screen: UIBaseView, content: Node2D, notch: number): void {
  followShape(screen, share => {
    content.scale(share);
    content.left = content.right = GameUtils.isBangPhone() ? notch : 0;
  });
}
