import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { backButton, choiceBackdrop, entranceMask, loadingRing, namePlate, shadeAtTheLeft, shadow, skillBox, tipHop, trialClock, tryButton, turningArea } from '../item/choiceParts.ts';

/** The choice of a hunter. */
export const SelMonsterViewUI = defineLayout(UIBaseView, 'ui.view.SelMonsterViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/SelMonsterView' },
  child: [
    choiceBackdrop,
    shadeAtTheLeft,
    {
      type: 'Box',
      props: { var: 'contentRoot', left: 0, right: 0, height: 750, centerY: 0, anchorY: 0.5 },
      child: [
        turningArea,
        shadow('shadow'),
        shadow('summonShadow'),
        namePlate(-214),
        loadingRing,
        tryButton(200),
        trialClock(200),
        {
          type: 'Box',
          props: { var: 'letfBox', width: 333, height: 750, left: 0, mouseThrough: true },
          child: [{ type: 'Panel', props: { var: 'headIconPanel', x: 12, y: 99, width: 314, height: 616, vScrollBarSkin: '' } }, backButton],
        },
        { type: 'Box', props: { var: 'box_start', width: 281, height: 100, right: 0, y: 638, mouseThrough: true }, child: [{ type: 'Image', props: { var: 'start_btn', skin: 'gameiii/dream_button.png' } }] },
        entranceMask,
        { type: 'Box', props: { var: 'rightBox', width: 405, height: 583, right: 31, y: 62, mouseThrough: true }, child: [skillBox] },
      ],
    },
  ],
  animations: [tipHop],
});
