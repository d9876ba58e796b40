import { stage } from '../stage/stage.ts';
import { clock } from '../time/clock.ts';
import type { PointerNews } from '../stage/Pointers.ts';

/** Pixels per line, for browsers that report mouse wheels in lines. */
const LINE_HEIGHT = 40;

/** If an event seems older than this, its timestamp comes from another clock. */
const OLDEST_MS = 1000;

/** The age of an event in milliseconds. It may have waited while the page was busy with a frame. */
function ageOf(event: PointerEvent): number {
  const age = performance.now() - event.timeStamp;
  return age > 0 && age < OLDEST_MS ? age : 0;
}

/** Passes the page's pointer events to the stage. */
export function listenToPointers(canvas: HTMLCanvasElement): void {
  const place = (event: MouseEvent) => {
    const { left, top } = canvas.getBoundingClientRect();
    return stage.fromDisplay(event.clientX - left, event.clientY - top);
  };
  const tell = (news: PointerNews) => (event: PointerEvent) => {
    // Only the first mouse button counts.
    if (event.pointerType === 'mouse' && event.button > 0) return;
    const { x, y } = place(event);
    stage.pointer(news, x, y, event.pointerId, clock.now() - ageOf(event));
  };
  canvas.style.touchAction = 'none';
  canvas.addEventListener('pointerdown', event => {
    // A pressed mouse still steers outside the window. A finger that leaves the page counts as lifted.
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
