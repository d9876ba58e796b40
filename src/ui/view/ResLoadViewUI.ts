import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { centred, onBoard, wholePicture } from '../item/lobbyParts.ts';

/** Shows the chosen map while it loads. */
export const ResLoadViewUI = defineLayout(UIBaseView, 'ui.view.ResLoadViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/ResLoadView' },
  child: [
    { type: 'Box', props: { var: 'bg', width: 3000, height: 750, centerX: 0, bgColor: '#000000', mouseEnabled: true } },
    { type: 'Image', props: { skin: 'gameiii/loading_bg.jpg', ...wholePicture } },
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, ...centred },
      child: [
        { type: 'Image', props: { var: 'bgImg', skin: 'gameiii/loading_4.png', width: 976, height: 491, y: 82, centerX: 0 } },
        { type: 'Label', props: { var: 'tipText', width: 1005, y: 622, centerX: 0, fontSize: 18, ...onBoard, align: 'center' } },
        { type: 'Image', props: { var: 'img_proFloor', skin: 'gameiii/loading_1.png', x: 165, y: 670 } },
        {
          type: 'Image',
          props: { var: 'img_proFull', skin: 'gameiii/loading_3.png', x: 165, y: 670 },
          child: [{ type: 'Box', props: { var: 'proImg', width: 2, height: 17, bgColor: '#ffffff', renderType: 'mask' } }],
        },
        { type: 'Image', props: { skin: 'gameiii/loading_5.png', x: 122, y: 650 } },
      ],
    },
  ],
});
