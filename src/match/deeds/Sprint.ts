import type { Control } from '../controls.ts';
import { GiftDeed } from './GiftDeed.ts';
import { refuse } from './refuse.ts';

/** Uses the sprint, which every hider has. */
export class Sprint extends GiftDeed {
  readonly control: Control = 'sprint';

  do(): boolean {
    return this.player.stateSystem.isAble ? this.releaseGift() : refuse('当前无法使用技能');
  }
}
