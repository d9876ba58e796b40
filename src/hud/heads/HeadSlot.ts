import { defineLayout } from '../../engine/layout/Layout.ts';
import { tween } from '../../engine/time/tween.ts';
import { View } from '../../engine/ui/View.ts';
import { BONE, INK } from '../../shell/layouts/colours.ts';
import { middle } from '../../shell/layouts/middle.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { drawHealth } from './drawHealth.ts';

const HeadSlotUI = defineLayout(View, 'ui.item.HeadSlotUI', {
  type: 'View',
  props: { width: 0, height: 0, visible: false },
  child: [
    { type: 'PieImage', props: { var: 'icon', width: 62, height: 62, ...middle } },
    { type: 'PieImage', props: { var: 'proImg', width: 82, height: 77, ...middle } },
    { type: 'Image', props: { var: 'stateIconMask', skin: 'gameiii/game_jineng_zhe.png', width: 62, height: 62, ...middle, visible: false } },
    { type: 'Image', props: { var: 'stateIcon', width: 50, height: 50, ...middle } },
    { type: 'Label', props: { var: 'lab_playerName', y: 40, align: 'center', anchorX: 0.5, color: BONE, stroke: 3, strokeColor: INK } },
  ],
});

/** The font size on the screen, which doesn't depend on the head's size. */
const NAME_POINTS = 18;
const NAME_WIDTH = 74;
/** Alpha of a fallen hider's head, under its sign. */
const FALLEN_ALPHA = 0.4;
const UPDATE_MS = 400;
const APPEAR_MS = 1500;
const EMPTY_RING = 'gameiii/game_head_floor_2.png';

function stateOf({ stateSystem: { isDead, isClear, isFall } }: BaseRoleEntity): string {
  if (isDead) return 'gameiii/game_condition_puppet.png';
  if (isClear) return 'gameiii/game_condition_flee.png';
  return isFall ? 'gameiii/game_condition_conversely.png' : '';
}

/** A hider's head, with a ring for its health and a sign for its state. */
export class HeadSlot extends HeadSlotUI {
  /** The share of health that the ring shows now. */
  private readonly HpValue = { value: 0 };

  /** Empties the slot, or prepares it for a hider whose ring will be filled by an animation. */
  reset(hider?: BaseRoleEntity): void {
    this.stopTweens();
    this.visible = hider !== undefined;
    this.HpValue.value = 0;
    this.stateIconMask.visible = false;
    this.icon.alpha = 1;
    this.stateIcon.skin = '';
    this.proImg.skin = hider ? EMPTY_RING : '';
    this.proImg.visible = true;
    this.proImg.cut(0, 360);
    this.icon.skin = hider?.roleData.GammingIconUrl ?? '';
    this.showName(hider?.roleData.getName() ?? '');
  }

  /** Splits a long name into two lines of similar length. */
  private showName(name: string): void {
    const { lab_playerName: label } = this;
    const points = NAME_POINTS / this.scaleX;
    const most = NAME_WIDTH / this.scaleX;
    label.fontSize = points;
    label.wordWrap = false;
    label.text = name;
    const { textWidth } = label;
    label.width = textWidth > most ? textWidth / 2 + 0.6 * points : most;
    label.wordWrap = textWidth > most;
  }

  /** Fades the head in after a delay, and then fills its ring. */
  showAni(hider: BaseRoleEntity, delayMs: number): void {
    this.stopTweens();
    this.icon.alpha = 0;
    this.HpValue.value = 0;
    tween.to(this.icon, { alpha: 1 }, APPEAR_MS, { onEnd: () => this.runTo(hider), delayMs });
  }

  update(hider: BaseRoleEntity): void {
    this.runTo(hider);
    const state = stateOf(hider);
    this.stateIcon.skin = state;
    this.stateIconMask.visible = state !== '';
  }

  private runTo({ roleData: { HP, MaxHP } }: BaseRoleEntity): void {
    tween.clearAll(this.HpValue);
    tween.to(this.HpValue, { value: HP / MaxHP }, UPDATE_MS, { onUpdate: () => this.drawRing() });
  }

  private drawRing(): void {
    const { value } = this.HpValue;
    this.icon.alpha = value > 0 ? 1 : FALLEN_ALPHA;
    drawHealth(this.proImg, value);
  }

  private stopTweens(): void {
    tween.clearAll(this.icon);
    tween.clearAll(this.HpValue);
  }
}
