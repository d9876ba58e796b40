// Everything on the HUD and in the crystal game.
import { COLOUR } from '../materials.js';
import { circle, arc, rounded, brushPull, openRing, ring, nibPoints, nibSlits } from '../paths.js';
import { drawIcon } from '../icons/all.js';
export const socket = ({ w, h, mat = 'brass', glass = 'bog', k = 1 }) => {
  const c = w / 2,
    d = h / 2,
    R = Math.min(w, h) / 2 - 4;
  return [
    { shape: ring(c, d, R, R * 0.84), mat, bevel: R * 0.09, ink: 2.4 * k, shadow: { dy: 2, blur: 3, a: 0.5 } },
    { shape: circle(c, d, R * 0.84), mat: glass, bevel: R * 0.5, profile: 'inset', depth: 0.35, ink: 1, a: 0.86, soft: 2, tone: -0.08 },
    {
      shape: [0, 90, 180, 270].map(a => ({
        at: [c, d],
        rot: a,
        shape: `M0 ${-R * 0.52}L${R * 0.11} ${-R * 0.16}L0 ${-R * 0.05}L${-R * 0.11} ${-R * 0.16}Z`,
      })),
      fill: COLOUR.fog,
      a: 0.16,
    },
    { shape: { pen: arc(c, d, R * 0.72, 200, 290), w: 2.6, t0: 0.4, t1: 0.4 }, fill: '#dff5ea', a: 0.35 },
  ];
};
export const action = ({ w, h, icon, mat = 'brass', glass = 'bog', s = 1 }) => {
  const c = w / 2,
    d = h / 2,
    R = Math.min(w, h) / 2 - 8,
    k = R * 0.2;
  return [
    { shape: ring(c, d, R, R * 0.8), mat, bevel: R * 0.1, ink: 3, shadow: { dy: 3, blur: 4, a: 0.55 } },
    { shape: nibPoints(c, d, R, k), mat: 'gilt', bevel: 4, ink: 2.2, tone: -0.06 },
    { shape: nibSlits(c, d, R, k), fill: COLOUR.ink, a: 0.8 },
    {
      shape: circle(c, d, R * 0.8),
      mat: glass,
      bevel: R * 0.6,
      profile: 'inset',
      depth: 0.4,
      ink: 1.6,
      soft: 2,
      tone: glass === 'wax' ? -0.1 : -0.12,
      inner: { dy: 3, blur: R * 0.35, a: 0.75 },
    },
    {
      shape: circle(c, d, R * 0.78),
      fill: [
        [c, d + R * 0.16, R * 0.62],
        [0, glass === 'wax' ? 'rgba(255,140,70,.50)' : 'rgba(116,214,196,.34)'],
        [1, 'rgba(0,0,0,0)'],
      ],
    },
    drawIcon(icon, c, d - 1, R * 1.42 * s),
    { shape: { pen: arc(c, d, R * 0.7, 205, 285), w: 3, t0: 0.4, t1: 0.4 }, fill: '#f2fff8', a: 0.35 },
  ];
};
export const joyBase = ({ w, h, colour = COLOUR.fog }) => {
  const c = w / 2,
    d = h / 2,
    R = w / 2 - 6;
  const tri = a => ({ at: [c, d], rot: a, shape: `M0 ${-R + 7}L9 ${-R + 23}Q0 ${-R + 18} -9 ${-R + 23}Z` });
  return [
    {
      shape: circle(c, d, R - 2),
      fill: [
        [c, d, R],
        [0, 'rgba(10,12,24,.18)'],
        [0.7, 'rgba(10,12,24,.42)'],
        [1, 'rgba(10,12,24,.62)'],
      ],
    },
    { shape: openRing(c, d, R - 3, 6.5, -100, 350), fill: COLOUR.ink, a: 0.75 },
    { shape: openRing(c, d, R - 3, 3.4, -100, 350), fill: colour, a: 0.85 },
    { shape: openRing(c, d, R * 0.62, 1.6, 40, 340), fill: colour, a: 0.45 },
    [0, 90, 180, 270].map(a => ({ shape: tri(a), fill: colour, ink: 1.6, a: 0.9 })),
    {
      shape: {
        pen: [45, 135, 225, 315].map(a => {
          const t = (a * Math.PI) / 180;
          return `M${c + (R - 12) * Math.cos(t)} ${d + (R - 12) * Math.sin(t)}L${c + (R - 24) * Math.cos(t)} ${d + (R - 24) * Math.sin(t)}`;
        }),
        w: 2.4,
      },
      fill: colour,
      a: 0.55,
    },
  ];
};
export const hpRing = ({ w, h, colour }) => {
  const c = w / 2,
    d = h / 2,
    R = Math.min(w, h) / 2 - 2;
  return [
    {
      shape: ring(c, d, R, R - 6),
      mat: colour,
      bevel: 3,
      ink: 1.4,
      rough: 0.2,
      tone: 0.16,
    },
  ];
};
export const hudPanel = ({ w, h }) => {
  const p = (i, t) =>
    `M${8 + i} ${t}H${w - 8 - i}L${w - 16 - i} ${h - 24}Q${w - 19 - i} ${h - 8 - i} ${w - 30 - i * 0.6} ${h - 8 - i}H${30 + i * 0.6}Q${19 + i} ${h - 8 - i} ${16 + i} ${h - 24}Z`;
  return [
    { shape: p(0, 3), mat: 'brass', bevel: 3.4, ink: 2.4, shadow: { dy: 3, blur: 4, a: 0.5 } },
    { shape: p(3.6, 0), mat: 'bog', bevel: 5, profile: 'inset', ink: 1, a: 0.95 },
  ];
};
export const bossFrame = ({ w, h }) => {
  const c = w / 2,
    d = h * 0.56,
    R = w * 0.4;
  const th = (a, l, k) => ({
    at: [c, d],
    rot: a,
    shape: `M${-k} ${-R * 0.86}C${-k} ${-R - l * 0.5} ${k * 0.2} ${-R - l * 0.8} ${k * 0.9} ${-R - l}C${k * 0.9} ${-R - l * 0.6} ${k * 1.1} ${-R - l * 0.3} ${k} ${-R * 0.86}Z`,
  });
  return [
    { shape: [th(-58, 8, 5), th(-29, 13, 6), th(0, 17, 6.5), th(29, 13, 6), th(58, 8, 5)], mat: 'iron', bevel: 4, ink: 2.2, tone: -0.08 },
    { shape: ring(c, d, R, R * 0.76), mat: 'wax', bevel: 4.5, ink: 2.4, tone: 0.04, shadow: { dy: 3, blur: 3, a: 0.6 } },
    { shape: ring(c, d, R * 0.8, R * 0.74), mat: 'brass', bevel: 1.6, ink: 0.8 },
  ];
};
export const hate = ({ w, h, on }) => [
  {
    shape: `M6 2H${w - 2}L${w - 6} ${h - 3}H2Z`,
    mat: on ? 'wax' : 'iron',
    bevel: 2.5,
    ink: 1.6,
    rough: 0.1,
    tone: on ? 0.2 : -0.16,
    glow: on && { color: '#ff5a3c', r: 5, a: 0.7 },
  },
];
export const feed = ({ w, h, mat }) => [
  {
    shape: brushPull(-w * 0.2, 4, w * 1.12, h - 8, 6, 90),
    fill: [
      [0, 0, w, 0],
      [0, mat === 'boss' ? '#5a1217' : '#0f4a48'],
      [0.6, mat === 'boss' ? '#3a0d12' : '#123236'],
      [1, 'rgba(12,14,26,0)'],
    ],
    a: 0.8,
  },
];
export const dark = ({ w, h }) => [{ shape: circle(w / 2, h / 2, w / 2 - 1), fill: '#06090d', a: 0.78 }];
export const buff = ({ w, h, icon, good }) => [
  { shape: rounded(2, 2, w - 4, h - 4, 6), mat: good ? 'slate' : 'wax', bevel: 3, ink: 1.8 },
  { shape: rounded(4.5, 4.5, w - 9, h - 9, 4), mat: 'bog', bevel: 4, profile: 'inset', ink: 0.8 },
  drawIcon(icon, w / 2, h / 2, w * 0.74),
];
const pt = (c, d, r, a) => [c + r * Math.cos((a * Math.PI) / 180), d + r * Math.sin((a * Math.PI) / 180)].map(v => v.toFixed(2)).join(' ');
export const qteRing = ({ w, h, hot }) => {
  const c = w / 2,
    d = h / 2,
    R = w / 2 - 8,
    r = R - 38;
  const ticks = Array.from({ length: 72 }, (_, i) =>
    i % 6 ? `M${pt(c, d, R - 9, i * 5)}L${pt(c, d, R - 14, i * 5)}` : `M${pt(c, d, R - 8, i * 5)}L${pt(c, d, R - 24, i * 5)}`,
  );
  return [
    {
      shape: ring(c, d, R, r),
      mat: hot ? 'gilt' : 'slate',
      bevel: 7,
      ink: 3,
      tone: hot ? 0.06 : -0.02,
      soft: 1,
      glow: hot && { color: '#ffcf5a', r: 8, a: 0.8 },
    },
    { shape: ring(c, d, R - 4, R - 6.4), mat: 'brass', bevel: 1.2, ink: 0.7 },
    { shape: ring(c, d, r + 6.4, r + 4), mat: 'brass', bevel: 1.2, ink: 0.7 },
    { shape: { pen: ticks, w: 2.6, t0: 0.05, t1: 0.4 }, fill: hot ? '#6b2c08' : COLOUR.fog, a: hot ? 0.8 : 0.6 },
  ];
};
export const qteOuter = ({ w, h }) => {
  const c = w / 2,
    d = h / 2,
    R = w / 2 - 12;
  return [
    { shape: ring(c, d, R, R - 5), mat: 'brass', bevel: 2.4, ink: 1.8, tone: -0.06 },
    Array.from({ length: 12 }, (_, i) => ({
      shape: {
        at: [c, d],
        rot: i * 30,
        shape: i % 3 ? circle(0, -R + 2.5, 5) : `M0 ${-R - 9}C10 ${-R} 8 ${-R + 10} 0 ${-R + 26}C-8 ${-R + 10} -10 ${-R} 0 ${-R - 9}Z`,
      },
      mat: i % 3 ? 'brass' : 'gilt',
      bevel: 4,
      ink: 2,
    })),
  ];
};
export const quillNeedle = ({ w, h }) => {
  const d = h / 2,
    x = w * 0.47;
  return [
    drawIcon('quill', x, d, w * 0.8).map(l => ({ ...l, shape: { at: [x, d], rot: 225, shape: { at: [-x, -d], shape: l.shape } } })),
    {
      shape: `M${w - 3} ${d}L${w - 30} ${d - 8}Q${w - 40} ${d - 8} ${w - 50} ${d - 3.5}V${d + 3.5}Q${w - 40} ${d + 8} ${w - 30} ${d + 8}Z`,
      mat: 'gilt',
      bevel: 6,
      ink: 2.6,
    },
    { shape: [{ pen: `M${w - 4} ${d}H${w - 28}`, w: 2 }, circle(w - 28, d, 1.8)], fill: COLOUR.ink },
  ];
};
