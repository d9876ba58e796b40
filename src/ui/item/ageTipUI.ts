import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN } from '../../shell/layouts/colours.ts';
import { board, centred, dimmer, sheet } from './lobbyParts.ts';

/** A paragraph with its number. Paragraphs are placed below each other once their texts are known. */
const paragraph = <const N extends 0 | 1 | 2 | 3 | 4 | 5>(n: N) =>
  [
    { type: 'Label', props: { var: `item${n}`, x: 56, y: 76, width: 720, wordWrap: true, color: BROWN, fontSize: 20 } },
    { type: 'Label', props: { var: `title${n}`, x: 56, y: 73, text: `${n + 1}.`, bold: true, color: '#7a3f10', fontSize: 23, visible: false } },
  ] as const;

/** The age rating, and the rules for minors. */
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
        ...paragraph(0),
        ...paragraph(1),
        ...paragraph(2),
        ...paragraph(3),
        ...paragraph(4),
        ...paragraph(5),
        { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -30, top: -30 } },
      ],
    },
  ],
});
