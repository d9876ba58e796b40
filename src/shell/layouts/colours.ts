/** The colours of texts. `INK` is that of the outlines around light texts. */
export const INK = '#0b0c14';
export const BONE = '#f4e8c8';
export const GOLD = '#ffd977';
export const BROWN = '#4a2812';
