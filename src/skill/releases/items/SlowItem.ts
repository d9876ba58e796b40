import { ItemRelease } from './ItemRelease.ts';

/** An item that keeps its user busy for four seconds, however short its clip is. */
export class SlowItem extends ItemRelease {
  protected override busyMs(): number {
    return 4000;
  }
}
