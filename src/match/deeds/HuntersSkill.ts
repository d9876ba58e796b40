import { holdsStrings } from '../../skill/occasions.ts';
import { addToFeed } from '../../world/state/feed.ts';
import type { Control } from '../controls.ts';
import { GiftDeed } from './GiftDeed.ts';
import { refuse } from './refuse.ts';

/** The skill that pulls puppet strings. */
const PUPPET_CALL = 205;

/** Uses the hunter's special skill, unless it's holding a hider. */
export class HuntersSkill extends GiftDeed {
  readonly control: Control = 'skill';

  do(): boolean {
    if (this.board.getDataByName('AbsortTarget')) return refuse('当前无法使用技能');
    if (this.skill === PUPPET_CALL && !holdsStrings(this.player)) return refuse('先击中躲藏者，才能收紧丝线');
    const isReleased = this.releaseGift();
    if (isReleased) addToFeed(this.match, { desc: 'BOSS使用了技能', headType: 1 });
    return isReleased;
  }
}
