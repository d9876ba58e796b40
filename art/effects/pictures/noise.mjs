/** Random values from a grid that repeats after `period` steps. The same seed always gives the same values. */
const lattice = (x, y, z, seed) => {
  let h = (x * 73856093) ^ (y * 19349663) ^ (z * 83492791) ^ (seed * 2654435761);
  h = Math.imul(h ^ (h >>> 16), 0x85ebca6b);
  h = Math.imul(h ^ (h >>> 13), 0xc2b2ae35);
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32;
};

const soft = t => t * t * t * (t * (t * 6 - 15) + 10);
const mix = (a, b, t) => a + (b - a) * t;
const wrap = (i, period) => ((i % period) + period) % period;

export function noise(x, y, z = 0, seed = 1, period = 256) {
  const [i, j, k] = [Math.floor(x), Math.floor(y), Math.floor(z)];
  const [u, v, w] = [soft(x - i), soft(y - j), soft(z - k)];
  const at = (a, b, c) => lattice(wrap(i + a, period), wrap(j + b, period), k + c, seed);
  const layer = c => mix(mix(at(0, 0, c), at(1, 0, c), u), mix(at(0, 1, c), at(1, 1, c), u), v);
  return mix(layer(0), layer(1), w);
}

/** Several layers of noise, each finer and weaker than the one before. Returns a value from 0 to 1. */
export function clouds(x, y, z = 0, { seed = 1, octaves = 4, period = 256 } = {}) {
  let [sum, all] = [0, 0];
  for (let i = 0, size = 1, part = 1; i < octaves; i++, size *= 2, part *= 0.5) {
    sum += part * noise(x * size, y * size, z * size, seed + i, period * size);
    all += part;
  }
  return sum / all;
}
