import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.shop_panacea_aniUI': InstanceType<typeof shop_panacea_aniUI>;
    'ui.ani.shop_box_aniUI': InstanceType<typeof shop_box_aniUI>;
    'ui.ani.shop_artifact_aniUI': InstanceType<typeof shop_artifact_aniUI>;
  }
}

const SIZE = { width: 300, height: 330 } as const;
/** The position of an effect's lower edge: on the counter, in the middle. */
const foot = { x: 150, y: 316, anchorX: 0.5, anchorY: 0.98 } as const;

const light = <const Name extends string, const Skin extends string>(name: Name, skin: Skin, y: number) =>
  ({ type: 'Image', props: { var: name, skin, x: 150, y, ...middle, blendMode: 'lighter', alpha: 0 } }) as const;

type Key = readonly [frame: number, value: number];

const both = (...keys: readonly Key[]) => ({ scaleX: glide(...keys), scaleY: glide(...keys) });

/** Repeats the keyframes of a cycle of 30 frames once. */
const twice = (...keys: readonly Key[]) => glide(...keys, ...keys.slice(1).map(([frame, value]) => [frame + 30, value] as const));

/** A potion is brewed: the jar boils over with light. */
export const shop_panacea_aniUI = defineLayout(View, 'ui.ani.shop_panacea_aniUI', {
  type: 'View',
  props: SIZE,
  child: [
    light('glow', 'game/glow_yellow.png', 300),
    { type: 'Image', props: { var: 'shop_panacea', skin: 'commercializeIV/shop_panacea.png', ...foot } },
    light('flash', 'game/shop_panacea_glow.png', 70),
    { type: 'Image', props: { var: 'shop_panacea_3', skin: 'commercializeIV/shop_panacea_3.png', x: 150, y: 64, anchorX: 0.5, anchorY: 1, scaleX: 1.8, scaleY: 1.6 } },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 30,
      nodes: [
        {
          target: 'shop_panacea_3',
          keyframes: {
            x: twice([0, 150], [5, 160], [10, 168], [15, 160], [20, 144], [25, 134], [30, 150]),
            y: twice([0, 64], [5, 58], [10, 53.5], [15, 58], [20, 62], [25, 59], [30, 64]),
            skewX: twice([0, 0], [5, -10], [10, -14], [15, -4], [20, 10], [25, 14], [30, 0]),
            scaleX: twice([0, 1.8], [5, 1.9], [10, 1.8], [15, 1.7], [20, 1.6], [25, 1.7], [30, 1.8]),
            scaleY: twice([0, 1.6], [5, 1.8], [10, 1.6], [15, 1.5], [20, 1.3], [25, 1.5], [30, 1.6]),
          },
        },
        {
          target: 'shop_panacea',
          keyframes: {
            rotation: twice([0, 0], [5, 1.6], [10, 0], [15, -1.6], [20, 0], [25, 1], [30, 0]),
            scaleX: twice([0, 1], [7, 1.03], [15, 0.985], [22, 1.02], [30, 1]),
            scaleY: twice([0, 1], [7, 0.97], [15, 1.02], [22, 0.98], [30, 1]),
          },
        },
        { target: 'glow', keyframes: { alpha: glide([0, 0], [10, 0.8], [15, 1], [55, 0.8], [70, 0]), scaleX: glide([0, 2.9], [10, 2.9], [15, 3.5], [55, 3], [70, 2.9]), scaleY: glide([0, 0.6], [15, 0.8], [55, 0.65], [70, 0.6]) } },
        { target: 'flash', keyframes: { alpha: glide([0, 0], [10, 0], [15, 1], [30, 0]), y: glide([0, 70], [10, 70], [18, 82], [30, 70]), scaleX: glide([0, 1.2], [10, 1.2], [18, 1.9], [30, 1.5]), scaleY: glide([0, 1.2], [10, 1.2], [18, 0.9], [30, 1.2]) } },
      ],
    },
  ],
});

/** A chest is opened: it jumps, and its light bursts out. */
export const shop_box_aniUI = defineLayout(View, 'ui.ani.shop_box_aniUI', {
  type: 'View',
  props: SIZE,
  child: [
    {
      type: 'Box',
      props: { var: 'chest', x: 150, y: 316, width: 300, height: 330, pivotX: 150, pivotY: 316 },
      child: [
        light('radiance', 'game/shop_box_radiate.png', 170),
        { type: 'Image', props: { var: 'shop_box', skin: 'commercializeIV/shop_box.png', ...foot } },
        light('glow', 'game/glow_red.png', 176),
        { type: 'Image', props: { var: 'glint', skin: 'game/shop_box_beam.png', x: 150, y: 176, anchorX: 0.5, anchorY: 1, blendMode: 'lighter', alpha: 0 } },
        light('flare', 'game/glow_02.png', 168),
      ],
    },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 30,
      nodes: [
        { target: 'chest', keyframes: { y: glide([0, 316], [3, 306], [5, 311], [7, 318], [10, 316]), rotation: glide([0, 0], [2, -2], [5, 2], [8, -2], [10, 0]) } },
        { target: 'radiance', keyframes: { alpha: glide([0, 0], [10, 1], [30, 0]), ...both([0, 0.5], [10, 1.2], [30, 1.5]), rotation: glide([0, 0], [30, 40]) } },
        { target: 'glow', keyframes: { alpha: glide([0, 0], [8, 0], [20, 1], [45, 0]), ...both([0, 0.6], [20, 1.2], [45, 1.9]) } },
        { target: 'glint', keyframes: { alpha: glide([0, 0], [15, 0], [28, 1], [45, 0]) } },
        { target: 'flare', keyframes: { alpha: glide([0, 0], [10, 0], [24, 1], [60, 0]), scaleX: glide([0, 0], [10, 0], [24, 1.8], [60, 2.5]), scaleY: glide([0, 0], [10, 0], [24, 1.1], [60, 1.2]) } },
      ],
    },
  ],
});

/** An artifact is created: its stone flickers, and a ring of light bursts from it. */
export const shop_artifact_aniUI = defineLayout(View, 'ui.ani.shop_artifact_aniUI', {
  type: 'View',
  props: SIZE,
  child: [
    { type: 'Image', props: { var: 'shop_artifact', skin: 'commercializeIV/shop_artifact.png', ...foot } },
    light('glow', 'game/glow_red.png', 82),
    light('ring', 'game/Ring_02.png', 82),
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 30,
      nodes: [
        { target: 'shop_artifact', keyframes: { rotation: glide([0, 0], [4, 1.2], [8, -1.2], [12, 1.5], [16, -1.5], [20, 0]) } },
        { target: 'glow', keyframes: { alpha: glide([0, 0], [5, 0.6], [10, 0.2], [15, 0.6], [20, 0]), scaleX: glide([0, 3]), scaleY: glide([0, 4]) } },
        { target: 'ring', keyframes: { alpha: glide([0, 0], [20, 0], [26, 1], [35, 0]), ...both([0, 1], [20, 1], [26, 3.8], [35, 4.5]) } },
      ],
    },
  ],
});
