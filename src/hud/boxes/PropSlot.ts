import { defineLayout } from '../../engine/layout/Layout.ts';
import { tween } from '../../engine/time/tween.ts';
import { View } from '../../engine/ui/View.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { nameLabel } from '../buttons/nameLabel.ts';

export enum PropSlotState {
  Empty,
  NonEmpty,
  UnVisible,
}

const FADE_MS = 500;
const SIZE = 85;

const PropSlotUI = defineLayout(View, 'ui.item.PropSlotUI', {
  type: 'View',
  props: { width: SIZE, height: SIZE, ...middle, visible: false, mouseThrough: true },
  child: [
    { type: 'Image', props: { var: 'propBtn', skin: 'gameiii/select_role_prop.png', width: SIZE, height: SIZE } },
    { type: 'Image', props: { var: 'icon', width: 68, height: 68, centerX: 0, centerY: 0, visible: false } },
    nameLabel(-9),
    // Above the icon, so that it catches the taps.
    { type: 'Box', props: { var: 'mask_box', width: SIZE, height: SIZE, mouseEnabled: true, visible: false }, child: [{ type: 'Image', props: { skin: 'game/game_prohibit.png', width: 34, height: 34, x: 47, y: 47 } }] },
  ],
});

/** One item that the player carries, or an empty slot. */
export class PropSlot extends PropSlotUI {
  private $state = PropSlotState.UnVisible;

  get state(): PropSlotState {
    return this.$state;
  }
  set state(state: PropSlotState) {
    this.$state = state;
    this.visible = state !== PropSlotState.UnVisible;
    this.icon.visible = state === PropSlotState.NonEmpty;
    this.nameText.visible = this.icon.visible;
    if (!this.icon.visible) this.icon.skin = '';
    this.mask_box.visible = false;
  }

  /** Blocks the slot. An empty one never shows the mask. */
  set isMasked(isMasked: boolean) {
    this.mask_box.visible = isMasked && this.$state === PropSlotState.NonEmpty;
  }

  appear(): void {
    tween.clearAll(this);
    this.alpha = 1;
  }

  fadeIfEmpty(): void {
    if (this.$state === PropSlotState.Empty) tween.to(this as PropSlot, { alpha: 0 }, FADE_MS);
  }
}
