import { UIEvent } from '../../engine/ui/UIEvent.ts';
import type { Shine } from './DcBtn_efUI.ts';

/** One pulse from its beginning, also while the last one still runs. */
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
