import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { centred, inTheDark, onBoard, wholePicture } from '../item/lobbyParts.ts';

const ring = <const Name extends string>(name: Name, x: number, y: number) =>
  ({ type: 'Image', props: { var: name, name: 'loading', skin: 'commercializeIV/vs_floor_3.png', x, y, ...middle, scaleX: 0.5, scaleY: 0.5, visible: false } }) as const;

/** A hider's card. */
const player = <const N extends 1 | 2 | 3 | 4>(n: N, x: number, y: number, turn: number) =>
  ({
    type: 'Box',
    props: { var: `Player${n}`, name: `Player${n}`, x, y, width: 190, height: 232, ...middle, scaleX: 1.2, scaleY: 1.2, rotation: turn },
    child: [
      { type: 'Image', props: { skin: 'commercializeIV/vs_floor_2.png' } },
      ring(`loading${n}` as const, 95, 96),
      { type: 'Image', props: { var: `headIcon${n}`, name: 'headIcon', x: 22, y: 22, width: 145, height: 145 } },
      { type: 'Image', props: { skin: 'commercializeIV/vs_floor_1.png' } },
      { type: 'Label', props: { var: `playerName${n}`, name: 'playerName', x: 14, y: 184, width: 162, height: 34, fontSize: 18, ...onBoard, align: 'center', valign: 'middle' } },
      { type: 'Label', props: { var: `playerRoleName${n}`, name: 'playerRoleName', visible: false } },
    ],
  }) as const;

/** The screen that presents a match: one hunter against four hiders. */
export const MatchViewUI = defineLayout(UIBaseView, 'ui.view.MatchViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/MatchView' },
  child: [
    inTheDark({ type: 'Image', props: { var: 'bg', skin: 'commercializeIV/vs_bg.jpg', ...wholePicture } }),
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, ...centred },
      child: [
        {
          type: 'Box',
          props: { var: 'monsterView', x: 330, y: 372, width: 372, height: 500, ...middle, rotation: -3, scaleX: 1.15, scaleY: 1.15 },
          child: [
            { type: 'Image', props: { skin: 'commercializeIV/vs_floor_2.png', sizeGrid: '40,40,40,40', x: 12, y: 14, width: 348, height: 472 } },
            ring('bossloading', 186, 250),
            { type: 'Image', props: { var: 'monsterPlayerIcon', x: 26, y: 32, width: 321, height: 436 } },
            { type: 'Label', props: { var: 'bossrolename', visible: false } },
            { type: 'Label', props: { var: 'monsterPlayerName', visible: false } },
            { type: 'Image', props: { skin: 'commercializeIV/vs_floor_3_boss.png' } },
          ],
        },
        { type: 'Box', props: { var: 'humanView', width: 1334, height: 750 }, child: [player(1, 804, 212, 0), player(2, 1096, 206, 5), player(3, 790, 534, 4), player(4, 1084, 540, -5)] },
        { type: 'Label', props: { var: 'progressNum', text: '0%', visible: false } },
        { type: 'Label', props: { var: 'tipText', visible: false } },
      ],
    },
  ],
});
