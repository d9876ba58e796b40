import { defineLayout } from '../engine/layout/Layout.ts';
import { View } from '../engine/ui/View.ts';
import { INK } from '../shell/layouts/colours.ts';
import { glide } from '../shell/layouts/keyframes.ts';
import { middle } from '../shell/layouts/middle.ts';

/** Frame, x and y of the knob in the hint's animation. */
const HINT = [[0, 112, 112], [7, 171, 79.5], [14, 186, 159], [21, 79.5, 191], [28, 59, 89], [35, 112, 112]] as const;
const hint = (axis: 1 | 2) => glide(...HINT.map(key => [key[0], key[axis]] as const));

/** The letter of a key, next to the arrow in its direction. */
const key = (text: string, x: number, y: number) => ({ type: 'Label', props: { text, x, y, ...middle, fontSize: 17, color: '#e9e4d2', stroke: 3, strokeColor: INK } }) as const;

export const RockerUI = defineLayout(View, 'ui.item.RockerUI', {
  type: 'View',
  props: { width: 260, height: 260, mouseEnabled: true, runtime: 'script/component/Rocker' },
  child: [
    { type: 'Image', props: { var: 'roker', skin: 'gameiii/game_rocker_floor.png', width: 228, height: 228, x: 130, y: 130, ...middle } },
    { type: 'Box', props: { var: 'keys', width: 260, height: 260, visible: false }, child: [key('W', 130, 56), key('A', 56, 130), key('S', 130, 204), key('D', 204, 130)] },
    { type: 'Image', props: { var: 'roker_p', skin: 'gameiii/game_prop_box.png', width: 108, height: 108, x: 130, y: 130, ...middle } },
  ],
  animations: [{ name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'roker_p', keyframes: { x: hint(1), y: hint(2) } }] }],
});
