import { clouds, noise } from './noise.mjs';
import { clamp, sheet, step } from './canvas.mjs';

/** Positions and sizes of the round lumps that make up a puff of smoke. */
const LUMPS = Array.from({ length: 11 }, (_, i) => {
  const away = 0.4 * Math.sqrt((i + 0.3) / 11);
  return [away * Math.cos(i * 2.4), away * Math.sin(i * 2.4), 0.24 + 0.13 * noise(i * 3.7, 1.5)];
});

/** A puff of smoke that grows, curls and thins out. It's lit from above, so that it looks solid. */
function smoke(x, y, frame) {
  const t = frame / 15;
  const thick = (u, v) => {
    const curl = clouds(u * 2 + 7, v * 2 + 4, t * 0.9, { octaves: 3, seed: 3 }) - 0.5;
    const [x2, y2] = [u + 0.22 * curl, v - 0.22 * curl];
    const lumps = LUMPS.reduce((sum, [a, b, r]) => sum + Math.exp(-((Math.hypot(x2 - a * (1 + 0.35 * t), y2 - b * (1 + 0.35 * t)) / r) ** 2)), 0);
    const fine = clouds(x2 * 3 + 5, y2 * 3 + 9, t * 1.2, { octaves: 3, seed: 9 });
    return (1 - Math.exp(-lumps * 0.75)) * clamp(1.15 - 1.5 * t * fine - 0.5 * fine) * step(1, 0.62, Math.hypot(u, v));
  };
  const body = thick(x, y);
  return [clamp(0.78 + 0.75 * (body - thick(x + 0.13, y - 0.2))), body];
}

/** A flame that rises, thins out and breaks off. */
function fire(x, y, frame) {
  const t = frame / 15;
  const up = (1 - y) / 2;
  const lick = clouds(x * 1.6 + 5, y * 1.5 + 6 + t * 3, t * 1.5, { octaves: 3, seed: 21 }) - 0.5;
  const bent = x + lick * 0.9 * up;
  const foot = step(0.04, 0.3, up - t * 0.42);
  const wide = (0.5 - 0.1 * t) * Math.sin(Math.PI * clamp(up * 0.94 + 0.06) ** 0.75) + 0.02;
  const body = clamp(1 - Math.abs(bent) / wide) * foot * step(1, 0.72, up);
  const holes = clouds(x * 2.4 + 2, y * 2 + 8 + t * 4, t * 2, { octaves: 3, seed: 33 });
  return clamp(body * 1.5 - (0.25 + 0.75 * t) * holes) ** 1.25 * step(1, 0.8, Math.abs(x));
}

export const burning = {
  'fx_smoke.png': () => sheet([4, 4], 64, smoke, 24),
  'fx_fire.png': () => sheet([4, 4], 64, fire, 40),
};
