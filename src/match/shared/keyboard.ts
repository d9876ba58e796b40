import { keyboard } from '../../engine/host/keyboard.ts';

/** Which way a key points, as the joystick would tell it. The first that is down counts. */
const WAYS: readonly (readonly [key: number, degrees: number])[] = [
  ['W'.charCodeAt(0), 180],
  ['S'.charCodeAt(0), 360],
  ['A'.charCodeAt(0), 270],
  ['D'.charCodeAt(0), 90],
];

/** The way that the player's keys point; nothing when none is down. */
export function keyboardWay(): number | undefined {
  return WAYS.find(([key]) => keyboard.hasKeyDown(key))?.[1];
}
