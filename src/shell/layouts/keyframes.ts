import type { KeyframeRecord } from '../../engine/layout/LayoutRecord.ts';

/** Keyframes of a property. The value changes smoothly from one to the next. */
export function glide(...keys: readonly (readonly [frame: number, value: number])[]): KeyframeRecord[] {
  return keys.map(([index, value]) => ({ index, value, tween: true }));
}

/** Keyframes of a property. Each value stays until the next keyframe. */
export function hold(...keys: readonly (readonly [frame: number, value: unknown])[]): KeyframeRecord[] {
  return keys.map(([index, value]) => ({ index, value }));
}
