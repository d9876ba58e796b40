import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { GOLD, INK } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import '../ani/cardEffects.ts'; // registers the effects that this layout names
import '../item/backTipsUI.ts';
import { backdrop, inTheMiddle } from '../item/lobbyParts.ts';

type Row = 0 | 1 | 2 | 3 | 4 | 5;

const CARD_PITCH = 260;
const ROW_PITCH = 80;
const SLOT_PITCH = 100;

/** One of the next turns on the track. */
const turn = <const N extends Row>(n: N) =>
  [
    { type: 'Image', props: { var: `n${n}`, skin: 'commercializeIV/zb_guanqia_1.png', x: 47, y: 40 + n * ROW_PITCH, ...middle, visible: n === 0 } },
    { type: 'Label', props: { var: `l${n}`, x: 84, y: 24 + n * ROW_PITCH, width: 50, height: 32, fontSize: n === 0 ? 30 : 24, color: n === 0 ? GOLD : '#b9d3ff', stroke: 3, strokeColor: INK, valign: 'middle' } },
  ] as const;

/** A prize, with its count. */
const slot = <const N extends 0 | 1 | 2 | 3>(n: N) =>
  ({
    type: 'Image',
    props: { var: `item${n}`, skin: 'commercializeIV/zb_hdjl_floor_2.png', ...middle, x: 210 + n * SLOT_PITCH, y: 648, visible: false },
    child: [
      { type: 'Image', props: { var: `logo${n}`, width: 55, height: 55, x: 11, y: 10 } },
      { type: 'Label', props: { var: `itemNum${n}`, y: 80, width: 100, centerX: 0, fontSize: 18, bold: true, color: '#fff3b8', stroke: 3, strokeColor: INK, align: 'center' } },
    ],
  }) as const;

/** An empty place for a prize. */
const place = (n: 0 | 1 | 2 | 3) => ({ type: 'Image', props: { skin: 'commercializeIV/zb_hdjl_floor_2.png', ...middle, x: 210 + n * SLOT_PITCH, y: 648, alpha: 0.4 } }) as const;

/** The pile of remaining cards, each a little higher than the last. */
const leftCard = (n: number) => ({ type: 'Image', props: { skin: 'commercializeIV/zb_card_2.png', ...middle, x: 1080 - n * 2, y: 660 - n * 5, scaleX: 0.62, scaleY: 0.28, skewX: -24 } }) as const;

const page = <const K extends 1 | 2 | 3 | 4>(k: K) =>
  ({
    type: 'Box',
    props: { var: `page${k}`, x: (k - 1) * CARD_PITCH, width: 242, height: 344 },
    child: [
      { type: 'View', props: { var: `enter${k}`, runtime: 'ui.ani.e_4011UI', visible: false } },
      { type: 'View', props: { var: `select${k}`, runtime: 'ui.ani.e_4008UI', visible: false } },
      { type: 'View', props: { var: `selectGold${k}`, runtime: 'ui.ani.e_4014UI', visible: false } },
      { type: 'View', props: { var: `other${k}`, runtime: 'ui.ani.e_4010UI', visible: false } },
      { type: 'View', props: { var: `demon${k}`, runtime: 'ui.ani.e_4013UI' } },
    ],
  }) as const;

/** A drop of wax between two turns on the track. */
const drop = (y: number) => ({ type: 'Image', props: { skin: 'commercializeIV/zb_hdjl_drop.png', x: 38, y } }) as const;

/** The table of the fortune game. */
export const DrawStartViewUI = defineLayout(UIBaseView, 'ui.view.DrawStartViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/DrawStartView' },
  child: [
    backdrop('commercializeIV/draw_card_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentView', ...inTheMiddle },
      child: [
        {
          type: 'Box',
          props: { x: 24, y: 108, width: 130, height: 480 },
          child: [
            { type: 'Image', props: { skin: 'commercializeIV/zb_line.png', x: 40, y: 24 } },
            {
              type: 'Box',
              props: { x: 38, y: 452, width: 18, height: 74 },
              child: [
                { type: 'Image', props: { skin: 'commercializeIV/zb_hdjl_drop_2.png' } },
                { type: 'Image', props: { var: 'drip', renderType: 'mask', skin: 'game/white.png', x: -6.5, y: -16, width: 31, height: 60 } },
              ],
            },
            drop(145),
            drop(225),
            drop(305),
            drop(385),
            ...turn(0),
            ...turn(1),
            ...turn(2),
            ...turn(3),
            ...turn(4),
            ...turn(5),
          ],
        },
        { type: 'View', props: { var: 'tips_txt_view', runtime: 'ui.ani.e_4007UI', y: 44, centerX: 0 } },
        { type: 'Image', props: { skin: 'commercializeiii/zb_hdjl_.png', x: 172, y: 560 } },
        place(0),
        place(1),
        place(2),
        place(3),
        ...[0, 1, 2, 3, 4].map(leftCard),
        slot(0),
        slot(1),
        slot(2),
        slot(3),
        { type: 'Image', props: { var: 'receive_btn', skin: 'commercializeIV/demon_stop.png', ...middle, x: 740, y: 648, scaleX: 0.8, scaleY: 0.8 } },
        { type: 'Box', props: { x: 172, y: 150, width: 1022, height: 344, mouseThrough: true }, child: [page(1), page(2), page(3), page(4)] },
        { type: 'View', props: { var: 'back_tips', runtime: 'ui.item.backTipsUI', centerX: 0, visible: false } },
      ],
    },
    { type: 'Image', props: { var: 'back_btn', skin: 'commercializeIV/divine_home_close.png', left: 24, centerY: -316.5 } },
  ],
  animations: [{ name: 'ani1', frameRate: 24, action: 2, nodes: [{ target: 'drip', keyframes: { y: glide([0, -16], [30, 34]) } }] }],
});
