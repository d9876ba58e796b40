import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from './keyframes.ts';
import { middle } from './middle.ts';

/** A light that runs over a copy of a button. The copy's pictures are set when it's used. */
export const SaoGuangBtnUI = defineLayout(View, 'ui.ani.SaoGuangBtnUI', {
  type: 'View',
  props: { width: 300, height: 100, runtime: 'script/item/SaoGuangBtn' },
  child: [
    { type: 'Image', props: { var: 'home_turtle_mode', skin: 'commercializeIV/warehouse_button_2.png', centerX: 0, centerY: 0 } },
    { type: 'Image', props: { var: 'home_turtle_glow', skin: 'commercializeIV/warehouse_button_2.png', centerX: 0, centerY: 0, blendMode: 'lighter', alpha: 0 } },
    {
      type: 'Box',
      props: { name: 'sweep', left: 0, right: 0, top: 0, bottom: 0, visible: false },
      child: [
        { type: 'Image', props: { var: 'home_turtle_mask', skin: 'commercializeIV/warehouse_button_2.png', centerX: 0, centerY: 0, renderType: 'mask' } },
        { type: 'Image', props: { name: 'saoguang', skin: 'game/white.png', x: -50, centerY: 0, ...middle, scaleX: 2, scaleY: 2, rotation: -20, blendMode: 'lighter', alpha: 0.5 } },
      ],
    },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 'home_turtle_glow', keyframes: { alpha: glide([0, 0], [7, 0], [14, 1], [26, 0]) } },
        { target: 'sweep', keyframes: { visible: hold([0, false], [1, true]) } },
        { target: 'saoguang', keyframes: { x: glide([0, -50], [10, 360]), scaleX: glide([0, 0.7], [10, 2]) } },
      ],
    },
  ],
});
