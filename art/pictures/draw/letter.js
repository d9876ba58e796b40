import { COLOUR, FONT } from './materials.js';

/** Text on buttons. The colour "dark" is for bright metal and paper. */
export const letter = (t, x, y, size, c, o = {}) => {
  const s = { text: t, x, y, size, font: FONT.serif, weight: 900, gap: size * 0.08, ...o };
  return c === 'dark'
    ? [
        { shape: { ...s, y: y + 1.3 }, fill: '#ffeec0', a: 0.6 },
        { shape: { ...s, bold: size * 0.035 }, fill: '#3b1507' },
      ]
    : [{ shape: s, ink: o.ink ?? Math.max(1.8, size * 0.09), rough: 0.12, heavy: 0.4, fill: c || COLOUR.bone }];
};
