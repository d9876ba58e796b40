// Pictures that are only used by one screen each.
import { drawIcon } from '../icons/all.js';
import { COLOUR, FONT } from '../materials.js';
import { brushPull, chamfered, circle, polygon, rounded } from '../paths.js';
import { cardBack, cardFace, devilCard } from './cards.js';

/** A line of the story with a soft background, so that it's legible on any picture. */
export const storyLine = ({ w, h, text }) => [
  { shape: { text, x: w / 2, y: h / 2, size: h * 0.52, font: FONT.serif, weight: 900, gap: h * 0.04, fit: w - h * 0.5 }, fill: '#f8f0dc', ink: 3, rough: 0.15, heavy: 0.3, shadow: { dy: 2, blur: 9, a: 0.95 } },
];

/** Cuts out the middle of a wide background. */
export const middle = ({ w, h, image }) => {
  const scale = h / image.height;
  return [{ draw: context => context.drawImage(image, (w - image.width * scale) / 2, 0, image.width * scale, h) }];
};

/** A painting in a brass frame. */
export const framedPainting = ({ w, h, image }) => {
  const edge = Math.min(14, w * 0.03);
  return [
    { shape: rounded(2, 2, w - 4, h - 6, 6), mat: 'brass', bevel: edge * 0.45, ink: 2.4, shadow: { dy: 3, blur: 3, a: 0.6 } },
    { draw: context => context.drawImage(image, 0, 0, w, h), clip: rounded(edge, edge, w - edge * 2, h - edge * 2 - 4, 3) },
    { shape: rounded(edge, edge, w - edge * 2, h - edge * 2 - 4, 3), fill: '#000', a: 0, inner: { dy: 3, blur: 12, a: 0.8 } },
  ];
};

/** The dark strip behind the current goal, with a nib at each end. */
export const hintFrame = ({ w, h }) => [
  { shape: brushPull(16, h * 0.14, w - 32, h * 0.7, 7, 80), fill: '#0a0c18', a: 0.88 },
  { shape: { pen: [`M66 ${h * 0.17}H${w - 66}`, `M66 ${h * 0.82}H${w - 66}`], w: 2.2, t0: 0.2, t1: 0.2 }, fill: COLOUR.brass },
  { shape: [-1, 1].map(side => ({ at: [w / 2 + side * (w / 2 - 34), h / 2], scale: [side, 1], shape: 'M26 0C14 2 8 7 -4 12L2 3H-22V-3H2L-4 -12C8 -7 14 -2 26 0Z' })), mat: 'gilt', bevel: 4, ink: 2.2 },
];

/** The grid of the chart that shows six properties. */
export const radar = ({ w, h }) => {
  const corner = (i, share) => [w / 2 + share * (w / 2 - 5) * Math.sin((i * Math.PI) / 3), h / 2 - share * (h / 2 - 5) * Math.cos((i * Math.PI) / 3)];
  const ringAt = share => polygon(...[0, 1, 2, 3, 4, 5].map(i => corner(i, share)));
  const line = points => `M${points.map(point => point.join(' ')).join('L')}Z`;
  return [
    { shape: ringAt(1), mat: 'bog', bevel: 5, ink: 2.2 },
    { shape: { pen: [0.33, 0.66].map(share => line([0, 1, 2, 3, 4, 5].map(i => corner(i, share)))), w: 1.6, t0: 0, t1: 0 }, fill: COLOUR.moss },
    { shape: { pen: [0, 1, 2].map(i => `M${corner(i, 0.97).join(' ')}L${corner(i + 3, 0.97).join(' ')}`), w: 1.6 }, fill: COLOUR.moss },
    { shape: [ringAt(1), { sub: ringAt(0.95) }], mat: 'brass', bevel: 2, ink: 1 },
    { shape: [0, 1, 2, 3, 4, 5].map(i => circle(...corner(i, 0.97), 4)), mat: 'gilt', bevel: 3, ink: 1.4 },
  ];
};

/** The highlighted row of the player or the hunter. */
export const ownRow = ({ w, h, mat = 'slate' }) => [
  { shape: chamfered(4, 3, w - 8, h - 9, 12), mat: mat === 'wax' ? 'wax' : 'brass', bevel: 2.6, ink: 2.2, shadow: { dy: 3, blur: 3, a: 0.5 } },
  { shape: chamfered(7, 6, w - 14, h - 15, 10), mat, bevel: 6, profile: 'inset', spec: 0, ink: 1, tone: mat === 'wax' ? -0.46 : -0.12 },
];

/** A ribbon across the upper left corner. */
export const cornerTag = ({ w, h }) => [
  { shape: `M4 ${h * 0.5}L${w * 0.5} 4H${w - 6}L4 ${h - 6}Z`, mat: 'wax', bevel: 4, ink: 2.4, shadow: { dy: 2, blur: 3, a: 0.5 } },
  { shape: { pen: `M8 ${h - 14}L${w - 14} 8`, w: 2 }, fill: '#ffd9a8', a: 0.7 },
];

/** Four small cards in a row, as the rules show them. */
export const cardRow = ({ w, h, cards }) => {
  const kinds = { back: cardBack, raised: cardBack, face: cardFace, devil: size => devilCard({ ...size, laughing: true }), gold: size => cardBack({ ...size, kind: 'gold' }) };
  const scale = 0.33;
  return cards.map((card, i) => {
    const at = [w / 2 + (i - 2) * (w / 4.15) + (w / 4.15 - 242 * scale) / 2, (h - 344 * scale) / 2 + (card === 'raised' ? -18 : 12)];
    return kinds[card]({ w: 242, h: 344 })
      .flat(9)
      .filter(Boolean)
      .map(layer => shrink(layer, at, scale));
  });
};

function shrink(layer, at, scale) {
  const small = { ...layer, shape: { at, scale, shape: layer.shape } };
  for (const length of ['bevel', 'ink', 'soft', 'rough', 'blur']) if (small[length]) small[length] *= scale;
  for (const cast of ['shadow', 'inner']) if (small[cast]) small[cast] = { ...small[cast], dy: (small[cast].dy ?? 3) * scale, blur: (small[cast].blur ?? 4) * scale };
  if (small.glow) small.glow = { ...small.glow, r: small.glow.r * scale };
  if (Array.isArray(small.fill)) small.fill = [small.fill[0].map((value, i) => value * scale + (i < 2 || small.fill[0].length === 4 ? at[i % 2] : 0)), ...small.fill.slice(1)];
  return small;
}

/** The shadow pass, stretched in advance for a place that shrinks it to two thirds of its height. */
export const passSlip = ({ w, h }) => {
  const [across, up] = [w / 100, h / 100];
  return drawIcon('pass', 50, 50, 100).map(layer => ({ ...layer, shape: { scale: [across, up], shape: layer.shape }, ink: layer.ink && layer.ink * 1.7 }));
};

/** A vine that swings down and up again, two steps of the track wide. With `full` it has leaves and light. */
export const vine = ({ w, h, full }) => {
  // It starts and ends at the upper row of flowers and touches the lower one in the middle, so that pieces can be
  // joined.
  const [top, foot] = [h / 2 - 96, h / 2 + 96];
  const path = `M-4 ${top}C${w * 0.16} ${top} ${w * 0.3} ${foot} ${w / 2} ${foot}S${w * 0.84} ${top} ${w + 4} ${top}`;
  const leaves = [0.1, 0.22, 0.34, 0.66, 0.78, 0.9].map((t, i) => {
    const y = h / 2 - 96 * Math.cos(t * 2 * Math.PI);
    return { at: [w * t, y], rot: (t < 0.5 ? 40 : -40) + (i % 2 ? 150 : -30), shape: 'M0 0C8 -12 24 -12 32 0C24 12 8 12 0 0Z' };
  });
  return [
    { shape: { stroke: path, w: 17, cap: 'butt' }, fill: COLOUR.ink },
    { shape: { stroke: path, w: 11, cap: 'butt' }, mat: full ? 'glass' : 'iron', bevel: 5, ink: 0, rough: 0, tone: full ? 0.14 : 0, glow: full && { color: COLOUR.wisp, r: 9, a: 0.7 } },
    { shape: leaves, mat: full ? 'glass' : 'slate', bevel: 4, ink: 2.4, tone: full ? 0.06 : -0.06 },
  ];
};
