import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { board, centred, dimmer, sheet } from './lobbyParts.ts';

const text = { wordWrap: true, color: '#4a2812', fontSize: 20 } as const;
const number = { bold: true, color: '#7a3f10', fontSize: 23 } as const;

/** For whom the game is, and how minors may play. */
export const ageTipUI = defineLayout(UIBaseView, 'ui.item.ageTipUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/item/ageTip' },
  child: [
    dimmer(0.6),
    {
      type: 'Image',
      props: { var: 'contentRoot', ...board(833, 486), ...centred },
      child: [
        { type: 'Image', props: { ...sheet(773, 405), centerX: 0, centerY: 14 } },
        { type: 'Image', props: { skin: 'commercializeIV/popup_shilin.png', y: -26, centerX: 0 } },
        { type: 'Label', props: { ...text, var: 'item0', x: 56, y: 76, width: 720 } },
        { type: 'Label', props: { ...text, var: 'item1', x: 56, y: 140, width: 720 } },
        { type: 'Label', props: { ...text, var: 'item2', x: 56, y: 204, width: 720 } },
        { type: 'Label', props: { ...text, var: 'item3', x: 56, y: 242, width: 720 } },
        { type: 'Label', props: { ...text, var: 'item4', x: 56, y: 280, width: 720 } },
        { type: 'Label', props: { ...text, var: 'item5', x: 56, y: 344, width: 720 } },
        { type: 'Label', props: { ...number, var: 'title0', x: 56, y: 73, text: '1.' } },
        { type: 'Label', props: { ...number, var: 'title1', x: 56, y: 137, text: '2.' } },
        { type: 'Label', props: { ...number, var: 'title2', x: 56, y: 201, text: '3.' } },
        { type: 'Label', props: { ...number, var: 'title3', x: 56, y: 239, text: '4.' } },
        { type: 'Label', props: { ...number, var: 'title4', x: 56, y: 277, text: '5.' } },
        { type: 'Label', props: { ...number, var: 'title5', x: 56, y: 341, text: '6.' } },
        { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -30, top: -30 } },
      ],
    },
  ],
});
