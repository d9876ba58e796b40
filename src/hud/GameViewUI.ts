import { defineLayout } from '../engine/layout/Layout.ts';
import { UIBaseView } from '../shell/UIBaseView.ts';
import { middle } from '../shell/layouts/middle.ts';
import { btnBox } from './buttons/btnBox.ts';
import { labels, lines, showBox } from './developer/labelsUI.ts';
import './masks/masksUI.ts'; // registers the effects that this layout names
import { bossHeadIcon, imgTips, jewelBox } from './topBarUI.ts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
const band = { width: 1334, height: 324, bgColor: '#000000', visible: false } as const;

/** The bar behind a row of heads. It's long enough to reach the edge of the window, even if the row avoids a phone's notch. */
const headBar = { y: 26, width: 530, height: 56, zOrder: -1 } as const;

/** The HUD's screen. Later parts are drawn above earlier ones, so the mini-games cover the top bar, and the danger mask covers both. */
export const GameViewUI = defineLayout(UIBaseView, 'ui.view.GameViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, mouseThrough: true, runtime: 'script/GameView' },
  child: [
    {
      type: 'Box',
      props: { var: 'contentRoot', left: 0, right: 0, height: 750, centerY: 0, mouseThrough: true },
      child: [
        { type: 'View', props: { var: 'PerceiveView', runtime: 'script/item/PerceiveView', x: 486, y: 125 } },
        { type: 'View', props: { var: 'indicationView', runtime: 'script/item/indicationView', ...whole } },
        { type: 'View', props: { var: 'FallBossindicationView', runtime: 'script/item/FallBossindicationView', ...whole } },
        { type: 'View', props: { var: 'TipIconView', runtime: 'script/component/TipIconindicationView', ...whole } },
        { type: 'Box', props: { var: 'maskBox1', top: -323, ...band } },
        { type: 'Box', props: { var: 'maskBox2', bottom: -325, ...band } },
        { type: 'Box', props: { var: 'touchBox', left: -151, right: -151, top: -7, bottom: -7, mouseEnabled: true } },
        { type: 'View', props: { var: 'gameStartNumAni', runtime: 'ui.ani.game_startUI', centerX: 0, y: 200, visible: false } },
        { type: 'Rocker', props: { var: 'rocker', runtime: 'script/component/Rocker', left: 65, bottom: 65, visible: false } },
        { type: 'View', props: { var: 'msgbox', runtime: 'script/component/GameMsgBox', left: 0, y: 260 } },
        {
          type: 'View',
          props: { var: 'headIconContainer', runtime: 'script/component/CircleHeadIconContainer', left: 40, top: 1, zOrder: 2, visible: false },
          child: [{ type: 'Image', props: { var: 'headbg1', skin: 'gameiii/game_tips_floor_2.png', x: -100, ...headBar } }],
        },
        {
          type: 'View',
          props: { var: 'headIconContainerCatcher', runtime: 'script/component/CircleHeadIconContainerCatcher', right: 40, top: 0, zOrder: 2, visible: false },
          child: [{ type: 'Image', props: { var: 'headbg2', skin: 'gameiii/game_tips_floor_boss.png', x: 412, scaleX: -1, ...headBar } }],
        },
        btnBox,
        { type: 'View', props: { var: 'strugleView', runtime: 'script/component/StrugleView' } },
        { type: 'View', props: { var: 'box_fail', runtime: 'script/component/FailGameView', zOrder: 3 } },
        jewelBox,
        bossHeadIcon,
        { type: 'View', props: { var: 'propBox', runtime: 'script/component/PropBox', right: -6, bottom: -17 } },
        { type: 'View', props: { var: 'guideView', runtime: 'script/GuideView', left: 0, right: 0, height: 750, visible: false, mouseThrough: true } },
        { type: 'Image', props: { var: 'guide_p', skin: 'game/guide_light_spot.png', ...middle, visible: false } },
        imgTips,
        { type: 'View', props: { var: 'buffBox', runtime: 'script/component/BuffBox', centerX: -19, bottom: 561, visible: false } },
        { type: 'Sprite', props: { var: 'guideLine', visible: false } },
        { type: 'View', props: { var: 'mask_black', runtime: 'ui.ani.black_maskUI', centerX: 0, centerY: 0, zOrder: 5, visible: false } },
        ...lines,
        { type: 'View', props: { var: 'RoleindicationView', runtime: 'script/item/RoleindicationView', centerX: 0, centerY: -260 } },
        { type: 'View', props: { var: 'gamePuzzleView', runtime: 'script/component/GamePuzzles', zOrder: 3 } },
        { type: 'View', props: { var: 'bloodView', runtime: 'ui.ani.blood_maskUI', ...whole, zOrder: 4, visible: false } },
        ...labels,
        { type: 'View', props: { var: 'gameToolView', runtime: 'script/item/GameToolView', x: 447, y: 549, zOrder: 6 } },
        {
          type: 'Image',
          props: { var: 'btn_gua', skin: 'gameiii/game_prop_box_boss.png', x: 856, y: 673, width: 77, height: 77, zOrder: 6, visible: false },
          child: [{ type: 'Label', props: { text: '挂', fontSize: 40, color: '#ffffff', centerX: 0, centerY: 0 } }],
        },
      ],
    },
    showBox,
  ],
});
