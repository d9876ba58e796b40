import { createCanvas } from '@napi-rs/canvas';

export const clamp = (value, from = 0, to = 1) => Math.min(to, Math.max(from, value));
/** Returns 0 below `from`, 1 above `to`, and a smooth value between them. `from` may also be the larger one. */
export const step = (from, to, value) => {
  const t = clamp((value - from) / (to - from));
  return t * t * (3 - 2 * t);
};

/**
 * Creates a picture from a function: `pixel(x, y)` returns the channels of a pixel from 0 to 1. x and y go from −1 to
 * 1.
 */
export function paint(width, height, pixel, levels = 256) {
  const first = [pixel(0, 0)].flat();
  const bytes = new Uint8Array(width * height * first.length);
  let i = 0;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      for (const part of [pixel(((x + 0.5) / width) * 2 - 1, ((y + 0.5) / height) * 2 - 1)].flat()) bytes[i++] = Math.round((Math.round(clamp(part) * (levels - 1)) / (levels - 1)) * 255);
  return { width, height, parts: first.length, bytes };
}

/** A sheet of columns × rows pictures. `pixel(x, y, i)` returns a pixel of the i-th one. */
export function sheet([columns, rows], size, pixel, levels) {
  return paint(
    columns * size,
    rows * size,
    (x, y) => {
      const [u, v] = [((x + 1) / 2) * columns, ((y + 1) / 2) * rows];
      return pixel((u % 1) * 2 - 1, (v % 1) * 2 - 1, Math.floor(v) * columns + Math.floor(u));
    },
    levels,
  );
}

/** Draws white lines and shapes with a glow of `glow` pixels around them. Keep them away from the edges. */
export function draw(width, height, glow, drawing, { shine = 0.55 } = {}) {
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  context.fillStyle = context.strokeStyle = '#ffffff';
  context.lineCap = context.lineJoin = 'round';
  drawing(context);
  const { data } = context.getImageData(0, 0, width, height);
  const sharp = Float32Array.from({ length: width * height }, (_, i) => data[i * 4 + 3] / 255);
  let far = sharp;
  for (let round = 0; round < 3; round++) far = blur(far, width, height, glow);
  return { width, height, parts: 1, bytes: Uint8Array.from(sharp, (value, i) => Math.round(clamp(value * 0.92 + far[i] * shine * 2) * 255)) };
}

/** Converts a canvas drawing with its colours. */
export function drawColored(width, height, drawing) {
  const context = createCanvas(width, height).getContext('2d');
  drawing(context);
  return { width, height, parts: 4, bytes: context.getImageData(0, 0, width, height).data };
}

function blur(from, width, height, reach) {
  return smear(smear(from, width, height, reach, 1, width), height, width, reach, width, 1);
}

/**
 * Averages the pixels along each line of a picture. A line has `length` pixels with the step `along`, and the next line
 * starts `across` further on.
 */
function smear(from, length, lines, reach, along, across) {
  const to = new Float32Array(from.length);
  for (let line = 0; line < lines; line++) {
    let sum = 0;
    for (let i = -reach; i < length; i++) {
      if (i + reach < length) sum += from[line * across + (i + reach) * along];
      if (i - reach - 1 >= 0) sum -= from[line * across + (i - reach - 1) * along];
      if (i >= 0) to[line * across + i * along] = sum / (2 * reach + 1);
    }
  }
  return to;
}
