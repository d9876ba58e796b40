/** Whether there is a real keyboard. Devices with a mouse are assumed to have one. */
export function hasKeyboard(): boolean {
  return window.matchMedia('(hover: hover) and (pointer: fine)').matches;
}

export function vibrate(ms: number): void {
  navigator.vibrate?.(ms);
}
