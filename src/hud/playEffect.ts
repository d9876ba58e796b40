import type { FrameAnimation } from '../engine/layout/FrameAnimation.ts';
import type { View } from '../engine/ui/View.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';

/** A view that is only visible while its animation plays, such as a pulse of light. */
type Effect = View & { readonly ani1: FrameAnimation };

/** Plays an effect once. If it's still running, it starts again. */
export function playEffect(effect: Effect, startFrame = 0): void {
  const { ani1 } = effect;
  effect.visible = true;
  ani1.offAll();
  ani1.once(UIEvent.COMPLETE, effect, () => (effect.visible = false));
  ani1.play(startFrame);
}

export function stopEffect(effect: Effect): void {
  effect.ani1.stop();
  effect.visible = false;
}
