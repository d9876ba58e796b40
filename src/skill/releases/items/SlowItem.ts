import { ItemRelease } from './ItemRelease.ts';

/** It keeps him for four seconds, however short its clip is. */
export class SlowItem extends ItemRelease {
  protected override busyMs(): number {
    return 4000;
  }
}
