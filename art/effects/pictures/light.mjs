import { clouds } from './noise.mjs';
import { clamp, paint, step } from './canvas.mjs';

/** A point of light with four thin rays. */
const glint = (x, y) => {
  const r = Math.hypot(x, y);
  const ray = (along, across) => Math.exp(-((across / 0.035) ** 2)) * clamp(1 - Math.abs(along)) ** 2.2;
  return Math.exp(-((r / 0.11) ** 2)) + 0.22 * clamp(1 - r / 0.7) ** 2 + 0.8 * ray(x, y) + 0.8 * ray(y, x);
};

/** A thin streak of light for rain, sparks and rays, with its bright end at the top. */
const streak = (x, y) => {
  const wide = 0.16 + 0.5 * step(1, -0.75, y) * 0.5;
  const long = step(-1, -0.7, y) * step(1, -0.6, y);
  return long * (Math.exp(-((x / (wide * 0.42)) ** 2)) + 0.35 * clamp(1 - Math.abs(x)) ** 2);
};

/** A ring-shaped wave that runs outwards, with a sharp front and a torn back. */
const wave = (x, y) => {
  const r = Math.hypot(x, y);
  const angle = Math.atan2(y, x);
  const torn = clouds(3 + 2.2 * Math.cos(angle), 3 + 2.2 * Math.sin(angle), r * 3, { octaves: 4 });
  const front = step(0.95, 0.88, r);
  const behind = clamp(1 - (0.9 - r) / (0.2 + 0.55 * torn)) ** 2.4;
  return front * behind * (0.55 + 0.75 * torn) * step(0, 0.3, r);
};

/** A thin even ring with light on both sides. */
const ring = (x, y) => {
  const d = Math.abs(Math.hypot(x, y) - 0.8);
  return (Math.exp(-((d / 0.022) ** 2)) + 0.42 * clamp(1 - d / 0.19) ** 2) * step(1, 0.95, Math.hypot(x, y));
};

/** A burst of light: a round core with uneven rays. */
const flare = (x, y) => {
  const r = Math.hypot(x, y);
  const angle = Math.atan2(y, x);
  const uneven = clouds(4 + 2.6 * Math.cos(angle), 4 + 2.6 * Math.sin(angle), 0, { octaves: 3, seed: 5 });
  return step(1, 0.7, r) * (0.5 * Math.exp(-((r / 0.17) ** 2)) + 0.42 * clamp(1 - r) ** 2 + 0.42 * clamp(1 - r / (0.25 + 0.95 * uneven)) ** 2);
};

/** Light that rises from the ground, in uneven rays. */
const rays = (x, y) => {
  const fall = step(1, 0.84, y) * clamp((y + 1) / 1.7) ** 1.3;
  const uneven = 0.35 + 0.9 * clouds(x * 3.5 + 9, 2, y * 0.25, { octaves: 3 }) ** 1.6;
  return fall * uneven * clamp(1 - Math.abs(x)) ** 1.5;
};

/** A dark spot for the ground, which makes the colours of the light above it visible. */
const shade = (x, y) => [0.1, 0.85 * clamp(1 - Math.hypot(x, y)) ** 0.7 * step(1, 0.6, Math.hypot(x, y))];

export const lights = {
  'fx_shade.png': () => paint(64, 64, shade, 64),
  'fx_glint.png': () => paint(64, 64, glint, 64),
  'fx_flare.png': () => paint(128, 128, flare, 64),
  'fx_streak.png': () => paint(32, 128, streak, 64),
  'fx_wave.png': () => paint(256, 256, wave, 48),
  'fx_ring.png': () => paint(128, 128, ring, 64),
  'fx_rays.png': () => paint(128, 128, rays, 64),
};
