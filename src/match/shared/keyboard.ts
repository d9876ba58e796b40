import { keyboard } from '../../engine/host/keyboard.ts';

/** The direction of each movement key, in the joystick's degrees. If several are pressed, the first one counts. */
const WAYS: readonly (readonly [key: number, degrees: number])[] = [
  ['W'.charCodeAt(0), 180],
  ['S'.charCodeAt(0), 360],
  ['A'.charCodeAt(0), 270],
  ['D'.charCodeAt(0), 90],
];

/** The direction of the pressed movement keys. Undefined if none is pressed. */
export function keyboardWay(): number | undefined {
  return WAYS.find(([key]) => keyboard.hasKeyDown(key))?.[1];
}
