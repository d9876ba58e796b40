// Fortune cards, star signs, sign-in tiles.
import { drawIcon } from '../icons/all.js';
import { waxOutline } from './controls.js';
import { COLOUR, FONT } from '../materials.js';
import { chamfered, circle, ellipse, openRing, ring, rounded, star } from '../paths.js';

const CARD = {
  plain: { frame: 'brass', ground: 'dream', line: '#cdb4ff' },
  gold: { frame: 'gilt', ground: 'candle', line: '#6b3f18' },
  devil: { frame: 'iron', ground: 'wax', line: '#ffb08a' },
};

function cardBody(w, h, { frame, ground }, tone = 0) {
  return [
    { shape: rounded(5, 3, w - 10, h - 10, 16), mat: frame, bevel: 5, ink: 3, shadow: { dy: 4, blur: 5, a: 0.6 } },
    { shape: rounded(12, 10, w - 24, h - 24, 11), mat: ground, bevel: 6, profile: 'inset', ink: 1.4, spec: 0, tone: tone - 0.12, inner: { dy: 4, blur: 16, a: 0.55 } },
  ];
}

/** The back of a fortune card: an eye among moons and stars. */
export const cardBack = ({ w, h, kind = 'plain' }) => {
  const { line, frame } = CARD[kind];
  const [x, y] = [w / 2, h / 2 - 2];
  const mirrored = shape => [shape, { at: [w, h - 4], rot: 180, shape }];
  return [
    cardBody(w, h, CARD[kind]),
    { shape: [chamfered(20, 18, w - 40, h - 40, 14), { sub: chamfered(22.4, 20.4, w - 44.8, h - 44.8, 13) }], mat: frame, bevel: 1.4, ink: 0.8 },
    { shape: { pen: Array.from({ length: 24 }, (_, i) => ray(x, y, (i * Math.PI) / 12, 62, i % 2 ? 78 : 92)), w: 2.6, t0: 0.05, t1: 0.5 }, fill: line, a: 0.75 },
    { shape: openRing(x, y, 57, 3.4, 30, 350), fill: line },
    drawIcon('eye', x, y, 96),
    { shape: mirrored(`M${x + 5} 36A15 15 0 1 0 ${x + 15} 58A12 12 0 0 1 ${x + 5} 36Z`), mat: 'gilt', bevel: 3, ink: 2 },
    { shape: mirrored([star(46, 52, 9, 4, -90, 3), star(w - 46, 52, 9, 4, -90, 3), star(40, 96, 5, 4, -90, 1.8), star(w - 40, 96, 5, 4, -90, 1.8)]), mat: 'gilt', bevel: 2, ink: 1.4 },
  ];
};

const ray = (x, y, angle, from, to) => `M${x + from * Math.cos(angle)} ${y + from * Math.sin(angle)}L${x + to * Math.cos(angle)} ${y + to * Math.sin(angle)}`;

/** The face of a card: a paper in a frame, with space for the prize. */
export const cardFace = ({ w, h, kind = 'plain' }) => {
  const { frame } = CARD[kind];
  const [x, y] = [w / 2, h * 0.42];
  return [
    { shape: rounded(5, 3, w - 10, h - 10, 16), mat: frame, bevel: 5, ink: 3, shadow: { dy: 4, blur: 5, a: 0.6 } },
    { shape: rounded(12, 10, w - 24, h - 24, 11), mat: 'parch', bevel: 3, ink: 1.4, rough: 0.8 },
    { shape: circle(x, y, 84), fill: [[x, y, 84], [0, kind === 'gold' ? 'rgba(255,200,80,.85)' : 'rgba(122,92,192,.5)'], [1, 'rgba(255,255,255,0)']] },
    { shape: { pen: Array.from({ length: 16 }, (_, i) => ray(x, y, (i * Math.PI) / 8, 72, i % 2 ? 84 : 96)), w: 3, t0: 0.05, t1: 0.6 }, fill: COLOUR.umber, a: 0.6 },
    { shape: openRing(x, y, 68, 3, 200, 350), fill: COLOUR.umber, a: 0.8 },
    { shape: { pen: `M34 ${h * 0.76}C${w * 0.4} ${h * 0.75} ${w * 0.6} ${h * 0.77} ${w - 34} ${h * 0.76}`, w: 2.4, t0: 0.3, t1: 0.3 }, fill: COLOUR.umber, a: 0.7 },
    { shape: [[30, 28], [w - 30, 28], [30, h - 36], [w - 30, h - 36]].map(([a, b]) => star(a, b, 8, 4, -90, 3)), mat: frame, bevel: 2, ink: 1.4 },
  ];
};

/** The devil with his jester's cap. He peeps out first, and then laughs. */
export const devilCard = ({ w, h, laughing }) => {
  const [x, y] = [w / 2, h / 2 + 22];
  return [cardBody(w, h, CARD.devil, laughing ? 0.02 : -0.14), devilGlow(x, y, laughing), jesterCap(x, y), devilMask(x, y), laughing ? laugh(x, y) : peep(x, y)];
};

const devilGlow = (x, y, laughing) => ({ shape: circle(x, y - 20, 118), fill: [[x, y - 20, 118], [0, laughing ? 'rgba(255,150,60,.75)' : 'rgba(255,110,50,.4)'], [1, 'rgba(255,110,50,0)']] });

/** Draws something on both sides of the face. */
const both = (x, draw) => [draw(side => x - side), draw(side => x + side)];

function jesterCap(x, y) {
  const [left, right] = both(x, at => `M${at(2)} ${y - 54}C${at(22)} ${y - 122} ${at(88)} ${y - 118} ${at(98)} ${y - 34}C${at(80)} ${y - 68} ${at(62)} ${y - 70} ${at(48)} ${y - 40}Z`);
  const bell = (a, b) => [{ shape: circle(a, b, 10), mat: 'gilt', bevel: 6, ink: 3 }, { shape: { pen: `M${a - 5} ${b + 3}H${a + 5}`, w: 2.6 }, fill: COLOUR.ink }];
  return [
    { shape: `M${x - 30} ${y - 52}C${x - 30} ${y - 104} ${x - 10} ${y - 128} ${x + 4} ${y - 156}C${x + 16} ${y - 126} ${x + 32} ${y - 104} ${x + 30} ${y - 52}Z`, mat: 'candle', bevel: 12, ink: 4, tone: -0.1 },
    { shape: [0, 1, 2].map(i => `M${x + 2} ${y - 128 + i * 26}l9 12l-9 12l-9 -12Z`), fill: COLOUR.ink, a: 0.55 },
    { shape: left, mat: 'dream', bevel: 13, ink: 4, tone: -0.08 },
    { shape: right, mat: 'wax', bevel: 13, ink: 4, tone: 0.12 },
    bell(x - 98, y - 28),
    bell(x + 98, y - 28),
    bell(x + 4, y - 158),
  ];
}

const devilMask = (x, y) => [
  { shape: `M${x - 45} ${y - 50}C${x - 58} ${y - 4} ${x - 46} ${y + 46} ${x} ${y + 100}C${x + 46} ${y + 46} ${x + 58} ${y - 4} ${x + 45} ${y - 50}C${x + 20} ${y - 36} ${x - 20} ${y - 36} ${x - 45} ${y - 50}Z`, mat: 'bone', bevel: 22, ink: 4.4, soft: 2 },
  { shape: both(x, at => circle(at(31), y + 24, 8)), fill: COLOUR.coral, a: 0.7 },
  { shape: `M${x - 54} ${y - 66}C${x - 20} ${y - 46} ${x + 20} ${y - 46} ${x + 54} ${y - 66}L${x + 50} ${y - 42}C${x + 20} ${y - 26} ${x - 20} ${y - 26} ${x - 50} ${y - 42}Z`, mat: 'gilt', bevel: 6, ink: 3.4 },
];

const peep = (x, y) => [
  { shape: both(x, at => `M${at(21)} ${y - 32}L${at(35)} ${y - 6}L${at(21)} ${y + 22}L${at(7)} ${y - 6}Z`), fill: COLOUR.ink },
  { shape: both(x, at => circle(at(20), y - 6, 5.6)), fill: '#ffe08a', glow: { color: '#ffb43c', r: 10, a: 1 } },
  { shape: { pen: `M${x - 24} ${y + 42}C${x - 8} ${y + 56} ${x + 12} ${y + 54} ${x + 28} ${y + 34}`, w: 7, t0: 0.2, t1: 0.2 }, fill: COLOUR.ink },
  { shape: `M${x + 6} ${y + 50}L${x + 12} ${y + 64}L${x + 19} ${y + 44}Z`, fill: '#ffffff', ink: 2 },
];

const laugh = (x, y) => [
  { shape: { pen: both(x, at => `M${at(36)} ${y - 2}C${at(32)} ${y - 24} ${at(14)} ${y - 24} ${at(8)} ${y}`), w: 9, t0: 0.2, t1: 0.2 }, fill: COLOUR.ink },
  { shape: both(x, at => `M${at(21)} ${y + 2}L${at(26)} ${y + 11}L${at(21)} ${y + 22}L${at(16)} ${y + 11}Z`), fill: COLOUR.ink },
  { shape: `M${x - 32} ${y + 26}C${x - 12} ${y + 36} ${x + 12} ${y + 36} ${x + 32} ${y + 26}C${x + 30} ${y + 58} ${x + 14} ${y + 80} ${x} ${y + 82}C${x - 14} ${y + 80} ${x - 30} ${y + 58} ${x - 32} ${y + 26}Z`, fill: COLOUR.ink },
  { shape: [-20, -7, 7, 20].map(dx => `M${x + dx - 6.5} ${y + 32}L${x + dx} ${y + 45}L${x + dx + 6.5} ${y + 32}Z`), fill: '#ffffff' },
  { shape: `M${x - 12} ${y + 72}C${x - 8} ${y + 56} ${x + 10} ${y + 56} ${x + 13} ${y + 70}C${x + 6} ${y + 80} ${x - 6} ${y + 80} ${x - 12} ${y + 72}Z`, fill: COLOUR.coral },
];

/** A star sign on a dark disc, with its constellation. */
export const signDisc = ({ w, h, icon }) => {
  const [x, y, r] = [w / 2, h / 2, Math.min(w, h) / 2 - 8];
  return [
    { shape: ring(x, y, r, r * 0.88), mat: 'brass', bevel: 4, ink: 2.6, shadow: { dy: 3, blur: 4, a: 0.6 } },
    { shape: circle(x, y, r * 0.88), mat: 'dream', bevel: r * 0.6, profile: 'inset', depth: 0.5, soft: 3, spec: 0, ink: 1.4, tone: -0.2, inner: { dy: 4, blur: 14, a: 0.6 } },
    { shape: { pen: Array.from({ length: 12 }, (_, i) => ray(x, y, (i * Math.PI) / 6, r * 0.74, r * 0.84)), w: 2.4 }, fill: '#cdb4ff', a: 0.8 },
    drawIcon(icon, x, y, r * 1.12),
  ];
};

/** A star sign pressed into a wax seal. */
export const signSeal = ({ w, h, icon }) => {
  const [x, y, r] = [w / 2, h / 2 - 1, Math.min(w, h) / 2 - 7];
  return [
    { shape: waxOutline(x, y, r, icon.length * 7 + icon.charCodeAt(0)), mat: 'dream', bevel: r * 0.34, ink: 2.6, soft: 1.4, shadow: { dy: 3, blur: 4, a: 0.6 } },
    { shape: circle(x, y, r * 0.72), mat: 'dream', bevel: r * 0.14, profile: 'inset', depth: 1.3, tone: -0.1, soft: 1, rough: 0.6 },
    drawIcon(icon, x, y, r * 1.04),
  ];
};

/** A day of the sign-in board. */
export const dayTile = ({ w, h, on, big, gift = '', day }) => [
  on && { shape: chamfered(7, 6, w - 14, h - 15, 16), fill: '#ffcf5a', glow: { color: '#ffb43c', r: 9, a: 1, n: 2 } },
  { shape: chamfered(6, 5, w - 12, h - 14, 16), mat: on || big ? 'gilt' : 'brass', bevel: 4, ink: 2.6, tone: on ? 0.06 : -0.08, shadow: !on && { dy: 3, blur: 4, a: 0.6 } },
  { shape: chamfered(10.5, 9.5, w - 21, h - 23, 13), mat: on ? 'candle' : big ? 'dream' : 'slate', bevel: 7, profile: 'inset', spec: 0, ink: 1.2, tone: on ? -0.14 : big ? -0.18 : -0.16, inner: { dy: 4, blur: 14, a: 0.6 } },
  !big && { shape: openRing(w / 2, h * 0.36, w * 0.34, 3, -60, 330), fill: on ? COLOUR.gold : COLOUR.moss },
  !big && { shape: circle(w / 2, h * 0.36, w * 0.38), fill: [[w / 2, h * 0.36, w * 0.38], [0, on ? 'rgba(255,244,190,.8)' : 'rgba(170,182,204,.35)'], [1, 'rgba(255,255,255,0)']] },
  !big && { shape: { pen: `M22 ${h * 0.62}H${w - 22}`, w: 2.4, t0: 0.3, t1: 0.3 }, fill: on ? COLOUR.gold : COLOUR.moss },
  [...gift].map((letter, i) => ({ shape: { text: letter, x: 46, y: 52 + i * 34, size: 29, font: FONT.serif, weight: 900 }, fill: COLOUR.gold, ink: 2.8, rough: 0.1 })),
  day && { shape: { text: day, x: w - 48, y: h - 56, size: 46, font: FONT.serif, weight: 900 }, mat: 'gilt', bevel: 3, ink: 2.8, rough: 0.15, soft: 0.6 },
];

/** The cover of a claimed day: it's darkened and has a wax tick. */
export const claimedCover = ({ w, h }) => [
  { shape: chamfered(6, 5, w - 12, h - 14, 16), fill: '#0b0c14', a: 0.62 },
  { shape: circle(w / 2, h * 0.36, w * 0.24), mat: 'wax', bevel: w * 0.08, ink: 2.6, soft: 1.2, rough: 1.6, roughCell: 24 },
  { shape: { pen: `M${w * 0.38} ${h * 0.36}L${w * 0.47} ${h * 0.39}L${w * 0.63} ${h * 0.33}`, w: w * 0.07, t0: 0.1, t1: 0.1, nib: 60 }, fill: '#ffd9a8' },
];

/** Masks with the shape of a tile or card. The picture is visible where the mask is white. */
export const tileMask = ({ w, h, corner = 14 }) => [{ shape: chamfered(10.5, 9.5, w - 21, h - 23, corner), fill: '#ffffff' }];

/** Ink and embers that burst out of the devil's card. The middle stays free for the prize. */
export const burst = ({ w, h }) => {
  const [x, y] = [w / 2, h / 2];
  const pulls = (count, from, to, turn) =>
    Array.from({ length: count }, (_, i) => {
      const angle = ((i + turn + 0.3 * Math.sin(i * 5.1)) * 2 * Math.PI) / count;
      const far = to * (0.78 + 0.22 * Math.sin(i * 7.3));
      const at = (reach, bend) => `${x + Math.cos(angle + bend) * reach * (w / 2 - 8)} ${y + Math.sin(angle + bend) * reach * (h / 2 - 8)}`;
      return `M${at(from, 0)}Q${at((from + far) / 2, 0.1)} ${at(far, 0.02)}`;
    });
  return [
    { shape: ellipse(x, y, w * 0.46, h * 0.46), fill: [[x, y, h * 0.46], [0, 'rgba(200,64,47,.1)'], [0.42, 'rgba(200,64,47,.7)'], [0.6, 'rgba(150,35,31,.3)'], [1, 'rgba(90,18,23,0)']] },
    { shape: { pen: pulls(26, 0.4, 0.98, 0), w: 30, t0: 0.12, t1: 0.95 }, fill: '#12060e', rough: 1.2 },
    { shape: { pen: pulls(22, 0.42, 0.86, 0.5), w: 17, t0: 0.2, t1: 0.95 }, mat: 'wax', bevel: 5, soft: 1, tone: 0.1 },
    { shape: { pen: pulls(17, 0.44, 0.74, 0.2), w: 7, t0: 0.2, t1: 0.95 }, fill: COLOUR.ember, glow: { color: '#ff7a2c', r: 9, a: 0.8 } },
    { shape: Array.from({ length: 26 }, (_, i) => circle(x + Math.cos(i * 2.4) * w * (0.3 + 0.16 * Math.sin(i * 3.7)), y + Math.sin(i * 2.4) * h * (0.32 + 0.14 * Math.sin(i * 3.7)), 1.6 + (i % 4) * 0.8)), fill: COLOUR.gold, glow: { color: '#ffb43c', r: 6, a: 0.9 } },
  ];
};
