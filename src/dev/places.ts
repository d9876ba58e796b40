type Places = Record<string, () => Promise<unknown> | void>;

const files = import.meta.glob<{ places: Places }>('./places/*.ts', { eager: true });

/** Functions that open a place of the game, by name. Each file in `places/` adds its own. */
export const places: Places = Object.assign({}, ...Object.values(files).map(file => file.places));
