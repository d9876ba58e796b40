import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';

type Frame = readonly [frame: number, value: number];

/** A light that runs over a copy of a mode's button, which then glows up. Frame 0 hides it all. */
const glint = (skin: string, turn: number, run: readonly [Frame, Frame], glow: readonly Frame[]) =>
  ({
    type: 'View',
    props: { width: 326, height: 90 },
    child: [
      {
        type: 'Box',
        props: { name: 'glint', width: 326, height: 90, visible: false },
        child: [
          { type: 'Image', props: { name: 'glow', skin, blendMode: 'lighter', alpha: 0 } },
          {
            type: 'Box',
            props: { width: 326, height: 90 },
            child: [
              { type: 'Image', props: { skin, renderType: 'mask' } },
              { type: 'Image', props: { name: 'light', skin: 'game/white.png', y: 45, anchorX: 0.5, anchorY: 0.5, scaleX: 2, scaleY: 2, rotation: turn, blendMode: 'lighter', alpha: 0.5 } },
            ],
          },
        ],
      },
    ],
    animations: [
      {
        name: 'ani1',
        frameRate: 30,
        action: 0,
        nodes: [
          { target: 'glint', keyframes: { visible: hold([0, false], [1, true]) } },
          { target: 'light', keyframes: { x: glide(...run), scaleX: glide([run[0][0], 0.7], [run[1][0], 2]) } },
          { target: 'glow', keyframes: { alpha: glide(...glow) } },
        ],
      },
    ],
  }) as const;

export const ef_home_chasing_modeUI = defineLayout(View, 'ui.ani.ef_home_chasing_modeUI', glint('game/home_chasing_mode.png', 20, [[1, 376], [11, -74]], [[0, 0], [8, 0], [15, 1], [27, 0]]));
export const ef_home_turtle_modeUI = defineLayout(View, 'ui.ani.ef_home_turtle_modeUI', glint('game/home_turtle_mode.png', -20, [[0, -50], [10, 376]], [[0, 0], [7, 0], [14, 1], [26, 0]]));

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.ef_home_chasing_modeUI': InstanceType<typeof ef_home_chasing_modeUI>;
    'ui.ani.ef_home_turtle_modeUI': InstanceType<typeof ef_home_turtle_modeUI>;
  }
}
