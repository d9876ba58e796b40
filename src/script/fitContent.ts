import { stage } from '../engine/stage/stage.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { relativeWidth } from '../shell/pages/StageSize.ts';
import type { UIBaseView } from '../shell/UIBaseView.ts';

/** Makes a screen's content smaller on displays that would cut it off, and follows a window that changes its shape. */
export function fitContent(screen: UIBaseView, ...contents: Node2D[]): void {
  const fit = () => {
    const share = Math.min(1, relativeWidth());
    for (const content of contents) content.scale(share);
  };
  fit();
  stage.on(UIEvent.RESIZE, screen, fit);
  screen.setCloseCall(() => stage.off(UIEvent.RESIZE, screen, fit));
}
