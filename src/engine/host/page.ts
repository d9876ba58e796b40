/** What the game may ask of the page, and what it hands to the page. In Node there is none, and the answers are plain. */
const view = typeof window === 'undefined' ? undefined : window;

/** The page's global object: the host's `platform` comes in here, the game's published names go out. */
export const globals: Record<string, unknown> = (view ?? {}) as unknown as Record<string, unknown>;

const parameters = new URLSearchParams(view?.location.search ?? '');

/** A parameter of the page's address. */
export function query(name: string): string | null {
  return parameters.get(name);
}

/** Tells when the page is hidden and when it's seen again. */
export function onVisibility(tell: (isShown: boolean) => void): void {
  view?.document.addEventListener('visibilitychange', () => tell(view.document.visibilityState === 'visible'));
}

/** Gestures after which browsers let a page sound. */
const GESTURES = ['pointerup', 'touchend', 'keydown', 'click'] as const;

/** Tells of every tap and key. */
export function onGesture(tell: () => void): void {
  for (const gesture of GESTURES) view?.addEventListener(gesture, tell, { capture: true });
}

/** The page shows the splash before the game can draw; the logo screen takes its place. */
export function hideSplash(): void {
  view?.document.querySelector('#splash')?.remove();
}

/** The page itself says when the game waits for the line: its own pictures may be what is missing. */
export function showTrouble(isStuck: boolean): void {
  view?.document.querySelector('#offline')?.classList.toggle('shown', isStuck);
}

/** The graphics card is away, and the game can't say so itself. */
export function showDarkness(isDark: boolean): void {
  view?.document.querySelector('#dark')?.classList.toggle('shown', isDark);
}

let fontsAsked: Promise<unknown> | undefined;

/** Brings the rest of the fonts whose first letters the page shows, once. */
export function loadFonts(): Promise<unknown> {
  return (fontsAsked ??= Promise.allSettled([...(view?.document.fonts ?? [])].map(face => face.load())));
}
