import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';

/** How bright the window is at frames of its loop: a candle that draughts play with. */
const FLICKER = [[0, 0.7], [9, 1], [16, 0.62], [22, 0.94], [40, 0.8], [52, 1], [57, 0.35], [61, 0.9], [64, 0.5], [70, 1], [94, 0.72], [108, 0.96], [120, 0.7]] as const;

const DOOR_FRAMES = 30;
/** Lights are painted at half the size of the scene that they lie on. */
const light = (skin: string, compId: number) => ({ type: 'Image', props: { skin, width: 1800, height: 750, blendMode: 'lighter' }, compId }) as const;

const doorPictures = hold(...Array.from({ length: DOOR_FRAMES }, (_, i) => [i, `game/main_door_${String(i).padStart(2, '0')}.png`] as const));

/** The house on the title: somebody moves a light behind the window, something breathes behind the door. */
export const main_bg_efUI = defineLayout(View, 'ui.ani.main_bg_efUI', {
  type: 'View',
  props: { width: 1800, height: 750 },
  compId: 1,
  child: [
    { type: 'Image', props: { skin: 'loading/logo_purple_bg.jpg', width: 1800, height: 750 }, compId: 2 },
    light('game/main_doorglow_01.png', 3),
    light('game/main_door_00.png', 4),
    light('game/main_doorglow_02.png', 5),
    light('game/main_bg_chuanghuguang.jpg.png', 6),
  ],
  animations: [
    { name: 'ani1', id: 1, frameRate: 30, action: 2, nodes: [{ target: 6, keyframes: { alpha: glide(...FLICKER) } }] },
    {
      name: 'ani2',
      id: 2,
      frameRate: 24,
      action: 2,
      nodes: [
        { target: 4, keyframes: { skin: doorPictures } },
        { target: 3, keyframes: { alpha: glide([0, 0.5], [15, 1], [29, 0.5]) } },
        { target: 5, keyframes: { alpha: glide([0, 0.9], [12, 0.4], [29, 0.9]) } },
      ],
    },
  ],
});
