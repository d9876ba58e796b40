type Places = Record<string, () => Promise<unknown> | void>;

const files = import.meta.glob<{ places: Places }>('./places/*.ts', { eager: true });

/** Places of the game by name, each with the way there. Every file in `places/` adds its own. */
export const places: Places = Object.assign({}, ...Object.values(files).map(file => file.places));
