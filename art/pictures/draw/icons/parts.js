// Shared parts of the icons. Every icon is drawn in a box of 100 × 100, lit from the upper left.
import { COLOUR } from '../materials.js';
import { polygon } from '../paths.js';

export const pull = (d, w = 2.4, o = {}) => ({ pen: d, w, ...o });
export const line = (d, w = 2, a = 0.85, o) => ({ shape: pull(d, w, o), fill: COLOUR.ink, a });
export const shine = (d, w = 2, a = 0.7, c = '#fff6d8') => ({ shape: pull(d, w), fill: c, a });
export const tilt = (a, s) => ({ at: [50, 50], rot: a, shape: { at: [-50, -50], shape: s } });
export const part = (shape, mat, bevel, o = {}) => ({ shape, mat, bevel, ink: 3, rough: 0.35, soft: 1, ...o });
export const gem = (x, y, w, h, m = 'glass', k = {}) => {
  const a = x - w / 2,
    b = x + w / 2,
    t = y - h / 2,
    u = y + h / 2,
    s = t + h * 0.26,
    q = u - h * 0.3,
    c = x + w * 0.06;
  const f = (p, tone) => ({ shape: polygon(...p), mat: m, bevel: 3, profile: 'chisel', depth: 0.35, rough: 0.15, tone, soft: 0.6 });
  return [
    { shape: polygon([x, t], [b, s], [b * 0.98 + x * 0.02, q], [x, u], [a, q], [a, s]), mat: m, bevel: 4, ink: 3, ...k },
    f(
      [
        [x, t],
        [c, s + h * 0.03],
        [a, s],
      ],
      0.44,
    ),
    f(
      [
        [x, t],
        [b, s],
        [c, s + h * 0.03],
      ],
      0.18,
    ),
    f(
      [
        [a, s],
        [c, s + h * 0.03],
        [c, q + h * 0.02],
        [a, q],
      ],
      0.26,
    ),
    f(
      [
        [c, s + h * 0.03],
        [b, s],
        [b * 0.98 + x * 0.02, q],
        [c, q + h * 0.02],
      ],
      0.02,
    ),
    f(
      [
        [a, q],
        [c, q + h * 0.02],
        [x, u],
      ],
      0.1,
    ),
    f(
      [
        [c, q + h * 0.02],
        [b * 0.98 + x * 0.02, q],
        [x, u],
      ],
      -0.12,
    ),
    shine(`M${a + w * 0.16} ${s + h * 0.08}L${a + w * 0.16} ${q - h * 0.1}`, w * 0.07, 0.8, '#ffffff'),
  ];
};
/** The vane of a feather from (12, 94) to (88, 6). It's cut into barbs, and the foot of the shaft stays bare. */
const vane = (() => {
  const C = t => {
      const u = 1 - t;
      return [u * u * 14 + 2 * u * t * 30 + t * t * 88, u * u * 96 + 2 * u * t * 34 + t * t * 6];
    },
    T = t => {
      const a = C(t + 0.01),
        b = C(t - 0.01),
        l = Math.hypot(a[0] - b[0], a[1] - b[1]);
      return [(a[0] - b[0]) / l, (a[1] - b[1]) / l];
    };
  const side = (s, cuts) =>
    Array.from({ length: 61 }, (_, i) => {
      const t = 0.2 + (i / 60) * 0.8,
        q = (t - 0.2) / 0.8,
        [x, y] = C(t),
        [dx, dy] = T(t);
      let w = (s > 0 ? 17 : 12) * Math.pow(Math.sin(Math.PI * Math.min(1, q * 0.93 + 0.04)), 0.62) * (1 - 0.25 * q);
      for (const c of cuts) if (q > c && q < c + 0.1) w *= 0.52 + (0.48 * (q - c)) / 0.1;
      const b = w * 0.55;
      return [x - dy * w * s + dx * b, y + dx * w * s + dy * b];
    });
  const A = side(1, [0.16, 0.42, 0.66]),
    B = side(-1, [0.1, 0.34, 0.58, 0.76]).reverse();
  const p = (t, s, w) => {
    const [x, y] = C(t),
      [dx, dy] = T(t);
    return `M${x} ${y}L${x - dy * w * s + dx * w * 0.6} ${y + dx * w * s + dy * w * 0.6}`;
  };
  return {
    d: 'M' + [...A, ...B].map(q => q.map(v => v.toFixed(1)).join(' ')).join('L') + 'Z',
    shaft: `M13 97Q30 34 87 7`,
    barbs: Array.from({ length: 11 }, (_, i) => 0.3 + i * 0.055).flatMap((t, i) => [p(t, 1, 11 - i * 0.4), p(t, -1, 8 - i * 0.3)]),
  };
})();
export const feather = (m = 'bone') => [
  part(vane.d, m, 6, { ink: 3.2 }),
  line(vane.barbs, 1.5, 0.38),
  { shape: pull(vane.shaft, 4.6, { t0: 0.02, t1: 0.6 }), fill: COLOUR.ink },
  { shape: pull(vane.shaft, 2.2, { t0: 0.02, t1: 0.7 }), fill: m === 'gilt' ? '#fff2c0' : '#f7ecd2' },
];
/** Scales and moves an icon's layers: x, y is the centre, s the size. */
export function place(L, x, y, s) {
  const k = s / 100;
  return L.flat(9)
    .filter(Boolean)
    .map(l => {
      const q = { ...l };
      q.shape = { at: [x - s / 2, y - s / 2], scale: k, shape: l.shape };
      if (l.bevel) q.bevel = l.bevel * k;
      if (l.ink) q.ink = Math.max(1.1, l.ink * k * (k < 0.7 ? 1.15 : 1));
      if (l.soft) q.soft = Math.max(0.45, l.soft * k);
      if (l.rough != null) q.rough = l.rough * k;
      if (l.glow) q.glow = { ...l.glow, r: l.glow.r * k };
      return q;
    });
}
