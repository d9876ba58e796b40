import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

/** The blinking plus in an empty slot. */
export const pick_plus_aniUI = defineLayout(View, 'ui.ani.pick_plus_aniUI', {
  type: 'View',
  child: [{ type: 'Image', props: { name: 'plus', skin: 'gameiii/select_role_prop_plus.png', ...middle, alpha: 0 } }],
  animations: [{ name: 'ani1', frameRate: 30, action: 2, nodes: [{ target: 'plus', keyframes: { alpha: glide([0, 0], [30, 1], [60, 0]) } }] }],
});
