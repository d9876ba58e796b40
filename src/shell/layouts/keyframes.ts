import type { KeyframeRecord } from '../../engine/layout/LayoutRecord.ts';

/** The values of a property at frames of an animation. It glides from one to the next. */
export function glide(...keys: readonly (readonly [frame: number, value: number])[]): KeyframeRecord[] {
  return keys.map(([index, value]) => ({ index, value, tween: true }));
}

/** As `glide`, but each value stays until the next frame that is named. */
export function hold(...keys: readonly (readonly [frame: number, value: unknown])[]): KeyframeRecord[] {
  return keys.map(([index, value]) => ({ index, value }));
}
