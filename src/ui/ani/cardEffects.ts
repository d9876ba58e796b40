import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { BONE, BROWN, INK } from '../../shell/layouts/colours.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.e_4007UI': InstanceType<typeof e_4007UI>;
    'ui.ani.e_4011UI': InstanceType<typeof e_4011UI>;
    'ui.ani.e_4010UI': InstanceType<typeof e_4010UI>;
    'ui.ani.e_4008UI': InstanceType<typeof e_4008UI>;
    'ui.ani.e_4014UI': InstanceType<typeof e_4014UI>;
    'ui.ani.e_4013UI': InstanceType<typeof e_4013UI>;
  }
}

const BACK = 'commercializeIV/zb_card_2.png';
const FACE = 'commercializeIV/zb_card_2_1.png';
const GOLD_BACK = 'commercializeIV/zb_card_1.png';
const GOLD_FACE = 'commercializeIV/zb_card_1_1.png';
const DEVIL = 'commercializeIV/zb_card_3.png';
const LAUGHING_DEVIL = 'commercializeIV/zb_card_3_1.png';

const CARD = { width: 242, height: 344 } as const;
/** The middle of a card. */
const inMiddle = { x: 121, y: 172, ...middle } as const;

/** The face of a card. It becomes visible halfway through the turn, when the card is seen edge-on. */
const front = <const Skin extends string>(skin: Skin) =>
  ({
    type: 'Box',
    props: { var: 'front', ...CARD, visible: false },
    child: [
      { type: 'Image', props: { skin } },
      { type: 'Image', props: { var: 'prop', skin: 'commercializeiii/home_money_2_1.png', x: 121, y: 143, ...middle, width: 116, height: 116 } },
      { type: 'Label', props: { var: 'propCount', x: 16, y: 268, width: 210, fontSize: 23, color: BROWN, align: 'center', bold: true } },
    ],
  }) as const;

const light = <const Name extends string, const Skin extends string>(name: Name, skin: Skin) => ({ type: 'Image', props: { var: name, skin, ...inMiddle, blendMode: 'lighter', alpha: 0 } }) as const;

/** The text above the table, which slowly grows and shrinks. */
export const e_4007UI = defineLayout(View, 'ui.ani.e_4007UI', {
  type: 'View',
  props: { width: 900, height: 44 },
  child: [{ type: 'Label', props: { var: 'lab', x: 450, y: 22, width: 900, height: 44, ...middle, fontSize: 26, color: BONE, stroke: 4, strokeColor: INK, align: 'center', valign: 'middle' } }],
  animations: [{ name: 'ani1', frameRate: 30, nodes: [{ target: 'lab', keyframes: { scaleX: glide([0, 1], [17, 1.1], [34, 1]), scaleY: glide([0, 1], [17, 1.1], [34, 1]) } }] }],
});

/** A card is dealt: it slides over the table and turns straight. */
export const e_4011UI = defineLayout(View, 'ui.ani.e_4011UI', {
  type: 'View',
  props: CARD,
  child: [{ type: 'Image', props: { var: 'cardSkin', skin: BACK, ...inMiddle } }],
  animations: [
    {
      name: 'ani1',
      frameRate: 60,
      nodes: [
        {
          target: 'cardSkin',
          keyframes: {
            x: glide([0, 1], [4, 74], [8, 122], [11, 121]),
            y: glide([0, 72], [4, 134], [8, 174], [11, 172]),
            rotation: glide([0, -16], [5, -5], [8, 1.5], [11, 0]),
            scaleX: glide([0, 1.12], [6, 1.05], [9, 0.985], [11, 1]),
            scaleY: glide([0, 1.12], [6, 1.05], [9, 0.985], [11, 1]),
            alpha: glide([0, 0], [5, 1]),
          },
        },
      ],
    },
  ],
});

/** Turns over a card that wasn't chosen. */
export const e_4010UI = defineLayout(View, 'ui.ani.e_4010UI', {
  type: 'View',
  props: CARD,
  child: [
    {
      type: 'Image',
      props: { var: 'card', skin: BACK, ...inMiddle },
      child: [{ ...front(FACE), child: [...front(FACE).child, { type: 'Image', props: { var: 'demon', skin: LAUGHING_DEVIL, visible: false } }] }],
    },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 60,
      nodes: [
        {
          target: 'card',
          keyframes: {
            scaleX: glide([0, 1], [3, 0.8], [7, 0.02], [8, 0.02], [11, 0.72], [14, 1.05], [16, 0.98], [18, 1]),
            scaleY: glide([0, 1], [7, 1.06], [14, 1.03], [18, 1]),
            skewY: glide([0, 0], [7, 14], [8, -14], [14, 2], [18, 0]),
          },
        },
        { target: 'front', keyframes: { visible: hold([0, false], [8, true]) } },
      ],
    },
  ],
});

/** Turns over the chosen card with a prize: it trembles, flashes and comes closer. */
export const e_4008UI = defineLayout(View, 'ui.ani.e_4008UI', {
  type: 'View',
  props: CARD,
  child: [{ type: 'Image', props: { var: 'card', skin: BACK, ...inMiddle }, child: [front(FACE)] }, light('glow', 'game/glow_04.png'), light('edge', 'game/zbjm_rewardt_card_jl_4.png')],
  animations: [
    {
      name: 'ani1',
      frameRate: 60,
      nodes: [
        {
          target: 'card',
          keyframes: {
            scaleX: glide([0, 0.02], [5, 0.9], [11, 0.9], [14, 0.62], [17, 0.02], [18, 0.02], [21, 0.9], [25, 1.56], [28, 1.48], [36, 1.5], [40, 1.05], [43, 1.1]),
            scaleY: glide([0, 0.96], [5, 0.9], [11, 0.9], [17, 0.98], [18, 1], [25, 1.56], [28, 1.48], [36, 1.5], [40, 1.05], [43, 1.1]),
            rotation: glide([0, 0], [5, 0], [7, -4], [9, 4], [11, -3], [13, 0], [25, 1.5], [36, 0]),
            skewY: glide([0, 8], [5, 0], [11, 0], [17, 13], [18, -13], [25, 0]),
          },
        },
        { target: 'front', keyframes: { visible: hold([0, false], [18, true]) } },
        { target: 'glow', keyframes: { alpha: glide([0, 0], [15, 0], [18, 1], [24, 0.7], [30, 0]), scaleX: glide([0, 0.5], [15, 0.5], [18, 1.2], [30, 1.9]), scaleY: glide([0, 1.3], [15, 1.3], [30, 1.7]) } },
        { target: 'edge', keyframes: { alpha: glide([0, 0], [19, 0], [20, 1], [30, 0.8], [38, 0]), scaleX: glide([0, 0.4], [20, 0.5], [23, 1.25], [25, 1.5], [30, 1.7], [38, 1.9]), scaleY: glide([0, 1], [20, 1.1], [25, 1.5], [30, 1.66], [38, 1.84]) } },
      ],
    },
  ],
});

/** A ray of light that flashes up behind a golden card. */
const ray = <const Name extends string>(name: Name, x: number, y: number, rotation: number) =>
  ({ type: 'Image', props: { var: name, skin: 'game/Spark_004.png', x, y, rotation, ...middle, blendMode: 'lighter', alpha: 0 } }) as const;

const sweep = <const Name extends string>(target: Name, start: number, from: number, to: number) =>
  ({
    target,
    keyframes: {
      alpha: glide([0, 0], [start, 0], [start + 2, 1], [26, 0.7], [31, 0]),
      rotation: glide([0, from], [start, from], [31, to]),
      scaleX: glide([0, 0.6], [start, 0.6], [start + 4, 2.1], [31, 2.6]),
      scaleY: glide([0, 0.6], [start, 0.6], [start + 4, 1.2], [31, 0.5]),
    },
  }) as const;

/** Turns over a chosen golden card, with more light. */
export const e_4014UI = defineLayout(View, 'ui.ani.e_4014UI', {
  type: 'View',
  props: CARD,
  child: [
    {
      type: 'Box',
      props: { var: 'card_all', ...CARD, ...inMiddle },
      child: [
        ray('light_right_top', 196, 66, -42),
        ray('light_left_mid', 30, 160, 12),
        ray('light_right_buttom', 190, 290, 38),
        light('glow_back', 'game/glow_04.png'),
        { type: 'Image', props: { var: 'card', skin: GOLD_BACK, ...inMiddle }, child: [front(GOLD_FACE)] },
      ],
    },
    light('glow', 'game/glow_04.png'),
    light('edge', 'game/zbjm_rewardt_card_jl_4.png'),
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 60,
      nodes: [
        {
          target: 'card_all',
          keyframes: {
            x: glide([0, 121], [3, 121], [5, 115], [7, 127], [9, 121], [11, 114], [13, 128], [15, 121], [16, 113], [18, 129], [20, 121], [27, 121]),
            rotation: glide([0, 0], [3, 0], [5, -3], [7, 3], [9, 0], [11, -4], [13, 4], [15, 0], [16, -5], [18, 5], [21, -2], [24, 1], [27, 0]),
          },
        },
        sweep('light_right_top', 5, -42, -4),
        sweep('light_left_mid', 13, 12, -30),
        sweep('light_right_buttom', 18, 38, 72),
        { target: 'glow_back', keyframes: { alpha: glide([0, 0], [2, 0], [10, 0.8], [26, 1], [31, 0]), rotation: glide([0, 0], [2, 0], [31, 150]), scaleX: glide([0, 1.2], [26, 1.9], [31, 2.1]), scaleY: glide([0, 1.2], [26, 1.7], [31, 1.9]) } },
        {
          target: 'card',
          keyframes: {
            scaleX: glide([0, 1], [19, 1], [25, 0.8], [31, 0.02], [32, 0.02], [35, 0.95], [39, 1.58], [43, 1.48], [54, 1.5], [59, 1.05], [62, 1.1]),
            scaleY: glide([0, 1], [19, 1], [25, 0.8], [31, 0.92], [32, 0.96], [39, 1.58], [43, 1.48], [54, 1.5], [59, 1.05], [62, 1.1]),
            skewY: glide([0, 0], [25, 0], [31, 14], [32, -14], [39, 0]),
          },
        },
        { target: 'front', keyframes: { visible: hold([0, false], [32, true]) } },
        { target: 'glow', keyframes: { alpha: glide([0, 0], [25, 0], [28, 1], [37, 0.8], [44, 0.5], [51, 0]), scaleX: glide([0, 0.6], [25, 0.6], [32, 2.2], [37, 2.2], [44, 1.7], [51, 1.5]), scaleY: glide([0, 1], [25, 1], [32, 1.9], [37, 1.9], [44, 1.5], [51, 1.4]) } },
        { target: 'edge', keyframes: { alpha: glide([0, 0], [33, 0], [34, 1], [44, 0.9], [52, 0]), scaleX: glide([0, 0.4], [34, 0.6], [37, 1.3], [39, 1.5], [44, 1.74], [52, 2]), scaleY: glide([0, 1], [34, 1.1], [39, 1.5], [44, 1.7], [52, 1.92]) } },
      ],
    },
  ],
});

/** Turns over the chosen card with the devil, who comes closer and laughs. */
export const e_4013UI = defineLayout(View, 'ui.ani.e_4013UI', {
  type: 'View',
  props: CARD,
  child: [{ type: 'Image', props: { var: 'card', ...inMiddle } }, { type: 'Image', props: { var: 'edge', skin: 'commercializeiii/zb_emo.png', ...inMiddle, alpha: 0 } }],
  animations: [
    {
      name: 'ani1',
      frameRate: 60,
      nodes: [
        {
          target: 'card',
          keyframes: {
            skin: hold([0, BACK], [17, ''], [18, DEVIL], [43, LAUGHING_DEVIL]),
            scaleX: glide([0, 1], [5, 0.9], [11, 0.9], [14, 0.62], [17, 0.02], [18, 0.02], [25, 1.56], [28, 1.48], [36, 1.5], [40, 1.02], [43, 1.1]),
            scaleY: glide([0, 1], [5, 0.9], [11, 0.9], [17, 0.98], [18, 1], [25, 1.56], [28, 1.48], [36, 1.5], [40, 1.02], [43, 1.1]),
            rotation: glide([0, 0], [5, 0], [7, -5], [9, 5], [11, -4], [13, 0], [25, -3], [28, 3], [31, -2], [34, 1], [36, 0]),
            skewY: glide([0, 0], [11, 0], [17, 13], [18, -13], [25, 0]),
          },
        },
        { target: 'edge', keyframes: { alpha: glide([0, 0], [19, 0], [20, 1], [25, 1], [30, 0.7], [38, 0]), scaleX: glide([0, 0.7], [20, 0.8], [25, 2.1], [30, 2.5], [38, 2.8]), scaleY: glide([0, 0.7], [20, 0.8], [25, 1.9], [30, 2.2], [38, 2.5]), rotation: glide([0, 0], [20, 0], [38, 24]) } },
      ],
    },
  ],
});
