import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';

type Point = readonly [number, number];

const PLACES: Record<string, readonly Point[]> = {
  6: [-214, -117, -21, 72, 168].map(y => [32, y]),
  4: [[32, -176], [35, -92], [41, -7], [32, 78], [28, 162]],
};
const CAPTION = { first: 60, step: 40, fade: 20 };
const LAST = 270;

const middle = { anchorX: 0.5, anchorY: 0.5 } as const;

/** A picture that comes nearer while its words appear one after the other. Everything lies around the view's own point. */
const story = (picture: string, sheet: 'white' | 'black', words: 4 | 6) =>
  ({
    type: 'View',
    props: { width: 1920, height: 960 },
    child: [
      { type: 'Image', props: { name: 'cg', skin: picture, ...middle } },
      { type: 'Image', props: { name: 'sheet', skin: `game/${sheet}.png`, scaleX: 30, scaleY: 15, ...middle } },
      ...PLACES[words]!.map(([x, y], i) => ({ type: 'Image', props: { name: `font_0${i + 1}`, skin: `cg/${words}-${i + 1}.png`, x, y, alpha: 0, ...middle } })),
    ],
    animations: [
      {
        name: 'ani1',
        frameRate: 30,
        action: 0,
        nodes: [
          { target: 'cg', keyframes: { scaleX: glide([20, 1], [LAST, 1.1]), scaleY: glide([20, 1], [LAST, 1.1]) } },
          { target: 'sheet', keyframes: { alpha: glide([0, 1], [60, 0]) } },
          ...PLACES[words]!.map((_, i) => {
            const start = CAPTION.first + i * CAPTION.step;
            return { target: `font_0${i + 1}`, keyframes: { alpha: glide([start, 0], [start + CAPTION.fade, 1]) } };
          }),
        ],
      },
    ],
  }) as const;

/** Who hid has got away: out of the light. */
export const cg01_aniUI = defineLayout(View, 'ui.ani.cg01_aniUI', story('cg/cg1.jpg', 'white', 6));
/** The hunter has won: out of the dark. */
export const cg02_aniUI = defineLayout(View, 'ui.ani.cg02_aniUI', story('cg/cg2.jpg', 'black', 4));
