// The splash screen, the logo and the loading bar.
import { drawIcon } from '../icons/all.js';
import { quillWord } from '../lettering.js';
import { COLOUR, FONT } from '../materials.js';
import { brushPull, circle, openRing, rounded } from '../paths.js';

/** The game's name in gold. `size` is the height of its small letters, `y` the baseline. */
function nameLettering(x, y, size) {
  return {
    shape: quillWord('Quillmarsh', x, y, size),
    mat: 'gilt',
    bevel: size * 0.08,
    ink: size * 0.06,
    rough: 0.3,
    soft: 0.9,
    glow: { color: '#ff8a2c', r: size * 0.3, a: 0.45 },
    shadow: { dy: size * 0.05, blur: 4, a: 0.85 },
  };
}

export const gameLogo = ({ w, h, subtitle }) => [
  { shape: brushPull(w * 0.02, h * 0.3, w * 0.96, h * 0.5, 12, w * 0.14, 0.14), fill: '#0b0a1c', a: 0.62 },
  quillAcross(w * 0.655, h * 0.34, h * 0.9),
  nameLettering(w / 2, h * 0.68, h * 0.315),
  { shape: { pen: [`M${w * 0.2} ${h * 0.79}C${w * 0.35} ${h * 0.77} ${w * 0.65} ${h * 0.81} ${w * 0.8} ${h * 0.78}`], w: 3, t0: 0.4, t1: 0.4 }, fill: COLOUR.brass },
  subtitle && {
    shape: { text: subtitle, x: w / 2, y: h * 0.915, size: h * 0.105, font: FONT.serif, weight: 900, gap: h * 0.035 },
    fill: COLOUR.bone,
    ink: 3,
    rough: 0.1,
    heavy: 0.3,
  },
];

/** A feather behind the name. Its tip ends behind a letter, because between two letters it would look like a hyphen. */
function quillAcross(x, y, length) {
  return drawIcon('quill', 0, 0, length, 'slate').map(layer => ({ ...layer, shape: { at: [x, y], rot: 36, shape: layer.shape } }));
}

/** The first picture that the game shows: the quill in its ring, and the name. */
export const splash = ({ w, h }) => [
  { shape: rounded(0, 0, w, h, 0), fill: '#000000' },
  { shape: circle(w / 2, h * 0.38, h * 0.5), fill: [[w / 2, h * 0.38, h * 0.46], [0, 'rgba(46,52,104,.75)'], [0.55, 'rgba(22,22,52,.45)'], [1, 'rgba(0,0,0,0)']] },
  { shape: openRing(w / 2, h * 0.38, h * 0.235, 15, -70, 322), fill: COLOUR.wisp, a: 0.9, glow: { color: COLOUR.wisp, r: 34, a: 0.7 } },
  { shape: openRing(w / 2, h * 0.38, h * 0.205, 4, 40, 330), fill: COLOUR.brass },
  drawIcon('quill', w / 2 + 8, h * 0.37, h * 0.44, 'bone'),
  nameLettering(w / 2, h * 0.9, h * 0.125),
];

export const hairTrack = ({ w, h }) => [{ shape: rounded(0, 0, w, h, 2), fill: '#05060c', a: 0.7 }, { shape: rounded(1, 1, w - 2, h - 2, 1), fill: COLOUR.slate }];

/** The loading bar: a trail of light with a wisp at its head. The bar's line is the middle of the picture. */
export const wispTrail = ({ w, h }) => {
  const y = h / 2;
  const head = w - 46;
  return [
    { shape: rounded(6, y - 9, w - 60, 18, 9), fill: [[0, 0, w, 0], [0, 'rgba(88,230,196,0)'], [0.3, 'rgba(88,230,196,.28)'], [1, 'rgba(88,230,196,.55)']], blur: 12 },
    { shape: rounded(3, y - 2, w - 50, 4, 2), fill: [[0, 0, w, 0], [0, '#0f6f69'], [0.4, '#58e6c4'], [1, '#d0fff0']] },
    { shape: circle(head, y, 26), fill: [[head, y, 44], [0, 'rgba(141,245,218,.9)'], [0.35, 'rgba(88,230,196,.4)'], [1, 'rgba(88,230,196,0)']], blur: 8 },
    { shape: `M${head + 12} ${y}C${head + 6} ${y + 13} ${head - 12} ${y + 12} ${head - 26} ${y + 2}C${head - 12} ${y + 3} ${head - 14} ${y - 10} ${head - 32} ${y - 12}C${head - 8} ${y - 18} ${head + 10} ${y - 14} ${head + 12} ${y}Z`, fill: '#eafff8', glow: { color: '#58e6c4', r: 16, a: 0.9, n: 2 } },
  ];
};
