import { stage } from '../stage/stage.ts';
import type { PointerNews } from '../stage/Pointers.ts';

/** Some browsers count wheels in lines instead of pixels. */
const LINE_HEIGHT = 40;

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
    stage.pointer(news, x, y, event.pointerId);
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
