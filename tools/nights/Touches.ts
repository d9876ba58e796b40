import type { CDPSession } from 'playwright-core';
import type { DisplayTouch } from '../../src/dev/seenNight.ts';

const TYPES = { down: 'touchStart', move: 'touchMove', up: 'touchEnd', leave: 'touchCancel' } as const;

/** Sends the touches of several fingers to the browser. Each event must list all fingers that are on the screen. */
export class Touches {
  private readonly resting = new Map<number, { x: number; y: number; id: number }>();

  constructor(private readonly session: CDPSession) {}

  async make({ news, x, y, id }: DisplayTouch): Promise<void> {
    if (news === 'down' || news === 'move') this.resting.set(id, { x, y, id });
    else this.resting.delete(id);
    await this.session.send('Input.dispatchTouchEvent', { type: TYPES[news], touchPoints: [...this.resting.values()] });
  }
}
