// Single icons and heads from renders.

import { rounded, brushPull } from '../paths.js';
import { drawIcon } from '../icons/all.js';
import { compose } from '../compose.js';
/** An icon alone; `fill` is its share of the picture, `kind` chooses among its varieties. */
export const solo = ({ w, h, icon, kind, fill = 0.92 }) => drawIcon(icon, w / 2, h / 2, Math.min(w, h) * fill, kind);
/** head icon from a rendered bust: crop = [x, y, size] in the render */
export const portrait = ({ w, h, image, crop = [70, 40, 380], bg = ['#4f7470', '#1a2a30'], still }) => {
  const k = w / crop[2],
    D = g => g.drawImage(image, -crop[0] * k, -crop[1] * k, image.width * k, image.height * k),
    all = rounded(0, 0, w, h, 0);
  return [
    !still && {
      shape: all,
      fill: [
        [w * 0.42, h * 0.36, w * 0.75],
        [0, bg[0]],
        [1, bg[1]],
      ],
    },
    !still && { shape: brushPull(-w * 0.1, h * 0.1, w * 1.1, h * 0.5, 8, w * 0.3), fill: '#ffffff', a: 0.05 },
    { shape: D, ink: w * 0.018, rough: 0 },
    { draw: D },
    !still && { shape: all, fill: '#000', a: 0, inner: { dy: -h * 0.02, blur: w * 0.14, a: 0.65 } },
  ];
};
/** the same head on a framed card */
export const card = o => {
  const { w, h } = o,
    i = 7;
  const c = compose(w - i * 2, h - i * 2, portrait({ ...o, w: w - i * 2, h: h - i * 2 }));
  return [
    { shape: rounded(3, 2, w - 6, h - 7, 9), mat: 'gilt', bevel: 4, ink: 2.4, shadow: { dy: 3, blur: 3, a: 0.5 } },
    { draw: g => g.drawImage(c, i, i - 1, w - i * 2, h - i * 2), clip: rounded(i, i - 1, w - i * 2, h - i * 2 - 1, 5) },
    { shape: rounded(i, i - 1, w - i * 2, h - i * 2 - 1, 5), fill: '#000', a: 0, inner: { dy: 2, blur: 5, a: 0.8 } },
  ];
};

/** A finished painting, as it is. */
export const painting = ({ w, h, image }) => [{ draw: context => context.drawImage(image, 0, 0, w, h) }];

/** A rendered thing on clear ground, inked round. */
export const still = ({ w, h, image }) => {
  const scale = Math.min((w - 12) / image.width, (h - 14) / image.height);
  const draw = context => context.drawImage(image, (w - image.width * scale) / 2, h - 9 - image.height * scale, image.width * scale, image.height * scale);
  return [{ shape: draw, ink: Math.max(2, w * 0.012), rough: 0, shadow: { dy: 4, blur: 6, a: 0.5 } }, { draw }];
};
