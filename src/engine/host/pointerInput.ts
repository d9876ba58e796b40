import { stage } from '../stage/stage.ts';
import { clock } from '../time/clock.ts';
import type { PointerNews } from '../stage/Pointers.ts';

/** Some browsers count wheels in lines instead of pixels. */
const LINE_HEIGHT = 40;

/** Older news than this has a time stamp of another clock. */
const OLDEST_MS = 1000;

/** Milliseconds since the finger did it: the page may have been busy with a frame. */
function ageOf(event: PointerEvent): number {
  const age = performance.now() - event.timeStamp;
  return age > 0 && age < OLDEST_MS ? age : 0;
}

/** Brings the pointers of the page to the stage. */
export function listenToPointers(canvas: HTMLCanvasElement): void {
  const place = (event: MouseEvent) => {
    const { left, top } = canvas.getBoundingClientRect();
    return stage.fromDisplay(event.clientX - left, event.clientY - top);
  };
  const tell = (news: PointerNews) => (event: PointerEvent) => {
    // A press with another button than the first opens menus, which a game has none of.
    if (event.pointerType === 'mouse' && event.button > 0) return;
    const { x, y } = place(event);
    stage.pointer(news, x, y, event.pointerId, clock.now() - ageOf(event));
  };
  canvas.style.touchAction = 'none';
  canvas.addEventListener('pointerdown', event => {
    // A held mouse goes on steering beyond the window's edge. Fingers can't go there: that they left the page is their end.
    if (event.pointerType === 'mouse') canvas.setPointerCapture(event.pointerId);
    else if (canvas.hasPointerCapture(event.pointerId)) canvas.releasePointerCapture(event.pointerId);
    tell('down')(event);
  });
  canvas.addEventListener('pointermove', tell('move'));
  canvas.addEventListener('pointerup', tell('up'));
  canvas.addEventListener('pointercancel', tell('leave'));
  canvas.addEventListener('pointerleave', tell('leave'));
  canvas.addEventListener('contextmenu', event => event.preventDefault());
  canvas.addEventListener(
    'wheel',
    event => {
      event.preventDefault();
      const { x, y } = place(event);
      const factor = (event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : LINE_HEIGHT) * (stage.height / stage.displayHeight);
      stage.wheel(x, y, (event.deltaY || event.deltaX) * factor);
    },
    { passive: false },
  );
}
