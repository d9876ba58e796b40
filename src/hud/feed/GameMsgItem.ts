import { pool } from '../../engine/core/pool.ts';
import { defineLayout } from '../../engine/layout/Layout.ts';
import { tween } from '../../engine/time/tween.ts';
import type { Label } from '../../engine/ui/Label.ts';
import { View } from '../../engine/ui/View.ts';
import { INK } from '../../shell/layouts/colours.ts';
import type { PlayerBehaviorMsg } from '../../world/state/PlayerBehaviorMsg.ts';

export const LINE_HEIGHT = 34;

const outlined = { centerY: 0, fontSize: 18, stroke: 3, strokeColor: INK } as const;
const text = { ...outlined, color: '#e9e4d2' } as const;
const name = { ...outlined, color: '#7fe81f', visible: false } as const;

const GameMsgItemUI = defineLayout(View, 'ui.item.GameMsgItemUI', {
  type: 'View',
  props: { width: 600, height: LINE_HEIGHT, mouseEnabled: false },
  child: [
    { type: 'Image', props: { var: 'bg', x: -16, width: 600, height: 36, centerY: 0 } },
    { type: 'Label', props: { var: 'head_title', x: -5, ...outlined } },
    { type: 'Image', props: { var: 'selfIcon', x: 66, width: 25, height: 25, centerY: 0 } },
    { type: 'Label', props: { var: 'desc', x: 77, ...text } },
    { type: 'Label', props: { var: 'name1', ...name } },
    { type: 'Label', props: { var: 'desc1', ...text, visible: false } },
    { type: 'Label', props: { var: 'name2', ...name } },
    { type: 'Label', props: { var: 'desc2', ...text, visible: false } },
    { type: 'Image', props: { var: 'prop_icons', width: 20, height: 20, centerY: 0 } },
  ],
});

const SIGN = 'GameMsgItem';
const APPEAR_MS = 200;
/** The horizontal position at which texts start. */
const TEXT_X = 77;
/** The position of texts about the player, which have a mark in front. */
const OWN_TEXT_X = 94;
/** The gap between the parts of a text. */
const GAP = 5;

const HEADERS: Record<number, readonly [text: string, color: string]> = {
  1: ['【事件】', '#FF0000'],
  2: ['【玩家】', '#D0EBB7'],
  3: ['【系统】', '#D0885D'],
};
const GREEN = '#7fe81f';
const PLAIN = '#e9e4d2';

/** Names and pictures of the crystals' colours. */
const GEMS: Record<number, { color: string; skin: string }> = {
  1: { color: '#59DEFF', skin: 'gameiii/blue_gem_2.png' },
  2: { color: '#FF7459', skin: 'gameiii/red_gem_2.png' },
  3: { color: '#FFC35A', skin: 'gameiii/yellow_gem_2.png' },
  4: { color: '#2CFED9', skin: 'gameiii/cyan_gem_2.png' },
};

/** One line of the feed. An update changes only what is different, because many lines count up in each frame. */
export class GameMsgItem extends GameMsgItemUI {
  msg: PlayerBehaviorMsg | null = null;

  static create(): GameMsgItem {
    return pool.create(SIGN, () => new GameMsgItem());
  }

  constructor() {
    super();
    this.x = 16;
  }

  setMsg(msg: PlayerBehaviorMsg): void {
    const { isself, hasName, type } = msg;
    const [title, color] = HEADERS[msg.headType] ?? ['', PLAIN];
    this.head_title.text = title;
    this.head_title.color = color;
    this.bg.skin = isself ? 'gameiii/game_tips_floor_2.png' : '';
    this.selfIcon.skin = isself ? 'gameiii/game_tips_floor_3.png' : '';
    if (hasName) this.styleNames(msg);
    const end = this.place([
      [this.desc, msg.desc],
      [this.name1, hasName ? msg.name1 : ''],
      [this.desc1, hasName ? msg.desc1 : ''],
      [this.name2, hasName ? msg.name2 : ''],
      [this.desc2, hasName ? msg.desc2 : ''],
    ], isself ? OWN_TEXT_X : TEXT_X);
    this.prop_icons.skin = GEMS[type]?.skin ?? '';
    this.prop_icons.x = end;
  }

  appear(): void {
    this.alpha = 0.5;
    tween.to(this as GameMsgItem, { alpha: 1 }, APPEAR_MS);
  }

  recover(): void {
    tween.clearAll(this);
    this.msg = null;
    this.bg.skin = this.selfIcon.skin = this.prop_icons.skin = '';
    this.removeSelf();
    pool.give(SIGN, this);
  }

  private styleNames({ isself, type, name1_type, name2_type, jewel_tyep }: PlayerBehaviorMsg): void {
    const isPlain = name1_type === 1;
    underline(this.name1, !isPlain);
    this.name1.color = isPlain && isself ? (GEMS[type]?.color ?? GREEN) : GREEN;
    underline(this.name2, name2_type === 1);
    this.name2.color = name2_type === 1 ? GREEN : name2_type === 2 ? (GEMS[jewel_tyep]?.color ?? PLAIN) : PLAIN;
  }

  /** Places the texts in a row, without the empty ones. Returns where the row ends. */
  private place(parts: readonly (readonly [part: Label, text: string])[], start: number): number {
    let x = start;
    for (const [part, text] of parts) {
      part.text = text;
      part.visible = text !== '';
      if (!text) continue;
      part.x = x;
      x += part.width + GAP;
    }
    return x;
  }
}

function underline(label: Label, isOn: boolean): void {
  if (label.underline !== isOn) label.underline = isOn;
}
