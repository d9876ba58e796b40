import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.sign_in_floor_aniUI': InstanceType<typeof sign_in_floor_aniUI>;
  }
}

const STRIP = 256;

const strip = <const Name extends string>(name: Name, y: number) => ({ type: 'Image', props: { var: name, skin: 'game/wenli_02.png', y, blendMode: 'lighter', alpha: 0.4 } }) as const;
const slide = <const Name extends string>(target: Name, from: number, way: number) => ({ target, keyframes: { y: glide([0, from], [30, from + way]) } }) as const;

/** The background of the seventh day, with mist that drifts up and down. */
export const sign_in_floor_aniUI = defineLayout(View, 'ui.ani.sign_in_floor_aniUI', {
  type: 'View',
  props: { width: 356, height: 470 },
  child: [
    { type: 'Image', props: { skin: 'commercializeIV/sign_in_floor_3.png' } },
    {
      type: 'Box',
      props: { width: 356, height: 470 },
      child: [
        { type: 'Image', props: { renderType: 'mask', skin: 'game/skill4_bg_mask.png' } },
        // Two strips one after another always cover the whole background, in both directions.
        { type: 'Box', props: { x: -60, width: STRIP, height: STRIP, scaleX: 1.86, scaleY: 1.86 }, child: [strip('up1', 0), strip('up2', STRIP), strip('down1', -STRIP), strip('down2', 0)] },
      ],
    },
    { type: 'Image', props: { var: 'shine', skin: 'game/sign_in_floor_3_glow.png', blendMode: 'lighter', alpha: 0.3 } },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 30,
      action: 2,
      nodes: [slide('up1', 0, -STRIP), slide('up2', STRIP, -STRIP), slide('down1', -STRIP, STRIP), slide('down2', 0, STRIP), { target: 'shine', keyframes: { alpha: glide([0, 0.3], [15, 0.5], [30, 0.3]) } }],
    },
  ],
});
