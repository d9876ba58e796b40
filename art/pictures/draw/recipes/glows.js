// Pictures of light, which the game adds to what is below them: halos, rays, rings, flames. They're drawn on a
// transparent background.
import { hex } from '../colour.js';
import { noise, smooth } from '../noise.js';
import { canvas } from '../shape.js';

/** Light of one colour that turns white where it's strongest. `strength(x, y)` returns values from 0 up. */
const light = (w, h, colour, strength, whiteness = 0.8) => ({
  draw: context => {
    const [r, g, b] = hex(colour);
    const picture = canvas(w, h);
    const pen = picture.getContext('2d');
    const image = pen.createImageData(w, h);
    for (let y = 0; y < h; y++) {
      for (let x = 0; x < w; x++) {
        const value = strength(x + 0.5, y + 0.5);
        if (value <= 0.004) continue;
        const white = smooth(0.55, 1.5, value) * whiteness;
        image.data.set([r + (255 - r) * white, g + (255 - g) * white, b + (255 - b) * white, Math.min(1, value) * 255], (y * w + x) * 4);
      }
    }
    pen.putImageData(image, 0, 0);
    context.drawImage(picture, 0, 0);
  },
});

/** A round, soft light that fades out before the picture's edge. */
export const halo = ({ w, h, colour, core = 0.25, power = 2.2, strength = 1 }) => [
  light(w, h, colour, (x, y) => {
    const away = Math.hypot((x / w) * 2 - 1, (y / h) * 2 - 1);
    return strength * Math.max(0, 1 - away) ** power * (1 + core * 4 * Math.max(0, 1 - away * 3));
  }),
];

/** Several soft lights: [[x, y, radius, strength], …]. */
export const lights = ({ w, h, colour, places }) => [
  light(w, h, colour, (x, y) => places.reduce((sum, [px, py, radius, strength]) => sum + strength * Math.max(0, 1 - Math.hypot(x - px, y - py) / radius) ** 2, 0), 0.4),
];

/** Rays from a point. */
export const rays = ({ w, h, colour, at = [0.5, 0.5], count = 12, strength = 0.8, seed = 1 }) => {
  const wave = noise(64, 3, seed);
  return [
    light(w, h, colour, (x, y) => {
      const [dx, dy] = [(x / w - at[0]) * 2, (y / h - at[1]) * 2];
      const away = Math.hypot(dx, dy);
      const turn = (Math.atan2(dy, dx) / (2 * Math.PI) + 1) * count * 42.667; // 512 pixels of noise for a full turn with 12 rays
      const fan = smooth(-0.1, 0.6, wave(turn % 512, 40)) * 0.7 + smooth(0, 0.7, wave((turn * 2) % 512, 200)) * 0.5;
      return strength * fan * Math.max(0, 1 - away) ** 1.4 + Math.max(0, 1 - away * 3) ** 2 * strength;
    }),
  ];
};

/** Light that rises from a crack and widens. `foot` is the width of the crack. */
export const beam = ({ w, h, colour, foot = 0.4, seed = 9 }) => {
  const wave = noise(64, 2, seed);
  return [
    light(w, h, colour, (x, y) => {
      const up = 1 - y / h;
      const side = ((x / w) * 2 - 1) / (foot + (0.8 - foot) * up);
      const streaks = 0.75 + 0.6 * wave(256 + side * 90, 40);
      return streaks * Math.exp(-((side * 1.5) ** 4)) * smooth(1, 0.7, Math.abs((x / w) * 2 - 1)) * (1 - up) ** 1.3 * smooth(0, 0.08, up);
    }),
  ];
};

/** A ring of light, thin and bright, with a torn inner edge. */
export const lightRing = ({ w, h, colour, radius = 0.8, width = 0.07, torn = 0.4, seed = 3 }) => {
  const wave = noise(64, 3, seed);
  return [
    light(w, h, colour, (x, y) => {
      const [dx, dy] = [(x / w) * 2 - 1, (y / h) * 2 - 1];
      const away = Math.hypot(dx, dy) - radius;
      const turn = (Math.atan2(dy, dx) / (2 * Math.PI) + 1) * 512;
      const reach = away > 0 ? width : width * (1.6 + torn * 3 * Math.max(0, wave(turn % 512, 90)));
      return 1.3 * Math.exp(-((away / reach) ** 2)) * smooth(1, 0.93, Math.hypot(dx, dy));
    }),
  ];
};

/** Light along the border of a tile or card. */
export const edgeLight = ({ w, h, colour, inset = 26, corner = 12 }) => [
  light(w, h, colour, (x, y) => {
    const [dx, dy] = [Math.abs(x - w / 2) - (w / 2 - inset - corner), Math.abs(y - h / 2) - (h / 2 - inset - corner)];
    const away = Math.hypot(Math.max(0, dx), Math.max(0, dy)) + Math.min(0, Math.max(dx, dy)) - corner;
    return away > 0 ? 1.1 * Math.max(0, 1 - away / inset) ** 2.2 : 1.1 * Math.exp(-((away / 20) ** 2));
  }),
];

/** Drifting veils of light. The picture can be repeated vertically. */
export const driftingLight = ({ w, h, colour }) => {
  const [veil, thread] = [noise(128, 3, 71), noise(128, 2, 77)];
  const step = 512 / h;
  return [light(w, h, colour, (x, y) => 0.85 * smooth(0.05, 0.75, veil(x * 1.3, y * step) + 0.5 * thread(x * 2, y * step)) * smooth(0, 0.2, x / w) * smooth(1, 0.8, x / w))];
};

/** The outline of the pointed door on the title picture. */
function archPoints({ x, y, w, h }) {
  const half = w / 2;
  const spring = h - half * 1.4;
  const points = [];
  for (let i = 0; i <= 30; i++) points.push([x - half, y - (spring * i) / 30]);
  for (let i = 1; i < 60; i++) {
    const side = Math.cos((i / 60) * Math.PI);
    const t = -(side ** 3 * 0.4 + side * 0.6); // points are closer together where the arch is steep
    points.push([x + half * t, y - spring - (h - spring) * Math.sqrt(1 - Math.abs(t) ** 1.7)]);
  }
  for (let i = 30; i >= 0; i--) points.push([x + half, y - (spring * i) / 30]);
  return points;
}

/**
 * One of `count` frames of an animation: light that comes out around the door. The last frame leads back to the first.
 */
export const doorLight = ({ w, h, colour, door, frame, count }) => {
  const outline = archPoints(door);
  const tongues = noise(64, 2, 21);
  const flicker = noise(64, 2, 33);
  const scroll = (512 * frame) / count;
  return [
    light(w, h, colour, (x, y) => {
      if (Math.abs(x - door.x) > door.w || y < door.y - door.h - 34 || y > door.y + 16) return 0;
      let away = Infinity;
      for (const [px, py] of outline) away = Math.min(away, (px - x) ** 2 + (py - y) ** 2);
      away = Math.sqrt(away);
      const reach = 5 + 10 * Math.max(0, 0.25 + tongues(x * 5 + 512, y * 3 + scroll)) + 4 * flicker(x * 2, y + scroll * 2);
      const edge = smooth(door.w, door.w * 0.72, Math.abs(x - door.x)) * smooth(door.y - door.h - 34, door.y - door.h - 16, y) * smooth(door.y + 16, door.y, y);
      return (0.9 * Math.exp(-away / Math.max(2, reach)) + 0.5 * Math.exp(-((away / 2.2) ** 2))) * edge;
    }),
  ];
};

/** One of `count` frames of an animation: the cold flame around a crystal. `foot` is its lower centre. */
export const crystalFlame = ({ w, h, colour, foot, flame, frame, count }) => {
  const rise = noise(64, 2, 51);
  const tongues = noise(128, 2, 57);
  const scroll = (512 * frame) / count;
  return [
    light(w, h, colour, (x, y) => {
      const up = (foot.y - y) / flame.h;
      if (up < -0.05 || up > 1) return 0;
      const sway = rise(40, y + scroll) * 0.22 * up;
      const side = (x - foot.x) / flame.w + sway;
      const body = Math.sin(Math.PI * Math.min(1, up * 0.86 + 0.14)) ** 0.8 * 0.5 * (1 - up * 0.45);
      const torn = 0.62 + 1.1 * tongues(x * 5 + 256, y * 1.2 + scroll) + 0.35 * rise(x * 1.6, y + scroll);
      const inside = smooth(body, body * 0.25, Math.abs(side));
      const rim = Math.exp(-(((Math.abs(side) - body * 0.72) / 0.09) ** 2));
      return Math.max(0, torn) * (inside * 0.28 + rim * 0.75) * smooth(1, 0.55, up) * smooth(-0.05, 0.12, up);
    }),
  ];
};

/** A colour at the edges of the screen that leaves the middle free. */
export const vignette = ({ w, h, colour, reach = 120, seed = 5 }) => {
  const smoke = noise(128, 4, seed);
  return [
    light(w, h, colour, (x, y) => {
      const near = Math.min(x, w - x) / reach;
      const nearer = Math.min(y, h - y) / reach;
      const away = 1 - Math.hypot(Math.max(0, 1 - near), Math.max(0, 1 - nearer));
      return Math.max(0, 1 - away) ** 1.7 * (0.78 + 0.3 * smoke(x, y)) * 0.95;
    }, 0),
  ];
};
