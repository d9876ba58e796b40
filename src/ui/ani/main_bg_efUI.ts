import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';

/** The window's brightness over the frames of its loop, like a candle that flickers in a draught. */
const FLICKER = [[0, 0.7], [9, 1], [16, 0.62], [22, 0.94], [40, 0.8], [52, 1], [57, 0.35], [61, 0.9], [64, 0.5], [70, 1], [94, 0.72], [108, 0.96], [120, 0.7]] as const;

const DOOR_FRAMES = 30;
/** The pictures of lights have half the size of the scene, so they're scaled up. */
const light = <const Name extends string>(name: Name, skin: string) => ({ type: 'Image', props: { name, skin, width: 1800, height: 750, blendMode: 'lighter' } }) as const;

const doorPictures = hold(...Array.from({ length: DOOR_FRAMES }, (_, i) => [i, `game/main_door_${String(i).padStart(2, '0')}.png`] as const));

/** The animated house on the title screen: a light moves behind the window, and another one pulses behind the door. */
export const main_bg_efUI = defineLayout(View, 'ui.ani.main_bg_efUI', {
  type: 'View',
  props: { width: 1800, height: 750 },
  child: [
    { type: 'Image', props: { skin: 'loading/logo_purple_bg.jpg', width: 1800, height: 750 } },
    light('doorLight', 'game/main_doorglow_01.png'),
    light('door', 'game/main_door_00.png'),
    light('doorGlow', 'game/main_doorglow_02.png'),
    light('window', 'game/main_bg_chuanghuguang.jpg.png'),
  ],
  animations: [
    { name: 'ani1', frameRate: 30, action: 2, nodes: [{ target: 'window', keyframes: { alpha: glide(...FLICKER) } }] },
    {
      name: 'ani2',
      frameRate: 24,
      action: 2,
      nodes: [
        { target: 'door', keyframes: { skin: doorPictures } },
        { target: 'doorLight', keyframes: { alpha: glide([0, 0.5], [15, 1], [29, 0.5]) } },
        { target: 'doorGlow', keyframes: { alpha: glide([0, 0.9], [12, 0.4], [29, 0.9]) } },
      ],
    },
  ],
});
