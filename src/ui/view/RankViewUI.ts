import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN, GOLD, INK } from '../../shell/layouts/colours.ts';
import { backdrop, centred, onBoard, onBoardGold } from '../item/lobbyParts.ts';

const panel = (x: number) => ({ skin: 'gameiii/js2_floor.png', x, y: 5 }) as const;
const centre = { width: 270, centerX: 0, align: 'center' } as const;

const framed = <const Name extends string>(name: Name) =>
  ({
    type: 'Image',
    props: { skin: 'commercializeiii/reward_item_floor.png', centerX: 0, y: 84 },
    child: [{ type: 'Image', props: { var: name, width: 118, height: 118, centerX: 0, y: 14 } }],
  }) as const;

/** The progress of a level or of a mastery. */
const progress = <const A extends string, const B extends string, const C extends string, const D extends string>(now: A, added: B, whole: C, bar: D) =>
  [
    { type: 'Label', props: { var: now, ...onBoard, x: 24, y: 290, width: 112, fontSize: 20, align: 'right' } },
    { type: 'Label', props: { var: added, ...onBoardGold, x: 24, y: 264, width: 112, fontSize: 18, align: 'right', visible: false } },
    { type: 'Label', props: { var: whole, ...onBoard, x: 140, y: 290, width: 120, fontSize: 20 } },
    { type: 'Image', props: { skin: 'commercializeIV/task_jindu_2.png', sizeGrid: '6,10,6,10', x: 40, y: 326, width: 230, height: 18 }, child: [{ type: 'Image', props: { var: bar, skin: 'commercializeIV/task_jindu_1.png', sizeGrid: '0,6,0,6', x: 2, y: 3, width: 0, height: 12 } }] },
  ] as const;

/** An earlier version of the end of a match: the player, the character and the coins. */
export const RankViewUI = defineLayout(UIBaseView, 'ui.view.RankViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/RankView' },
  child: [
    backdrop('gameiii/js2_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, ...centred },
      child: [
        { type: 'Image', props: { var: 'winImg', skin: 'gameiii/js2_head.png', centerX: 0, y: 0 } },
        {
          type: 'Box',
          props: { var: 'allBox', width: 1003, height: 401, ...centred, centerY: -30 },
          child: [
            {
              type: 'Image',
              props: panel(0),
              child: [
                { type: 'Label', props: { var: 'lab_userName', ...onBoard, ...centre, y: 32, fontSize: 26, bold: true } },
                framed('img_user_icon'),
                { type: 'Label', props: { text: 'LV.', ...onBoard, x: 122, y: 240, fontSize: 22 } },
                { type: 'Label', props: { var: 'lab_userLv', ...onBoardGold, x: 162, y: 238, fontSize: 25 } },
                ...progress('lab_user_exp1', 'lab_user_expYellow', 'lab_user_exp2', 'img_userLv_progress'),
              ],
            },
            {
              type: 'Image',
              props: panel(346),
              child: [
                { type: 'Label', props: { var: 'lab_roleName', ...onBoard, ...centre, y: 32, fontSize: 26, bold: true } },
                framed('img_role_icon'),
                { type: 'Label', props: { text: '熟练度', ...onBoard, ...centre, y: 240, fontSize: 22 } },
                ...progress('lab_role_exp1', 'lab_role_expYellow', 'lab_role_exp2', 'img_roleLv_progress'),
              ],
            },
            {
              type: 'Image',
              props: panel(692),
              child: [
                { type: 'Label', props: { text: '梦魇金币', ...onBoard, ...centre, y: 32, fontSize: 26, bold: true } },
                { type: 'Image', props: { skin: 'commercializeiii/home_money_2.png', centerX: 0, y: 100 } },
                { type: 'Label', props: { var: 'lab_gold', color: GOLD, stroke: 4, strokeColor: INK, ...centre, y: 252, fontSize: 36, bold: true } },
                { type: 'Image', props: { var: 'VideoIcon', skin: 'game/ty_shipin.png', x: 30, y: 322, visible: false } },
                { type: 'Label', props: { var: 'lab_Video', text: '双倍领取结算奖励', ...onBoard, x: 82, y: 328, fontSize: 20, visible: false } },
              ],
            },
          ],
        },
        {
          type: 'Box',
          props: { var: 'btnBox', width: 600, height: 60, ...centred, centerY: 240 },
          child: [
            { type: 'Image', props: { var: 'again_btn', skin: 'gameiii/ty_button_ho.png', centerX: 0, centerY: 0, visible: false }, child: [{ type: 'Label', props: { text: '立即领取', color: BROWN, width: 177, height: 56, fontSize: 24, bold: true, align: 'center', valign: 'middle' } }] },
            { type: 'Image', props: { var: 'btn_back', skin: 'gameiii/ty_button_la.png', centerX: 0, centerY: 0 }, child: [{ type: 'Label', props: { text: '返回大厅', ...onBoard, width: 177, height: 56, fontSize: 24, bold: true, align: 'center', valign: 'middle' } }] },
          ],
        },
      ],
    },
  ],
});
