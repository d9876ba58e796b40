import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { GOLD, INK } from '../../shell/layouts/colours.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { backdrop, centred, onBoard } from '../item/lobbyParts.ts';

/** The plate behind an arrow, which makes it visible on any background. */
const arrowPlate = (x: number) => ({ type: 'Image', props: { skin: 'gameiii/select_role_prop.png', x, y: 445, width: 96, height: 96, ...middle } }) as const;

/** The choice between two maps, side by side on a panel that can be dragged. */
export const SelMapViewUI = defineLayout(UIBaseView, 'ui.view.SelMapViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/SelMapView' },
  child: [
    backdrop('gameiii/loading_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentView', width: 1334, height: 750, ...centred },
      child: [
        {
          type: 'Panel',
          props: { var: 'mappanel', x: 142, y: 104, width: 1049, height: 492, hScrollBarSkin: '' },
          child: [
            { type: 'Image', props: { var: 'map1', skin: 'gameiii/loading_4.png', x: 50, y: 2, width: 949, height: 488 } },
            { type: 'Image', props: { var: 'map2', skin: 'gameiii/loading_4_1.png', x: 1099, y: 2, width: 949, height: 488 } },
            { type: 'Box', props: { x: 2048, width: 50, height: 488 } },
          ],
        },
        arrowPlate(88),
        arrowPlate(1246),
        { type: 'Image', props: { var: 'leftmap', skin: 'gameiii/dream_arrow.png', x: 88, y: 445, ...middle, rotation: 180 } },
        {
          type: 'Image',
          props: { var: 'rightmap', skin: 'gameiii/dream_arrow.png', x: 1246, y: 445, ...middle },
          child: [{ type: 'Image', props: { var: 'mapred', name: 'red', skin: 'commercializeiii/sign_in_red.png', x: 44, y: -8, visible: false } }],
        },
        {
          type: 'Box',
          props: { var: 'nameBox', x: 190, y: 636 },
          child: [
            { type: 'Image', props: { skin: 'gameiii/loading_2.png' } },
            { type: 'Label', props: { var: 'mapName', x: 56, y: 12, fontSize: 28, color: GOLD, stroke: 4, strokeColor: INK } },
          ],
        },
        {
          type: 'Box',
          props: { var: 'boss_pass', x: 756, y: 642, width: 170, height: 52, visible: false },
          child: [
            { type: 'Image', props: { skin: 'gameiii/black.png', sizeGrid: '12,12,12,12', width: 170, height: 52, alpha: 0.4 } },
            { type: 'Image', props: { skin: 'commercializeiii/boss_pass_check.png', x: 22, y: -9, width: 70, height: 70 } },
            { type: 'Label', props: { var: 'lab_bossExpendTraffic', text: 'x1', x: 104, y: 12, fontSize: 24, ...onBoard } },
          ],
        },
        { type: 'Image', props: { var: 'sure_btn', skin: 'gameiii/dream_button.png', x: 945, y: 630 } },
      ],
    },
    { type: 'Image', props: { var: 'close_btn', skin: 'gameiii/dream_close.png', x: 18, y: 12 } },
  ],
});
