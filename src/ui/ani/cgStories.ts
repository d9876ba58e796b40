import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';

type Point = readonly [x: number, y: number];

/** The timing of the captions, in frames: the start of the first one, the interval between two, and the length of each fade-in. */
interface Pace {
  first: number;
  step: number;
  fade: number;
  end: number;
}

interface Story {
  picture: string;
  /** The colour that the picture fades in from. */
  sheet: 'white' | 'black';
  /** The number of its captions' files. */
  words: number;
  places: readonly Point[];
  pace?: Pace;
}

const EVEN: Pace = { first: 60, step: 40, fade: 20, end: 270 };
const SLOW: Pace = { first: 60, step: 80, fade: 50, end: 320 };

const HIGH: readonly Point[] = [[32, -214], [32, -117], [32, -21], [32, 72], [32, 168]];
const LOW: readonly Point[] = [[32, -176], [35, -92], [41, -7], [32, 78], [28, 162]];

const captions = (words: number, places: readonly Point[]) => places.map(([x, y], i) => ({ type: 'Image', props: { name: `font_0${i + 1}`, skin: `cg/${words}-${i + 1}.png`, x, y, alpha: 0, ...middle } }) as const);

const appearing = (places: readonly Point[], { first, step, fade }: Pace) =>
  places.map((_, i) => ({ target: `font_0${i + 1}`, keyframes: { alpha: glide([first + i * step, 0], [first + i * step + fade, 1]) } }) as const);

/** A picture that slowly grows while its captions appear one after another. All positions are relative to the view's own origin. */
const story = ({ picture, sheet, words, places, pace = EVEN }: Story) =>
  ({
    type: 'View',
    props: { width: 1920, height: 960 },
    child: [
      { type: 'Image', props: { name: 'cg', skin: `cg/${picture}.jpg`, ...middle } },
      { type: 'Image', props: { name: 'sheet', skin: `game/${sheet}.png`, scaleX: 30, scaleY: 15, ...middle } },
      ...captions(words, places),
    ],
    animations: [
      {
        name: 'ani1',
        frameRate: 30,
        action: 0,
        nodes: [
          { target: 'cg', keyframes: { scaleX: glide([20, 1], [pace.end, 1.1]), scaleY: glide([20, 1], [pace.end, 1.1]) } },
          { target: 'sheet', keyframes: { alpha: glide([0, 1], [60, 0]) } },
          ...appearing(places, pace),
        ],
      },
    ],
  }) as const;

/** The hiders have escaped: fades in from white. */
export const cg01_aniUI = defineLayout(View, 'ui.ani.cg01_aniUI', story({ picture: 'cg1', sheet: 'white', words: 6, places: HIGH }));
/** The hunter has won: fades in from black. */
export const cg02_aniUI = defineLayout(View, 'ui.ani.cg02_aniUI', story({ picture: 'cg2', sheet: 'black', words: 4, places: LOW }));

// Not used by any match yet.
export const cg03_aniUI = defineLayout(View, 'ui.ani.cg03_aniUI', story({ picture: 'cg2', sheet: 'black', words: 3, places: [[0, -226], [0, -129], [8, -32], [0, 66], [0, 162]] }));
export const cg04_aniUI = defineLayout(View, 'ui.ani.cg04_aniUI', story({ picture: 'cg4', sheet: 'black', words: 4, places: LOW }));
export const cg05_aniUI = defineLayout(View, 'ui.ani.cg05_aniUI', story({ picture: 'cg5', sheet: 'black', words: 5, places: [[26.5, -174], [0, -75], [1, 12], [0, 100], [0, 191]] }));
export const cg06_aniUI = defineLayout(View, 'ui.ani.cg06_aniUI', story({ picture: 'cg6', sheet: 'white', words: 6, places: HIGH }));
export const cg07_aniUI = defineLayout(View, 'ui.ani.cg07_aniUI', story({ picture: 'cg1', sheet: 'white', words: 7, places: [[0, -120], [0, -19], [0, 76]], pace: SLOW }));

const PROLOGUE: readonly Point[] = [[0, -100], [0, 0], [0, 94]];

/** The prologue: only text, on black. */
export const cg00_aniUI = defineLayout(View, 'ui.ani.cg00_aniUI', {
  type: 'View',
  props: { width: 1334, height: 750, visible: false },
  child: [{ type: 'Box', props: { x: 667, y: 375 }, child: [{ type: 'Image', props: { name: 'sheet', skin: 'game/black.png', scaleX: 30, scaleY: 15, ...middle } }, ...captions(0, PROLOGUE)] }],
  animations: [{ name: 'ani1', frameRate: 30, action: 0, nodes: appearing(PROLOGUE, EVEN) }],
});
