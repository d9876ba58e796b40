import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';

/** The highlighted area of one step, placed from the right edge, with a finger that taps in it. */
const step = <const Name extends string>(name: Name, [width, height]: readonly [number, number], right: number, y: number, [x, top]: readonly [number, number]) =>
  ({
    type: 'Box',
    props: { var: name, width, height, right, y, visible: false, mouseThrough: true },
    child: [{ type: 'Box', props: { name: 'finger', x, y: top, mouseThrough: true } }],
  }) as const;

/** Darkens everything except one area, and points at it with a finger. */
export const GuidePropViewUI = defineLayout(UIBaseView, 'ui.view.GuidePropViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/GuidePropView', mouseEnabled: true },
  child: [
    { type: 'Sprite', props: { var: 'box_mask', alpha: 0.4, mouseThrough: true } },
    {
      type: 'Box',
      props: { var: 'contentRoot', left: 0, right: 0, height: 750, centerY: 0, anchorY: 0.5, mouseThrough: true },
      child: [
        step('Step1', [390, 209], 17, 283, [279, 138]),
        step('Step2', [353, 114], 31, 487, [308, 78]),
        step('Step3', [274, 521], 413, 71, [240, 155]),
        { type: 'View', props: { var: 'stepAni', runtime: 'ui.ani.ShouZhi_aniUI', visible: false } },
      ],
    },
  ],
});
