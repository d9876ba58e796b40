import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { BONE, INK } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { centred } from './lobbyParts.ts';

const scale = (from: number, to: number) => ({ target: 'boxPar', keyframes: { scaleX: glide([0, from], [10, to]), scaleY: glide([0, from], [10, to]) } }) as const;

/** One reward: a picture with its name and count. */
export const RewardItemUI = defineLayout(View, 'ui.item.RewardItemUI', {
  type: 'View',
  props: { width: 167, height: 276, ...middle },
  child: [
    {
      type: 'Box',
      props: { var: 'boxPar', width: 273, height: 276, ...centred, visible: false },
      child: [{ type: 'Image', props: { var: 'bg1', skin: 'commercializeiii/impact_floor_1.png', centerX: 0, centerY: 0, visible: false } }],
    },
    {
      type: 'Box',
      props: { var: 'imgIcon3', width: 273, height: 276, ...centred },
      child: [{ type: 'Image', props: { var: 'theObj', skin: 'commercializeiii/home_money_1_1.png', width: 128, height: 128, ...centred } }],
    },
    { type: 'Label', props: { var: 'name_txt', text: '11111', width: 186, height: 45, y: 216, centerX: 0, fontSize: 26, align: 'center', valign: 'middle', color: BONE, stroke: 2, strokeColor: INK } },
  ],
  animations: [
    { name: 'ani1', frameRate: 120, action: 0, nodes: [scale(0.5, 1.2)] },
    { name: 'ani2', frameRate: 120, action: 0, nodes: [scale(1.2, 1), { target: 'theObj', keyframes: { alpha: glide([0, 0], [5, 0.5], [10, 1]) } }] },
  ],
});
