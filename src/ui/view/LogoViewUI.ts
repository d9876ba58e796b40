import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';

export const LogoViewUI = defineLayout(UIBaseView, 'ui.view.LogoViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/LogoView' },
  child: [
    { type: 'Box', props: { left: 0, right: 0, height: 750, bgColor: '#000000' } },
    { type: 'Image', props: { var: 'logo', skin: 'loading/kaipin.png', width: 1800, height: 750, ...middle, scaleX: 0.6, scaleY: 0.6, centerX: 0, centerY: 0 } },
  ],
});
