import { BREATH, FADE, SHRINK, STAY, TWINKLE, round, swell } from './curves.mjs';
import { SHAPES } from './pictures/signs.mjs';
import { POINT, ball, disc, rim } from './shapes.mjs';

/**
 * Creates one layer of an effect: a node with one particle system. Lengths are in metres, times in seconds. `at` is the
 * layer's position, `from` its start time, and `lasts` how long it emits particles. With `loops` it emits them until
 * the effect is removed. `count` emits particles all at once, `rate` emits that many per second, and both can be
 * combined. Without either, the layer emits its `usual` count.
 */
function layer(name, { at, from = 0, loops, rate, lasts = loops && rate ? 1 : 0.05, usual, count = rate ? undefined : usual, life, turned, scale, ...particles }) {
  const longest = [life].flat().at(-1);
  const alive = (count ?? 0) + Math.ceil((rate ?? 0) * Math.min(longest, loops ? longest : lasts));
  return {
    name,
    position: at,
    rotation: turned,
    scale,
    particles: {
      additive: true,
      startDelay: from || undefined,
      duration: loops && count ? longest : lasts,
      loop: loops || undefined,
      max: Math.ceil(alive * 1.15) + (loops && count ? count : 1),
      rate,
      bursts: count ? [{ time: 0, count }] : undefined,
      life,
      shape: POINT,
      speed: 0,
      ...particles,
    },
  };
}

/** Lifetime of particles that must outlive the effect. */
const FOREVER = 600;
/** For particles that exist as long as the effect, without growing or fading. */
const UNCHANGED = { life: FOREVER, sizeOverLife: undefined, alphaOverLife: undefined };

/** A very short, very bright core for the first moment of an effect. */
export const flash = ({ color, size, life = 0.32, light = 1.9, ...rest }) =>
  layer('flash', { map: 'fx_flare.png', nearer: 0.7, color: [color[0], color[1]], light, size, life, usual: 1, sizeOverLife: [0.5, 1, 0.92, 0.8, 0.62, 0.4], alphaOverLife: FADE, ...rest });

/** A round light that fades in and out, once or repeatedly. */
export const halo = ({ color, size, life = 1.2, loops, light = 1, ...rest }) =>
  layer('halo', { map: 'glow.png', nearer: 0.5, color: color[1], light, size, life, loops, ...(loops ? { rate: 2 / life } : { usual: 1 }), sizeOverLife: [0.8, 1, 0.9], alphaOverLife: [0, 0.5, 1, 0.5, 0], ...rest });

/** A ring-shaped wave that runs outwards over the ground. */
export const wave = ({ color, radius, life = 0.7, light = 1.3, at = [0, 0.06, 0], ...rest }) =>
  layer('wave', { map: 'fx_wave.png', facing: 'ground', color: [color[0], color[1], color[2]], light, size: radius * 2, life, usual: 1, at, angle: [0, 360], sizeOverLife: swell(0.1), alphaOverLife: [1, 0.95, 0.75, 0.45, 0.18, 0], ...rest });

/** Rings of torn wind, one above the other. */
export const whirl = ({ color, radius, light = 0.5, life = [0.8, 1.2], speed = [0.9, 1.7], at = [0, 0.1, 0], ...rest }) =>
  layer('whirl', { map: 'fx_wave.png', facing: 'ground', color: [color[0], color[1]], light, size: [radius * 1.4, radius * 2.2], life, speed, at, direction: [0, 1, 0], angle: [0, 360], spin: [-560, -420], sizeOverLife: [0.5, 0.8, 0.95, 1.1], alphaOverLife: BREATH, ...rest });

/** A thin ring in the air that widens, or closes with `inward`. */
export const ring = ({ color, radius, life = 0.5, light = 1.4, inward, ...rest }) =>
  layer('ring', { map: 'fx_ring.png', nearer: 0.6, color: [color[0], color[1]], light, size: radius * 2.5, life, usual: 1, sizeOverLife: inward ? swell(1, 0.08) : swell(0.12), alphaOverLife: inward ? [0, 0.5, 0.9, 1, 0.4] : FADE, ...rest });

/** A bubble of light round a figure. */
export const shell = ({ color, radius, light = 0.6, ...rest }) =>
  layer('shell', { map: 'fx_wave.png', nearer: 0.6, color: color[1], light, size: radius * 2.1, life: FOREVER, count: 1, loops: true, spin: 25, appear: 0.35, ...rest });

/** Light on the ground below the effect, which makes its position clear. */
export const pool = ({ color, radius, life = 1, loops, light = 0.55, at = [0, 0.05, 0], ...rest }) =>
  layer('pool', { map: 'glow.png', facing: 'ground', color: color[1], light, size: radius * 2, life, at, loops, ...(loops ? { rate: 2 / life } : { usual: 1 }), alphaOverLife: loops ? [0, 0.5, 1, 0.5, 0] : BREATH, ...rest });

/** Glowing sparks that fly apart and fall down. */
export const sparks = ({ color, speed = [2, 4.5], size = [0.025, 0.055], life = [0.35, 0.8], light = 3, shape = ball(0.1), ...rest }) =>
  layer('sparks', { map: 'fx_streak.png', color, light, usual: 16, speed, size, life, shape, gravity: 5, drag: 2.2, stretch: 0.045, sizeOverLife: SHRINK, alphaOverLife: [1, 1, 0.9, 0.6, 0], ...rest });

/** Makes the ground beneath darker. */
export const shade = ({ radius, life = FOREVER, at = [0, 0.04, 0], ...rest }) =>
  layer('shade', { map: 'fx_shade.png', additive: false, facing: 'ground', color: '#4a2a6a', size: radius * 2, life, usual: 1, loops: true, at, appear: 0.4, ...rest });

/** Small flickering lights that float in the air. */
export const motes = ({ color, size = [0.07, 0.15], life = [0.9, 1.7], light = 2, speed = [0.15, 0.45], shape = disc(0.5), direction = [0, 1, 0], ...rest }) =>
  layer('motes', { map: 'fx_glint.png', color: [color[0], color[1]], light, size, life, speed, shape, direction, turbulence: 0.15, alphaOverLife: TWINKLE, ...rest });

/** Smoke, mist or dust. It darkens what is behind it. */
export const smoke = ({ color, size = [0.6, 1.1], life = [0.9, 1.6], speed = [0.2, 0.6], shape = ball(0.2), thickness = 0.6, ...rest }) =>
  layer('smoke', {
    map: 'fx_smoke.png', additive: false, nearer: 0.35, sheet: [4, 4], color, size, life, speed, shape, gravity: -0.25, drag: 1.4, angle: [0, 360], spin: [-25, 25], sizeOverLife: swell(0.4), alphaOverLife: [0, 1, 0.9, 0.65, 0.35, 0].map(a => round(Math.min(1, a * thickness * 1.5))), ...rest,
  });

/** Glowing wisps. Like `smoke`, but it adds light. */
export const wisps = ({ color, thickness = 0.35, light = 1.1, ...rest }) => ({ ...smoke({ color: [color[0], color[1], color[2]], thickness: Math.min(1, thickness * 2), ...rest, additive: true, light }), name: 'wisps' });

export const flames = ({ color, size = [0.4, 0.75], life = [0.45, 0.8], speed = [0.5, 1.1], light = 2.6, shape = disc(0.3), ...rest }) =>
  layer('flames', { map: 'fx_fire.png', sheet: [4, 4], color: [color[0], color[1], color[2]], light, size, life, speed, shape, direction: [0, 1, 0], angle: [-12, 12], sizeOverLife: [0.6, 1, 1.05, 0.9], alphaOverLife: [0, 1, 1, 0.8, 0.3], ...rest });

/** Small glowing shapes that fly about. SHAPES lists their names. */
export const things = ({ what, color, size = [0.13, 0.23], life = [0.9, 1.5], speed = [0.6, 1.4], light = 1.4, shape = ball(0.25), ...rest }) =>
  layer([what].flat()[0] + 's', { map: 'fx_shapes.png', sheet: [4, 4], cells: [what].flat().map(name => SHAPES.indexOf(name)), color: [color[0], color[1]], light, size, life, speed, shape, drag: 1.2, angle: [0, 360], spin: [-90, 90], sizeOverLife: [0.3, 1, 1, 0.9, 0.7], alphaOverLife: STAY, ...rest });

/** A single upright shape from SHAPES, mostly shown above a head. */
export const emblem = ({ what, loops, ...rest }) => ({
  ...things({ what, count: 1, shape: POINT, speed: 0, angle: 0, spin: 0, loops, ...(loops && UNCHANGED), ...rest }),
  name: what,
});

/**
 * A chain that lies crosswise round something and turns, at the distance `radius`. It isn't a layer: put it next to the
 * list of layers.
 */
export const chained = ({ radius, height, turnMs, color }) => ({
  glb: 'fx_chain.glb',
  materials: { chain: { kind: 'unlit', color, doubleSided: true } },
  nodes: [{ path: 'chain', position: [0, height, 0], scale: [radius, radius, radius] }],
  animator: { path: 'chain', start: 'turn', loops: ['turn'], tracks: { turn: { duration: turnMs / 1000, tracks: [{ path: 'chain', property: 'rotation', times: [0, turnMs / 1000], values: [[0, 0, 0], [0, 360, 0]] }] } } },
});

/** A drawn circle on the ground. 'bloom' is the sign of helpful skills, 'thorns' that of hunters. */
export const sign = ({ drawing, color, radius, life = 1.4, loops, spin = 30, light = 1.1, at = [0, 0.07, 0], ...rest }) =>
  layer('sign', {
    map: `fx_${drawing}.png`, facing: 'ground', color: loops ? color[1] : [color[0], color[1]], light, size: radius * 2.3, at, loops, count: 1, spin,
    ...(loops ? { life: FOREVER, appear: 0.45 } : { life, sizeOverLife: swell(0.45), alphaOverLife: STAY }), ...rest,
  });

/** Rays of light that rise from the ground. */
export const column = ({ color, width, height, life = [0.7, 1.1], light = 0.8, shape = disc(width * 0.3), ...rest }) =>
  layer('column', { map: 'fx_rays.png', color: [color[0], color[1]], light, size: [width * 0.6, width], life, shape, direction: [0, 1, 0], speed: 0.1, stretch: height * 10, at: [0, height / 2, 0], alphaOverLife: [0, 0.8, 1, 0.7, 0.35, 0], ...rest });

/** Lightning: many short flashes, each with another shape. */
export const bolts = ({ color, size = [0.35, 0.55], length = 1, life = [0.07, 0.14], light = 2.4, shape = ball(0.3), direction = [0, 1, 0], ...rest }) =>
  layer('bolts', { map: 'fx_bolts.png', nearer: 0.4, sheet: [4, 1], cells: [0, 1, 2, 3], color: [color[0], color[1]], light, size, life, shape, direction, speed: 0.5, stretch: length * 2, alphaOverLife: [1, 0.5, 1, 0.6, 0.2], ...rest });

/** Small pictures that circle over a head, such as stars or notes. */
export const crown = ({ what, color, count = 5, radius = 0.34, size = 0.17, turn = 220, light = 1.4, ...rest }) =>
  layer('crown', { map: 'fx_shapes.png', sheet: [4, 4], cells: [SHAPES.indexOf(what)], color: color[0], light, size, count, life: FOREVER, loops: true, shape: rim(radius), swirl: turn, appear: 0.35, ...rest });
