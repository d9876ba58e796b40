import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { dimmer } from '../item/lobbyParts.ts';

/** The popup that hands out rewards. */
export const GetRewardViewUI = defineLayout(UIBaseView, 'ui.view.GetRewardViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/GetRewardView' },
  child: [
    dimmer(0.85),
    {
      type: 'Box',
      props: { var: 'contentView', width: 1334, height: 750, ...middle, centerX: 0, centerY: -22 },
      child: [
        {
          type: 'Box',
          props: { var: 'display', width: 1334, height: 750, centerX: 0, centerY: 0 },
          child: [
            { type: 'Image', props: { skin: 'commercializeiii/reward_band.png', width: 1334, height: 330, y: 209 } },
            { type: 'Box', props: { var: 'img_reward', width: 429, height: 236, y: 240, centerX: 0 } },
          ],
        },
        { type: 'Image', props: { var: 'heading', skin: 'commercializeiii/reward_heading.png', y: 89, centerX: 0 } },
        { type: 'Image', props: { var: 'sure_btn', skin: 'commercializeiii/reward_sure.png', bottom: 98, centerX: 0, visible: false } },
      ],
    },
    // Blocks all taps while the rewards are appearing.
    { type: 'Box', props: { var: 'touchBox', width: 3000, height: 750, centerX: 0, mouseEnabled: true } },
  ],
});
