import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { GOLD } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

const RINGS_Y = 318;
const CLEAR = 186;
const DARK = 1500;
/** The rings' common centre, in a box of its own that trembles after a miss. */
const centre = { x: 0, y: 0, ...middle } as const;

const popping = glide([0, 2], [4, 0.9], [7, 1]);
const falling = glide([0, 1.6], [3, 1]);
const verdict = { fontSize: 64, stroke: 8, strokeColor: '#2a0d05', ...centre, alpha: 0 } as const;
const badge = { x: 320, y: -128, ...middle } as const;

export const GamePuzzlesUI = defineLayout(View, 'ui.item.GamePuzzlesUI', {
  type: 'View',
  props: { left: 0, right: 0, top: 0, bottom: 0, visible: false, mouseThrough: true },
  child: [
    // Darkens everything outside the ring, also beyond the edges, which a narrow window would show.
    { type: 'Box', props: { var: 'bg', width: 0, height: 0, centerX: 0, y: RINGS_Y, alpha: 0.7 }, child: [{ type: 'Circle', props: { radius: (CLEAR + DARK) / 2, lineWidth: DARK - CLEAR, lineColor: '#07070d' } }] },
    { type: 'Image', props: { var: 'loss', skin: 'gameiii/game_zhe_hong.png', sizeGrid: '127,125,133,145', left: 0, right: 0, top: 0, bottom: 0, alpha: 0, visible: false } },
    {
      type: 'Box',
      props: { var: 'contentview', left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
      child: [
        {
          type: 'Box',
          props: { var: 'progress', width: 550, height: 22, centerX: 0, y: 601 },
          child: [
            { type: 'Image', props: { skin: 'commercializeiii/impact_jindu_1.png' } },
            { type: 'Image', props: { var: 'proImg', skin: 'gameiii/game_awareness_floor.png', sizeGrid: '0,22,0,22', x: 3, y: 4, width: 0, height: 14 } },
          ],
        },
        { type: 'Image', props: { skin: 'commercializeiii/impact_wenan.png', centerX: 0, y: 9 } },
        {
          type: 'Box',
          props: { var: 'rings', width: 0, height: 0, centerX: 0, y: RINGS_Y },
          child: [
            { type: 'Image', props: { var: 'impac', skin: 'commercializeiii/impact_floor_1.png', ...centre } },
            { type: 'PieImage', props: { var: 'normal', skin: 'commercializeiii/impact_floor_3.png', width: 400, height: 400, ...centre } },
            { type: 'PieImage', props: { var: 'impact_floor_4', skin: 'game/impact_floor_4.png', width: 400, height: 400, ...centre, visible: false } },
            { type: 'Box', props: { var: 'box_angle', width: 0, height: 0 }, child: [{ type: 'Image', props: { skin: 'gameiii/impact_floor_2.png', x: -50, y: -48 } }] },
            { type: 'View', props: { var: 'burst', runtime: 'ui.ani.DcBtn_efUI', scaleX: 0.9, scaleY: 0.9, visible: false } },
            // Both texts are drawn when the game opens, because that would take too long after a strike.
            { type: 'Label', props: { var: 'praise', text: '完美！', color: GOLD, ...verdict } },
            { type: 'Label', props: { var: 'blame', text: 'Miss！', color: '#f07a52', ...verdict } },
            { type: 'Image', props: { var: 'combo', ...badge } },
            { type: 'Image', props: { var: 'combof', ...badge } },
          ],
        },
        { type: 'Image', props: { var: 'btn_exit', skin: 'commercializeiii/impact_button_2.png', width: 168, height: 58, x: 60, y: 640 } },
        // The whole right side is the button, because players watch the needle, not the button.
        {
          type: 'Box',
          props: { var: 'btn_speeds', width: 420, right: 0, top: 0, bottom: 0, mouseEnabled: true, visible: false },
          child: [{ type: 'Image', props: { var: 'btn_speed', skin: 'commercializeiii/impact_button.png', right: 56, bottom: 62, ...middle } }],
        },
        { type: 'View', props: { var: 'shine_ani', runtime: 'ui.ani.DcBtn_efUI', right: 144, bottom: 150, width: 0, height: 0, scaleX: 0.4, scaleY: 0.4, visible: false } },
      ],
    },
  ],
  animations: [
    { name: 'badgePop', frameRate: 30, action: 0, nodes: [{ target: 'combo', keyframes: { scaleX: popping, scaleY: popping } }, { target: 'combof', keyframes: { scaleX: popping, scaleY: popping } }] },
    {
      name: 'win',
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 'praise', keyframes: { scaleX: popping, scaleY: popping, alpha: glide([0, 1], [20, 1], [28, 0]) } },
        { target: 'impact_floor_4', keyframes: { alpha: glide([0, 1], [4, 0.4], [8, 1], [12, 0.4], [16, 1]) } },
      ],
    },
    {
      name: 'lose',
      frameRate: 30,
      action: 0,
      nodes: [
        { target: 'blame', keyframes: { scaleX: falling, scaleY: falling, alpha: glide([0, 1], [20, 1], [28, 0]) } },
        { target: 'rings', keyframes: { centerX: glide([0, -16], [2, 13], [4, -10], [6, 7], [8, -4], [10, 0]) } },
        { target: 'loss', keyframes: { alpha: glide([0, 1], [18, 0]) } },
      ],
    },
  ],
});
