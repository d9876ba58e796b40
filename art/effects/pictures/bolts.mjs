import { draw } from './canvas.mjs';
import { noise } from './noise.mjs';

const JOINTS = 13;

/** Lightning from top to bottom of its cell, with a branch or two. */
function bolt(c, seed) {
  const sway = (i, which) => (noise(i * 1.7, which * 9, 0, seed) - 0.5) * 40 * Math.sin((Math.PI * i) / (JOINTS - 1)) ** 0.6;
  const at = (i, which = 0) => [sway(i, which), -56 + (112 * i) / (JOINTS - 1)];
  const line = (points, width) => {
    c.lineWidth = width;
    c.beginPath();
    for (const point of points) c.lineTo(...point);
    c.stroke();
  };
  const trunk = Array.from({ length: JOINTS }, (_, i) => at(i));
  line(trunk, 1.7);
  line(trunk.slice(3, 10), 2.6);
  for (const [from, side] of [[3 + (seed % 3), 1], [6 + (seed % 2), -1]]) {
    const [x, y] = trunk[from];
    line([[x, y], [x + side * 7, y + 8], [x + side * 9, y + 17], [x + side * 16, y + 24]].map(([a, b]) => [Math.max(-25, Math.min(25, a)), b]), 1);
  }
}

/** Four bolts side by side. */
export const bolts = {
  'fx_bolts.png': () =>
    draw(256, 128, 3, c => {
      for (let i = 0; i < 4; i++) {
        c.save();
        c.translate(i * 64 + 32, 64);
        bolt(c, i * 5 + 3);
        c.restore();
      }
    }),
};
