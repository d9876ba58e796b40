import type { CDPSession } from 'playwright-core';
import type { DisplayTouch } from '../../src/dev/seenNight.ts';

const TYPES = { down: 'touchStart', move: 'touchMove', up: 'touchEnd', leave: 'touchCancel' } as const;

/** Several fingers on one screen. The browser wants to hear of all that rest there, each time one of them does something. */
export class Touches {
  private readonly resting = new Map<number, { x: number; y: number; id: number }>();

  constructor(private readonly session: CDPSession) {}

  async make({ news, x, y, id }: DisplayTouch): Promise<void> {
    if (news === 'down' || news === 'move') this.resting.set(id, { x, y, id });
    else this.resting.delete(id);
    await this.session.send('Input.dispatchTouchEvent', { type: TYPES[news], touchPoints: [...this.resting.values()] });
  }
}
