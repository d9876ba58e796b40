import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN, INK } from '../../shell/layouts/colours.ts';
import { board, centred, cross, dimmer, onBoard } from '../item/lobbyParts.ts';

const slot = <const Name extends string>(name: Name, x: number) =>
  ({
    type: 'Image',
    props: { name, skin: 'commercializeiii/reward_item_floor.png', x, y: 0 },
    child: [
      { type: 'Image', props: { name: 'rewardicon', skin: 'commercializeiii/boss_pass_check.png', width: 128, height: 128, centerX: 0, y: 6 } },
      { type: 'Label', props: { name: 'rewardName', text: '我是奖励', ...onBoard, y: 148, width: 146, fontSize: 20, align: 'center' } },
      { type: 'Label', props: { name: 'rewardNum', text: 'X1', x: 20, y: 112, width: 114, color: '#ffffff', stroke: 3, strokeColor: INK, fontSize: 22, align: 'right' } },
    ],
  }) as const;

/** The dialog for entering a gift code. */
export const NoviceGiftViewUI = defineLayout(UIBaseView, 'ui.view.NoviceGiftViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0, runtime: 'script/NoviceGiftView' },
  child: [
    dimmer(0.6),
    {
      type: 'Box',
      props: { var: 'box_getGift', width: 868, height: 430, ...centred },
      child: [
        { type: 'Image', props: { ...board(868, 430) } },
        { type: 'Box', props: { var: 'box_reward', width: 680, height: 180, centerX: 0, y: 44 }, child: [slot('rewardbg1', 0), slot('rewardbg2', 178), slot('rewardbg3', 356), slot('rewardbg4', 534)] },
        { type: 'Image', props: { skin: 'commercializeIV/nickname_floor_2.png', sizeGrid: '20,40,20,40', width: 560, height: 76, centerX: 0, y: 262 } },
        { type: 'TextInput', props: { var: 'textInput', prompt: '请输入兑换码', promptColor: '#8a6638', width: 520, height: 60, centerX: 0, y: 270, fontSize: 24, color: BROWN, multiline: true, wordWrap: true, align: 'center', valign: 'middle' } },
        { type: 'Image', props: { var: 'btn_ok', skin: 'commercializeIV/popup_button.png', centerX: 0, y: 356 } },
        { type: 'Image', props: { var: 'btn_close', ...cross } },
      ],
    },
  ],
});
