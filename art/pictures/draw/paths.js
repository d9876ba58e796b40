// Path builders and the silhouettes that make the game's own look: nibPoints, brush pulls, blots, open rings.
import { rng, noise } from './noise.js';
import { canvas } from './shape.js';
export const rounded = (x, y, w, h, r) =>
  `M${x + r} ${y}H${x + w - r}A${r} ${r} 0 0 1 ${x + w} ${y + r}V${y + h - r}A${r} ${r} 0 0 1 ${x + w - r} ${y + h}H${x + r}A${r} ${r} 0 0 1 ${x} ${y + h - r}V${y + r}A${r} ${r} 0 0 1 ${x + r} ${y}Z`;
export const chamfered = (x, y, w, h, c) =>
  `M${x + c} ${y}H${x + w - c}L${x + w} ${y + c}V${y + h - c}L${x + w - c} ${y + h}H${x + c}L${x} ${y + h - c}V${y + c}Z`;
export const circle = (x, y, r) => `M${x - r} ${y}A${r} ${r} 0 1 1 ${x + r} ${y}A${r} ${r} 0 1 1 ${x - r} ${y}Z`;
export const ellipse = (x, y, a, b) => `M${x - a} ${y}A${a} ${b} 0 1 1 ${x + a} ${y}A${a} ${b} 0 1 1 ${x - a} ${y}Z`;
export const polygon = (...p) => 'M' + p.map(q => q.join(' ')).join('L') + 'Z';
export const star = (x, y, r, n, a = -90, r2) =>
  polygon(
    ...Array.from({ length: r2 ? n * 2 : n }, (_, i) => {
      const t = ((a + (i * 360) / (r2 ? n * 2 : n)) * Math.PI) / 180,
        q = r2 && i % 2 ? r2 : r;
      return [(x + q * Math.cos(t)).toFixed(2), (y + q * Math.sin(t)).toFixed(2)];
    }),
  );
export const arc = (x, y, r, a, b) => {
  const p = t => [x + r * Math.cos((t * Math.PI) / 180), y + r * Math.sin((t * Math.PI) / 180)].map(v => v.toFixed(2)).join(' ');
  return `M${p(a)}A${r} ${r} 0 ${b - a > 180 ? 1 : 0} 1 ${p(b)}`;
};
export const nibPlate = (x, y, w, h, n = h * 0.62) => {
  const m = y + h / 2,
    r = x + w,
    b = y + h,
    s = h * 0.07;
  return `M${x + n} ${y}H${r - n}C${r - n * 0.35} ${y} ${r - n * 0.45} ${m - s} ${r} ${m}C${r - n * 0.45} ${m + s} ${r - n * 0.35} ${b} ${r - n} ${b}H${x + n}C${x + n * 0.35} ${b} ${x + n * 0.45} ${m + s} ${x} ${m}C${x + n * 0.45} ${m - s} ${x + n * 0.35} ${y} ${x + n} ${y}Z`;
};
export const plateSlits = (x, y, w, h, n) => [`M${x + 2} ${y + h / 2}H${x + n * 0.78}`, `M${x + w - 2} ${y + h / 2}H${x + w - n * 0.78}`];
export const cross = (c, d, r, w) => ({
  pen: [`M${c - r} ${d - r}L${c + r} ${d + r}`, `M${c + r} ${d - r}L${c - r} ${d + r}`],
  w,
  t0: 0.06,
  t1: 0.1,
});
export const blot = (x, y, r, seed = 1, rag = 0.1, drops = 7) => {
  const q = rng(seed * 977),
    n = 46,
    p = [];
  const a1 = q() * 6,
    a2 = q() * 6,
    a3 = q() * 6;
  for (let i = 0; i < n; i++) {
    const t = (i / n) * 6.2832;
    const k = 1 + rag * (0.5 * Math.sin(t * 3 + a1) + 0.35 * Math.sin(t * 7 + a2) + 0.35 * Math.sin(t * 13 + a3)) + (q() < 0.08 ? rag * 0.9 : 0);
    p.push([x + r * k * Math.cos(t), y + r * k * Math.sin(t)]);
  }
  let d = `M${(p[0][0] + p[n - 1][0]) / 2} ${(p[0][1] + p[n - 1][1]) / 2}`;
  for (let i = 0; i < n; i++) {
    const b = p[(i + 1) % n];
    d += `Q${p[i][0]} ${p[i][1]} ${(p[i][0] + b[0]) / 2} ${(p[i][1] + b[1]) / 2}`;
  }
  const s = [d + 'Z'];
  for (let i = 0; i < drops; i++) {
    const t = q() * 6.28,
      R = r * (1.08 + q() * 0.22);
    s.push(circle(x + R * Math.cos(t), y + R * Math.sin(t), r * (0.012 + q() * 0.035)));
  }
  return s;
};
/** horizontal pull of a wide brush: solid in the middle, running dry over `e` pixels at both ends */
export const brushPull =
  (x, y, w, h, seed = 1, e = h * 0.9, dry = 0.18) =>
  g => {
    const t = g.getTransform(),
      c = canvas(g.canvas.width, g.canvas.height),
      q = c.getContext('2d'),
      im = q.createImageData(c.width, c.height),
      k = t.a,
      s1 = noise(64, 2, seed + 3),
      s2 = noise(16, 3, seed + 11),
      s3 = noise(128, 3, seed + 5),
      X0 = Math.max(0, (x * k + t.e) | 0),
      X1 = Math.min(c.width, Math.ceil((x + w) * k + t.e)),
      Y0 = Math.max(0, (y * k + t.f) | 0),
      Y1 = Math.min(c.height, Math.ceil((y + h) * k + t.f)),
      o = seed * 57;
    for (let Y = Y0; Y < Y1; Y++)
      for (let X = X0; X < X1; X++) {
        const u = (X - t.e) / k - x,
          v = (Y - t.f) / k - y,
          m = Math.min(u / e, (w - u) / (e * 1.35)),
          st = 0.5 + 0.42 * s1(u * 0.32 + o, v * 7 + o) + 0.3 * s2(u * 0.22 + o, v * 9),
          mid = Math.abs(v / h - 0.5 - 0.035 * s3(u * 0.5 + o, o)) * 2,
          lim = 1 - 0.16 * Math.max(0, 1 - m) ** 2 - 0.05 * (1 + s2(u * 0.5, o)),
          ed = ((lim - mid) * h) / 2;
        let a = Math.min(1, Math.max(0, (m * 1.25 - (1 - st)) * 4.5));
        a *= 1 - dry * Math.max(0, 0.5 - st) * 2.2 * Math.min(1, Math.max(0, (m - 0.7) * 1.6));
        a *= Math.min(1, Math.max(0, ed * 0.9 + 0.3));
        if (a > 0) {
          const i = (Y * c.width + X) * 4;
          im.data[i] = im.data[i + 1] = im.data[i + 2] = 255;
          im.data[i + 3] = a * 255;
        }
      }
    q.putImageData(im, 0, 0);
    q.globalCompositeOperation = 'source-in';
    q.setTransform(t);
    q.fillStyle = g.fillStyle;
    q.fillRect(x - 9, y - 9, w + 18, h + 18);
    g.save();
    g.setTransform(1, 0, 0, 1, 0, 0);
    g.drawImage(c, 0, 0);
    g.restore();
  };
/** ring drawn in one pull of the quill, open at one place */
export const openRing = (x, y, r, w, a = -60, span = 318) => ({
  pen: Array.from({ length: 1 }, () => arc(x, y, r, a, a + Math.min(359, span))),
  w,
  t0: 0.05,
  t1: 0.4,
  shake: 0.5,
  nib: 20,
});
export const ring = (x, y, R, r) => [circle(x, y, R), { sub: circle(x, y, r) }];
export const nibPoints = (c, d, R, k, n = 4, a0 = 0) =>
  Array.from({ length: n }, (_, i) => ({
    at: [c, d],
    rot: a0 + (i * 360) / n,
    shape: `M0 ${-R - k * 0.62}C${k * 0.5} ${-R - k * 0.1} ${k * 0.62} ${-R + k * 0.5} ${k * 0.3} ${-R + k * 1.15}H${-k * 0.3}C${-k * 0.62} ${-R + k * 0.5} ${-k * 0.5} ${-R - k * 0.1} 0 ${-R - k * 0.62}Z`,
  }));
export const nibSlits = (c, d, R, k, n = 4, a0 = 0) =>
  Array.from({ length: n }, (_, i) => ({
    at: [c, d],
    rot: a0 + (i * 360) / n,
    shape: [`M-.6 ${-R - k * 0.4}H.6V${-R + k * 0.45}H-.6Z`, circle(0, -R + k * 0.5, Math.max(0.9, k * 0.1))],
  }));
