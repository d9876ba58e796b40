// Pictures of the home screen.
import { COLOUR, FONT } from '../materials.js';
import { chamfered, circle, star, blot, brushPull, openRing, ring, nibPoints, nibSlits } from '../paths.js';
import { drawIcon } from '../icons/all.js';
import { hash } from '../noise.js';
import { letter } from '../letter.js';

/** A button of the home screen: an icon on a dark disc in an open ring, with the caption across its lower edge. */
export const feature = ({ w, h, icon, label, size = 19, k = 1, seed }) => {
  const r = Math.min(w, h - 14) / 2 - 5,
    x = w / 2,
    y = r + 5;
  seed = seed || hash(icon) % 97;
  return [
    {
      shape: blot(x, y, r * 0.93, seed, 0.09),
      fill: [
        [x, y, r * 1.1],
        [0, '#28304c'],
        [0.72, '#13172a'],
        [1, '#0b0d18'],
      ],
      a: 0.88,
    },
    { shape: openRing(x, y, r * 0.92, 2.8, -70 + seed * 7, 300), fill: COLOUR.brass, a: 0.95 },
    drawIcon(icon, x, y - 3, r * 1.62 * k),
    label && letter(label, x, h - size * 0.72, size, COLOUR.bone, { ink: 2.6, gap: 1, fit: w - 6 }),
  ];
};

/** One of the two large buttons that start a match. The emblem covers their inner ends. */
export const mode = ({ w, h, flip, mat, icon, text }) => {
  const n = h * 0.62,
    x = 4,
    y = 5,
    W = w - 8,
    H = h - 14;
  const s = (x, y, W, H, n) =>
    flip
      ? `M${x} ${y}H${x + W - n}C${x + W - n * 0.35} ${y} ${x + W - n * 0.4} ${y + H * 0.44} ${x + W} ${y + H / 2}C${x + W - n * 0.4} ${y + H * 0.56} ${x + W - n * 0.35} ${y + H} ${x + W - n} ${y + H}H${x}L${x + H * 0.28} ${y + H / 2}Z`
      : `M${x + n} ${y}H${x + W}L${x + W - H * 0.28} ${y + H / 2}L${x + W} ${y + H}H${x + n}C${x + n * 0.35} ${y + H} ${x + n * 0.4} ${y + H * 0.56} ${x} ${y + H / 2}C${x + n * 0.4} ${y + H * 0.44} ${x + n * 0.35} ${y} ${x + n} ${y}Z`;
  const ix = flip ? w - n - h * 0.3 : n + h * 0.3,
    tx = flip ? 34 + (w - n - h * 0.72 - 34) / 2 : w - 34 - (w - n - h * 0.72 - 34) / 2;
  return [
    { shape: s(x, y, W, H, n), mat: 'brass', bevel: 4.5, ink: 2.8, shadow: { dy: 4, blur: 5, a: 0.65 } },
    { shape: s(x + (flip ? 5 : 10), y + 4.5, W - 15, H - 9, n - 3), mat, bevel: 6, ink: 1.4 },
    { shape: brushPull(flip ? 26 : w * 0.3, y + H * 0.22, w * 0.62, H * 0.58, flip ? 5 : 9, 30), fill: '#0a0c11', a: 0.26 },
    drawIcon(icon, ix, y + H / 2 - 1, h * 0.86),
    [
      {
        shape: { text, x: tx, y: y + H / 2, size: h * 0.56, font: FONT.brush, bold: 1.2, gap: -3, fit: w - n - h * 0.72 - 44 },
        mat: 'bone',
        bevel: 2.4,
        ink: 3,
        rough: 0.12,
        soft: 0.5,
        tone: 0.1,
        shadow: { dy: 2, blur: 2, a: 0.6 },
      },
    ],
  ];
};

/** The eye between the two buttons of `mode`. */
export const emblem = ({ w, h }) => {
  const x = w / 2,
    y = h / 2 - 1,
    radius = w / 2 - 13;
  return [
    { shape: nibPoints(x, y, radius, 15, 8, 0), mat: 'gilt', bevel: 5, ink: 2.8, tone: -0.06, shadow: { dy: 4, blur: 5, a: 0.7 } },
    { shape: nibSlits(x, y, radius + 2, 15, 8, 0), fill: COLOUR.ink, a: 0.8 },
    { shape: ring(x, y, radius, radius * 0.76), mat: 'brass', bevel: 6, ink: 3 },
    { shape: circle(x, y, radius * 0.8), mat: 'bog', bevel: 5, profile: 'inset', ink: 1.8 },
    { shape: ring(x, y, radius * 0.8, radius * 0.74), mat: 'gilt', bevel: 1.6, ink: 0.8 },
    drawIcon('eye', x, y, radius * 1.36),
  ];
};

/** The ring for the player's portrait, with the background of the name and level. */
export const headbox = ({ w, h }) => {
  const middle = h / 2,
    radius = h / 2 - 5;
  return [
    { shape: brushPull(middle, h * 0.13, w - middle - 2, h * 0.62, 4, 46), fill: '#0b0d18', a: 0.8 },
    {
      shape: { pen: `M${middle + radius} ${h * 0.72}C${w * 0.6} ${h * 0.7} ${w * 0.8} ${h * 0.735} ${w - 26} ${h * 0.7}`, w: 2.4, t0: 0.02, t1: 0.6 },
      fill: COLOUR.brass,
    },
    { shape: ring(middle, middle, radius, radius - 8), mat: 'brass', bevel: 4, ink: 2.8, shadow: { dy: 3, blur: 4, a: 0.6 } },
    { shape: circle(middle, middle, radius - 8), fill: '#1e2438' },
    [0, 90, 180, 270].map(a => ({ shape: { at: [middle, middle], rot: a + 45, shape: star(0, -radius + 3.5, 4.6, 4) }, mat: 'gilt', bevel: 3, ink: 1.4 })),
  ];
};

/** The background of a portrait on the matching screen. */
export const portraitGround = ({ w, h }) => [
  { shape: chamfered(6, 5, w - 12, h - 14, 12), mat: 'bog', bevel: 6, ink: 2.4, shadow: { dy: 4, blur: 5, a: 0.6 } },
  { shape: circle(w / 2, h * 0.42, w * 0.44), fill: [[w / 2, h * 0.42, w * 0.44], [0, 'rgba(122,140,210,.5)'], [1, 'rgba(30,36,56,0)']] },
];

/** The frame over `portraitGround`, with a bar for the name at the bottom. */
export const portraitFrame = ({ w, h, boss }) => {
  const bar = boss ? 0 : h * 0.19;
  const metal = boss ? 'wax' : 'brass';
  return [
    { shape: [chamfered(5, 4, w - 10, h - 12, 13), { sub: chamfered(12, 11, w - 24, h - 26, 10) }], mat: metal, bevel: 4, ink: 2.6 },
    bar && { shape: `M10 ${h - 12 - bar}H${w - 10}V${h - 22}L${w - 20} ${h - 13}H20L10 ${h - 22}Z`, mat: 'bog', bevel: 4, ink: 2, tone: -0.04 },
    bar && { shape: { pen: `M16 ${h - 12 - bar}H${w - 16}`, w: 2.2, t0: 0.2, t1: 0.2 }, fill: COLOUR.brass },
    { shape: [[0, 0], [1, 0], [0, 1], [1, 1]].map(([a, b]) => ({ at: [a ? w - 11 : 11, b ? h - 15 : 10], rot: 45, shape: star(0, 0, boss ? 15 : 9, 4, -90, boss ? 6 : 4) })), mat: boss ? 'iron' : 'gilt', bevel: 3, ink: 2 },
  ];
};
