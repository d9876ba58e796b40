import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { shadow, turningArea } from '../item/choiceParts.ts';
import { centred, inTheDark, onBoard, onBoardGold } from '../item/lobbyParts.ts';

/** Presents a new skin. */
export const GetRoleViewUI = defineLayout(UIBaseView, 'ui.view.GetRoleViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/GetRoleView' },
  child: [
    inTheDark({ type: 'Image', props: { var: 'room', skin: 'commercializeIV/role_i_bg.jpg', width: 1800, height: 750, anchorX: 0.5, anchorY: 1, centerX: 0, y: 750 } }),
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, ...centred },
      child: [
        turningArea,
        shadow('shadow'),
        {
          type: 'Box',
          props: { var: 'shineBox', width: 54, height: 330, x: 452, y: 190 },
          child: [
            {
              type: 'Image',
              props: { var: 'nameBg1', skin: 'gameiii/select_role_name_floor_1.png', sizeGrid: '50,0,50,0', width: 54, height: 330 },
              child: [
                { type: 'Label', props: { var: 'skinName_txt', text: '乐瑶', x: 14, y: 50, width: 26, fontSize: 25, bold: true, ...onBoardGold, align: 'center', wordWrap: true } },
                { type: 'Label', props: { var: 'profesor_txt', text: '汉服萝莉', x: 14, y: 170, width: 26, fontSize: 25, bold: true, ...onBoard, align: 'center', wordWrap: true } },
              ],
            },
          ],
        },
        { type: 'Image', props: { skin: 'commercializeiii/new_role_heading.png', y: 26, centerX: 0 } },
        { type: 'Image', props: { var: 'sure_btn', skin: 'commercializeiii/reward_sure.png', bottom: 30, centerX: 0 } },
      ],
    },
  ],
});
