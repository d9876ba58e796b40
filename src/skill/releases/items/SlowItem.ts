import { ItemRelease } from './ItemRelease.ts';

/** An item that keeps its user busy for four seconds, even if its animation is shorter. */
export class SlowItem extends ItemRelease {
  protected override busyMs(): number {
    return 4000;
  }
}
