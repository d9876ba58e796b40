import { AMBER, CRIMSON, DUST, MOON, NIGHT } from '../colors.mjs';
import { bolts, chained, column, crown, emblem, flames, flash, halo, motes, pool, ring, shade, sign, smoke, sparks, things, wave, wisps } from '../layers.mjs';
import { POINT, ball, box, disc, rim } from '../shapes.mjs';

const body = { at: [0, 0.75, 0], shape: box(0.3, 0.5, 0.3) };

const GLOWING = { kind: 'glow', map: 'fx_streak.png', doubleSided: true };

/** Claws that tear through the air, from alternating sides. `times` are seconds after the start. */
function sweeps(times, height) {
  const scale = { times: [0], values: [[0.01, 0.01, 0.01]] };
  const rotation = { times: [0], values: [[0, 60, 9]] };
  const opacity = { times: [0], values: [[0]] };
  const key = (track, time, value) => (track.times.push(time), track.values.push(value));
  times.forEach((from, i) => {
    const side = i % 2 ? -1 : 1;
    const until = from + 0.34;
    key(scale, from - 0.001, [0.01, 0.01, 0.01]);
    key(scale, from, [0.82 * side, 0.82, 0.82]);
    key(scale, until, [1.08 * side, 1.08, 1.08]);
    key(scale, until + 0.001, [0.01, 0.01, 0.01]);
    key(rotation, from - 0.001, [0, side * 60, side * 9]);
    key(rotation, from + 0.2, [0, side * -30, side * 9]);
    key(rotation, until, [0, side * -52, side * 9]);
    key(opacity, from, [1]);
    key(opacity, from + 0.16, [0.9]);
    key(opacity, until, [0]);
  });
  const tracks = Object.entries({ scale, rotation, opacity }).map(([property, keys]) => ({ path: 'claws', property, ...keys }));
  return {
    glb: 'fx_slash.glb',
    materials: { claws: { ...GLOWING, color: [5, 0.9, 0.35] } },
    nodes: [{ path: 'claws', position: [0, height, 0], scale: [0.01, 0.01, 0.01] }],
    animator: { path: 'claws', start: 'sweep', tracks: { sweep: { duration: times.at(-1) + 0.36, tracks } } },
  };
}

/** Lies flat, also on slopes, where the whole effect is tilted. */
const lying = { facing: 'fixed', turned: [-90, 0, 0] };

/** Effects of the hunters' skills, for the hunter and for the hit hiders. */
export const monsters = [
  {
    // The circle in which fallen hiders become puppets: 5 metres to each side, for half a minute.
    name: 'ef_boss_xihun',
    loops: true,
    layers: [
      shade({ ...lying, radius: 5.6 }),
      sign({ ...lying, drawing: 'thorns', color: CRIMSON, radius: 4.7, loops: true, spin: 9, light: 1.5 }),
      wave({ ...lying, color: CRIMSON, radius: 5, loops: true, lasts: 2.4, life: 2.4, light: 0.75, sizeOverLife: [1, 0.92, 0.8, 0.62, 0.4, 0.2], alphaOverLife: [0, 0.7, 1, 0.8, 0.4, 0] }),
      pool({ ...lying, color: CRIMSON, radius: 4.6, loops: true, life: 2.2, light: 0.32 }),
      wisps({ color: CRIMSON, shape: rim(4.6), at: [0, 0.35, 0], rate: 16, loops: true, speed: [-1.9, -1.3], drag: 0, gravity: 0, swirl: 38, size: [0.7, 1.3], life: [1.8, 2.6], thickness: 0.34 }),
      motes({ color: CRIMSON, shape: disc(4.3), rate: 20, loops: true, speed: [0.4, 1.2], swirl: 20, size: [0.05, 0.11] }),
    ],
  },
  {
    // A rope of light from the hand, 2.2 metres long toward +z. The game stretches it to the towed figure.
    name: 'ef_boss_tow_01',
    loops: true,
    glb: 'fx_rope.glb',
    materials: { strands: { ...GLOWING, color: [2.2, 0.16, 0.2], scroll: [0, 1.6] } },
    nodes: [{ path: 'end', sprite: { map: 'glow.png', width: 0.5, height: 0.5, color: [1.2, 0.1, 0.12], flicker: 0.12 } }],
  },
  {
    name: 'ef_boss_tow_02',
    loops: true,
    ...chained({ radius: 0.36, height: 0, turnMs: 2200, color: [3, 0.35, 0.3] }),
    layers: [
      halo({ color: CRIMSON, size: 0.8, life: 0.7, loops: true, light: 0.9 }),
      sparks({ color: CRIMSON, count: 16, rate: 14, loops: true, speed: [0.5, 1.6], life: [0.25, 0.5] }),
    ],
  },
  {
    // The hunter's servant appears.
    name: 'er_3010_01',
    ms: 3000,
    layers: [
      sign({ drawing: 'thorns', color: CRIMSON, radius: 1.2, life: 1.9, spin: 70, light: 1.5 }),
      column({ color: CRIMSON, width: 0.9, height: 2.6, from: 0.35, count: 5, life: [0.7, 1.2], light: 0.7 }),
      smoke({ color: NIGHT, shape: disc(0.6), at: [0, 0.45, 0], from: 0.4, count: 14, size: [0.7, 1.2], speed: [0.5, 1.3], life: [0.9, 1.6], thickness: 0.75 }),
      flash({ color: CRIMSON, size: 2.2, at: [0, 0.6, 0], from: 0.45, life: 0.4, light: 1.6 }),
      motes({ color: CRIMSON, shape: disc(0.9), rate: 26, lasts: 1.1, speed: [0.8, 1.9], life: [0.7, 1.3], swirl: 60 }),
    ],
  },
  {
    // The candle lord's crown flares up, and he strikes twice.
    name: 'r_2001_skill',
    ms: 3000,
    ...sweeps([0.26, 0.58], 1.1),
    layers: [
      flames({ color: AMBER, at: [0, 2.05, 0.1], shape: disc(0.18), count: 14, rate: 40, lasts: 0.35, size: [0.4, 0.75], speed: [1.2, 2.2], life: [0.3, 0.5], nearer: 0.4 }),
      halo({ color: CRIMSON, size: 2.6, at: [0, 1.8, 0.2], life: 0.7, light: 1.7, alphaOverLife: [0.8, 1, 0.7, 0.3, 0] }),
      sparks({ color: AMBER, at: [0, 1.1, 1.9], from: 0.36, count: 14, shape: box(1.5, 0.2, 0.6), speed: [1.5, 4], direction: [-1, 0.3, 0.5] }),
      sparks({ color: AMBER, at: [0, 1, 1.9], from: 0.68, count: 14, shape: box(1.5, 0.2, 0.6), speed: [1.5, 4], direction: [1, 0.3, 0.5] }),
      wave({ color: CRIMSON, radius: 3, from: 0.4, life: 0.6, light: 0.7 }),
    ],
  },
  {
    name: 'r_2001_attack_01',
    ms: 1500,
    ...sweeps([0.52], 1.1),
    layers: [sparks({ color: AMBER, at: [0, 1.1, 1.7], from: 0.62, count: 12, shape: box(1, 0.2, 0.4), speed: [1.5, 3.5], direction: [-1, 0.3, 0.5] })],
  },
  {
    // Four nails tear from the shoulder to the hip.
    name: 'r_2001_skill_hit',
    ms: 2000,
    layers: [
      ...[-0.33, -0.11, 0.11, 0.33].map((side, i) => tear({ at: [side + 0.15, 0.2, 0], from: i * 0.03 })),
      sparks({ color: AMBER, from: 0.06, count: 18, direction: [-0.6, -0.5, 0], speed: [1.5, 4.5] }),
      things({ what: 'drop', color: CRIMSON, from: 0.08, count: 8, speed: [0.8, 2.2], gravity: 5, angle: 0, spin: 0, life: [0.5, 0.8] }),
    ],
  },
  {
    // Bleeding: drops of red light, harmless enough for a children's game.
    name: 'r_2001_skill_buff',
    loops: true,
    layers: [
      things({ what: 'drop', color: CRIMSON, ...body, rate: 9, loops: true, speed: 0.05, gravity: 2.4, drag: 0, angle: 0, spin: 0, life: [0.55, 0.75], size: [0.17, 0.26], light: 2.2, nearer: 0.45 }),
      { ...pool({ color: CRIMSON, radius: 0.28, loops: true, rate: 4, life: 2.4, light: 1.6, shape: disc(0.3), world: true }), name: 'trail' },
      halo({ color: CRIMSON, size: 1.2, at: [0, 0.8, 0], loops: true, life: 0.9, light: 0.45 }),
      wave({ color: CRIMSON, radius: 0.85, loops: true, lasts: 0.9, life: 0.9, light: 1.1 }),
    ],
  },
  {
    // The listener hears all heartbeats in the house. The effect is placed 1.2 metres above its head.
    name: 'r_2002_skill',
    ms: 3000,
    layers: [
      ring({ color: CRIMSON, radius: 1.1, life: 0.7 }),
      ring({ color: CRIMSON, radius: 2.2, from: 0.22, life: 0.9, light: 1 }),
      ring({ color: CRIMSON, radius: 3.6, from: 0.44, life: 1.1, light: 0.7 }),
      emblem({ what: 'eye', color: CRIMSON, size: 0.9, life: 1.6, light: 1.8 }),
      halo({ color: CRIMSON, size: 2, life: 1.8, light: 0.7 }),
      motes({ color: CRIMSON, shape: ball(0.4), count: 16, direction: undefined, speed: [0.5, 1.7], life: [0.8, 1.6] }),
    ],
  },
  {
    // Sound is pulled out of the victim: rings close around it before the blow.
    name: 'r_2002_skill_hit',
    ms: 2000,
    layers: [
      ...[0, 0.09, 0.18].map(from => ring({ color: CRIMSON, radius: 1.25, from, life: 0.34, inward: true, light: 2, alphaOverLife: [0.6, 1, 1, 1, 0.4] })),
      smoke({ color: NIGHT, count: 10, life: [0.6, 1.1], size: [0.5, 0.9], speed: [0.1, 0.5], thickness: 0.8 }),
      emblem({ what: 'eye', color: CRIMSON, from: 0.3, size: 0.8, life: 0.6, light: 2, nearer: 0.7 }),
      flash({ color: CRIMSON, from: 0.32, size: 1.1, life: 0.25, light: 1.6 }),
    ],
  },
  {
    // A hider that the listener has heard: an eye hangs over its head.
    name: 'r_2002_skill_buff',
    loops: true,
    layers: [
      emblem({ what: 'eye', color: CRIMSON, at: [0, 1.95, 0], size: 0.34, loops: true, appear: 0.3 }),
      ring({ color: CRIMSON, radius: 0.3, at: [0, 1.95, 0], loops: true, life: 1.1, light: 0.8 }),
    ],
  },
  {
    // The jester swings his stick, and stars turn round his head.
    name: 'r_2003_skill',
    ms: 1000,
    layers: [
      things({ what: 'star', color: [CRIMSON[1], CRIMSON[1]], at: [0, 2.1, 0], shape: rim(0.75), rate: 34, lasts: 0.5, speed: 0, swirl: 560, spin: 0, life: [0.35, 0.5], size: [0.22, 0.36], light: 2.2, nearer: 0.4 }),
      halo({ color: CRIMSON, size: 2.2, at: [0, 1.7, 0.2], life: 0.75, light: 1.7, alphaOverLife: [0.3, 0.7, 0.9, 1, 0.2] }),
      ring({ color: CRIMSON, radius: 1.2, at: [0, 1.6, 0.3], life: 0.6, inward: true, light: 2 }),
      flash({ color: CRIMSON, size: 1.8, at: [0, 1.5, 0.5], from: 0.58, life: 0.25 }),
      pool({ color: CRIMSON, radius: 1.6, life: 0.8, light: 1 }),
    ],
  },
  {
    name: 'r_2003_skill_bullet',
    loops: true,
    glb: 'fx_stick.glb',
    materials: { stick: { kind: 'unlit' } },
    nodes: [
      { path: 'blur', position: [0, 0, 0], sprite: { map: 'fx_wave.png', width: 1.7, height: 1.7, color: [0.5, 0.12, 0.08], facing: 'ground' } },
      { path: 'stick/tip', position: [0.72, 0, 0.2], trail: { seconds: 0.16, width: 0.14, color: '#ff6a3a' } },
      { path: 'stick/other', position: [-0.72, 0, 0.2], trail: { seconds: 0.16, width: 0.14, color: '#ff2436' } },
    ],
    animator: { path: 'stick', start: 'spin', loops: ['spin'], tracks: { spin: { duration: 0.24, tracks: [{ path: 'stick', property: 'rotation', times: [0, 0.24], values: [[12, 0, 0], [12, 360, 0]] }] } } },
  },
  {
    // Stars fly away from the hider on all sides, so that its body stays visible.
    name: 'r_2003_skill_hit',
    ms: 2000,
    layers: [
      ring({ color: CRIMSON, radius: 0.75, life: 0.4, light: 1.6 }),
      things({ what: 'star', color: [CRIMSON[1], CRIMSON[1]], count: 10, shape: rim(0.4), speed: [1.4, 2.6], gravity: 2.5, life: [0.7, 1.1], size: [0.18, 0.3], light: 1.2 }),
      smoke({ color: DUST, from: 0.2, count: 5, life: [0.5, 0.9], size: [0.4, 0.7], speed: [0.6, 1.4], thickness: 0.3 }),
    ],
  },
  {
    // The gambler lays a card: spades circle his hand, and his circle appears beneath him.
    name: 'r_2004_skill',
    ms: 1600,
    layers: [
      flash({ color: CRIMSON, size: 1.6, life: 0.45 }),
      halo({ color: CRIMSON, size: 2, life: 1.35, light: 1.8, alphaOverLife: [0.3, 0.6, 0.8, 1, 0.2] }),
      ...[0.1, 0.65].map(from => ring({ color: CRIMSON, radius: 1.2, from, life: 0.6, inward: true, light: 2 })),
      things({ what: 'spade', color: [CRIMSON[1], CRIMSON[1]], shape: rim(0.75), rate: 22, lasts: 0.9, speed: 0, angle: 0, spin: 0, swirl: 260, life: [0.45, 0.65], size: [0.38, 0.52], light: 1.3, nearer: 0.5 }),
      sign({ drawing: 'thorns', color: CRIMSON, at: [0, -0.95, 0], radius: 1.3, life: 1.5, spin: 80, light: 1.8 }),
    ],
  },
  {
    // Three cards fly from the gambler's hand, with the speed and spacing of the real projectiles.
    name: 'r_2004_attack_01',
    ms: 1500,
    layers: [-20, 0, 20].flatMap(degrees => {
      const thrown = { color: [CRIMSON[0], CRIMSON[1]], at: [0, 1.3, 0.3], shape: POINT, direction: [Math.sin((degrees * Math.PI) / 180), 0, Math.cos((degrees * Math.PI) / 180)], drag: 0, gravity: 0 };
      return [
        things({ ...thrown, what: 'spade', count: 1, speed: 20, life: 0.45, size: 0.5, angle: 0, spin: 720, light: 2, sizeOverLife: undefined }),
        sparks({ ...thrown, count: 5, speed: [15, 19.5], life: 0.45, size: [0.08, 0.14], light: 2 }),
      ];
    }),
  },
  {
    // The card on the floor, visible to players who watch their step.
    name: 'r_2004_skill_bullet',
    loops: true,
    nodes: [{ path: 'card', position: [0, 0.05, 0], rotation: [-90, 0, 0], sprite: { map: 'fx_card.png', width: 0.5, height: 0.72, additive: false, facing: 'fixed' } }],
    layers: [
      pool({ color: CRIMSON, radius: 0.62, loops: true, life: 2.2, light: 0.4, at: [0, 0.06, 0] }),
      motes({ color: CRIMSON, shape: disc(0.3), at: [0, 0.08, 0], rate: 2.5, lasts: 2, loops: true, size: [0.03, 0.06] }),
    ],
  },
  {
    // The card on the floor snaps shut.
    name: 'r_2004_skill_hit',
    ms: 3000,
    layers: [
      flash({ color: CRIMSON, size: 2, life: 0.4 }),
      wave({ color: CRIMSON, radius: 1.9, life: 0.7 }),
      things({ what: 'spade', color: CRIMSON, count: 16, speed: [1.6, 3.6], gravity: 2, life: [0.8, 1.5], size: [0.14, 0.24] }),
      smoke({ color: NIGHT, count: 10, size: [0.6, 1], speed: [0.6, 1.5], life: [0.7, 1.3] }),
      sparks({ color: CRIMSON, count: 16 }),
    ],
  },
  {
    // A stunned hider, or one on the doll maker's strings.
    name: 'r_2005_skill_buff',
    loops: true,
    layers: [
      crown({ what: 'star', color: [CRIMSON[1]], at: [0, 1.66, 0], count: 4, radius: 0.31 }),
      { ...bolts({ color: CRIMSON, at: [0, 2.1, 0], shape: rim(0.25), rate: 7, loops: true, length: 1.2, size: [0.05, 0.08], life: [0.3, 0.6], light: 1.2 }), name: 'strings' },
      halo({ color: CRIMSON, size: 0.9, at: [0, 1.66, 0], loops: true, life: 1.4, light: 0.25 }),
    ],
  },
  {
    // Threads come from above, and pull at the heart.
    name: 'r_2005_skill_hit',
    ms: 2000,
    layers: [
      { ...bolts({ color: CRIMSON, at: [0, 0.75, 0], shape: rim(0.3), count: 6, lasts: 0.5, rate: 14, length: 1.7, size: [0.05, 0.09], life: [0.3, 0.5], light: 1.8, nearer: 0.5 }), name: 'threads' },
      emblem({ what: 'heart', color: CRIMSON, from: 0.1, size: 0.85, life: 0.75, light: 2.2, direction: [0, 1, 0], speed: 0.7, nearer: 0.7 }),
      sparks({ color: AMBER, from: 0.1, count: 12, shape: ball(0.2), direction: [0, 1, 0], speed: [2.2, 4.5], gravity: 0, size: [0.02, 0.04] }),
      things({ what: 'plus', color: CRIMSON, from: 0.2, count: 9, shape: ball(0.35), speed: [0.5, 1.4], gravity: 2.4, life: [0.6, 1], size: [0.08, 0.15] }),
    ],
  },
  {
    // The red umbrella calls the rain.
    name: 'r_2006_skill',
    loops: true,
    layers: [
      sign({ drawing: 'thorns', color: CRIMSON, radius: 1.4, loops: true, spin: 50 }),
      wisps({ color: CRIMSON, shape: rim(0.9), at: [0, 0.4, 0], rate: 12, loops: true, direction: [0, 1, 0], speed: [1.2, 2.4], swirl: 220, size: [0.5, 0.9], life: [0.9, 1.4] }),
      rain({ radius: 1, height: 3, rate: 26 }),
    ],
  },
  {
    // A cloudburst that rolls over the floor, 3.5 metres to each side.
    name: 'r_2006_skill_bullet',
    loops: true,
    layers: [
      rain({ radius: 3.1, height: 3.4, rate: 170 }),
      pool({ color: CRIMSON, radius: 3.7, loops: true, life: 0.8, light: 0.55 }),
      { ...wave({ color: CRIMSON, radius: 0.45, loops: true, rate: 26, life: 0.4, shape: disc(3), light: 1.2 }), name: 'splashes' },
      smoke({ color: NIGHT, shape: disc(2.8), at: [0, 3.3, 0], rate: 20, loops: true, size: [2, 3], speed: [0.1, 0.4], gravity: 0, life: [0.8, 1.3], thickness: 0.8 }),
      wisps({ color: CRIMSON, shape: disc(2.8), at: [0, 3.1, 0], rate: 10, loops: true, size: [1.3, 2.2], gravity: 0, life: [0.6, 1], thickness: 0.3 }),
    ],
  },
  {
    // Rain that stays with its victim, 0.7 metres above the feet.
    name: 'r_2006_skill_buff',
    loops: true,
    layers: [
      // A small cloud over the head.
      smoke({ color: NIGHT, at: [0, 1.28, 0], shape: disc(0.25), rate: 13, loops: true, size: [0.7, 1], speed: [0.02, 0.1], gravity: 0, life: [0.8, 1.3], thickness: 0.9 }),
      wisps({ color: CRIMSON, at: [0, 1.3, 0], shape: disc(0.3), rate: 9, loops: true, size: [0.4, 0.6], speed: [0.02, 0.1], gravity: 0, life: [0.6, 1], thickness: 0.4 }),
      things({ what: 'drop', color: CRIMSON, at: [0, 1.2, 0], shape: disc(0.42), direction: [0, -1, 0], rate: 22, loops: true, speed: [2.4, 3], drag: 0, angle: 0, spin: 0, life: [0.6, 0.7], size: [0.12, 0.18], light: 2, nearer: 0.3 }),
      pool({ color: CRIMSON, radius: 0.9, at: [0, -0.64, 0], loops: true, life: 1.2, light: 0.9 }),
      wave({ color: CRIMSON, radius: 0.9, at: [0, -0.63, 0], loops: true, lasts: 0.6, life: 0.9, light: 1.2 }),
    ],
  },
  {
    // A splash of water that rises like a crown and falls.
    name: 'r_2006_skill_hit',
    ms: 2000,
    layers: [
      things({ what: 'drop', color: CRIMSON, at: [0, -0.5, 0], shape: rim(0.3), count: 22, direction: [0, 1, 0], speed: [2.8, 4.4], gravity: 8, drag: 0.4, angle: 0, spin: 0, life: [0.7, 1], size: [0.16, 0.32], light: 2, nearer: 0.5 }),
      wave({ color: CRIMSON, at: [0, -0.93, 0], radius: 1.5, life: 0.6, light: 1.8 }),
      wave({ color: CRIMSON, at: [0, -0.93, 0], radius: 1.1, from: 0.16, life: 0.6, light: 1.2 }),
      flash({ color: CRIMSON, at: [0, -0.2, 0], size: 1.2, life: 0.2, light: 1.4 }),
      wisps({ color: CRIMSON, count: 7, life: [0.4, 0.8], size: [0.5, 0.9], speed: [0.3, 0.9], thickness: 0.45 }),
    ],
  },
  {
    name: 'r_2006_attack_01',
    ms: 1500,
    layers: [
      flash({ color: CRIMSON, size: 1.3, at: [0, 1.3, 0.9], life: 0.3 }),
      ring({ color: CRIMSON, radius: 0.7, at: [0, 1.3, 0.9], life: 0.4 }),
      sparks({ color: CRIMSON, at: [0, 1.3, 0.9], direction: [0, 0.1, 1], shape: ball(0.25), speed: [2, 6], count: 14 }),
    ],
  },
  {
    name: 'r_2006_attack_01_bullet',
    loops: true,
    layers: [
      halo({ color: CRIMSON, size: 0.62, life: 0.3, loops: true, light: 2.4 }),
      wisps({ color: CRIMSON, world: true, rate: 34, loops: true, shape: ball(0.05), size: [0.22, 0.36], speed: [0, 0.1], life: [0.25, 0.45], thickness: 0.5, light: 1.6 }),
      sparks({ color: CRIMSON, world: true, count: 16, rate: 24, loops: true, speed: [0.2, 0.9], life: [0.2, 0.45], gravity: 2 }),
    ],
  },
  {
    // A swing of the lantern: its fire jumps to the victim and climbs up.
    name: 'r_2007_skill_hit',
    ms: 2000,
    layers: [
      flash({ color: AMBER, size: 1.9, life: 0.26, light: 1.5 }),
      flames({ color: AMBER, at: [0, -0.35, 0], shape: rim(0.32), count: 14, rate: 26, lasts: 0.4, size: [0.4, 0.75], speed: [1.4, 2.6], life: [0.45, 0.8], nearer: 0.4 }),
      sparks({ color: AMBER, count: 20, direction: [0, 1, 0], shape: ball(0.3), speed: [1.2, 3.4], gravity: -1.5, life: [0.6, 1.2] }),
      pool({ color: AMBER, at: [0, -0.94, 0], radius: 1.5, life: 1, light: 0.9 }),
      smoke({ color: NIGHT, from: 0.3, at: [0, 0.5, 0], count: 6, size: [0.5, 0.9], speed: [0.4, 0.9], life: [0.8, 1.3], thickness: 0.5 }),
    ],
  },
  {
    // The great eye focuses on somebody. The game places the effect 1 metre above the feet, and the eye is 0.9 metres
    // higher.
    name: 'r_2008_skill',
    ms: 3000,
    layers: [
      { ...motes({ color: CRIMSON, shape: ball(1.15), at: [0, 0.9, 0.4], rate: 110, lasts: 0.85, direction: undefined, speed: [-2.3, -1.7], drag: 0, life: [0.45, 0.6], turbulence: 0, size: [0.1, 0.2], nearer: 0.8 }), name: 'drawn' },
      halo({ color: CRIMSON, size: 2.1, at: [0, 0.9, 0.35], life: 1.05, light: 2.2, nearer: 0.6, alphaOverLife: [0, 0.5, 0.8, 1, 0.2] }),
      ring({ color: CRIMSON, radius: 1.2, at: [0, 0.9, 0.4], life: 0.5, inward: true, nearer: 0.8 }),
      ring({ color: CRIMSON, radius: 1.1, at: [0, 0.9, 0.4], from: 0.42, life: 0.5, inward: true, nearer: 0.8 }),
      flash({ color: CRIMSON, size: 2.4, at: [0, 0.9, 0.55], from: 0.93, life: 0.35 }),
      pool({ color: CRIMSON, radius: 1.6, at: [0, -0.94, 0.6], life: 1.3 }),
    ],
  },
  {
    name: 'r_2008_skill_bullet',
    loops: true,
    layers: [
      emblem({ what: 'eye', color: MOON, size: 0.8, loops: true }),
      halo({ color: CRIMSON, size: 2, life: 0.35, loops: true, light: 1.5 }),
      wisps({ color: CRIMSON, world: true, rate: 44, loops: true, shape: ball(0.3), size: [0.5, 0.9], speed: [0, 0.3], life: [0.3, 0.55], thickness: 0.5, light: 1.5 }),
      bolts({ color: CRIMSON, rate: 16, loops: true, length: 0.6, shape: ball(0.4) }),
    ],
  },
  {
    // The mark of death: a skull over the head. The game places the effect 0.7 metres above the feet.
    name: 'r_2008_skill_buff',
    loops: true,
    layers: [
      emblem({ what: 'skull', color: CRIMSON, at: [0, 2.72, 0], size: 0.42, loops: true, appear: 0.4 }),
      halo({ color: CRIMSON, size: 1, at: [0, 2.72, 0], loops: true, life: 1, light: 0.6 }),
      wisps({ color: CRIMSON, at: [0, 2.6, 0], shape: ball(0.12), rate: 7, loops: true, size: [0.2, 0.36], speed: [0.05, 0.2], gravity: -0.6, life: [0.6, 1] }),
      sign({ drawing: 'thorns', color: CRIMSON, radius: 0.75, at: [0, 0.77, 0], loops: true, spin: -40, light: 0.9 }),
    ],
  },
  {
    // A ray from above, which shows whose attack it is.
    name: 'r_2008_skill_hit',
    ms: 2000,
    layers: [
      column({ color: CRIMSON, at: [0, 0.6, 0], width: 0.7, height: 3.4, count: 4, life: [0.25, 0.5], light: 1.6 }),
      bolts({ color: CRIMSON, rate: 22, lasts: 0.35, length: 0.9, shape: ball(0.4) }),
      emblem({ what: 'skull', color: CRIMSON, at: [0, 0.2, 0], from: 0.08, size: 1, life: 0.9, light: 2.2, nearer: 0.7 }),
      pool({ color: CRIMSON, at: [0, -0.94, 0], radius: 1.3, life: 0.9, light: 1.4 }),
    ],
  },
  {
    // Thorns close around the feet, and a bouquet falls apart.
    name: 'r_2009_skill_hit',
    ms: 2000,
    layers: [
      sign({ drawing: 'thorns', color: CRIMSON, at: [0, -0.92, 0], radius: 0.95, life: 1.1, spin: 160, light: 1.7 }),
      things({ what: 'petal', color: CRIMSON, count: 26, shape: ball(0.25), speed: [1.2, 3], gravity: 1.3, drag: 2.2, life: [0.9, 1.6], size: [0.13, 0.26], light: 1.9, nearer: 0.5 }),
      things({ what: 'leaf', color: NIGHT, count: 7, shape: ball(0.25), speed: [0.9, 2], gravity: 1.6, life: [0.8, 1.3], size: [0.12, 0.2], light: 2.4 }),
      { ...sparks({ color: CRIMSON, at: [0, -0.9, 0], shape: rim(0.42), count: 12, direction: [0, 1, 0], speed: [3.4, 4.6], gravity: 0, drag: 5, life: [0.4, 0.6], size: [0.08, 0.13], stretch: 0.16, nearer: 0.4 }), name: 'spines' },
    ],
  },
  {
    // The stroke of a bell under water: a wave that rolls through the victims.
    name: 'r_2010_skill_hit',
    ms: 2000,
    layers: [
      ...[0, 0.16, 0.32].map((from, i) => wave({ color: CRIMSON, at: [0, 0.55 - i * 0.7, 0], from, radius: 1.25 + i * 0.25, life: 0.8, light: 1.9 - i * 0.4 })),
      column({ color: CRIMSON, at: [0, 0.2, 0], width: 0.9, height: 2.2, count: 3, life: [0.5, 0.8], light: 0.8 }),
      things({ what: 'note', color: AMBER, from: 0.12, count: 6, shape: rim(0.5), direction: [0, 1, 0], speed: [0.5, 1.1], gravity: -0.3, angle: [-15, 15], spin: [-20, 20], life: [0.9, 1.4], size: [0.16, 0.26], light: 1.8 }),
      smoke({ color: DUST, at: [0, -0.85, 0], shape: rim(0.5), count: 9, size: [0.4, 0.7], speed: [0.8, 1.6], life: [0.6, 1], thickness: 0.4 }),
    ],
  },
  {
    // A mirror breaks, and each splinter flashes.
    name: 'r_2011_skill_hit',
    ms: 2000,
    layers: [
      emblem({ what: 'glint', color: MOON, size: 2, life: 0.3, light: 2.4, spin: 120, nearer: 0.7 }),
      things({ what: 'shard', color: MOON, count: 22, shape: ball(0.15), speed: [2.2, 5], gravity: 4.5, drag: 1.6, spin: [-420, 420], life: [0.7, 1.2], size: [0.12, 0.34], light: 1.7, nearer: 0.5 }),
      things({ what: 'shard', color: CRIMSON, from: 0.04, count: 8, shape: ball(0.15), speed: [1.2, 3], gravity: 4.5, spin: [-420, 420], life: [0.7, 1.1], size: [0.1, 0.2], light: 2.2, nearer: 0.5 }),
      motes({ color: MOON, from: 0.1, shape: ball(0.6), count: 14, speed: [0.2, 0.8], life: [0.7, 1.3] }),
    ],
  },
];

/** A line of light that cuts through a figure, from the upper right to the lower left. */
function tear(rest) {
  return {
    ...sparks({ color: CRIMSON, direction: [-0.55, -1, 0.1], shape: POINT, count: 1, speed: 3.2, size: 0.15, life: 0.3, gravity: 0, drag: 6, stretch: 0.34, light: 4, nearer: 0.7, sizeOverLife: [0.7, 1, 0.8, 0.4], ...rest }),
    name: 'tear',
  };
}

function rain({ radius, height, rate }) {
  return {
    ...sparks({ color: CRIMSON, at: [0, height, 0], shape: disc(radius), direction: [0, -1, 0], speed: [9, 11], gravity: 0, drag: 0, count: 16, rate, loops: true, life: height / 11, size: [0.05, 0.08], light: 3, sizeOverLife: undefined, stretch: 0.075, alphaOverLife: [0.3, 1, 1, 0.8] }),
    name: 'rain',
  };
}
