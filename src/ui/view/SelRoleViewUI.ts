import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BONE, BROWN } from '../../shell/layouts/colours.ts';
import '../ani/pick_plus_aniUI.ts'; // registers the animation that this layout names
import { backButton, choiceBackdrop, entranceMask, loadingRing, namePlate, shadeAtTheLeft, shadow, skillBox, tipHop, trialClock, tryButton, turningArea } from '../item/choiceParts.ts';
import { onBoardGold } from '../item/lobbyParts.ts';

/** A slot for a prop to take along. It shows a blinking plus while it's empty. */
const slot = <const N extends 1 | 2 | 3>(n: N, x: number) =>
  ({
    type: 'Image',
    props: { var: `propBox${n}`, skin: 'gameiii/select_role_prop.png', x, y: 435, width: 96, height: 96 },
    child: [
      {
        type: 'Image',
        props: { var: `propIcon${n}`, x: 10, y: 10, width: 76, height: 76, visible: false },
        child: [{ type: 'Circle', props: { renderType: 'mask', x: 38, y: 38, radius: 38, fillColor: '#ffffff' } }],
      },
      { type: 'Box', props: { var: `plus_img${n}`, width: 44, height: 44, centerX: 0, centerY: 0, visible: false }, child: [{ type: 'View', props: { runtime: 'ui.ani.pick_plus_aniUI', x: 22, y: 22 } }] },
      { type: 'Box', props: { var: `close_btn${n}`, x: 60, y: -14, width: 50, height: 50, visible: false }, child: [{ type: 'Image', props: { skin: 'game/angle_selection_x.png', centerX: 0, centerY: 0 } }] },
    ],
  }) as const;

/** The choice of a hider and of the props to take along. */
export const SelRoleViewUI = defineLayout(UIBaseView, 'ui.view.SelRoleViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/SelRoleView' },
  child: [
    choiceBackdrop,
    shadeAtTheLeft,
    {
      type: 'Box',
      props: { var: 'contentRoot', left: 0, right: 0, height: 750, centerY: 0, anchorY: 0.5 },
      child: [
        turningArea,
        shadow('shadow'),
        namePlate(-124),
        loadingRing,
        tryButton(0),
        trialClock(0),
        {
          type: 'Box',
          props: { var: 'letfBox', width: 460, height: 750, left: 0, mouseThrough: true },
          child: [
            { type: 'Box', props: { var: 'trySkinBox', x: 305, y: 256, width: 135, height: 301 }, child: [{ type: 'Panel', props: { var: 'skinpanle', width: 135, height: 301, vScrollBarSkin: '' } }] },
            { type: 'Panel', props: { var: 'headIconPanel', x: 24, y: 99, width: 291, height: 616, vScrollBarSkin: '' } },
            backButton,
          ],
        },
        { type: 'Image', props: { var: 'start_btn', skin: 'gameiii/dream_button.png', right: 31, y: 638 } },
        entranceMask,
        {
          type: 'Box',
          props: { var: 'rightBox', width: 405, height: 560, right: 31, y: 62, mouseThrough: true },
          child: [
            { ...skillBox, child: [...skillBox.child, { type: 'Image', props: { var: 'propertyIcon', x: 288, y: 18, width: 44, height: 44 } }, { type: 'Label', props: { var: 'propertytext', visible: false } }] },
            slot(1, 59),
            slot(2, 179),
            slot(3, 299),
            { type: 'Label', props: { var: 'propTip', text: '别忘了携带道具哦', x: 55, y: 540, width: 350, fontSize: 20, ...onBoardGold, align: 'center', visible: false } },
            {
              type: 'Box',
              props: { var: 'propBox', x: -264, y: -6, width: 303, height: 544, visible: false, zOrder: 5, mouseEnabled: true },
              child: [
                { type: 'Image', props: { var: 'propBoxBg', skin: 'gameiii/select_role_name_floor.png', sizeGrid: '30,30,30,30', width: 303, height: 544 } },
                {
                  type: 'List',
                  props: { var: 'propList', x: 17, y: 14, width: 269, height: 516, repeatX: 1, spaceY: -1, vScrollBarSkin: '', elasticEnabled: true },
                  child: [
                    {
                      type: 'Box',
                      props: { renderType: 'render', width: 269, height: 104, mouseEnabled: true },
                      child: [
                        { type: 'Image', props: { name: 'bg', skin: 'gameiii/select_role_shop_floor_2.png' } },
                        {
                          type: 'Image',
                          props: { name: 'icon', x: 12, y: 14, width: 73, height: 73 },
                          child: [{ type: 'Circle', props: { renderType: 'mask', x: 36.5, y: 36.5, radius: 34, fillColor: '#ffffff' } }],
                        },
                        { type: 'Image', props: { name: 'useIcon', skin: 'game/pick_in_use.png', x: 12, y: 64 } },
                        { type: 'Label', props: { name: 'propName', x: 92, y: 12, fontSize: 20, bold: true, color: BROWN } },
                        { type: 'Label', props: { name: 'desc_txt', x: 92, y: 40, width: 164, height: 48, fontSize: 18, color: '#7a5530', wordWrap: true, overflow: 'hidden' } },
                        { type: 'Image', props: { name: 'numbg', skin: 'gameiii/select_role_shop_floor_2_1.png', x: 220, y: 12 }, child: [{ type: 'Label', props: { name: 'num', x: 3, width: 34, height: 24, fontSize: 17, color: BONE, align: 'center', valign: 'middle' } }] },
                        { type: 'Image', props: { name: 'videoIcon', skin: 'gameiii/select_role_sp.png', x: 224, y: 10 } },
                      ],
                    },
                  ],
                },
              ],
            },
          ],
        },
      ],
    },
  ],
  animations: [tipHop],
});
