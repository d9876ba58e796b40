import { INK } from '../../shell/layouts/colours.ts';
import { middle } from '../../shell/layouts/middle.ts';

const arrow = { type: 'Image', skin: 'game/guide_arrow_2.png', width: 132, sizeGrid: '0,3,0,46', rotation: 225, ...middle } as const;

/** An arrow that points down to the right. Animations move it by its name. */
const slanted = <const Name extends string>(name: Name, x: number, scale = 1) => {
  const { type, ...look } = arrow;
  return { type, props: { var: name, ...look, x, y: 71, scaleX: scale, scaleY: scale } } as const;
};

/** One of the four arrows around the joystick, which point outwards. */
const outward = <const Name extends string>(name: Name, x: number, y: number, rotation: number) =>
  ({ type: 'Image', props: { var: name, skin: 'game/guide_arrow_2.png', x, y, rotation, sizeGrid: '0,3,0,45', ...middle } }) as const;

const finger = <const Name extends string>(name: Name, x: number, y: number) => ({ type: 'View', props: { var: name, runtime: 'ui.ani.ShouZhi_aniUI', x, y } }) as const;

/** Explains how to turn the view. */
export const lookHint = {
  type: 'Box',
  props: { var: 'guide_txt1', width: 475, height: 105, centerX: 0, y: 321.5, visible: false, mouseThrough: true },
  child: [
    { type: 'Image', props: { skin: 'game/guide_arrow.png', y: 17, width: 475, height: 71, sizeGrid: '0,63,0,61' } },
    { type: 'Image', props: { var: 'swipe', skin: 'game/ShouZhi.png', x: 222, y: 45 } },
    { type: 'Image', props: { skin: 'gameiii/guide_wenan_1.png', x: 70, y: -44 } },
  ],
} as const;

/** Explains how to walk. */
export const moveHint = {
  type: 'Box',
  props: { var: 'guide_txt2', width: 260, height: 260, left: 65, bottom: 65, visible: false, mouseThrough: true },
  child: [
    outward('toLeft', 5, 130, 0),
    outward('toRight', 252, 130, 180),
    outward('toTop', 130, -5, 90),
    outward('toBottom', 130, 260, -90),
    { type: 'Image', props: { skin: 'gameiii/guide_wenan_2.png', x: -3.5, y: -86 } },
  ],
} as const;

/** Points at the buttons on the right. No step of the tutorial uses this hint or `installHint`. */
export const openHint = {
  type: 'Box',
  props: { var: 'guide_txt4', width: 291, height: 277, right: 56, y: 372, visible: false, mouseThrough: true },
  child: [slanted('arrow4', 70), { type: 'Image', props: { skin: 'gameiii/guide_wenan_7.png', x: -225, y: 168 } }, finger('cAni2', 191, 216)],
} as const;
export const installHint = {
  type: 'Box',
  props: { var: 'guide_txt6', width: 291, height: 277, right: 56, y: 374, visible: false, mouseThrough: true },
  child: [slanted('arrow6', 70), { type: 'Image', props: { skin: 'gameiii/guide_wenan_8.png', x: -224, y: -44 } }, finger('cAni4', 191, 215)],
} as const;

/** Points at the button that appears at a hide point. */
export const arrowHint = {
  type: 'Box',
  props: { var: 'guide_txt9', width: 291, height: 277, right: 17, y: 400, visible: false, mouseThrough: true },
  child: [slanted('arrow9', 46, 0.7), finger('cAni9', 165, 215)],
} as const;

/** Points at an item or a skill that the player should try. */
export const useHint = <const Box extends string, const Finger extends string, const Arrow extends string, const Text extends string>(
  names: { box: Box; finger: Finger; arrow: Arrow; text: Text },
  place: { right: number; y: number },
  text: string,
) =>
  ({
    type: 'Box',
    props: { var: names.box, width: 291, height: 277, ...place, visible: false, mouseThrough: true },
    child: [
      slanted(names.arrow, 70),
      finger(names.finger, 191, 215),
      { type: 'Image', props: { skin: 'game/game_frame.png', x: -10, y: -16, width: 570, height: 76, ...middle } },
      { type: 'Label', props: { var: names.text, text, x: -10, y: -16, fontSize: 30, color: '#ffffff', stroke: 2, strokeColor: INK, ...middle } },
    ],
  }) as const;

/** A text that tells the player where to go or what to wait for. */
export const goalHint = <const Name extends string>(name: Name, text: string) =>
  ({
    type: 'Box',
    props: { var: name, width: 582, height: 94, centerX: 0, y: 201, anchorX: 0.5, anchorY: 1, visible: false, mouseThrough: true },
    child: [
      { type: 'Image', props: { skin: 'game/game_frame.png' } },
      { type: 'Label', props: { text, centerX: 0, centerY: 0, fontSize: 32, color: '#eeeed9', stroke: 1, strokeColor: '#000000' } },
    ],
  }) as const;
