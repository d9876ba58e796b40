// Functions that build paths, and the shapes that are typical for this game: nib points, brush strokes, ink blots, open
// rings.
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
/** An ink blot: a ragged disc with drops around it. */
export const blot = (x, y, radius, seed = 1, ragged = 0.1, drops = 7) => {
  const random = rng(seed * 977);
  const count = 46;
  const [first, second, third] = [random() * 6, random() * 6, random() * 6];
  const corners = Array.from({ length: count }, (_, i) => {
    const angle = (i / count) * 6.2832;
    const waves = 0.5 * Math.sin(angle * 3 + first) + 0.35 * Math.sin(angle * 7 + second) + 0.35 * Math.sin(angle * 13 + third);
    const reach = radius * (1 + ragged * waves + (random() < 0.08 ? ragged * 0.9 : 0));
    return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
  });
  const between = ([ax, ay], [bx, by]) => `${(ax + bx) / 2} ${(ay + by) / 2}`;
  const curves = corners.map((corner, i) => `Q${corner.join(' ')} ${between(corner, corners[(i + 1) % count])}`);
  const spilled = Array.from({ length: drops }, () => {
    const angle = random() * 6.28;
    const away = radius * (1.08 + random() * 0.22);
    return circle(x + away * Math.cos(angle), y + away * Math.sin(angle), radius * (0.012 + random() * 0.035));
  });
  return [`M${between(corners[0], corners[count - 1])}${curves.join('')}Z`, ...spilled];
};
/** A wide brush stroke to the right, which runs dry over `ends` pixels at both ends. */
export const brushPull =
  (x, y, width, height, seed = 1, ends = height * 0.9, dry = 0.18) =>
  context => {
    const place = context.getTransform();
    const { a: scale, e: left, f: top } = place;
    const sheet = canvas(context.canvas.width, context.canvas.height);
    const pen = sheet.getContext('2d');
    const image = pen.createImageData(sheet.width, sheet.height);
    const [bristles, hairs, sway] = [noise(64, 2, seed + 3), noise(16, 3, seed + 11), noise(128, 3, seed + 5)];
    const shift = seed * 57;
    const clamp = value => Math.min(1, Math.max(0, value));

    /** The amount of ink at a point, measured from the stroke's upper left corner. */
    const inkAt = (along, across) => {
      const nearEnd = Math.min(along / ends, (width - along) / (ends * 1.35));
      const full = 0.5 + 0.42 * bristles(along * 0.32 + shift, across * 7 + shift) + 0.3 * hairs(along * 0.22 + shift, across * 9);
      const aside = Math.abs(across / height - 0.5 - 0.035 * sway(along * 0.5 + shift, shift)) * 2;
      const reach = 1 - 0.16 * Math.max(0, 1 - nearEnd) ** 2 - 0.05 * (1 + hairs(along * 0.5, shift));
      const streaks = 1 - dry * Math.max(0, 0.5 - full) * 2.2 * clamp((nearEnd - 0.7) * 1.6);
      return clamp((nearEnd * 1.25 - (1 - full)) * 4.5) * streaks * clamp((((reach - aside) * height) / 2) * 0.9 + 0.3);
    };

    const lowest = Math.min(sheet.height, Math.ceil((y + height) * scale + top));
    const rightmost = Math.min(sheet.width, Math.ceil((x + width) * scale + left));
    for (let row = Math.max(0, Math.floor(y * scale + top)); row < lowest; row++) {
      for (let column = Math.max(0, Math.floor(x * scale + left)); column < rightmost; column++) {
        const ink = inkAt((column - left) / scale - x, (row - top) / scale - y);
        image.data.set([255, 255, 255, ink * 255], (row * sheet.width + column) * 4);
      }
    }
    pen.putImageData(image, 0, 0);
    pen.globalCompositeOperation = 'source-in';
    pen.setTransform(place);
    pen.fillStyle = context.fillStyle;
    pen.fillRect(x - 9, y - 9, width + 18, height + 18);
    context.save();
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.drawImage(sheet, 0, 0);
    context.restore();
  };
/** A ring drawn with one stroke of a quill, with a gap. */
export const openRing = (x, y, r, w, a = -60, span = 318) => ({
  pen: arc(x, y, r, a, a + Math.min(359, span)),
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
