import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { centred } from './lobbyParts.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.item.signItemUI': InstanceType<typeof signItemUI>;
  }
}

const label = { width: 130, centerX: 0, bold: true, align: 'center', stroke: 2 } as const;
const pulse = glide([0, 1.1], [5, 1.2], [10, 1.1], [15, 1.2], [20, 1.1], [50, 1.1]);

/** One day of the sign-in. */
export const signItemUI = defineLayout(View, 'ui.item.signItemUI', {
  type: 'View',
  // Wider than what is visible. Its empty edge lies over the day before, and must not take the taps there.
  props: { width: 185, height: 457, mouseThrough: true },
  child: [
    {
      type: 'Box',
      props: { var: 'd1', mouseEnabled: true, width: 138, height: 380, ...centred, scaleX: 1.1, scaleY: 1.1 },
      child: [
        { type: 'Image', props: { var: 'bg', skin: 'commercializeIV/sign_in_floor_1.png' } },
        { type: 'Image', props: { var: 'reward', width: 128, height: 128, ...middle, x: 69, y: 134, scaleX: 0.8, scaleY: 0.8 } },
        { type: 'Label', props: { var: 'rewardName', ...label, y: 258, fontSize: 21 } },
        { type: 'Label', props: { var: 'rewardNum', ...label, y: 290, fontSize: 24 } },
        { type: 'FontClip', props: { var: 'day', skin: 'commercializeIV/sign_in_digit_1.png', sheet: '123456', value: '1', y: 318, centerX: 0 } },
        { type: 'Image', props: { var: 'bgMask', skin: 'commercializeIV/sign_in_floor_4.png', visible: false } },
        { type: 'Image', props: { var: 'next', skin: 'commercializeIV/sign_in_tomorrow_collar.png', y: -16, centerX: 0, visible: false } },
      ],
    },
  ],
  animations: [{ name: 'ani1', frameRate: 24, nodes: [{ target: 'd1', keyframes: { scaleX: pulse, scaleY: pulse } }] }],
});
