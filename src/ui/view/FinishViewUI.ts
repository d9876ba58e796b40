import { defineLayout } from '../../engine/layout/Layout.ts';
import { INK } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { shadow } from '../item/choiceParts.ts';
import { centred, inTheDark, wholePicture } from '../item/lobbyParts.ts';

const ROW = { width: 748, height: 74 } as const;

const title = (skin: string, x: number) => ({ type: 'Image', props: { skin: `commercializeiii/settlement_${skin}.png`, x, y: 12, anchorX: 0.5 } }) as const;

/** A player's row: portrait, name, score and badges. The first row is the player's own. */
const row = <const N extends 1 | 2 | 3 | 4 | 5>(n: N, y: number) => {
  const isOwn = n === 1;
  const ink = { color: isOwn ? '#f9ff59' : '#d7da79', stroke: 2, strokeColor: INK } as const;
  return {
    type: 'Box',
    props: { var: `Player${n}`, name: `Player${n}`, y, ...ROW },
    child: [
      { type: 'Image', props: { var: `frame${n}`, sizeGrid: '20,30,20,30', left: 0, right: 0, y: 1, height: 72, visible: false } },
      {
        type: 'Image',
        props: { var: `imgRole${n}`, x: 10, y: 9, width: 56, height: 56 },
        child: [{ type: 'Circle', props: { renderType: 'mask', x: 28, y: 28, radius: 27, fillColor: '#ffffff' } }],
      },
      { type: 'Image', props: { var: `iconbg${n}`, skin: `gameiii/select_role_head_floor_${isOwn ? 2 : 1}.png`, x: 38, y: 37, width: 70, height: 70, ...middle } },
      { type: 'Label', props: { var: `userName${n}`, name: 'userName', x: 87, y: 25, width: 140, height: 24, bold: true, fontSize: 16, valign: 'middle', overflow: 'hidden', ...ink } },
      { type: 'Label', props: { var: `allScore${n}`, name: 'allScore', x: 222, y: 21, width: 100, height: 32, fontSize: 23, align: 'center', valign: 'middle', ...ink } },
      { type: 'Box', props: { var: `badgeBox${n}`, x: 298, y: 3, width: 485, height: 71 } },
    ],
  } as const;
};

/** The results of a match, next to the player's character. */
export const FinishViewUI = defineLayout(UIBaseView, 'ui.view.FinishViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/FinishView' },
  child: [
    inTheDark({ type: 'Image', props: { var: 'bg', skin: 'commercializeiii/settlement_bg.jpg', ...wholePicture } }),
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, ...centred },
      child: [
        shadow('shadow'),
        { type: 'Image', props: { var: 'winImg', skin: 'commercializeiii/settlement_head.png', x: 667, y: 36, anchorX: 0.5 } },
        {
          type: 'Image',
          props: { var: 'center_bg', skin: 'commercializeiii/settlement_floor_1.png', sizeGrid: '30,30,30,30', x: 510, y: 124, width: 794, height: 484 },
          child: [{ type: 'Box', props: { name: 'Titles', width: 794, height: 50 }, child: [title('layer_character', 52), title('nickname', 130), title('score', 286), title('achieve', 533)] }],
        },
        { type: 'Box', props: { var: 'box_humanInfo', x: 524, y: 175, width: 748, height: 296 }, child: [row(1, 0), row(2, 74), row(3, 148), row(4, 222)] },
        { type: 'Box', props: { var: 'box_BossInfo', x: 524, y: 471, ...ROW }, child: [row(5, 0)] },
        { type: 'Label', props: { var: 'verdict', x: 510, y: 556, width: 794, height: 32, fontSize: 26, bold: true, align: 'center', valign: 'middle', stroke: 2, strokeColor: INK } },
        { type: 'Image', props: { var: 'WoIcon', skin: 'commercializeiii/settlement_wo.png', x: 479, y: 195, visible: false } },
        { type: 'Image', props: { var: 'diIocn', skin: 'commercializeiii/settlement_di.png', x: 479, y: 491, visible: false } },
        { type: 'Image', props: { var: 'resume_btn', skin: 'commercializeiii/settlement_determine.png', x: 667, y: 662, anchorX: 0.5 } },
        { type: 'Image', props: { var: 'mvp', skin: 'commercializeiii/settlement_mvp.png', width: 56, height: 25, centerX: -105, centerY: 0, alpha: 0, zOrder: 10 } },
        // Dragging here turns the figure. It's part of the content, so that it never covers the button, and starts left of it for wide displays.
        { type: 'Box', props: { var: 'CheckDown', x: -300, width: 793, height: 750, mouseEnabled: true } },
      ],
    },
  ],
  animations: [
    {
      name: 'ani6',
      frameRate: 24,
      action: 0,
      nodes: [
        { target: 'resume_btn', keyframes: { y: glide([0, 798], [15, 662]) } },
        { target: 'winImg', keyframes: { y: glide([0, -89], [15, 36]) } },
      ],
    },
  ],
});
