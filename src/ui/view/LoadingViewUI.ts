import { defineLayout } from '../../engine/layout/Layout.ts';
import { BONE, INK } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import type { closebetatestUI } from '../item/closebetatestUI.ts';
import '../item/closebetatestUI.ts'; // registers the notes that this layout names
import { centred } from '../item/lobbyParts.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.item.closebetatestUI': InstanceType<typeof closebetatestUI>;
  }
}

const legalLine = <const Name extends string>(name: Name, y: number) => ({ type: 'Label', props: { var: name, y, centerX: 0, fontSize: 14, color: '#aab6cc', stroke: 2, strokeColor: INK } }) as const;

export const LoadingViewUI = defineLayout(UIBaseView, 'ui.view.LoadingViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/LoadingView' },
  child: [
    { type: 'Image', props: { var: 'bg', skin: 'loading/logo_purple_bg.jpg', width: 1800, height: 750, centerX: 0 } },
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, ...centred },
      child: [
        { type: 'Image', props: { var: 'title', skin: 'loading/logo_logo.png', x: 247, y: 74, scaleX: 0.9, scaleY: 0.9 } },
        {
          type: 'Box',
          props: { var: 'box_progress', width: 1156, height: 147, y: 603, centerX: 0 },
          child: [
            { type: 'Image', props: { skin: 'loading/logo_jindu_2.png', width: 1050, height: 4, centerX: 0, centerY: -26 } },
            {
              type: 'Box',
              props: { var: 'img_proFull', width: 1181, height: 4, centerX: 0, centerY: -26 },
              child: [{ type: 'Image', props: { var: 'proImg', skin: 'loading/logo_jindu_1.png', sizeGrid: '0,308,0,155', width: 1181, height: 142, centerY: 0 } }],
            },
            { type: 'Label', props: { text: '游戏加载中,请稍后', fontSize: 16, color: BONE, stroke: 2, strokeColor: INK, centerX: 0, centerY: -56 } },
          ],
        },
        { type: 'Image', props: { var: 'btn_enter', skin: 'loading/logo_button.png', y: 597, anchorY: 0.5, centerX: 0, visible: false } },
        { type: 'Image', props: { var: 'btn_ageTip', skin: 'loading/16+.png', width: 250, height: 319, scaleX: 0.25, scaleY: 0.25, x: 1190, top: 539 } },
        legalLine('legal0', 678),
        legalLine('legal1', 708),
      ],
    },
    { type: 'closebetatest', props: { var: 'closebetatest', runtime: 'ui.item.closebetatestUI', width: 1334, height: 750, centerX: 0, visible: false } },
  ],
  animations: [{ name: 'ani1', frameRate: 24, action: 0, nodes: [{ target: 'title', keyframes: { alpha: glide([0, 1], [13, 0]) } }] }],
});
