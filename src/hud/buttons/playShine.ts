import { UIEvent } from '../../engine/ui/UIEvent.ts';
import type { Shine } from './DcBtn_efUI.ts';

/** Plays one pulse of light. One that still runs starts again. */
export function playShine(shine: Shine): void {
  const { ani1 } = shine;
  shine.visible = true;
  ani1.offAll();
  ani1.once(UIEvent.COMPLETE, shine, () => (shine.visible = false));
  ani1.play();
}

export function stopShine(shine: Shine): void {
  shine.ani1.stop();
  shine.visible = false;
}
