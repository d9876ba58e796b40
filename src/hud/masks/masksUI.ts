import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.game_startUI': InstanceType<typeof game_startUI>;
    'ui.ani.black_maskUI': InstanceType<typeof black_maskUI>;
    'ui.ani.blood_maskUI': InstanceType<typeof blood_maskUI>;
  }
}

const SECOND = 30;
const DIGITS = [5, 4, 3, 2, 1];
/** Each digit falls onto the screen and stays until the next. */
const falling = glide(...DIGITS.flatMap((_, i) => [[i * SECOND, 3], [i * SECOND + 4, 1], [(i + 1) * SECOND - 1, 1]] as const));
const starting = glide([150, 3], [155, 1], [180, 1], [210, 3]);

/** The countdown of five seconds, and the word at its end. Its origin is the centre. */
export const game_startUI = defineLayout(View, 'ui.ani.game_startUI', {
  type: 'View',
  props: { width: 0, height: 0 },
  child: [
    { type: 'Image', props: { var: 'number', skin: 'game/1.png', alpha: 0, ...middle } },
    { type: 'Image', props: { var: 'start', skin: 'game/game_start.png', alpha: 0, ...middle } },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: SECOND,
      action: 0,
      nodes: [
        { target: 'number', keyframes: { skin: hold(...DIGITS.map((digit, i) => [i * SECOND, `game/${digit}.png`] as const)), scaleX: falling, scaleY: falling, alpha: glide([0, 1], [150, 1], [151, 0]) } },
        { target: 'start', keyframes: { scaleX: starting, scaleY: starting, alpha: glide([0, 0], [150, 0], [155, 1], [180, 1], [210, 0]) } },
      ],
    },
  ],
});

/** Half a second of black that fades out. */
export const black_maskUI = defineLayout(View, 'ui.ani.black_maskUI', {
  type: 'View',
  props: { width: 0, height: 0 },
  child: [{ type: 'Image', props: { var: 'black', skin: 'game/black.png', ...middle, scaleX: 35, scaleY: 20 } }],
  animations: [{ name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'black', keyframes: { alpha: glide([0, 1], [15, 1], [75, 0]) } }] }],
});

/** A coloured mask along the screen's edges, which pulses. */
export const blood_maskUI = defineLayout(View, 'ui.ani.blood_maskUI', {
  type: 'View',
  props: { width: 1334, height: 750 },
  child: [{ type: 'Image', props: { var: 'blood_mask', skin: 'gameiii/game_zhe_cheng.png', sizeGrid: '127,125,133,145', left: 0, right: 0, top: 0, bottom: 0 } }],
  animations: [{ name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'blood_mask', keyframes: { alpha: glide([0, 0.3], [20, 1], [40, 0.3]) } }] }],
});
