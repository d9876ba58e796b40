// Pictures of the HUD and of the crystal's timing game.
import { COLOUR } from '../materials.js';
import { circle, arc, rounded, brushPull, openRing, ring, nibPoints, nibSlits } from '../paths.js';
import { drawIcon } from '../icons/all.js';

/** An empty round slot for a prop. */
export const socket = ({ w, h, mat = 'brass', glass = 'bog', k = 1 }) => {
  const x = w / 2,
    y = h / 2,
    radius = Math.min(w, h) / 2 - 4;
  return [
    { shape: ring(x, y, radius, radius * 0.84), mat, bevel: radius * 0.09, ink: 2.4 * k, shadow: { dy: 2, blur: 3, a: 0.5 } },
    { shape: circle(x, y, radius * 0.84), mat: glass, bevel: radius * 0.5, profile: 'inset', depth: 0.35, ink: 1, a: 0.86, soft: 2, tone: -0.08 },
    {
      shape: [0, 90, 180, 270].map(a => ({
        at: [x, y],
        rot: a,
        shape: `M0 ${-radius * 0.52}L${radius * 0.11} ${-radius * 0.16}L0 ${-radius * 0.05}L${-radius * 0.11} ${-radius * 0.16}Z`,
      })),
      fill: COLOUR.fog,
      a: 0.16,
    },
    { shape: { pen: arc(x, y, radius * 0.72, 200, 290), w: 2.6, t0: 0.4, t1: 0.4 }, fill: '#dff5ea', a: 0.35 },
  ];
};

/** A round button of the match: a symbol on a dark disc, or on a red one for hunters. */
export const action = ({ w, h, icon, mat = 'brass', glass = 'bog', s = 1 }) => {
  const x = w / 2,
    y = h / 2,
    radius = Math.min(w, h) / 2 - 8,
    k = radius * 0.2;
  return [
    { shape: ring(x, y, radius, radius * 0.8), mat, bevel: radius * 0.1, ink: 3, shadow: { dy: 3, blur: 4, a: 0.55 } },
    { shape: nibPoints(x, y, radius, k), mat: 'gilt', bevel: 4, ink: 2.2, tone: -0.06 },
    { shape: nibSlits(x, y, radius, k), fill: COLOUR.ink, a: 0.8 },
    {
      shape: circle(x, y, radius * 0.8),
      mat: glass,
      bevel: radius * 0.6,
      profile: 'inset',
      depth: 0.4,
      ink: 1.6,
      soft: 2,
      tone: glass === 'wax' ? -0.1 : -0.12,
      inner: { dy: 3, blur: radius * 0.35, a: 0.75 },
    },
    {
      shape: circle(x, y, radius * 0.78),
      fill: [
        [x, y + radius * 0.16, radius * 0.62],
        [0, glass === 'wax' ? 'rgba(255,140,70,.50)' : 'rgba(116,214,196,.34)'],
        [1, 'rgba(0,0,0,0)'],
      ],
    },
    drawIcon(icon, x, y - 1, radius * 1.42 * s),
    { shape: { pen: arc(x, y, radius * 0.7, 205, 285), w: 3, t0: 0.4, t1: 0.4 }, fill: '#f2fff8', a: 0.35 },
  ];
};

/** The area in which the joystick's knob moves. */
export const joyBase = ({ w, h, colour = COLOUR.fog }) => {
  const x = w / 2,
    y = h / 2,
    radius = w / 2 - 6;
  const tri = a => ({ at: [x, y], rot: a, shape: `M0 ${-radius + 7}L9 ${-radius + 23}Q0 ${-radius + 18} -9 ${-radius + 23}Z` });
  return [
    {
      shape: circle(x, y, radius - 2),
      fill: [
        [x, y, radius],
        [0, 'rgba(10,12,24,.18)'],
        [0.7, 'rgba(10,12,24,.42)'],
        [1, 'rgba(10,12,24,.62)'],
      ],
    },
    { shape: openRing(x, y, radius - 3, 6.5, -100, 350), fill: COLOUR.ink, a: 0.75 },
    { shape: openRing(x, y, radius - 3, 3.4, -100, 350), fill: colour, a: 0.85 },
    { shape: openRing(x, y, radius * 0.62, 1.6, 40, 340), fill: colour, a: 0.45 },
    [0, 90, 180, 270].map(a => ({ shape: tri(a), fill: colour, ink: 1.6, a: 0.9 })),
    {
      shape: {
        pen: [45, 135, 225, 315].map(a => {
          const t = (a * Math.PI) / 180;
          return `M${x + (radius - 12) * Math.cos(t)} ${y + (radius - 12) * Math.sin(t)}L${x + (radius - 24) * Math.cos(t)} ${y + (radius - 24) * Math.sin(t)}`;
        }),
        w: 2.4,
      },
      fill: colour,
      a: 0.55,
    },
  ];
};

/**
 * A thin ring that the game cuts into a sector. It has no shadow and no light direction, so that each part looks right.
 */
export const hpRing = ({ w, h, colour }) => {
  const x = w / 2,
    y = h / 2,
    radius = Math.min(w, h) / 2 - 2;
  return [
    {
      shape: ring(x, y, radius, radius - 6),
      mat: colour,
      bevel: 3,
      ink: 1.4,
      rough: 0.2,
      tone: 0.16,
    },
  ];
};

/** A panel at the upper edge of the screen. */
export const hudPanel = ({ w, h }) => {
  const p = (i, t) =>
    `M${8 + i} ${t}H${w - 8 - i}L${w - 16 - i} ${h - 24}Q${w - 19 - i} ${h - 8 - i} ${w - 30 - i * 0.6} ${h - 8 - i}H${30 + i * 0.6}Q${19 + i} ${h - 8 - i} ${16 + i} ${h - 24}Z`;
  return [
    { shape: p(0, 3), mat: 'brass', bevel: 3.4, ink: 2.4, shadow: { dy: 3, blur: 4, a: 0.5 } },
    { shape: p(3.6, 0), mat: 'bog', bevel: 5, profile: 'inset', ink: 1, a: 0.95 },
  ];
};

/** The frame of the hunter's portrait, with thorns. */
export const bossFrame = ({ w, h }) => {
  const x = w / 2,
    y = h * 0.56,
    radius = w * 0.4;
  const th = (a, l, k) => ({
    at: [x, y],
    rot: a,
    shape: `M${-k} ${-radius * 0.86}C${-k} ${-radius - l * 0.5} ${k * 0.2} ${-radius - l * 0.8} ${k * 0.9} ${-radius - l}C${k * 0.9} ${-radius - l * 0.6} ${k * 1.1} ${-radius - l * 0.3} ${k} ${-radius * 0.86}Z`,
  });
  return [
    { shape: [th(-58, 8, 5), th(-29, 13, 6), th(0, 17, 6.5), th(29, 13, 6), th(58, 8, 5)], mat: 'iron', bevel: 4, ink: 2.2, tone: -0.08 },
    { shape: ring(x, y, radius, radius * 0.76), mat: 'wax', bevel: 4.5, ink: 2.4, tone: 0.04, shadow: { dy: 3, blur: 3, a: 0.6 } },
    { shape: ring(x, y, radius * 0.8, radius * 0.74), mat: 'brass', bevel: 1.6, ink: 0.8 },
  ];
};

/** A segment of the bar that shows a figure's aggro. */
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

/** The background of a line in the message feed, which fades out to the right. */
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

/** A dark disc that covers a button while it can't be used. */
export const dark = ({ w, h }) => [{ shape: circle(w / 2, h / 2, w / 2 - 1), fill: '#06090d', a: 0.78 }];

/** A buff's icon in a small frame: brass for good effects, wax for bad ones. */
export const buff = ({ w, h, icon, good }) => [
  { shape: rounded(2, 2, w - 4, h - 4, 6), mat: good ? 'brass' : 'wax', bevel: 3, ink: 1.8 },
  { shape: rounded(4.5, 4.5, w - 9, h - 9, 4), mat: 'bog', bevel: 4, profile: 'inset', ink: 0.8 },
  drawIcon(icon, w / 2, h / 2, w * 0.74),
];

const pt = (c, d, r, a) => [c + r * Math.cos((a * Math.PI) / 180), d + r * Math.sin((a * Math.PI) / 180)].map(v => v.toFixed(2)).join(' ');

/** The dial of the timing game. With `hot`, a golden version that shows the perfect zone. */
export const qteRing = ({ w, h, hot }) => {
  const x = w / 2,
    y = h / 2,
    radius = w / 2 - 8,
    r = radius - 38;
  const ticks = Array.from({ length: 72 }, (_, i) =>
    i % 6 ? `M${pt(x, y, radius - 9, i * 5)}L${pt(x, y, radius - 14, i * 5)}` : `M${pt(x, y, radius - 8, i * 5)}L${pt(x, y, radius - 24, i * 5)}`,
  );
  return [
    {
      shape: ring(x, y, radius, r),
      mat: hot ? 'gilt' : 'slate',
      bevel: 7,
      ink: 3,
      tone: hot ? 0.06 : -0.02,
      soft: 1,
      glow: hot && { color: '#ffcf5a', r: 8, a: 0.8 },
    },
    { shape: ring(x, y, radius - 4, radius - 6.4), mat: 'brass', bevel: 1.2, ink: 0.7 },
    { shape: ring(x, y, r + 6.4, r + 4), mat: 'brass', bevel: 1.2, ink: 0.7 },
    { shape: { pen: ticks, w: 2.6, t0: 0.05, t1: 0.4 }, fill: hot ? '#6b2c08' : COLOUR.fog, a: hot ? 0.8 : 0.6 },
  ];
};

/** The thin ring that turns around the dial. */
export const qteOuter = ({ w, h }) => {
  const x = w / 2,
    y = h / 2,
    radius = w / 2 - 12;
  return [
    { shape: ring(x, y, radius, radius - 5), mat: 'brass', bevel: 2.4, ink: 1.8, tone: -0.06 },
    Array.from({ length: 12 }, (_, i) => ({
      shape: {
        at: [x, y],
        rot: i * 30,
        shape: i % 3 ? circle(0, -radius + 2.5, 5) : `M0 ${-radius - 9}C10 ${-radius} 8 ${-radius + 10} 0 ${-radius + 26}C-8 ${-radius + 10} -10 ${-radius} 0 ${-radius - 9}Z`,
      },
      mat: i % 3 ? 'brass' : 'gilt',
      bevel: 4,
      ink: 2,
    })),
  ];
};

/** The dial's hand: a quill that points to the right. */
export const quillNeedle = ({ w, h }) => {
  const y = h / 2,
    x = w * 0.47;
  return [
    drawIcon('quill', x, y, w * 0.8).map(l => ({ ...l, shape: { at: [x, y], rot: 225, shape: { at: [-x, -y], shape: l.shape } } })),
    {
      shape: `M${w - 3} ${y}L${w - 30} ${y - 8}Q${w - 40} ${y - 8} ${w - 50} ${y - 3.5}V${y + 3.5}Q${w - 40} ${y + 8} ${w - 30} ${y + 8}Z`,
      mat: 'gilt',
      bevel: 6,
      ink: 2.6,
    },
    { shape: [{ pen: `M${w - 4} ${y}H${w - 28}`, w: 2 }, circle(w - 28, y, 1.8)], fill: COLOUR.ink },
  ];
};
