import { tween } from '../../engine/time/tween.ts';
import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { BUFF_SIZE, BuffSlot } from './BuffSlot.ts';

const SLOTS = 10;

const BuffBoxUI = defineLayout(View, 'ui.item.BuffBoxUI', { type: 'View', props: { width: 398, height: BUFF_SIZE, mouseThrough: true } });

/**
 * The buffs on the player's figure: a centred row of icons, each darkened by the share of its time that has passed. Slots
 * count from 1.
 */
export class BuffBox extends BuffBoxUI {
  private readonly slots = Array.from({ length: SLOTS }, () => this.addChild(new BuffSlot()));

  setBuffIconNum(count: number): void {
    const shown = Math.min(count, SLOTS);
    const buffStartX = (this.width - shown * BUFF_SIZE) / 2;
    this.slots.forEach((slot, i) => {
      slot.x = buffStartX + i * BUFF_SIZE;
      slot.visible = i < shown;
    });
  }

  setBuffIcon(n: number, url: string): void {
    const slot = this.slots[n - 1];
    if (slot) slot.skin = url;
  }

  /** `share` is −1 for a buff without an end. */
  setBuffMaskPro(n: number, share: number): void {
    this.slots[n - 1]?.darken(share);
  }

  setBuffIconVisible(n: number, isShown: boolean): void {
    const slot = this.slots[n - 1];
    if (slot) slot.visible = isShown;
  }

  setBuffMaskVisible(n: number, isShown: boolean): void {
    const slot = this.slots[n - 1];
    if (slot) slot.shade.visible = isShown;
  }

  resetView(): void {
    this.visible = false;
    tween.clearAll(this);
    this.alpha = 1;
    for (const slot of this.slots) slot.clear();
  }
}
