import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.DcBtn_efUI': Shine;
  }
}

const growth = glide([0, 2], [3, 2], [12, 4.5]);

/** A pulse of light that spreads from the view's origin and fades. */
export const DcBtn_efUI = defineLayout(View, 'ui.ani.DcBtn_efUI', {
  type: 'View',
  props: { width: 256, height: 256 },
  child: [{ type: 'Image', props: { var: 'ring2', skin: 'game/Ring_01.png', ...middle, scaleX: 2, scaleY: 2, alpha: 0, blendMode: 'lighter' } }],
  animations: [{ name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'ring2', keyframes: { scaleX: growth, scaleY: growth, alpha: glide([0, 0], [3, 0], [7, 1], [12, 0]) } }] }],
});

export type Shine = InstanceType<typeof DcBtn_efUI>;
