import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { backdrop, centred, dimmer } from '../item/lobbyParts.ts';

/** The rewards of a match. */
export const RankGetRewardViewUI = defineLayout(UIBaseView, 'ui.view.RankGetRewardViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/RankGetRewardView' },
  child: [
    backdrop('commercializeiii/obtain_bg.jpg'),
    dimmer(0.45),
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, ...centred },
      child: [
        {
          type: 'Box',
          props: { var: 'display', width: 1334, height: 750, centerX: 0, centerY: 0 },
          child: [
            { type: 'Image', props: { skin: 'commercializeiii/reward_band.png', width: 1334, height: 330, y: 222 } },
            { type: 'Box', props: { var: 'img_reward', width: 429, height: 236, x: 452.5, y: 258 } },
          ],
        },
        { type: 'Image', props: { var: 'heading', skin: 'commercializeiii/obtain_head.png', y: 62, centerX: 0 } },
        { type: 'Image', props: { var: 'sure_btn', skin: 'commercializeiii/obtain_button_2.png', bottom: 90, centerX: -150, visible: false } },
        { type: 'Image', props: { var: 'double_btn', skin: 'commercializeiii/obtain_button_4.png', bottom: 90, centerX: 150, visible: false } },
      ],
    },
  ],
});
