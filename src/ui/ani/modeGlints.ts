import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

type Frame = readonly [frame: number, value: number];

/** The shape of the hider's button, inside its drawn outline. The hunter's is mirrored. */
const WIDTH = 326;
const OUTLINE = [[8, 8], [24, 43], [10, 80], [278, 80], [298, 65], [317, 43], [298, 21], [278, 8]] as const;
const hiders = OUTLINE.flat().join();
const hunters = OUTLINE.map(([x, y]) => [WIDTH - x, y]).join();

/** A light that runs over a copy of a match button, which then glows. At frame 0 everything is invisible. */
const glint = (skin: string, points: string, turn: number, run: readonly [Frame, Frame], glow: readonly Frame[]) =>
  ({
    type: 'View',
    props: { width: WIDTH, height: 90 },
    child: [
      {
        type: 'Box',
        props: { name: 'glint', width: WIDTH, height: 90, visible: false },
        child: [
          { type: 'Image', props: { name: 'glow', skin, blendMode: 'lighter', alpha: 0 } },
          {
            type: 'Box',
            props: { width: WIDTH, height: 90 },
            child: [
              // Masked with a shape, the light is added to the button below. With a picture as the mask it would cover
              // the button.
              { type: 'Poly', props: { renderType: 'mask', points, fillColor: '#ffffff' } },
              { type: 'Image', props: { name: 'light', skin: 'game/white.png', y: 45, ...middle, scaleX: 2, scaleY: 2, rotation: turn, blendMode: 'lighter', alpha: 0.5 } },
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

export const ef_home_chasing_modeUI = defineLayout(View, 'ui.ani.ef_home_chasing_modeUI', glint('game/home_chasing_mode.png', hunters, 20, [[1, 376], [11, -84]], [[0, 0], [8, 0], [15, 1], [27, 0]]));
export const ef_home_turtle_modeUI = defineLayout(View, 'ui.ani.ef_home_turtle_modeUI', glint('game/home_turtle_mode.png', hiders, -20, [[0, -50], [10, 410]], [[0, 0], [7, 0], [14, 1], [26, 0]]));

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.ef_home_chasing_modeUI': InstanceType<typeof ef_home_chasing_modeUI>;
    'ui.ani.ef_home_turtle_modeUI': InstanceType<typeof ef_home_turtle_modeUI>;
  }
}
