/** Curves over a particle's life, for `sizeOverLife` and `alphaOverLife`. */
const curve = (count, value) => Array.from({ length: count }, (_, i) => round(value(i / (count - 1))));

export const round = (value, digits = 3) => Math.round(value * 10 ** digits) / 10 ** digits;

/** A curve from one value to another that changes fast at first and then more slowly. */
export const swell = (from = 0.15, to = 1) => curve(7, t => from + (to - from) * (1 - (1 - t) ** 3));
/** Starts at full strength and fades out. */
export const FADE = curve(6, t => (1 - t) ** 1.6);
/** A quick fade-in and a slow fade-out. */
export const BREATH = [0, 0.75, 1, 0.85, 0.6, 0.3, 0];
/** Fades in, stays at full strength, and fades out. */
export const STAY = [0, 1, 1, 1, 1, 1, 1, 1, 1, 0.6, 0];
export const SHRINK = [0.6, 1, 0.9, 0.7, 0.4, 0.1];
/** Flickers, for sparks. */
export const TWINKLE = [0, 1, 0.35, 0.9, 0.3, 0.8, 0];
