import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { GOLD, INK } from '../../shell/layouts/colours.ts';
import { backdrop, board, onBoard, wholeWidth } from '../item/lobbyParts.ts';

const tab = <const B extends string, const F extends string, const P extends string, const Skin extends string>(x: number, box: B, floor: F, picture: P, skin: Skin, isChosen: boolean) =>
  ({
    type: 'Box',
    props: { var: box, x, width: 208, height: 56, mouseEnabled: true },
    child: [
      { type: 'Image', props: { var: floor, skin: 'commercializeIV/warehouse_tab_floor.png', centerX: 0, centerY: 0, visible: isChosen } },
      { type: 'Image', props: { var: picture, skin, centerX: 0, centerY: -1 } },
    ],
  }) as const;

const divider = (x: number) => ({ type: 'Box', props: { x, y: 14, width: 2, height: 28, bgColor: '#6b3f18' } }) as const;

/** The backpack: everything that the player owns, and the buttons for the chosen item. */
export const BackPackViewUI = defineLayout(UIBaseView, 'ui.view.BackPackViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/BackPackView' },
  child: [
    backdrop('commercializeIV/warehouse_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentView', ...wholeWidth },
      child: [
        {
          type: 'List',
          // Cells are a little larger than they look, so that the frame of the chosen one isn't cut off.
          props: { var: 'propList', left: 56, y: 107, width: 645, height: 514, repeatX: 5, spaceX: -5, spaceY: -6, vScrollBarSkin: '', elasticEnabled: true },
          child: [
            {
              type: 'Box',
              props: { renderType: 'render', width: 133, height: 133 },
              child: [
                { type: 'Image', props: { name: 'noselect', skin: 'commercializeIV/warehouse_floor_2.png', x: 6, y: 6 } },
                { type: 'Image', props: { name: 'bg', skin: 'commercializeIV/warehouse_floor.png', x: 6, y: 6 } },
                { type: 'Image', props: { name: 'propIcon', width: 80, height: 80, centerX: 0, y: 21 } },
                { type: 'Label', props: { name: 'propNum', x: 12, y: 91, width: 105, fontSize: 22, color: '#ffffff', stroke: 3, strokeColor: '#0b4a3c', align: 'right' } },
                { type: 'Image', props: { name: 'frame', skin: 'commercializeIV/change_head_floor_gai_1.png', sizeGrid: '30,30,30,30', width: 133, height: 133, visible: false } },
              ],
            },
          ],
        },
        {
          type: 'Image',
          props: { var: 'newbtnbox', skin: 'commercializeIV/warehouse_tab_floor_1.png', sizeGrid: '16,16,16,16', left: 62, y: 634, width: 630, height: 56 },
          child: [
            divider(210),
            divider(418),
            tab(3, 'allbtnbox', 'floor1', 'attribute', 'commercializeIV/warehouse_all_1.png', true),
            tab(211, 'cardbtnbox', 'floor2', 'cardbtn', 'commercializeIV/warehouse_prop_2.png', false),
            tab(419, 'propbtnbox', 'floor3', 'propbtn', 'commercializeIV/warehouse_role_2.png', false),
          ],
        },
        {
          type: 'Image',
          props: { ...board(494, 576), right: 62, y: 112 },
          child: [
            { type: 'Image', props: { var: 'propnull', width: 128, height: 128, centerX: 0, y: 200 } },
            {
              type: 'Box',
              props: { var: 'detail_box', width: 494, height: 576, visible: false },
              child: [
                { type: 'Image', props: { var: 'propIcon', width: 128, height: 128, centerX: 0, y: 26 } },
                { type: 'Label', props: { var: 'propName', width: 420, height: 36, centerX: 0, y: 164, fontSize: 27, bold: true, color: GOLD, stroke: 4, strokeColor: INK, align: 'center', overflow: 'hidden' } },
                { type: 'Label', props: { text: '×', visible: false }, child: [{ type: 'Label', props: { var: 'haveNum' } }] },
                { type: 'Label', props: { var: 'usewayLabel', ...onBoard, x: 62, y: 212, width: 370, height: 100, fontSize: 22, leading: 7, wordWrap: true, overflow: 'scroll', mouseEnabled: true } },
                { type: 'Image', props: { skin: 'commercializeIV/warehouse_huoqutujing.png', centerX: 0, y: 318 } },
                {
                  type: 'List',
                  props: { var: 'accessList', width: 356, height: 112, centerX: 0, y: 364, repeatX: 3, repeatY: 1, spaceX: 10 },
                  child: [{ type: 'Box', props: { renderType: 'render', width: 112, height: 112 }, child: [{ type: 'Image', props: { name: 'accessbg', width: 112, height: 112 } }] }],
                },
                { type: 'Image', props: { var: 'sellBtn', skin: 'commercializeIV/warehouse_button_2.png', x: 54, y: 496 } },
                { type: 'Image', props: { var: 'get_btn', skin: 'commercializeIV/warehouse_button_1.png', x: 260, y: 496 }, child: [{ type: 'Label', props: { var: 'get_label', visible: false } }] },
              ],
            },
          ],
        },
        { type: 'CurrencyItem', props: { runtime: 'script/item/CurrencyItem', right: 0, y: 0 } },
        { type: 'Image', props: { var: 'back_btn', skin: 'commercializeIV/warehouse_head.png', left: 30, y: 12 } },
      ],
    },
  ],
});
