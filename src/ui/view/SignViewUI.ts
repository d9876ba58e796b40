import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import '../ani/sign_in_floor_aniUI.ts'; // registers the parts that this layout names
import { inTheMiddle } from '../item/lobbyParts.ts';
import '../item/signItemUI.ts';

const DAY_PITCH = 141;

const day = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) => ({ type: 'View', props: { var: `d${n}`, runtime: 'ui.item.signItemUI', x: 21 + (n - 1) * DAY_PITCH, y: 194, scaleX: 0.9, scaleY: 0.9 } }) as const;

/** The daily sign-in with seven gifts. */
export const SignViewUI = defineLayout(UIBaseView, 'ui.view.SignViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/SignView' },
  child: [
    { type: 'Image', props: { skin: 'gameiii/black.png', width: 3000, height: 750, centerX: 0, alpha: 0.8, mouseEnabled: true } },
    {
      type: 'Box',
      props: { var: 'contentView', ...inTheMiddle },
      child: [
        { type: 'Image', props: { var: 'bg', skin: 'commercializeIV/sign_in_bg.png', width: 1800, height: 750, centerX: 0 } },
        day(1),
        day(2),
        day(3),
        day(4),
        day(5),
        day(6),
        {
          type: 'Box',
          props: { var: 'd7', width: 402, height: 531, x: 1094, y: 402, ...middle, scaleX: 0.92, scaleY: 0.92 },
          child: [
            { type: 'View', props: { var: 'd7bg', runtime: 'ui.ani.sign_in_floor_aniUI', x: 5, y: 7, scaleX: 1.1, scaleY: 1.1 } },
            { type: 'SkeletonPlayer', props: { url: 'skinIconiii/rs_1015_1.sk' } },
            { type: 'Box', props: { var: 'd7_icon' } },
          ],
        },
        { type: 'Image', props: { var: 'back_btn', skin: 'commercializeIV/notice_close.png', x: 1262, y: 66 } },
      ],
    },
  ],
});
