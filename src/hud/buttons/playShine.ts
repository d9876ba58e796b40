import { UIEvent } from '../../engine/ui/UIEvent.ts';
import type { Shine } from './DcBtn_efUI.ts';

/** Plays a pulse of light. If one is still running, it starts again. */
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
