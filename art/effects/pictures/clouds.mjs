import { clouds } from './noise.mjs';
import { clamp, sheet, step } from './canvas.mjs';

/** A puff that swells, curls and falls apart. Lit from above, so it has a body. */
function smoke(x, y, frame) {
  const t = frame / 15;
  const thick = (u, v) => {
    const curl = clouds(u * 1.2 + 7, v * 1.2 + 4 + t * 0.8, t * 1.3, { octaves: 2, seed: 3 }) - 0.5;
    const fine = clouds(u * 2 + 5 + curl * 1.6, v * 2 + 9 + t * 1.1 - curl, t * 1.1, { octaves: 4, seed: 9 });
    const round = clamp(1 - Math.hypot(u + curl * 0.35, v - curl * 0.25) / (0.72 + 0.2 * t));
    return round ** 0.8 * step(0.16 + 0.3 * t, 0.8 + 0.1 * t, fine + 0.28 * round) * step(1, 0.82, Math.hypot(u, v));
  };
  const body = thick(x, y);
  return [clamp(0.78 + 0.7 * (body - thick(x + 0.08, y - 0.14))), clamp(body * 1.25)];
}

/** A tongue of fire that rises, thins and breaks off. */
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
