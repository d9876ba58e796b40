/** The browser's window. Undefined in Node, where the functions below return simple defaults. */
const view = typeof window === 'undefined' ? undefined : window;

/** The page's global object. The host defines `platform` there, and the game publishes its own names. */
export const globals: Record<string, unknown> = (view ?? {}) as unknown as Record<string, unknown>;

const parameters = new URLSearchParams(view?.location.search ?? '');

/** A parameter of the page's address. */
export function query(name: string): string | null {
  return parameters.get(name);
}

/** Calls back when the page is hidden or shown again. */
export function onVisibility(tell: (isShown: boolean) => void): void {
  view?.document.addEventListener('visibilitychange', () => tell(view.document.visibilityState === 'visible'));
}

/** Events after which browsers allow sound. */
const GESTURES = ['pointerup', 'touchend', 'keydown', 'click'] as const;

/** Calls back after every tap and key press. */
export function onGesture(tell: () => void): void {
  for (const gesture of GESTURES) view?.addEventListener(gesture, tell, { capture: true });
}

/** Removes the page's splash picture, which is visible until the logo screen replaces it. */
export function hideSplash(): void {
  view?.document.querySelector('#splash')?.remove();
}

/** Shows or hides the page's message about connection problems. It's part of the page because the game's own pictures may be missing. */
export function showConnectionTrouble(isStuck: boolean): void {
  view?.document.querySelector('#offline')?.classList.toggle('shown', isStuck);
}

/** Shows or hides the page's message that the graphics card isn't available. The game itself can't draw it then. */
export function showNoGraphics(isDark: boolean): void {
  view?.document.querySelector('#dark')?.classList.toggle('shown', isDark);
}

let fontsAsked: Promise<unknown> | undefined;

/** Loads all fonts that the page has declared. */
export function loadFonts(): Promise<unknown> {
  return (fontsAsked ??= Promise.allSettled([...(view?.document.fonts ?? [])].map(face => face.load())));
}
