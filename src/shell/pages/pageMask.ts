import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { stage } from '../../engine/stage/stage.ts';
import { Box } from '../../engine/ui/Box.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { GameConst } from '../GameConst.ts';
import { MASK_Z } from './layers.ts';

const WIDTH = 1700;
const SAFETY_MS = 1000;

export interface Fade {
  ms?: number;
  delayMs?: number;
}

/** The black page that covers every change of screens. While it's visible, it blocks all taps. */
let mask: Box | undefined;

export function pageMask(): Box | undefined {
  return mask;
}

export function initPageAni(): void {
  if (mask && !mask.destroyed) return;
  mask = new Box();
  mask.size(Math.max(WIDTH, stage.width), stage.height);
  mask.bgColor = '#000000';
  mask.zOrder = MASK_Z;
  mask.visible = false;
  mask.mouseEnabled = true;
  mask.on(UIEvent.CLICK, mask, () => GameConst.DebugLog && console.log('屏蔽点击'));
  stage.on(UIEvent.RESIZE, mask, fillStage);
  stage.addChild(mask);
}

function fillStage(): void {
  mask?.size(Math.max(WIDTH, stage.width), stage.height);
}

/**
 * Fades to black, or back. Resolves when the fade is complete, but never if another fade replaces it: only wait for one
 * that can't be replaced.
 */
export function playDarkPageAni(isIn: boolean, { ms = 300, delayMs = 100 }: Fade = {}): Promise<void> {
  return new Promise(resolve => {
    if (!mask || mask.destroyed) {
      console.warn('----playDarkPageAni---------', "The page mask doesn't exist yet.");
      resolve();
      return;
    }
    const sheet = mask;
    sheet.alpha = isIn ? 0 : 1;
    sheet.visible = true;
    tween.clearAll(sheet);
    timer.clearAll(sheet);
    const end = () => {
      if (!isIn) sheet.visible = false;
      resolve();
    };
    tween.to(sheet, { alpha: isIn ? 1 : 0 }, ms, { onEnd: end, delayMs });
    // If the end of the fade is missed, the black page is still hidden after this time.
    timer.once(ms + SAFETY_MS, sheet, () => {
      if (!isIn) sheet.visible = false;
    });
  });
}
