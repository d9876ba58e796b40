import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.ShouZhi_aniUI': InstanceType<typeof ShouZhi_aniUI>;
  }
}

const press = (up: number, down: number) => glide([0, up], [6, down], [9, down], [15, up]);
const ripple = glide([0, 0.2], [6, 0.2], [9, 0.5], [20, 0.8]);

/** A finger that taps the view's origin, with a ring of light. */
export const ShouZhi_aniUI = defineLayout(View, 'ui.ani.ShouZhi_aniUI', {
  type: 'View',
  props: { width: 100, height: 100, mouseThrough: true },
  child: [
    { type: 'Image', props: { var: 'ring', skin: 'game/Ring_01.png', ...middle, blendMode: 'lighter' } },
    { type: 'Image', props: { var: 'shouzhi', skin: 'game/ShouZhi.png', anchorX: 0.1, anchorY: 0.1, scaleX: 0.8, scaleY: 0.8 } },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 'shouzhi', keyframes: { x: press(15, 0), y: press(15, 0), scaleX: press(1, 0.8), scaleY: press(1, 0.8) } },
        { target: 'ring', keyframes: { scaleX: ripple, scaleY: ripple, alpha: glide([0, 0], [6, 0], [9, 1], [20, 0]) } },
      ],
    },
  ],
});
