// Plain colour and single brush marks.
import { COLOUR } from '../materials.js';
import { brushPull, cross, rounded } from '../paths.js';

export const plain = ({ w, h, colour, alpha = 1 }) => [{ draw: context => fill(context, w, h, colour), a: alpha }];

function fill(context, w, h, colour) {
  context.fillStyle = colour;
  context.fillRect(0, 0, w, h);
}

/** A wide stroke of black ink, dry at its ends. */
export const inkStroke = ({ w, h, colour = '#000000', dry = 0.1, seed = 4 }) => [{ shape: brushPull(2, h * 0.04, w - 4, h * 0.92, seed, w * 0.2, dry), fill: colour }];

/** A colour gradient from one side to the other. stops = [[position, colour], …]. */
export const fade = ({ w, h, stops, upright = false }) => [{ shape: rounded(0, 0, w, h, 0), fill: [[0, 0, upright ? 0 : w, upright ? h : 0], ...stops] }];

/** The light background of legal texts. */
export const sheet = ({ w, h }) => [
  { shape: rounded(4, 3, w - 8, h - 9, 14), fill: '#fbf5e6', shadow: { dy: 3, blur: 4, a: 0.35 } },
  { shape: [rounded(4, 3, w - 8, h - 9, 14), { sub: rounded(5.6, 4.6, w - 11.2, h - 12.2, 13) }], fill: COLOUR.parch },
];

export const plainCross = ({ w, h }) => [{ shape: cross(w / 2, h / 2, w * 0.24, 5), fill: '#4a4238' }];

/** A drop of wax that runs down. */
export const drip = ({ w, h }) => [
  { shape: `M${w * 0.36} 2H${w * 0.64}C${w * 0.62} ${h * 0.5} ${w * 0.86} ${h - 14} ${w * 0.86} ${h - 9}A${w * 0.36} ${w * 0.36} 0 0 1 ${w * 0.14} ${h - 9}C${w * 0.14} ${h - 14} ${w * 0.38} ${h * 0.5} ${w * 0.36} 2Z`, mat: 'wax', bevel: 4, ink: 1.6, tone: 0.06 },
];

/** The line to which a track's markers are attached. */
export const trackLine = ({ w, h }) => [
  { shape: rounded(w / 2 - 2.4, 4, 4.8, h - 10, 2), mat: 'brass', bevel: 2, ink: 1.6, rough: 0.4 },
  { shape: [8, h - 10].map(y => ({ at: [w / 2, y], rot: 45, shape: 'M-4 -4H4V4H-4Z' })), mat: 'gilt', bevel: 2, ink: 1.4 },
];

/** Steam over a brewing potion. */
export const steam = ({ w, h }) => [
  { shape: { pen: [0.25, 0.5, 0.75].map(x => `M${w * x} ${h - 6}C${w * (x - 0.16)} ${h * 0.6} ${w * (x + 0.16)} ${h * 0.45} ${w * x} 8`), w: 11, t0: 0.4, t1: 0.6 }, fill: '#9af2dc', a: 0.7, blur: 7 },
];
