// Small symbols: arrows, locks, ticks, badges, and frames for portraits.
import { drawIcon } from '../icons/all.js';
import { COLOUR, FONT } from '../materials.js';
import { arc, chamfered, circle, cross, nibPoints, nibSlits, openRing, ring, rounded } from '../paths.js';
import { letter } from '../letter.js';

/** An arrow in the shape of a nib. It points to the right, unless `turn` rotates it. */
export const arrow = ({ w, h, mat = 'gilt', turn = 0 }) => [
  {
    shape: { at: [w / 2, h / 2], rot: turn, shape: nibArrow(turn % 180 ? h : w, turn % 180 ? w : h) },
    mat, bevel: 5, ink: 2.6, shadow: { dy: 2, blur: 3, a: 0.6 },
  },
  { shape: { at: [w / 2, h / 2], rot: turn, shape: { pen: `M${(turn % 180 ? h : w) * 0.42} 0H${-(turn % 180 ? h : w) * 0.05}`, w: 2.2, t0: 0.02, t1: 0.3 } }, fill: COLOUR.ink, a: 0.8 },
];

const nibArrow = (w, h) => {
  const [x, y] = [w / 2 - 5, h / 2 - 6];
  return `M${x} 0C${x * 0.4} ${y * 0.2} ${x * 0.2} ${y * 0.6} ${-x * 0.25} ${y}L${-x * 0.1} ${y * 0.4}L${-x} ${y * 0.28}V${-y * 0.28}L${-x * 0.1} ${-y * 0.4}L${-x * 0.25} ${-y}C${x * 0.2} ${-y * 0.6} ${x * 0.4} ${-y * 0.2} ${x} 0Z`;
};

/** A thin line with nibs at its ends: `ends` is 'both' or 'left'. Its middle can be stretched. */
export const penArrow = ({ w, h, ends = 'both' }) => {
  const y = h / 2;
  const head = Math.min(h * 0.42, 26);
  const nib = (x, side) => `M${x} ${y}C${x + side * head} ${y - head * 0.2} ${x + side * head * 1.2} ${y - head * 0.5} ${x + side * head * 1.7} ${y - head}L${x + side * head * 1.5} ${y}L${x + side * head * 1.7} ${y + head}C${x + side * head * 1.2} ${y + head * 0.5} ${x + side * head} ${y + head * 0.2} ${x} ${y}Z`;
  const right = ends === 'both' ? w - 5 - head * 1.4 : w - 3;
  return [
    { shape: rounded(5 + head * 1.4, y - 3.6, right - 5 - head * 1.4, 7.2, 3), mat: 'gilt', bevel: 3, ink: 2.4, rough: 0.2, shadow: { dy: 2, blur: 3, a: 0.6 } },
    { shape: [nib(5, 1), ends === 'both' && nib(w - 5, -1)].filter(Boolean), mat: 'gilt', bevel: 5, ink: 2.6 },
  ];
};

/** A frame for a portrait, with equal sides, so that it can be rotated. */
export const headFrame = ({ w, h, on, boss, plain }) => {
  const [x, y, radius] = [w / 2, h / 2, Math.min(w, h) / 2 - 9];
  const metal = boss ? 'wax' : on ? 'gilt' : 'brass';
  return [
    on && { shape: ring(x, y, radius, radius * 0.86), fill: 'rgba(0,0,0,0)', glow: { color: boss ? '#ff5a3c' : '#ffc04a', r: 8, a: 0.9 } },
    { shape: ring(x, y, radius, radius * 0.86), mat: metal, bevel: radius * 0.08, ink: 2.4, tone: on ? 0.1 : -0.12 },
    !plain && { shape: nibPoints(x, y, radius, radius * 0.2, 8), mat: on ? 'gilt' : 'iron', bevel: 3, ink: 2, tone: on ? 0 : 0.04 },
    !plain && { shape: nibSlits(x, y, radius, radius * 0.2, 8), fill: COLOUR.ink, a: 0.7 },
  ];
};

/** A thin ring with a gap. */
export const thinRing = ({ w, h, colour = COLOUR.fog, width = 3 }) => [{ shape: openRing(w / 2, h / 2, Math.min(w, h) / 2 - width, width, -70, 345), fill: colour, ink: 1.2 }];

export const lock = ({ w, h }) => [
  { shape: { stroke: `M${w * 0.34} ${h * 0.46}V${h * 0.34}C${w * 0.34} ${h * 0.08} ${w * 0.66} ${h * 0.08} ${w * 0.66} ${h * 0.34}V${h * 0.46}`, w: w * 0.09 }, mat: 'iron', bevel: 3, ink: 2.4 },
  { shape: rounded(w * 0.2, h * 0.44, w * 0.6, h * 0.44, w * 0.08), mat: 'brass', bevel: 6, ink: 2.6 },
  { shape: [circle(w / 2, h * 0.6, w * 0.07), `M${w * 0.46} ${h * 0.6}H${w * 0.54}L${w * 0.58} ${h * 0.78}H${w * 0.42}Z`], fill: COLOUR.ink },
];

/** A play symbol on a film strip: marks offers that are paid for by watching a video. */
export const videoMark = ({ w, h }) => {
  const [x, y, k] = [w / 2, h / 2, Math.min(w / 1.25, h)];
  const frame = rounded(x - k * 0.56, y - k * 0.4, k * 1.12, k * 0.8, k * 0.14);
  return [
    { shape: frame, mat: 'dream', bevel: 4, ink: 2.2, tone: -0.04 },
    { shape: [-0.4, -0.13, 0.14, 0.41].flatMap(dx => [-0.31, 0.2].map(dy => rounded(x + (dx - 0.06) * k, y + dy * k, k * 0.11, k * 0.11, 1))), fill: COLOUR.ink, a: 0.75 },
    { shape: `M${x - k * 0.13} ${y - k * 0.18}L${x + k * 0.2} ${y}L${x - k * 0.13} ${y + k * 0.18}Z`, mat: 'gilt', bevel: 3, ink: 1.8 },
  ];
};

export const tick = ({ w, h, mat = 'glass' }) => [
  { shape: { pen: `M${w * 0.14} ${h * 0.54}L${w * 0.4} ${h * 0.8}L${w * 0.86} ${h * 0.2}`, w: Math.min(w, h) * 0.2, t0: 0.1, t1: 0.1, nib: 60 }, mat, bevel: 3, ink: 2, tone: 0.14 },
];

export const plusSign = ({ w, h, minus, mat = 'gilt' }) => {
  const [x, y, r, t] = [w / 2, h / 2, Math.min(w, h) * 0.34, Math.min(w, h) * 0.1];
  const flat = `M${x - r} ${y - t}H${x + r}V${y + t}H${x - r}Z`;
  return [{ shape: minus ? flat : `M${x - t} ${y - r}H${x + t}V${y - t}H${x + r}V${y + t}H${x + t}V${y + r}H${x - t}V${y + t}H${x - r}V${y - t}H${x - t}Z`, mat, bevel: t * 0.8, ink: 2.2, rough: 0.4 }];
};

/** The symbol for something forbidden: a red ring with a bar. */
export const forbidden = ({ w, h }) => {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 3.5];
  const bar = { at: [x, y], rot: 45, shape: rounded(-r * 0.8, -r * 0.15, r * 1.6, r * 0.3, 1) };
  return [{ shape: [ring(x, y, r, r * 0.7), bar], mat: 'wax', bevel: 3, ink: 2.2, tone: 0.14 }];
};

/** A small plate with text. */
export const tag = ({ w, h, text, mat = 'wax', size }) => [
  { shape: chamfered(3, 2, w - 6, h - 6, Math.min(7, h * 0.25)), mat, bevel: 3.4, ink: 2, shadow: { dy: 2, blur: 2, a: 0.5 } },
  text && letter(text, w / 2, h / 2 - 1, size ?? h * 0.52, mat === 'candle' || mat === 'parch' ? 'dark' : COLOUR.bone, { fit: w - 14, ink: 1.8, gap: 1 }),
];

/** An icon on a dark disc with a thin ring, for states. */
export const stateMark = ({ w, h, icon, colour = COLOUR.brass }) => {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 2];
  return [{ shape: circle(x, y, r), fill: '#0b0c14', a: 0.72 }, { shape: openRing(x, y, r - 2, 3, -70, 335), fill: colour }, drawIcon(icon, x, y, r * 1.42)];
};

/** A pointing finger. Its tip is at a tenth of the width and height from the upper left corner. */
export const finger = ({ w, h }) => {
  const k = Math.min(w / 84, h / 92);
  const shape = part => ({ scale: k, shape: part });
  return [
    { shape: shape('M8 8C14 2 20 6 23 12L38 36C42 30 49 30 52 36C56 31 63 33 64 39C69 36 75 39 75 46C77 60 76 70 70 80L44 86C32 80 22 70 15 58C10 50 17 46 23 51L28 54L10 20C7 14 5 11 8 8Z'), mat: 'bone', bevel: 8, ink: 3, soft: 1.4, shadow: { dy: 3, blur: 3, a: 0.6 } },
    { shape: shape({ pen: ['M38 36L44 50', 'M52 37L56 49', 'M64 40L67 50'], w: 2.6 }), fill: COLOUR.ink, a: 0.6 },
    { shape: shape('M42 78L72 70L77 82L47 91Z'), mat: 'cloth', bevel: 3, ink: 2.4 },
  ];
};

export const blobShadow = ({ w, h }) => [
  { draw: context => {
    context.translate(w / 2, h / 2);
    context.scale(1, h / w);
    const dark = context.createRadialGradient(0, 0, 0, 0, 0, w / 2);
    dark.addColorStop(0, 'rgba(5,6,14,.8)');
    dark.addColorStop(0.55, 'rgba(5,6,14,.5)');
    dark.addColorStop(1, 'rgba(5,6,14,0)');
    context.fillStyle = dark;
    context.fillRect(-w / 2, -w / 2, w, w);
  } },
];

/** Large brush lettering with a glow: countdown, praise, banners. */
export const shout = ({ w, h, text, mat = 'gilt', glow = '#ff8a2c', size = h * 0.74, serif }) => [
  {
    shape: { text, x: w / 2, y: h / 2, size, font: serif ? FONT.serif : FONT.brush, weight: serif && 900, bold: serif ? 0 : size * 0.03, gap: -size * 0.05, jitter: serif ? 0 : 1, fit: w - size * 0.3 },
    mat, bevel: size * 0.05, ink: Math.max(3, size * 0.045), rough: 0.2, soft: 0.9, glow: { color: glow, r: size * 0.14, a: 0.6 }, shadow: { dy: 4, blur: 3, a: 0.8 },
  },
];

export const crossMark = ({ w, h }) => [{ shape: cross(w / 2, h / 2, w * 0.24, w * 0.14), mat: 'wax', bevel: 3, ink: 2.4, tone: 0.16 }];

/** Sound waves that point down at a portrait. */
export const soundArrow = ({ w, h, colour = COLOUR.gold }) => {
  const [x, y, r] = [w / 2, h * 0.45, w / 2 - 3];
  return [
    { shape: openRing(x, y, r - 1, 4, 100, 340), fill: COLOUR.ink, a: 0.7 },
    { shape: [openRing(x, y, r - 1, 2.6, 100, 340), { pen: [arc(x, y, r - 6, 60, 120), arc(x, y, r - 6, 240, 300)], w: 2 }], fill: colour },
    { shape: `M${x} ${h - 2}L${x - 9} ${h - 13}Q${x} ${h - 9} ${x + 9} ${h - 13}Z`, fill: colour, ink: 1.6 },
  ];
};
