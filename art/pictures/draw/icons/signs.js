// Icons for the twelve star signs: a golden symbol in front of its constellation.
import { COLOUR } from '../materials.js';
import { circle, star } from '../paths.js';
import { part, pull } from './parts.js';

const GLYPHS = {
  aries: ['M50 84V42C50 14 22 8 18 26C16 38 28 44 34 36', 'M50 84V42C50 14 78 8 82 26C84 38 72 44 66 36'],
  taurus: ['M22 12C28 34 40 38 50 38C60 38 72 34 78 12', 'M50 38A24 24 0 1 0 50.1 38'],
  gemini: ['M20 14C36 26 64 26 80 14', 'M20 86C36 74 64 74 80 86', 'M38 22V78', 'M62 22V78'],
  cancer: ['M84 32C62 16 34 16 22 34', 'M34 33A10 10 0 1 0 34 33.1', 'M16 68C38 84 66 84 78 66', 'M66 67A10 10 0 1 0 66 67.1'],
  leo: ['M38 60A12 12 0 1 0 26 72C38 72 40 60 34 44C26 20 48 10 60 20C76 34 54 60 58 78C60 88 74 88 80 78'],
  virgo: ['M14 20C22 20 24 26 24 36V76', 'M24 32C28 18 42 18 42 34V76', 'M42 32C46 18 60 18 60 34V70C60 82 68 88 80 86', 'M60 44C72 32 86 42 76 58C70 70 58 78 46 86'],
  libra: ['M14 84H86', 'M14 66H40C22 50 28 22 50 22C72 22 78 50 60 66H86'],
  scorpio: ['M12 20C20 20 22 26 22 36V76', 'M22 32C26 18 40 18 40 34V76', 'M40 32C44 18 58 18 58 34V72C58 84 70 86 82 78', 'M72 70L84 77L76 88'],
  sagittarius: ['M18 84L82 18', 'M52 18H82V48', 'M28 48L54 74'],
  capricorn: ['M16 20C26 22 28 32 28 44V70', 'M28 40C32 20 50 18 50 38V66C50 82 40 88 32 88', 'M50 62C52 46 78 46 78 62C78 78 54 78 50 62'],
  aquarius: ['M12 44L28 30L40 44L56 30L68 44L86 30', 'M12 70L28 56L40 70L56 56L68 70L86 56'],
  pisces: ['M24 12C44 32 44 68 24 88', 'M76 12C56 32 56 68 76 88', 'M18 50H82'],
};

const drawn = glyph => [
  { shape: pull(glyph, 15, { t0: 0.04, t1: 0.06, nib: 30 }), fill: COLOUR.ink },
  { shape: pull(glyph, 9.5, { t0: 0.04, t1: 0.06, nib: 30 }), mat: 'gilt', bevel: 3, ink: 1, soft: 0.6, glow: { color: '#ffb04a', r: 7, a: 0.5 } },
];

export const signs = Object.fromEntries(Object.entries(GLYPHS).map(([name, glyph]) => [name, () => drawn(glyph)]));

signs.starDust = () => [
  part(star(46, 52, 40, 5, -90, 18), 'dream', 7, { tone: 0.1, glow: { color: '#9a7cff', r: 9, a: 0.7 } }),
  part(star(46, 52, 20, 5, -90, 9), 'gilt', 4, { ink: 2 }),
  part(star(84, 20, 11, 4, -90, 4), 'gilt', 2.4, { ink: 2 }),
  { shape: [circle(20, 16, 3.4), circle(88, 62, 3), circle(12, 84, 2.6)], fill: COLOUR.gold },
];
