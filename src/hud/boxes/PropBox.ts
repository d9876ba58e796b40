import { defineLayout } from '../../engine/layout/Layout.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { View } from '../../engine/ui/View.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { addClick } from '../../shell/pages/clicks.ts';
import type { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { answerPress } from '../buttons/answerPress.ts';
import { PropSlotState, type PropSlot } from './PropSlot.ts';

const slot = { type: 'View', props: { runtime: 'script/component/PropSlot' } } as const;

/** The slots are on an arc around the main button. */
const PropBoxUI = defineLayout(View, 'ui.item.PropBoxUI', {
  type: 'View',
  props: { width: 400, height: 400, visible: false, mouseThrough: true },
  child: [
    { ...slot, props: { ...slot.props, var: 'slot1', x: 102, y: 213 } },
    { ...slot, props: { ...slot.props, var: 'slot2', x: 144, y: 128 } },
    { ...slot, props: { ...slot.props, var: 'slot3', x: 221, y: 86 } },
  ],
});

const EMPTY_SHOWN_MS = 3000;
const TAP_AGAIN_MS = 500;

/** The items that the player carries. Empty slots are shown for a moment and then disappear. */
export class PropBox extends PropBoxUI {
  private readonly slots: readonly PropSlot[] = [this.slot1, this.slot2, this.slot3];
  /** Number of slots. */
  private gridNum = 0;
  private propBtnClickCb?: (slot: number) => void;

  override onAwake(): void {
    this.slots.forEach((slot, i) => {
      addClick(slot.icon, () => this.propBtnClickCb?.(i), this, TAP_AGAIN_MS);
      answerPress(slot.icon);
    });
  }

  setNum(count: number): void {
    this.gridNum = count;
    this.slots.forEach((slot, i) => (slot.state = i < count ? PropSlotState.Empty : PropSlotState.UnVisible));
  }

  addGridNum(): void {
    this.setNum(this.gridNum + 1);
  }

  updateIcon(props: readonly (BasePropEntity | null)[]): void {
    this.unlocked.forEach((slot, i) => {
      const prop = props[i];
      if (prop) {
        slot.icon.skin = ConfigMgr.instance.getGoodsIconInGameById(prop.cfg.id);
        slot.nameText.text = ConfigMgr.instance.getGoodsCfgById(prop.cfg.id)?.goodsName ?? '';
      }
      slot.state = prop ? PropSlotState.NonEmpty : PropSlotState.Empty;
    });
    this.updateIcon_ItemAppear();
  }

  updateIcon_ItemAppear(): void {
    for (const slot of this.unlocked) slot.appear();
    timer.once(EMPTY_SHOWN_MS, this, this.doEmptyDisappear);
  }

  showAllMask(isOn: boolean): void {
    for (const slot of this.slots) slot.isMasked = isOn;
  }

  /** Slots count from 1. */
  playMaskAni(n: number, ms = 1000): void {
    const slot = this.slots[n - 1];
    if (!slot) return;
    slot.isMasked = true;
    timer.once(ms, slot, this.stopMaskAni, [n]);
  }

  readonly stopMaskAni = (n: number): void => {
    const slot = this.slots[n - 1];
    if (slot) slot.isMasked = false;
  };

  setPropBtnClick(tap: (slot: number) => void): void {
    this.propBtnClickCb = tap;
  }

  resetView(): void {
    this.visible = false;
    tween.clearAll(this);
    this.alpha = 1;
    this.propBtnClickCb = undefined;
    this.setNum(0);
  }

  private get unlocked(): readonly PropSlot[] {
    return this.slots.slice(0, this.gridNum);
  }

  private doEmptyDisappear(): void {
    for (const slot of this.unlocked) slot.fadeIfEmpty();
  }
}
