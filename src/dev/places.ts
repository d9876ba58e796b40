import { showWidgetsPage } from './widgets.ts';

/** Places of the game by name, each with the way there. A new screen or map adds its own. */
export const places: Record<string, () => Promise<void> | void> = {
  widgets: showWidgetsPage,
};
