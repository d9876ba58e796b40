// Panels, titles, messages and badges of popups.
import { COLOUR, FONT } from '../materials.js';
import { chamfered, circle, ellipse, rounded, brushPull, ring, nibPoints, nibSlits } from '../paths.js';
import { drawIcon } from '../icons/all.js';

/**
 * The board of a popup with brass clasps. All ornaments are inside the 30 pixels at each side that aren't stretched.
 */
export function panel({ w, h }) {
  const L = [
    { shape: rounded(6, 5, w - 12, h - 14, 11), mat: 'bog', bevel: 7, ink: 2.6, rough: 0.7, tone: 0.03, shadow: { dy: 4, blur: 5, a: 0.6 } },
    { shape: [rounded(11, 10, w - 22, h - 24, 8), { sub: rounded(13.4, 12.4, w - 26.8, h - 28.8, 6) }], mat: 'brass', bevel: 1.3, ink: 0.8, rough: 0.3 },
    { shape: rounded(14, 13, w - 28, h - 30, 6), fill: '#05080c', a: 0, inner: { dy: 3, blur: 12, a: 0.6 } },
  ];
  for (const [a, b, sx, sy] of [
    [3, 2, 1, 1],
    [w - 3, 2, -1, 1],
    [3, h - 6, 1, -1],
    [w - 3, h - 6, -1, -1],
  ])
    L.push(
      {
        shape: { at: [a, b], scale: [sx * 0.84, sy * 0.84], shape: 'M0 8Q0 0 8 0H28C24 4 23 8 18 10C20 15 15 20 10 18C8 23 4 24 0 28Z' },
        mat: 'brass',
        bevel: 2.8,
        ink: 1.8,
        rough: 0.3,
        shadow: { dy: 2, blur: 2, a: 0.6 },
      },
      { shape: { at: [a, b], scale: [sx, sy], shape: circle(7.6, 7.6, 2) }, mat: 'gilt', bevel: 2, ink: 0.9 },
    );
  return L;
}

/** A sheet of paper with a background for dark text. */
export const page = ({ w, h }) => [
  { shape: rounded(5, 4, w - 10, h - 11, 6), mat: 'parch', bevel: 3, rough: 1.5, ink: 1.8, shadow: { dy: 3, blur: 4, a: 0.6 } },
];

/** The title of a popup: golden brush lettering on a smear of ink. */
export const title = ({ w, h, text, size, splash = 1, mat = 'gilt' }) => [
  splash && { shape: brushPull(w * 0.08, h * 0.2, w * 0.84, h * 0.62, 7, h * 0.9), fill: '#0a0d12', a: 0.85 },
  {
    shape: { text, x: w / 2, y: h / 2, size: size || h * 0.66, font: FONT.brush, bold: 2, gap: 2, jitter: 1, fit: w * 0.8 },
    mat,
    bevel: 4.5,
    ink: Math.max(2.6, h * 0.045),
    rough: 0.2,
    soft: 0.8,
    shadow: { dy: 3, blur: 3, a: 0.7 },
  },
];

/** The dark strip behind short messages, frayed over 74 pixels on both sides. */
export const toast = ({ w, h }) => [
  { shape: brushPull(4, h * 0.1, w - 8, h * 0.78, 3, 74), fill: '#0a0d12', a: 0.88 },
  {
    shape: {
      pen: [
        `M70 ${h * 0.14}C${w * 0.3} ${h * 0.11} ${w * 0.7} ${h * 0.16} ${w - 64} ${h * 0.12}`,
        `M64 ${h * 0.86}C${w * 0.3} ${h * 0.89} ${w * 0.7} ${h * 0.84} ${w - 70} ${h * 0.87}`,
      ],
      w: 1.8,
      t0: 0.25,
      t1: 0.25,
    },
    fill: COLOUR.brass,
    a: 0.9,
  },
];

/** The red band on which rewards are shown. */
export const band = ({ w, h }) => [
  {
    shape: brushPull(8, h * 0.07, w - 16, h * 0.86, 12, w * 0.17, 0.1),
    fill: [
      [0, 0, 0, h],
      [0, '#1c0a12'],
      [0.5, '#3a1019'],
      [1, '#16080f'],
    ],
    a: 0.96,
  },
  {
    shape: brushPull(w * 0.07, h * 0.17, w * 0.86, h * 0.66, 21, w * 0.2, 0.3),
    fill: [
      [w / 2, h * 0.5, w * 0.4],
      [0, '#93302a'],
      [0.4, '#73221f'],
      [0.75, '#4d141d'],
      [1, '#3a1019'],
    ],
    a: 0.94,
  },
  { shape: ellipse(w / 2, h * 0.47, w * 0.33, h * 0.24), fill: '#ff9a4a', a: 0.16, blur: 46 },
  {
    shape: {
      pen: [
        `M${w * 0.1} ${h * 0.125}C${w * 0.35} ${h * 0.1} ${w * 0.65} ${h * 0.135} ${w * 0.91} ${h * 0.11}`,
        `M${w * 0.09} ${h * 0.885}C${w * 0.35} ${h * 0.91} ${w * 0.65} ${h * 0.87} ${w * 0.9} ${h * 0.895}`,
      ],
      w: 4,
      t0: 0.3,
      t1: 0.3,
    },
    fill: COLOUR.gold,
  },
  {
    shape: {
      pen: [
        `M${w * 0.17} ${h * 0.16}C${w * 0.35} ${h * 0.145} ${w * 0.65} ${h * 0.17} ${w * 0.83} ${h * 0.15}`,
        `M${w * 0.16} ${h * 0.85}C${w * 0.35} ${h * 0.87} ${w * 0.65} ${h * 0.84} ${w * 0.84} ${h * 0.86}`,
      ],
      w: 1.6,
      t0: 0.3,
      t1: 0.3,
    },
    fill: COLOUR.brass,
  },
];

/** A heading between two golden feathers. */
export const crest = ({ w, h, text }) => {
  const x = w / 2,
    size = h * 0.8,
    half = size * text.length * 0.47;
  const q = s =>
    drawIcon('quill', 0, 0, h * 1.3, 'gilt').map(l => ({
      ...l,
      shape: { at: [x + s * (half + h * 0.27), h * 0.5], scale: [s, 1], rot: 0, shape: { rot: 14, shape: l.shape } },
    }));
  return [
    q(1),
    q(-1),
    {
      shape: { text, x, y: h * 0.52, size, font: FONT.brush, bold: 3.4, gap: -size * 0.07, jitter: 1, sizes: [1.06, 0.96, 1.0, 1.08] },
      mat: 'gilt',
      bevel: 6,
      ink: 5.5,
      rough: 0.2,
      soft: 0.9,
      glow: { color: '#ff8a2c', r: 22, a: 0.6 },
      shadow: { dy: 4, blur: 3, a: 0.8 },
    },
  ];
};

/** An instruction on a smear of ink. */
export const wording = ({ w, h, text, size, mat = 'bone', font = FONT.serif }) => [
  { shape: brushPull(4, h * 0.1, w - 8, h * 0.8, 5, h * 1.2), fill: '#0a0d12', a: 0.75 },
  {
    shape: { text, x: w / 2, y: h / 2, size: size || h * 0.46, font, weight: 900, gap: 2, fit: w - h * 2.4 },
    mat,
    bevel: 2,
    ink: 2.4,
    rough: 0.1,
    soft: 0.4,
    tone: 0.1,
  },
];

/** Praise or blame, with the number of times in a row. */
export const streak = ({ w, h, text, n, mat = 'gilt' }) => [
  {
    shape: { text, x: w * 0.4, y: h * 0.5, size: h * 0.7, font: FONT.brush, bold: 2.4, gap: -h * 0.08, skew: -0.12 },
    mat,
    bevel: 4,
    ink: 4.4,
    rough: 0.15,
    soft: 0.7,
    shadow: { dy: 3, blur: 3, a: 0.6 },
  },
  {
    // Numbers keep their serifs, because a brushed 1 looks like an l.
    shape: [
      { text: 'x', x: w * 0.755, y: h * 0.54, size: h * 0.56, font: FONT.brush, bold: 3, skew: -0.12 },
      { text: String(n), x: w * 0.885, y: h * 0.47, size: h * 0.72, font: FONT.serif, weight: 900, bold: 1.5 },
    ],
    mat: 'wax',
    bevel: 4,
    ink: 4.4,
    tone: 0.24,
    soft: 0.7,
  },
];

/** A badge for an achievement: an enamel disc on a ring of nibs, with ribbons below. */
export const badge = ({ w, h, icon, glass = 'dream', cloth = 'wax' }) => {
  const x = w / 2,
    y = h * 0.44,
    radius = w * 0.33;
  const tail = s => ({
    at: [x, y],
    scale: [s, 1],
    shape: `M${radius * 0.1} ${radius * 0.6}L${radius * 0.78} ${radius * 0.45}L${radius * 0.98} ${radius * 1.46}L${radius * 0.64} ${radius * 1.3}L${radius * 0.38} ${radius * 1.56}Z`,
  });
  return [
    { shape: tail(1), mat: cloth, bevel: 5, ink: 4, tone: -0.06, shadow: { dy: 4, blur: 5, a: 0.5 } },
    { shape: tail(-1), mat: cloth, bevel: 5, ink: 4, tone: 0.04 },
    { shape: nibPoints(x, y, radius, radius * 0.34, 8, 22.5), mat: 'gilt', bevel: 6, ink: 4, tone: -0.08 },
    { shape: nibSlits(x, y, radius, radius * 0.34, 8, 22.5), fill: COLOUR.ink, a: 0.75 },
    { shape: ring(x, y, radius, radius * 0.76), mat: 'brass', bevel: 8, ink: 4 },
    {
      shape: circle(x, y, radius * 0.77),
      mat: glass,
      bevel: radius * 0.6,
      profile: 'inset',
      depth: 0.5,
      ink: 2,
      soft: 3,
      tone: -0.12,
      spec: 0,
      inner: { dy: 5, blur: 16, a: 0.6 },
    },
    drawIcon(icon, x, y, radius * 1.34),
  ];
};

/** A wide smear of ink with a large word. */
export const banner = ({ w, h, text, mat = 'gilt' }) => [
  { shape: brushPull(6, h * 0.14, w - 12, h * 0.7, 9, w * 0.2, 0.12), fill: '#12070d', a: 0.9 },
  { shape: { pen: [`M${w * 0.16} ${h * 0.19}H${w * 0.84}`, `M${w * 0.14} ${h * 0.8}H${w * 0.86}`], w: 2.6, t0: 0.35, t1: 0.35 }, fill: mat === 'wax' ? COLOUR.wax : COLOUR.brass },
  {
    shape: { text, x: w / 2, y: h * 0.49, size: h * 0.5, font: FONT.brush, bold: h * 0.016, gap: h * 0.04, jitter: 1, fit: w * 0.7 },
    mat,
    bevel: h * 0.03,
    ink: h * 0.03,
    rough: 0.2,
    soft: 0.9,
    tone: mat === 'wax' ? 0.16 : 0,
    glow: { color: mat === 'wax' ? '#ff3a2c' : '#ff8a2c', r: h * 0.12, a: 0.5 },
    shadow: { dy: 3, blur: 3, a: 0.7 },
  },
];

/** The board of the release notes: a sheet of paper for the text on a dark panel, with the title above. */
export const noticeBoard = ({ w, h }) => [
  panel({ w, h }),
  { shape: brushPull(w * 0.3, 18, w * 0.4, 62, 7, 70), fill: '#0a0d12', a: 0.85 },
  { shape: rounded(34, 88, w - 68, h - 130, 6), mat: 'parch', bevel: 3, rough: 1.5, ink: 1.8, shadow: { dy: 3, blur: 4, a: 0.6 } },
];

/** A QR-like code that contains "Quillmarsh": 25 rows, with bits from the left. */
const CODE = (
  '1fc347f 1044141 174e65d 174b95d 174005d 1059341 1fd557f 4b00 12d95a0 a2dbcf 16c5e0b e1b932 478663 ' +
  'a2fa1 1352c15 b262e0 1cd59f5 11f16 1fcb557 1059517 17483f2 175e756 1744359 1048410 1fdd1d3'
).split(' ');

/** The invitation to follow the game's official account, with a code to scan. */
export const invitation = ({ w, h }) => {
  const cell = 7;
  const size = CODE.length * cell;
  const [x, y] = [w - size - 92, 104];
  const modules = CODE.flatMap((row, j) =>
    [...parseInt(row, 16).toString(2).padStart(CODE.length, '0')].flatMap((bit, i) => (bit === '1' ? [`M${x + i * cell} ${y + j * cell}h${cell}v${cell}h${-cell}Z`] : [])),
  );
  const write = (text, line, height, o) => ({ shape: { text, x: 76, y: line, size: height, font: FONT.serif, weight: 900, gap: 2, align: 'left' }, fill: '#4a2812', ...o });
  return [
    panel({ w, h }),
    { shape: rounded(40, 74, w - 80, 236, 6), mat: 'parch', bevel: 3, rough: 1.5, ink: 1.8, shadow: { dy: 3, blur: 4, a: 0.6 } },
    title({ w, h: 84, text: '关注公众号' }),
    write('夜里的消息，', 128, 34),
    write('羽毛先送到你手上。', 174, 34),
    write('复制名称去搜索，或者扫右边的印记', 224, 16, { fill: '#7a5530' }),
    write('新角色、活动和礼包都在那里等你', 252, 16, { fill: '#7a5530' }),
    { shape: rounded(x - 16, y - 16, size + 32, size + 32, 4), fill: '#fffaf0' },
    { shape: modules, fill: '#12152a' },
  ];
};

/** The frame of a selected cell. Its middle is transparent. */
export const selection = ({ w, h }) => {
  const frame = [chamfered(5, 4, w - 10, h - 10, 11), { sub: chamfered(11, 10, w - 22, h - 22, 8) }];
  return [{ shape: frame, fill: '#ffcf5a', glow: { color: '#ffb43c', r: 7, a: 1 } }, { shape: frame, mat: 'gilt', bevel: 3, ink: 2, tone: 0.06 }];
};

/** The sign-in board: a long panel between two feathers, with its title over the upper edge. */
export const signBoard = ({ w, title: text }) => {
  const [left, top, width, height] = [w / 2 - 655, 84, 1310, 620];
  const board = panel({ w: width, h: height }).map(layer => ({ ...layer, shape: { at: [left, top], shape: layer.shape } }));
  const feather = side => drawIcon('quill', 0, 0, 210, 'gilt').map(layer => ({ ...layer, shape: { at: [w / 2 + side * 258, 74], scale: [side, 1], rot: 0, shape: { rot: 24, shape: layer.shape } } }));
  return [
    board,
    feather(1),
    feather(-1),
    { shape: brushPull(w / 2 - 300, 26, 600, 104, 9, 120), fill: '#0a0b16', a: 0.92 },
    {
      shape: { text, x: w / 2, y: 76, size: 84, font: FONT.brush, bold: 2.6, gap: -2, jitter: 1 },
      mat: 'gilt', bevel: 5.4, ink: 4.4, rough: 0.2, soft: 0.9, glow: { color: '#ff8a2c', r: 18, a: 0.5 }, shadow: { dy: 4, blur: 3, a: 0.8 },
    },
  ];
};
