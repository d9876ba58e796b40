import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from './keyframes.ts';
import { middle } from './middle.ts';

const FRAMES = 15;

type Point = readonly [number, number];

/** A black band that moves across the screen, with two brush strokes as its ragged edge. */
function wipe(band: { at: Point; rotation: number; from: number; to: number }) {
  const run = <const Name extends string>(target: Name, from: Point, to: Point) => ({
    target,
    keyframes: {
      x: glide([0, from[0]], [FRAMES, to[0]]),
      y: glide([0, from[1]], [FRAMES, to[1]]),
      // The strokes flip again and again, so that the edge flickers.
      scaleX: hold(...Array.from({ length: 10 }, (_, i) => [Math.ceil(i * 1.6), i % 2 ? -1 : 1] as const)),
    },
  });
  return {
    type: 'View',
    props: { width: 1334, height: 750 },
    child: [
      { type: 'Image', props: { var: 'heidi', skin: 'game/black.png', x: band.at[0], y: band.at[1], width: 128, height: 128, anchorX: 0, anchorY: 0.5, rotation: band.rotation, scaleX: band.from, scaleY: 15 } },
      { type: 'Image', props: { var: 'bc1', skin: 'game/BlackCut.png', x: -138, y: -53, ...middle, rotation: 127 } },
      { type: 'Image', props: { var: 'bc2', skin: 'game/BlackCut.png', x: -350, y: 301, ...middle, rotation: 127, scaleY: -1 } },
    ],
    animations: [
      {
        name: 'ani1',
        frameRate: 30,
        action: 1,
        nodes: [
          { target: 'heidi', keyframes: { scaleX: glide([0, band.from], [FRAMES, band.to]) } },
          run('bc1', [-138, -53], [1922, 487]),
          run('bc2', [-350, 301], [1576, 996]),
        ],
      },
    ],
  } as const;
}

/** Covers the screen from the top left. */
export const CutToA_aniUI = defineLayout(View, 'ui.ani.CutToA_aniUI', wipe({ at: [-340, -186], rotation: 37, from: 0, to: 15 }));
/** Uncovers the screen again. */
export const CutToB_aniUI = defineLayout(View, 'ui.ani.CutToB_aniUI', wipe({ at: [1674, 776], rotation: -147, from: 15, to: 0 }));
