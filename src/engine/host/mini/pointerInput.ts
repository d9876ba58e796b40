import { stage } from '../../stage/stage.ts';
import type { PointerNews } from '../../stage/Pointers.ts';
import { clock } from '../../time/clock.ts';
import { runtime } from './findRuntime.ts';
import type { HostTouches } from './Runtime.ts';

/** Passes touches on the host's screen to the stage. */
export function listenToPointers(_canvas: HTMLCanvasElement): void {
  const tell = (...news: PointerNews[]) => ({ changedTouches }: HostTouches) => {
    for (const { identifier, clientX, clientY } of changedTouches) {
      const { x, y } = stage.fromDisplay(clientX, clientY);
      for (const each of news) stage.pointer(each, x, y, identifier, clock.now());
    }
  };
  runtime.onTouchStart(tell('down'));
  runtime.onTouchMove(tell('move'));
  runtime.onTouchEnd(tell('up', 'leave'));
  runtime.onTouchCancel(tell('leave'));
}
