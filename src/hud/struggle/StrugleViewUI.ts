import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

const punch = glide([0, 0.8], [3, 1.12], [7, 1]);

/** The bar's vertical position: below the feed's last line, which shows the progress of a rescue. */
export const BAR_Y = 42;

/** Bar and button for a player who is being converted. Each tap plays one animation of the button and one of the bar. */
export const StrugleViewUI = defineLayout(View, 'ui.item.StrugleViewUI', {
  type: 'View',
  props: { left: 0, right: 0, top: 0, bottom: 0, visible: false, mouseThrough: true },
  child: [
    { type: 'Image', props: { var: 'black', skin: 'game/black.png', left: -200, right: -200, top: -200, bottom: -200, alpha: 0, mouseEnabled: false } },
    {
      type: 'Box',
      props: { var: 'bar', width: 560, height: 39, centerX: 0, centerY: BAR_Y },
      child: [
        { type: 'Image', props: { skin: 'gameiii/game_awareness_floor_2.png', sizeGrid: '10,15,11,15', width: 560, height: 39 } },
        { type: 'Image', props: { var: 'proImg', skin: 'gameiii/game_awareness_floor.png', sizeGrid: '0,22,0,22', x: 8, y: 8, width: 544, height: 23 } },
      ],
    },
    { type: 'Image', props: { skin: 'gameiii/game_awareness_wenzi.png', centerX: 0, centerY: BAR_Y - 55 } },
    // Larger than the button, so that the thumb can't miss it.
    {
      type: 'Box',
      props: { var: 'right_btn', width: 300, height: 300, right: 0, bottom: 0, mouseEnabled: true },
      child: [
        { type: 'View', props: { var: 'shine_ani', runtime: 'ui.ani.DcBtn_efUI', x: 132, y: 150, scaleX: 0.5, scaleY: 0.5, visible: false } },
        { type: 'Image', props: { var: 'eye', skin: 'gameiii/game_awareness_button.png', x: 132, y: 150, ...middle } },
      ],
    },
  ],
  animations: [
    { name: 'blow', frameRate: 30, action: 0, nodes: [{ target: 'eye', keyframes: { scaleX: punch, scaleY: punch } }, { target: 'bar', keyframes: { centerX: glide([0, -9], [2, 7], [4, -4], [6, 0]) } }] },
  ],
});
