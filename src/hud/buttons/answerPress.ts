import type { Handler } from '../../engine/core/handler.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { addClick } from '../../shell/pages/clicks.ts';

const PRESSED = 0.65;

/** Dims a button immediately when it's pressed, because its growing only becomes visible later. */
export function answerPress(button: Node2D, whole: Node2D = button): void {
  const dim = (alpha: number) => () => void (whole.alpha = alpha);
  button.on(UIEvent.DOWN, whole, dim(PRESSED));
  button.on(UIEvent.UP, whole, dim(1));
  button.on(UIEvent.OUT, whole, dim(1));
}

/** Sets the function that a plain HUD button calls. It replaces the previous one. */
export function bindTap(button: Node2D, tap: Handler, owner: object): void {
  addClick(button, tap, owner);
  answerPress(button);
}
