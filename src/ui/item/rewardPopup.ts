import { BROWN } from '../../shell/layouts/colours.ts';
import { board, centred, dimmer, sheet } from './lobbyParts.ts';

/** The layout of the two popups that promise a reward for opening the game through a shortcut. Only their texts differ. */
export const rewardPopup = <const Header extends string, const Text extends string, const Script extends string>(header: Header, text: Text, runtime: Script) =>
  ({
    type: 'UIBaseView',
    props: { width: 1334, height: 750, runtime },
    child: [
      dimmer(0.6),
      {
        type: 'Image',
        props: { var: 'contentRoot', ...board(868, 419), ...centred },
        child: [
          { type: 'Image', props: { skin: header, y: -26, centerX: 0 } },
          {
            type: 'Image',
            props: { var: 'box1', ...sheet(740, 310), centerX: 0, centerY: 10 },
            child: [{ type: 'Label', props: { text, width: 644, y: 28, centerX: 0, bold: true, fontSize: 20, color: BROWN, align: 'left', wordWrap: true } }],
          },
          { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -14, top: -14 } },
          { type: 'Box', props: { var: 'img_reward', width: 429, height: 236, centerX: 0, centerY: 14 } },
        ],
      },
    ],
  }) as const;
