import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import type { cg01_aniUI, cg02_aniUI } from '../ani/cgStories.ts';
import '../ani/cgStories.ts'; // registers the animations that this layout names

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.cg01_aniUI': InstanceType<typeof cg01_aniUI>;
    'ui.ani.cg02_aniUI': InstanceType<typeof cg02_aniUI>;
  }
}

/** The story after a match. */
export const CGViewUI = defineLayout(UIBaseView, 'ui.view.CGViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/CGView' },
  child: [
    { type: 'Box', props: { width: 3000, height: 750, centerX: 0, bgColor: '#000000', mouseEnabled: true } },
    {
      type: 'Box',
      props: { var: 'contentRoot', width: 1334, height: 750, centerX: 0, centerY: 0 },
      child: [
        { type: 'Story', props: { var: 'cg1', runtime: 'ui.ani.cg01_aniUI', x: 667, y: 375, visible: false } },
        { type: 'Story', props: { var: 'cg2', runtime: 'ui.ani.cg02_aniUI', x: 667, y: 375, visible: false } },
      ],
    },
    { type: 'Image', props: { var: 'backBtn', skin: 'game/continue_the_game_1.png', right: 104, bottom: 57, ...middle } },
  ],
});
