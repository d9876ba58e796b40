import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { backdrop, wholeWidth } from '../item/lobbyParts.ts';

const tab = <const B extends string, const P extends string, const R extends string, const Skin extends string>(x: number, box: B, picture: P, red: R, skin: Skin) =>
  ({
    type: 'Box',
    props: { var: box, x, width: 150, height: 64, mouseEnabled: true },
    child: [
      { type: 'Image', props: { var: picture, skin } },
      { type: 'Image', props: { var: red, name: 'red', skin: 'commercializeiii/sign_in_red.png', x: 128, y: -8, visible: false } },
    ],
  }) as const;

/** The study, with the daily tasks. */
export const TaskMgrViewUI = defineLayout(UIBaseView, 'ui.view.TaskMgrViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/TaskMgrView' },
  child: [
    backdrop('commercializeIV/task_bg.jpg'),
    {
      type: 'Box',
      props: { var: 'contentView', ...wholeWidth },
      child: [
        { type: 'TaskList', props: { var: 'dailyList', runtime: 'script/item/TaskList', centerX: 0 } },
        { type: 'CurrencyItem', props: { runtime: 'script/item/CurrencyItem', right: 0, y: 0 } },
        {
          type: 'Box',
          props: { var: 'newbtnbox', width: 490, height: 64, centerX: 0, y: 678 },
          child: [
            tab(0, 'box_daliyTask', 'btn_daliyTask', 'dailyRed', 'commercializeIV/task_tab_daily_1.png'),
            tab(170, 'box_moneyTask', 'btn_moneyTask', 'moneyRed', 'commercializeIV/task_tab_bounty_2.png'),
            tab(340, 'box_achievementTask', 'btn_achievementTask', 'achievementRed', 'commercializeIV/task_tab_career_2.png'),
          ],
        },
        { type: 'Image', props: { var: 'btn_close', skin: 'commercializeIV/task_head.png', left: 30, y: 12 } },
      ],
    },
  ],
});
