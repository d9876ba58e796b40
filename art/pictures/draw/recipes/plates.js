// Titles, captions, and plates with text.
import { drawIcon } from '../icons/all.js';
import { COLOUR, FONT } from '../materials.js';
import { brushPull, chamfered, circle, openRing, ring, rounded } from '../paths.js';
import { letter } from '../letter.js';

/** The back button: a nib that points left on an open ring, with the screen's title next to it if it has one. */
export const back = ({ w, h, text }) => {
  const [x, y, r] = [h / 2 + 2, h / 2, h / 2 - 6];
  const size = h * 0.56;
  return [
    text && { shape: brushPull(x, h * 0.14, w - x - 4, h * 0.7, 15, h * 0.9), fill: '#0b0c18', a: 0.85 },
    text && { shape: { pen: `M${x + r} ${h * 0.82}C${w * 0.5} ${h * 0.8} ${w * 0.7} ${h * 0.85} ${w - h * 0.5} ${h * 0.81}`, w: 2.4, t0: 0.02, t1: 0.6 }, fill: COLOUR.brass },
    { shape: circle(x, y, r), mat: 'bog', bevel: 5, ink: 2.4, shadow: { dy: 3, blur: 4, a: 0.6 } },
    { shape: openRing(x, y, r - 3, 4, -60, 330), fill: COLOUR.brass },
    {
      shape: `M${x - r * 0.62} ${y}C${x - r * 0.2} ${y - r * 0.12} ${x - r * 0.05} ${y - r * 0.34} ${x + r * 0.08} ${y - r * 0.54}L${x + r * 0.04} ${y - r * 0.19}H${x + r * 0.56}V${y + r * 0.19}H${x + r * 0.04}L${x + r * 0.08} ${y + r * 0.54}C${x - r * 0.05} ${y + r * 0.34} ${x - r * 0.2} ${y + r * 0.12} ${x - r * 0.62} ${y}Z`,
      mat: 'gilt', bevel: 4, ink: 2.2,
    },
    text && {
      shape: { text, x: x + r + 14, y: h * 0.48, size, font: FONT.brush, bold: 1.8, gap: 1, jitter: 0.8, align: 'left', fit: w - x - r - h * 0.5 },
      mat: 'gilt', bevel: 3.6, ink: 3, rough: 0.2, soft: 0.8, shadow: { dy: 3, blur: 3, a: 0.7 },
    },
  ];
};

/** The title of a section: a word between two lines. */
export const section = ({ w, h, text }) => {
  const size = h * 0.56;
  const half = (size * 1.06 * [...text].length) / 2 + 8;
  return [
    { shape: { pen: [`M${w / 2 - half} ${h / 2}H6`, `M${w / 2 + half} ${h / 2}H${w - 6}`], w: 3, t0: 0.02, t1: 0.8 }, fill: COLOUR.brass },
    { shape: [-1, 1].map(side => ({ at: [w / 2 + side * half, h / 2], rot: 45, shape: 'M-3 -3H3V3H-3Z' })), fill: COLOUR.gold },
    { shape: { text, x: w / 2, y: h / 2, size, font: FONT.serif, weight: 900, gap: size * 0.06 }, mat: 'gilt', bevel: 2, ink: 2.2, rough: 0.1, soft: 0.5 },
  ];
};

/** A word without a background. `tone` is gold, quiet, bone or dark. */
export const label = ({ w, h, text, tone = 'bone', size = h * 0.7 }) =>
  tone === 'gold'
    ? [{ shape: { text, x: w / 2, y: h / 2, size, font: FONT.serif, weight: 900, gap: size * 0.08, fit: w - 6 }, mat: 'gilt', bevel: 2, ink: 2.2, rough: 0.1, soft: 0.5 }]
    : letter(text, w / 2, h / 2, size, { bone: COLOUR.bone, quiet: COLOUR.fog, dark: 'dark', red: COLOUR.coral }[tone], { fit: w - 6 });

/** The tab of a list, lit if it's selected. */
export const tabPlate = ({ w, h, on }) => [
  { shape: chamfered(3, 2, w - 6, h - 6, 8), mat: on ? 'candle' : 'slate', bevel: 4, ink: 2.2, tone: on ? 0 : -0.12, shadow: { dy: 2, blur: 3, a: 0.5 } },
];

/** A button that leads to another screen: its icon and name. */
export const way = ({ w, h, icon, text }) => [
  { shape: chamfered(4, 3, w - 8, h - 9, 9), mat: 'brass', bevel: 2.2, ink: 2, tone: -0.12, shadow: { dy: 2, blur: 3, a: 0.5 } },
  { shape: chamfered(6.5, 5.5, w - 13, h - 14, 8), mat: 'bog', bevel: 5, profile: 'inset', ink: 0.9, inner: { dy: 3, blur: 8, a: 0.6 } },
  drawIcon(icon, w / 2, h * 0.4, h * 0.58),
  letter(text, w / 2, h * 0.8, h * 0.165, COLOUR.bone, { fit: w - 18, ink: 2, gap: 0 }),
];

/** A speech bubble. Its tail points down, at the share `tail` of the width. */
export const bubble = ({ w, h, tail = 0.5 }) => {
  const [foot, x] = [h - 14, w * tail];
  return [
    {
      shape: `M16 3H${w - 16}Q${w - 4} 3 ${w - 4} 14V${foot - 13}Q${w - 4} ${foot - 2} ${w - 16} ${foot - 2}H${x + 10}L${x - 2} ${h - 4}L${x - 6} ${foot - 2}H16Q4 ${foot - 2} 4 ${foot - 13}V14Q4 3 16 3Z`,
      mat: 'parch', bevel: 3, ink: 2.2, rough: 0.9, shadow: { dy: 2, blur: 3, a: 0.5 },
    },
  ];
};

/** A plate for a name that is written from top to bottom. */
export const uprightPlate = ({ w, h }) => [
  { shape: `M${w / 2} 2L${w - 4} 18V${h - 22}L${w / 2} ${h - 5}L4 ${h - 22}V18Z`, mat: 'brass', bevel: 3, ink: 2.2, shadow: { dy: 3, blur: 3, a: 0.6 } },
  { shape: `M${w / 2} 6.5L${w - 7} 20V${h - 24}L${w / 2} ${h - 9.5}L7 ${h - 24}V20Z`, mat: 'bog', bevel: 5, profile: 'inset', ink: 0.9 },
];

/** The frame of an input field. */
export const inputFrame = ({ w, h }) => [
  { shape: rounded(3, 3, w - 6, h - 7, 8), mat: 'brass', bevel: 2.2, ink: 1.8 },
  { shape: rounded(5.4, 5.4, w - 10.8, h - 11.8, 6), mat: 'parch', bevel: 3, profile: 'inset', ink: 0.9, tone: 0.06, inner: { dy: 2, blur: 5, a: 0.35 } },
];

/** A picture font: one row of cells with equal width. */
export const digits = ({ w, h, text, mat = 'bone' }) => {
  const cell = w / text.length;
  return [...text].map((character, i) => ({
    shape: { text: character, x: cell * (i + 0.5), y: h / 2, size: h * 0.82, font: FONT.serif, weight: 900 },
    mat, bevel: 3, ink: 2.8, rough: 0.15, soft: 0.6, tone: 0.06,
  }));
};

/** A grade of mastery from 1 to 5: higher ones have more nibs and brighter metal. */
export const grade = ({ w, h, level }) => {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) * 0.31];
  const [metal, glass] = [['iron', 'bog'], ['brass', 'slate'], ['brass', 'glass'], ['gilt', 'dream'], ['gilt', 'wax']][level - 1];
  const count = level + 2;
  const spikes = Array.from({ length: count }, (_, i) => ({
    at: [x, y],
    rot: (i * 360) / count,
    shape: `M0 ${-r * 1.42}C${r * 0.24} ${-r * 1.1} ${r * 0.34} ${-r * 0.9} ${r * 0.2} ${-r * 0.7}H${-r * 0.2}C${-r * 0.34} ${-r * 0.9} ${-r * 0.24} ${-r * 1.1} 0 ${-r * 1.42}Z`,
  }));
  return [
    { shape: spikes, mat: metal, bevel: 5, ink: 3, tone: -0.06, shadow: { dy: 3, blur: 4, a: 0.5 } },
    { shape: ring(x, y, r, r * 0.76), mat: metal, bevel: 5, ink: 3 },
    { shape: circle(x, y, r * 0.77), mat: glass, bevel: r * 0.5, profile: 'inset', depth: 0.5, ink: 1.8, soft: 2, tone: -0.06, inner: { dy: 3, blur: 9, a: 0.6 } },
    { shape: { text: 'ⅠⅡⅢⅣⅤ'[level - 1], x, y: y + 1, size: r * 1.06, font: FONT.serif, weight: 900 }, mat: 'bone', bevel: 2.6, ink: 2.6, rough: 0.15, soft: 0.6, tone: 0.1 },
  ];
};
