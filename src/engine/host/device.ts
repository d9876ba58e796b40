/** A real keyboard is there: mice and keyboards come together. */
export function hasKeyboard(): boolean {
  return window.matchMedia('(hover: hover) and (pointer: fine)').matches;
}

export function vibrate(ms: number): void {
  navigator.vibrate?.(ms);
}
