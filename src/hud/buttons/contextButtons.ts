import type { Constructor } from '../../engine/core/classes.ts';
import { defineLayout } from '../../engine/layout/Layout.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { ContextButton } from './ContextButton.ts';
import './DcBtn_efUI.ts';

/** Creates the class of a button for something nearby, with its picture, the picture's height, and the scale from which it grows. */
const buttonOf = (name: string, skin: string, height: number, from: number): Constructor<ContextButton> => {
  const growth = glide([0, from], [3, 1.1], [5, 1]);
  return defineLayout(ContextButton, `ui.item.${name}UI`, {
    type: 'View',
    props: { width: 128, height: 128, visible: false, mouseThrough: true },
    child: [
      { type: 'Box', props: { var: 'btn', width: 128, height: 128, x: 64, y: 64, ...middle, visible: false }, child: [{ type: 'Image', props: { var: 'sign', skin, width: 128, height } }] },
      { type: 'View', props: { var: 'shine_ani', runtime: 'ui.ani.DcBtn_efUI', x: 64, y: 64, scaleX: 0.4, scaleY: 0.4, visible: false } },
    ],
    animations: [{ name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'btn', keyframes: { scaleX: growth, scaleY: growth, alpha: glide([0, 0], [3, 1]) } }] }],
  });
};

/** Gets into a hide point. */
export const HideBtn = buttonOf('HideBtn', 'gameiii/game_hide_oneself.png', 130, 0);
/** Gets out of a hide point. */
export const ExHideBtn = buttonOf('ExHideBtn', 'gameiii/game_flee.png', 130, 0);
/** Starts to fill a crystal. */
export const InstallBtn = buttonOf('InstallBtn', 'gameiii/game_cracking.png', 128, 1);
export const PickBtn = buttonOf('PickBtn', 'gameiii/game_pickup.png', 130, 0);
/** Helps a fallen teammate up. */
export const TreatBtn = buttonOf('TreatBtn', 'gameiii/game_rescue.png', 128, 0);
