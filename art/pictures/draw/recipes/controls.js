// Buttons, seals, tabs, cells, bars and the lettering on them.
import { COLOUR, FONT } from '../materials.js';
import { circle, cross, ellipse, rounded, chamfered, nibPlate, plateSlits } from '../paths.js';
import { letter } from '../letter.js';
import { videoMark } from './marks.js';
import { rng } from '../noise.js';

/** The symbols that can be pressed into a seal, each drawn around the seal's centre. */
const MARKS = {
  cross: (x, y, size) => cross(x, y, size * 0.142, size * 0.1),
  minus: (x, y, size) => ({ pen: `M${x - size * 0.17} ${y}H${x + size * 0.17}`, w: size * 0.11, t0: 0.06, t1: 0.1 }),
  plus: (x, y, size) => ({ pen: [`M${x - size * 0.17} ${y}H${x + size * 0.17}`, `M${x} ${y - size * 0.17}V${y + size * 0.17}`], w: size * 0.11, t0: 0.06, t1: 0.1, nib: 45 }),
  question: (x, y, size) => ({ text: '?', x, y, size: size * 0.5, font: FONT.serif, weight: 900 }),
};

/** A button: coloured enamel with a brass frame between two nibs. `kind` is primary, second, danger or off. */
export function button({ w, h, kind = 'primary', text, size, video }) {
  const M = { primary: ['candle', 'dark'], second: ['slate', COLOUR.bone], danger: ['wax', '#ffe9c4'], off: ['iron', COLOUR.fog] }[kind],
    x = 4,
    y = 3,
    W = w - 8,
    H = h - 9,
    n = H * 0.62,
    i = Math.max(3, H * 0.085);
  return [
    { shape: nibPlate(x, y, W, H, n), mat: kind === 'off' ? 'iron' : 'brass', bevel: i * 1.1, ink: 2.2, shadow: { dy: 3, blur: 3, a: 0.55 } },
    { shape: nibPlate(x + i * 2.1, y + i, W - i * 4.2, H - i * 2, n - i), mat: M[0], bevel: Math.min(7, H * 0.16), ink: 1.1, rough: 0.3 },
    { shape: { pen: plateSlits(x + i * 2, y, W - i * 4, H, n), w: 1.8, t0: 0.02, t1: 0.3 }, fill: '#1b0d08', a: 0.75 },
    { shape: [circle(x + n * 0.95, y + H / 2, H * 0.055), circle(x + W - n * 0.95, y + H / 2, H * 0.055)], fill: '#1b0d08', a: 0.8 },
    video && videoMark({ w: H * 0.8, h: H * 0.6 }).map(layer => ({ ...layer, shape: { at: [x + n * 0.95, y + H * 0.2], shape: layer.shape } })),
    text && letter(text, w / 2 + (video ? H * 0.5 : 0), y + H / 2 + 0.5, size || H * 0.52, M[1], { fit: W - n * 2 - (video ? H * 1.1 : 0) }),
  ];
}

/** The uneven outline of poured wax. */
export function waxOutline(x, y, radius, seed) {
  const chance = rng(seed);
  const points = Array.from({ length: 11 }, (_, i) => {
    const [angle, reach] = [(i / 11) * 2 * Math.PI, radius * (1 + (chance() - 0.6) * 0.16)];
    return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
  });
  const at = i => points[(i + 11) % 11];
  const curves = points.map(([px, py], i) => {
    const [before, next, after] = [at(i - 1), at(i + 1), at(i + 2)];
    return `C${px + (next[0] - before[0]) / 6} ${py + (next[1] - before[1]) / 6} ${next[0] - (after[0] - px) / 6} ${next[1] - (after[1] - py) / 6} ${next[0]} ${next[1]}`;
  });
  return `M${points[0][0]} ${points[0][1]}${curves.join('')}Z`;
}

/** A wax seal with a pressed symbol. */
export function seal({ w, h, mat = 'wax', mark }) {
  if (mark) mark = MARKS[mark](w / 2, h / 2 - 1, Math.min(w, h));
  const x = w / 2,
    y = h / 2 - 1,
    radius = Math.min(w, h) / 2 - 5,
    p = waxOutline(x, y, radius, w * 31 + h);
  return [
    { shape: p, mat, bevel: radius * 0.34, ink: 2.2, soft: 1.2, shadow: { dy: 3, blur: 3, a: 0.6 } },
    { shape: circle(x, y, radius * 0.68), mat, bevel: radius * 0.16, profile: 'inset', depth: 1.3, tone: -0.04, soft: 1, rough: 0.6, cut: mark, cutDepth: -2.2 },
    mark && { shape: mark, fill: '#ffd9a8', a: 0.9, rough: 0.2 },
  ];
}

/** A tab of a list: paper if it's selected, slate if not. */
export const tab = ({ w, h, on, text }) => {
  const p = `M6 ${h - 4}V14Q6 5 15 5H${w - 22}L${w - 6} 20V${h - 4}Z`;
  return [
    { shape: p, mat: on ? 'parch' : 'slate', bevel: on ? 3 : 4, ink: 2.4, tone: on ? 0.02 : -0.06, shadow: { dy: 2, blur: 3, a: 0.5 } },
    on && { shape: { pen: `M16 ${h - 11}C${w * 0.3} ${h - 13} ${w * 0.7} ${h - 9} ${w - 16} ${h - 12}`, w: 3.4, t0: 0.2, t1: 0.3 }, fill: COLOUR.wax },
    text && { shape: { text, x: w / 2 - 2, y: h / 2 - 1, size: h * 0.42, font: FONT.serif, weight: 900, gap: 2 }, fill: on ? '#3b1c0c' : COLOUR.fog },
  ];
};

/** A cell for one item. `on` marks the selected one, and `empty` a free cell. */
export const cell = ({ w, h, on, empty }) => [
  on && { shape: chamfered(5, 4, w - 10, h - 11, 9), fill: '#ffcf5a', glow: { color: '#ffb43c', r: 9, a: 1, n: 2 } },
  {
    shape: chamfered(4, 3, w - 8, h - 9, 9),
    mat: on ? 'gilt' : 'brass',
    bevel: on ? 5 : 2.2,
    ink: 2,
    tone: on ? 0.08 : -0.16,
    shadow: !on && { dy: 2, blur: 3, a: 0.5 },
  },
  {
    shape: chamfered(on ? 9 : 7.5, on ? 8 : 6.5, w - (on ? 18 : 15), h - (on ? 19 : 16), 7.5),
    mat: 'bog',
    bevel: 6,
    profile: 'inset',
    tone: empty ? -0.12 : 0.02,
    ink: 0.9,
    inner: { dy: 3, blur: 8, a: 0.7 },
  },
  on && { shape: ellipse(w / 2, h * 0.6, w * 0.3, h * 0.28), fill: '#ffb43c', a: 0.3, blur: 14 },
];

/** A strip of paper that carries dark text. */
export const row = ({ w, h }) => [
  { shape: rounded(4, 3, w - 8, h - 9, 8), mat: 'parch', bevel: 3, rough: 1.1, ink: 2, shadow: { dy: 2, blur: 3, a: 0.5 } },
  { shape: { pen: [`M14 ${h - 16}C${w * 0.4} ${h - 14} ${w * 0.7} ${h - 17} ${w - 14} ${h - 15}`], w: 1.4 }, fill: '#8a6638', a: 0.6 },
];

/** The background of a progress bar or, with `fill`, its moving part. */
export const bar = ({ w, h, fill, mat = 'glass' }) =>
  fill
    ? [
        { shape: rounded(0, 0, w, h, Math.min(h / 2, 6)), mat, bevel: h * 0.4, rough: 0, tone: 0.14 },
        { shape: rounded(2, h * 0.18, w - 4, h * 0.16, h * 0.08), fill: '#fff', a: 0.45 },
      ]
    : [
        { shape: rounded(0.8, 0.8, w - 1.6, h - 1.6, Math.min(h / 2, 7)), mat: 'brass', bevel: 1.6, ink: 0.9, rough: 0.1 },
        { shape: rounded(2.4, 2.4, w - 4.8, h - 4.8, Math.min(h / 2, 6)), fill: '#0a0b13', inner: { dy: 2, blur: 3, a: 0.9 } },
      ];

/** The dark background of a number. */
export const counter = ({ w, h }) => [
  { shape: rounded(3, 3, w - 6, h - 7, (h - 7) / 2), mat: 'brass', bevel: 2.4, ink: 1.8, shadow: { dy: 2, blur: 2, a: 0.5 } },
  { shape: rounded(5.4, 5.4, w - 10.8, h - 11.8, (h - 11.8) / 2), mat: 'bog', bevel: 5, profile: 'inset', ink: 0.8, tone: -0.08 },
];

/** The red dot that marks something new. */
export const redpoint = ({ w, h }) => [
  { shape: circle(w / 2, h / 2, w / 2 - 3), mat: 'wax', bevel: w * 0.36, ink: 1.8, tone: 0.16 },
  { shape: { text: '!', x: w / 2, y: h / 2, size: w * 0.62, font: FONT.serif, weight: 900 }, fill: '#fff4dc' },
];

/** A small quiet button for legal texts. */
export const notice = ({ w, h, text, size = 13 }) => [
  { shape: rounded(3, 3, w - 6, h - 7, (h - 7) / 2), mat: 'bog', bevel: 4, ink: 1.6, a: 0.92 },
  { shape: [rounded(3, 3, w - 6, h - 7, (h - 7) / 2), { sub: rounded(4.6, 4.6, w - 9.2, h - 10.2, (h - 10) / 2) }], fill: COLOUR.brass, a: 0.85 },
  letter(text, w / 2, h / 2 - 1, size, COLOUR.bone, { ink: 1.4, gap: 0, fit: w - 16 }),
];

/** The age rating's sign. */
export const age = ({ w, h }) => [
  { shape: rounded(w * 0.05, h * 0.04, w * 0.9, h * 0.9, w * 0.1), mat: 'candle', bevel: w * 0.06, ink: w * 0.03 },
  { shape: rounded(w * 0.12, h * 0.1, w * 0.76, h * 0.54, w * 0.05), mat: 'bog', bevel: 6, profile: 'inset', ink: 3 },
  { shape: { text: '16+', x: w / 2, y: h * 0.37, size: w * 0.42, font: FONT.serif, weight: 900 }, mat: 'bone', bevel: 5, ink: 5 },
  letter('适龄提示', w / 2, h * 0.78, w * 0.19, 'dark'),
];
