/** The two popups that promise a reward for coming back by a short way: same plate, other words. */
export const rewardPopup = <const Header extends string, const Text extends string, const Script extends string>(header: Header, text: Text, runtime: Script) =>
  ({
    type: 'UIBaseView',
    props: { width: 1334, height: 750, runtime },
    child: [
      { type: 'Box', props: { width: 3000, height: 750, centerX: 0, bgColor: '#000000', alpha: 0.6, mouseEnabled: true } },
      {
        type: 'Image',
        props: { var: 'contentRoot', skin: 'commercializeIV/popup_floor.png', sizeGrid: '30,30,30,30', width: 868, height: 419, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 },
        child: [
          { type: 'Image', props: { skin: header, y: -26, centerX: 0 } },
          {
            type: 'Image',
            props: { var: 'box1', skin: 'commercializeIV/nickname_floor.png', sizeGrid: '24,24,24,24', width: 740, height: 310, centerX: 0, centerY: 10 },
            child: [{ type: 'Label', props: { text, width: 644, y: 28, centerX: 0, bold: true, fontSize: 20, color: '#4a2812', align: 'left', wordWrap: true } }],
          },
          { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -14, top: -14 } },
          { type: 'Box', props: { var: 'img_reward', width: 429, height: 236, centerX: 0, centerY: 14 } },
        ],
      },
    ],
  }) as const;
