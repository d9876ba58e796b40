import { defineLayout } from '../engine/layout/Layout.ts';
import { UIBaseView } from '../shell/UIBaseView.ts';

/** The screen that lies over a match. */
export const GameViewUI = defineLayout(UIBaseView, 'ui.view.GameViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, mouseThrough: true, runtime: 'script/GameView' },
  child: [
    {
      type: 'Box',
      props: { var: 'contentRoot', left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
      child: [
        { type: 'Box', props: { var: 'touchBox', left: -151, right: -151, top: -7, bottom: -7, mouseEnabled: true } },
        { type: 'Rocker', props: { var: 'rocker', runtime: 'script/component/Rocker', left: 65, bottom: 65, visible: false } },
        { type: 'Image', props: { var: 'btn_back', skin: 'gameiii/dream_close.png', left: 28, top: 24, mouseEnabled: true } },
      ],
    },
  ],
});
