// Draws shapes in relief: computes heights from the distance to the border, light from the heights, and colours from the light.
import { hex, ramp } from './colour.js';
import { blur, field, mask } from './field.js';
import { noise, smooth } from './noise.js';
import { SS, canvas } from './shape.js';

/**
 * The materials. `ramp` gives the colours from shadow to highlight, and `base` the tone of a flat surface.
 *  kd: contrast of light and shadow · spec, gloss: strength and sharpness of reflections · rim: cold light on edges
 *  steps, step: number of tones, and how far colours are pulled to the nearest one · ao, aoR: shadow along the border
 *  grad: how much lighter the top is than the bottom · stain, grain, wear, bump: traces of age
 */
const MATERIALS = {};
const PLAIN = {
  base: 0.5, kd: 0.55, spec: 0.2, gloss: 18, rim: 0, rimColor: '#7fe9d0', steps: 5, step: 0.45,
  ao: 0.12, aoR: 3, grad: 0.1, stain: 0.08, grain: 0.05, grainCell: 8, wear: 0, bump: 0, bumpCell: 12,
};
export const material = (name, look) => (MATERIALS[name] = { ...PLAIN, ...look });

const unit = vector => vector.map(part => part / Math.hypot(...vector));
const TO_LIGHT = unit([-0.5, -0.78, 0.62]); // direction to the warm lamp, upper left
const TO_SHINE = unit([-0.5, -0.78, 1.62]); // half-way between the lamp and the viewer
const TO_COLD = unit([0.72, 0.62, 0.3]); // direction to the cold magic light, lower right

const PROFILES = { round: t => Math.sqrt(1 - (1 - t) * (1 - t)), chisel: t => t, inset: t => -t };

const paintPixels = (width, height, paint) => {
  const picture = canvas(width, height);
  const context = picture.getContext('2d');
  const image = context.createImageData(width, height);
  paint(image.data);
  context.putImageData(image, 0, 0);
  return picture;
};

/** Shades one shape in relief and returns it as a canvas of SS size. */
export function relief(part, layer, measured = field(part, layer)) {
  const look = { ...MATERIALS[layer.mat], ...chosen(layer, ['grad', 'spec', 'rim', 'rimColor', 'wear']) };
  const { m: coverage, w: width, h: height, D: distance } = measured;
  const bevel = layer.bevel ?? 4;
  const seed = (layer.seed || 0) + part[0] * SS + part[1] * 977;
  const heights = heightsOf(part, layer, measured, bevel, look, seed);
  const [top, bottom] = extent(measured);
  const tones = ramp(look.ramp);
  const cold = hex(look.rimColor);
  const grain = noise(look.grainCell * SS, 3, 31);
  const stain = noise(128, 4, 47);
  const speck = noise(4, 2, 5);
  const scratch = noise(64, 2, 61);
  const base = (layer.tone ?? 0) + look.base;

  return paintPixels(width, height, pixels => {
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        const i = y * width + x;
        if (coverage[i] < 0.004) continue;
        const slopeX = ((heights[x ? i - 1 : i] - heights[x < width - 1 ? i + 1 : i]) * SS) / 2;
        const slopeY = ((heights[y ? i - width : i] - heights[y < height - 1 ? i + width : i]) * SS) / 2;
        const length = Math.hypot(slopeX, slopeY, 1);
        const toward = ([dx, dy, dz]) => (slopeX * dx + slopeY * dy + dz) / length;

        let tone = base + (toward(TO_LIGHT) - TO_LIGHT[2]) * look.kd;
        tone += look.grad * (1 - (2 * (y - top)) / (bottom - top + 1));
        tone -= look.ao * Math.exp(-Math.max(0, distance[i]) / look.aoR);
        tone += (stain(x + seed, y + seed) * 0.6 + stain(x * 0.37 + seed * 3, y * 0.37 + 90) * 0.7) * look.stain + grain(x + seed * 5, y) * look.grain;
        if (look.wear && distance[i] < bevel * 1.3) {
          const rubbed = grain(x, y + seed * 7) + scratch(x * 2, y * 2) * 0.6;
          tone += look.wear * smooth(0.25, 0.7, rubbed) * (1 - distance[i] / (bevel * 1.3));
        }
        const level = tone * look.steps + speck(x, y) * 0.1 + grain(x + 77, y) * 0.22;
        const whole = Math.floor(level);
        tone += ((whole + smooth(0.32, 0.68, level - whole)) / look.steps - tone) * look.step;
        tone += look.spec * Math.max(0, Math.max(0, toward(TO_SHINE)) ** look.gloss - TO_SHINE[2] ** look.gloss);

        const from = Math.min(1023, Math.max(0, (tone * 1023) | 0)) * 3;
        const edge = look.rim * 1.6 * Math.max(0, toward(TO_COLD) - TO_COLD[2]);
        for (let channel = 0; channel < 3; channel++) pixels[i * 4 + channel] = tones[from + channel] + cold[channel] * edge;
        pixels[i * 4 + 3] = coverage[i] * 255;
      }
    }
  });
}

const chosen = (layer, names) => Object.fromEntries(names.filter(name => layer[name] !== undefined).map(name => [name, layer[name]]));

/** The height of each pixel: the bevel's profile, engraved lines and some irregularity. */
function heightsOf(part, layer, { w: width, h: height, D: distance }, bevel, look, seed) {
  const profile = PROFILES[layer.profile || 'round'];
  let heights = distance.map(d => profile(Math.min(1, Math.max(0, d / bevel))) * bevel * (layer.depth ?? 1));
  if (layer.cut) {
    const engraved = blur(mask(part, layer.cut, { rough: 0.25 }).m, width, height, 0.5);
    heights = heights.map((z, i) => z - engraved[i] * (layer.cutDepth ?? 1.2));
  }
  heights = blur(heights, width, height, layer.soft ?? 0.6);
  if (!look.bump) return heights;
  const bumps = noise(look.bumpCell * SS, 3, 77);
  return heights.map((z, i) => z + bumps((i % width) + seed, Math.floor(i / width) + seed * 3) * look.bump);
}

function extent({ m: coverage, w: width, h: height }) {
  let [top, bottom] = [height, 0];
  for (let y = 0; y < height; y += 4) {
    for (let x = 0; x < width; x += 4) {
      if (coverage[y * width + x] <= 0.5) continue;
      top = Math.min(top, y);
      bottom = Math.max(bottom, y);
    }
  }
  return [top, bottom];
}

/** Draws the outline around a shape. It's uneven, and thicker on the side away from the light. */
export function outline(part, layer, { w: width, h: height, D: distance } = field(part, layer)) {
  const ink = hex('#0b0d13');
  const pressure = noise(40, 3, 91);
  const tremble = noise(10, 2, 19);
  const seed = layer.seed || 0;
  return paintPixels(width, height, pixels => {
    for (let y = 1; y < height - 1; y++) {
      for (let x = 1; x < width - 1; x++) {
        const i = y * width + x;
        const away = -distance[i];
        if (away > layer.ink * 2.2 + 2) continue;
        const [dx, dy] = [distance[i - 1] - distance[i + 1], distance[i - width] - distance[i + width]];
        const shaded = (dx * 0.55 + dy * 0.83) / (Math.hypot(dx, dy) || 1);
        const thickness = layer.ink * (1 + (layer.heavy ?? 0.5) * shaded * 0.8 + 0.26 * pressure(x + seed, y) + 0.1 * tremble(x, y + seed));
        const alpha = Math.min(1, Math.max(0, (thickness - away) * SS * 0.8 + 0.5));
        if (alpha > 0) pixels.set([...ink, alpha * 255], i * 4);
      }
    }
  });
}
