import type { CDPSession } from 'playwright-core';
import type { DisplayTouch } from '../../src/dev/seenNight.ts';

const TYPES = { down: 'touchStart', move: 'touchMove', up: 'touchEnd', leave: 'touchCancel' } as const;

/**
 * Sends the touches of several fingers to the browser. A press or movement must list all fingers on the screen, a release
 * only the lifted one. A cancellation ends all touches.
 */
export class Touches {
  private readonly resting = new Map<number, { x: number; y: number; id: number }>();

  constructor(private readonly session: CDPSession) {}

  async make({ news, x, y, id }: DisplayTouch): Promise<void> {
    const lifted = this.resting.get(id);
    if (news === 'down' || news === 'move') this.resting.set(id, { x, y, id });
    else if (news === 'up') this.resting.delete(id);
    else this.resting.clear();
    const touchPoints = news === 'up' && lifted ? [lifted] : [...this.resting.values()];
    await this.session.send('Input.dispatchTouchEvent', { type: TYPES[news], touchPoints });
  }
}
