import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN } from '../../shell/layouts/colours.ts';
import { board, cross, dimmer, inTheMiddle, onBoard, onPaper, sheet } from '../item/lobbyParts.ts';

/** The dialog for changing the player's name. */
export const NickNameViewUI = defineLayout(UIBaseView, 'ui.view.NickNameViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/NickNameView' },
  child: [
    dimmer(0.5),
    {
      type: 'Box',
      props: { var: 'contentView', ...inTheMiddle },
      child: [
        {
          type: 'Image',
          props: { ...board(833, 446), centerX: 0, centerY: 0 },
          child: [
            { type: 'Image', props: { var: 'title', skin: 'commercializeIV/nickname_head.png', y: -36, centerX: 0 } },
            {
              type: 'Image',
              props: { ...sheet(559, 178), centerX: 0, y: 70 },
              child: [
                { type: 'Label', props: { var: 'tips', text: '请输入你所需要修改的昵称', ...onPaper, y: 26, width: 559, fontSize: 24, bold: true, align: 'center' } },
                { type: 'Image', props: { var: 'nicknamebg', skin: 'commercializeIV/nickname_floor_2.png', sizeGrid: '20,40,20,40', width: 470, height: 61, centerX: 0, y: 70 } },
                { type: 'TextInput', props: { var: 'nickname_input', prompt: '点击输入你的新名字(名字长度最长为7个字)', promptColor: '#8a6638', maxChars: 7, width: 452, height: 35, centerX: 0, y: 83, fontSize: 21, color: BROWN, align: 'center', valign: 'middle' } },
                { type: 'Label', props: { var: 'nickLabel', centerX: 0, y: 83 } },
              ],
            },
            { type: 'Image', props: { skin: 'commercializeIV/ty_renaming_card.png', scaleX: 0.15, scaleY: 0.15, x: 414, y: 262 } },
            { type: 'Label', props: { text: '改名卡        ×1', ...onBoard, y: 272, width: 300, centerX: 0, fontSize: 22, align: 'center' } },
            { type: 'Image', props: { var: 'use_btn', skin: 'commercializeIV/popup_button.png', y: 340, centerX: 0 } },
            { type: 'Image', props: { var: 'close_btn', ...cross } },
          ],
        },
      ],
    },
  ],
});
