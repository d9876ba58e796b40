import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { glide, hold } from '../../shell/layouts/keyframes.ts';

const PICTURES = 30;
const LAST = 60;
/** These two pictures stay one frame longer, so that the sequence ends together with the animation. */
const SLOW = [27, 28];

/** The flame's sequence of pictures, two frames each, starting with any of them. */
function flame(first: number) {
  const keys: [number, string][] = [];
  for (let frame = 0, picture = first; frame <= LAST; picture = (picture + 1) % PICTURES) {
    keys.push([frame, `game/crystal_gd_${String(picture).padStart(2, '0')}.png`]);
    frame += SLOW.includes(picture) ? 3 : 2;
  }
  return hold(...keys);
}

const layer = <const Name extends string>(name: Name, skin: string) => ({ type: 'Image', props: { name, skin, width: 1334, height: 750, blendMode: 'lighter' } }) as const;

/** The crystal on the home screen. Its light pulses, and layers of flames that start with different pictures hide the repetition. */
export const main_bg2_efUI = defineLayout(View, 'ui.ani.main_bg2_efUI', {
  type: 'View',
  props: { width: 1334, height: 750 },
  child: [
    { type: 'Image', props: { skin: 'game/home_main_01.jpg', width: 1334, height: 750 } },
    { type: 'Image', props: { name: 'bright', skin: 'game/home_main_02.jpg', width: 1334, height: 750 } },
    layer('glow', 'game/crystal_glow.png'),
    layer('flame1', 'game/crystal_gd_00.png'),
    layer('flame2', 'game/crystal_gd_15.png'),
  ],
  animations: [
    {
      name: 'ani1',
      frameRate: 20,
      action: 2,
      nodes: [
        { target: 'bright', keyframes: { alpha: glide([0, 0], [30, 1], [LAST, 0]) } },
        { target: 'glow', keyframes: { alpha: glide([0, 0], [30, 1], [LAST, 0]) } },
        { target: 'flame1', keyframes: { skin: flame(0), alpha: glide([0, 0], [30, 1], [LAST, 0]) } },
        { target: 'flame2', keyframes: { skin: flame(15), alpha: glide([0, 1], [30, 0], [LAST, 1]) } },
      ],
    },
  ],
});
