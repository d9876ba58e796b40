// Single icons, and everything that is based on a render: heads, figures, paintings, objects.
import { compose } from '../compose.js';
import { drawIcon } from '../icons/all.js';
import { COLOUR, FONT } from '../materials.js';
import { brushPull, chamfered, circle, polygon, rounded } from '../paths.js';

/** A single icon. `fill` is its share of the picture, and `kind` chooses one of its variants. */
export const solo = ({ w, h, icon, kind, fill = 0.92 }) => drawIcon(icon, w / 2, h / 2, Math.min(w, h) * fill, kind);

/** A finished painting without changes. */
export const painting = ({ w, h, image }) => [{ draw: context => context.drawImage(image, 0, 0, w, h) }];

/** A rendered object with an ink outline on a transparent background. */
export const still = ({ w, h, image }) => {
  const scale = Math.min((w - 12) / image.width, (h - 14) / image.height);
  const draw = context => context.drawImage(image, (w - image.width * scale) / 2, h - 9 - image.height * scale, image.width * scale, image.height * scale);
  return [{ shape: draw, ink: Math.max(2, w * 0.012), rough: 0, shadow: { dy: 4, blur: 6, a: 0.5 } }, { draw }];
};

/** The background behind a figure, in its colours, with one brush stroke of light. */
const groundOf = (w, h, [light, dark]) => [
  { shape: rounded(0, 0, w, h, 0), fill: [[w * 0.42, h * 0.36, Math.max(w, h) * 0.75], [0, light], [1, dark]] },
  { shape: brushPull(-w * 0.1, h * 0.1, w * 1.1, h * 0.5, 8, w * 0.3), fill: '#ffffff', a: 0.05 },
];

/**
 * Returns a function that draws a render, so that its middle fills this share of the width. `top` is the position of
 * its upper edge.
 */
const shown = (image, w, share, top) => context => {
  const width = w * share;
  context.drawImage(image, (w - width) / 2, top, width, (width * image.height) / image.width);
};

/** A head on its background, which fills the whole square. The game cuts it to a circle or puts a frame over it. */
export const portrait = ({ w, h, image, ground }) => {
  const draw = shown(image, w, 1, h - (w * image.height) / image.width);
  return [
    groundOf(w, h, ground),
    { shape: draw, ink: w * 0.018, rough: 0 },
    { draw },
    { shape: rounded(0, 0, w, h, 0), fill: '#000', a: 0, inner: { dy: -h * 0.02, blur: w * 0.14, a: 0.65 } },
  ];
};

/** Draws layers inside a frame. */
const framed = (w, h, edge, mat, layers) => {
  const [wide, tall] = [w - edge * 2, h - edge * 2 - 2];
  const inside = compose(wide, tall, layers(wide, tall));
  return [
    { shape: rounded(3, 2, w - 6, h - 7, 9), mat, bevel: 4, ink: 2.4, shadow: { dy: 3, blur: 3, a: 0.5 } },
    { draw: context => context.drawImage(inside, edge, edge - 1, wide, tall), clip: rounded(edge, edge - 1, wide, tall, 5) },
    { shape: rounded(edge, edge - 1, wide, tall, 5), fill: '#000', a: 0, inner: { dy: 2, blur: 5, a: 0.8 } },
  ];
};

/** A portrait in a card's frame, which represents a skin among the goods. */
export const card = ({ w, h, ...head }) => framed(w, h, 7, 'gilt', (wide, tall) => portrait({ w: wide, h: tall, ...head }));

/** A figure on a background of its colour. */
export const poster = ({ w, h, image, ground }) => {
  const draw = shown(image, w, 1, h * 0.03);
  return [groundOf(w, h, ground), { shape: draw, ink: Math.max(2, w * 0.01), rough: 0 }, { draw }, { shape: rounded(0, 0, w, h, 0), fill: '#000', a: 0, inner: { dy: -h * 0.02, blur: w * 0.16, a: 0.75 } }];
};

/** A skin on the wheel. Frame and background end inside the margins that aren't stretched. */
export const skinCell = ({ w, h, hunts, ...figure }) =>
  framed(w, h, 7, hunts ? 'wax' : 'brass', (wide, tall) => poster({ w: wide, h: tall, ...figure }));

/** A figure down to its knees, which fades out where the card's name begins. */
export const kneeLength = ({ w, h, image }) => {
  const draw = shown(image, w, 1, 4);
  const whole = compose(w, h, [{ shape: draw, ink: 2.2, rough: 0, shadow: { dy: 3, blur: 7, a: 0.6 } }, { draw }]);
  const fade = whole.getContext('2d');
  const light = fade.createLinearGradient(0, h * 0.78, 0, h * 0.9);
  light.addColorStop(0, '#fff');
  light.addColorStop(1, 'transparent');
  Object.assign(fade, { globalCompositeOperation: 'destination-in', fillStyle: light });
  fade.fillRect(0, 0, w, h);
  return [{ draw: context => context.drawImage(whole, 0, 0, w, h), clip: rounded(5, 0, w - 10, h, 0) }];
};

/** The card on which a figure stands, with light behind it. */
export const cardFrame = ({ w, h, mat, glass }) => [
  { shape: chamfered(5, 4, w - 10, h - 12, 20), mat, bevel: 5, ink: 3, shadow: { dy: 4, blur: 5, a: 0.6 } },
  { shape: chamfered(12, 11, w - 24, h - 26, 16), mat: glass, bevel: 7, profile: 'inset', spec: 0, ink: 1.4, tone: -0.2, inner: { dy: 4, blur: 22, a: 0.7 } },
  { shape: circle(w / 2, h * 0.42, w * 0.44), fill: [[w / 2, h * 0.42, w * 0.44], [0, 'rgba(255,240,200,.42)'], [1, 'rgba(255,240,200,0)']] },
  { shape: [chamfered(19, 18, w - 38, h - 40, 13), { sub: chamfered(21, 20, w - 42, h - 44, 12) }], mat, bevel: 1.4, ink: 0.8 },
];

export const namePlate = ({ w, h, text, owned }) => [
  { shape: brushPull(4, h * 0.1, w - 8, h * 0.76, 5, 44), fill: owned ? '#5a1217' : '#0a0c18', a: 0.92 },
  { shape: { text, x: w / 2, y: h / 2 - 1, size: h * 0.52, font: FONT.serif, weight: 900, gap: 2, fit: w - 44 }, fill: owned ? '#fff0d0' : COLOUR.gold, ink: 2.4, rough: 0.1 },
];

/** A torn-off piece of a portrait. */
export const chip = ({ w, h, ...head }) => {
  const torn = polygon(...[[14, 20], [44, 7], [60, 20], [88, 12], [93, 50], [78, 64], [84, 90], [48, 95], [38, 80], [11, 84], [20, 54]].map(([x, y]) => [(x * w) / 100, (y * h) / 100]));
  const inside = compose(w, h, portrait({ w, h, ...head }));
  return [
    { shape: torn, mat: 'gilt', bevel: 4, ink: 2.8, shadow: { dy: 3, blur: 4, a: 0.6 } },
    { draw: context => context.drawImage(inside, 0, 0, w, h), clip: { at: [w / 2, h / 2], scale: 0.91, shape: { at: [-w / 2, -h / 2], shape: torn } } },
  ];
};
