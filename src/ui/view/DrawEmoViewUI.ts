import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { cross, dimmer, inTheMiddle, onBoard } from '../item/lobbyParts.ts';

/** The devil, who wants to take all prizes. */
export const DrawEmoViewUI = defineLayout(UIBaseView, 'ui.view.DrawEmoViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/DrawEmoView' },
  child: [
    dimmer(0.5),
    {
      type: 'Box',
      props: { var: 'contentView', ...inTheMiddle },
      child: [
        {
          type: 'Image',
          props: { skin: 'commercializeIV/demon_space.png', centerX: 0, centerY: 10 },
          child: [
            { type: 'Image', props: { skin: 'commercializeiii/devil_caption.png', y: -42, centerX: 0 } },
            { type: 'Image', props: { var: 'shine', skin: 'game/glow_red.png', ...middle, x: 380, y: 170, scaleX: 3.4, scaleY: 3, blendMode: 'lighter', alpha: 0.5 } },
            { type: 'Image', props: { var: 'devil', skin: 'commercializeiii/devil.png', anchorX: 0.5, anchorY: 1, x: 380, y: 292 } },
            { type: 'Label', props: { text: '   看视频可以打跑小恶魔并夺回你的奖励！！！', ...onBoard, y: 314, width: 680, centerX: 0, fontSize: 22, align: 'center' } },
            { type: 'Image', props: { var: 'killemo_btn', skin: 'commercializeIV/demon_drive_away.png', y: 362, centerX: 0 } },
            { type: 'Image', props: { var: 'killemo_Vediobtn', skin: 'commercializeIV/demon_stop_1.png', y: 362, centerX: 0 } },
            { type: 'Image', props: { var: 'back_btn', ...cross } },
          ],
        },
      ],
    },
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 30,
      action: 2,
      nodes: [
        {
          target: 'devil',
          keyframes: {
            y: glide([0, 292], [6, 266], [12, 292], [15, 292], [21, 272], [27, 292], [70, 292]),
            scaleX: glide([0, 1.06], [4, 0.97], [12, 1.05], [15, 1.05], [19, 0.97], [27, 1.05], [32, 1], [70, 1]),
            scaleY: glide([0, 0.93], [4, 1.05], [12, 0.94], [15, 0.94], [19, 1.04], [27, 0.94], [32, 1], [70, 1]),
            rotation: glide([0, 0], [6, -5], [12, 0], [21, 5], [27, 0], [44, 0], [50, -4], [58, 4], [66, 0], [70, 0]),
          },
        },
        { target: 'shine', keyframes: { alpha: glide([0, 0.5], [20, 0.8], [40, 0.45], [70, 0.5]) } },
      ],
    },
  ],
});
