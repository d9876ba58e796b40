import settings from '../../package.json' with { type: 'json' };

/** The oldest browsers that can play, as Vite writes their names. The lint checks the code against the same list. */
export const target = settings.browserslist.map(each => each.replace('ios_saf', 'ios').replace(' ', ''));

/** Old browsers lack class fields. Assigning them in the constructor is much faster than defining them as properties. */
export const transform = { assumptions: { setPublicClassFields: true } };

/**
 * Turns off warnings about syntax that old browsers don't know. The lists of screens and widgets export paths, which is
 * such syntax, but in the bundle these become the keys of an object.
 */
export const checks = { toleratedTransform: false };
