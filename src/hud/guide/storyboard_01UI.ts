import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'ui.ani.storyboard_01UI': InstanceType<typeof storyboard_01UI>;
  }
}

const line = <const Name extends string>(name: Name, y: number) => ({ type: 'Image', props: { var: name, skin: `cg/${name}.png`, y, ...middle, alpha: 0.9 } }) as const;
/** Lines fade in one after another, and fade out together. */
const fade = (from: number) => glide([0, 0], [from, 0], [from + 20, 1], [90, 1], [110, 0]);

/** The three lines of the story before the tutorial. */
export const storyboard_01UI = defineLayout(View, 'ui.ani.storyboard_01UI', {
  type: 'View',
  props: { width: 496, height: 140 },
  child: [{ type: 'Box', props: { var: 'lines', width: 496, height: 140 }, child: [line('font_01', -100), line('font_02', 0), line('font_03', 100)] }],
  animations: [
    {
      name: 'ani1',
      frameRate: 20,
      action: 0,
      nodes: [
        { target: 'lines', keyframes: { visible: hold([0, false], [1, true]) } },
        { target: 'font_01', keyframes: { alpha: fade(0) } },
        { target: 'font_02', keyframes: { alpha: fade(25) } },
        { target: 'font_03', keyframes: { alpha: fade(50) } },
      ],
    },
  ],
});
