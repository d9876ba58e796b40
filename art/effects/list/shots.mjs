import { AMBER, CRIMSON, NIGHT, TEAL } from '../colors.mjs';
import { column, flash, halo, ring, smoke, sparks, things, wave, wisps } from '../layers.mjs';
import { ball, box, rim } from '../shapes.mjs';

const LENS = { fov: 50, near: 0.1, far: 300 };

/** Pitch and yaw of a camera at `eye` that looks at `to`. */
function towards(eye, to) {
  const [x, y, z] = to.map((part, i) => part - eye[i]);
  const degrees = 180 / Math.PI;
  return [Math.atan2(y, Math.hypot(x, z)) * degrees, Math.atan2(-x, -z) * degrees, 0];
}

const between = (a, b, t) => a.map((part, i) => part + (b[i] - part) * t);
const eased = t => t * t * (3 - 2 * t);

/** A camera's path: a list of `[until, eye, looksAt]`. The camera moves smoothly between them; two entries with the same time make a cut. */
function flight(path, stops) {
  const times = [];
  const eyes = [];
  const angles = [];
  const key = (time, eye, to) => (times.push(time), eyes.push(eye), angles.push(towards(eye, to)));
  stops.forEach(([until, eye, to], i) => {
    const [from, eyeBefore, toBefore] = stops[i - 1] ?? [0, eye, to];
    const steps = until - from > 0.01 ? Math.ceil((until - from) * 6) : 1;
    for (let n = i === 0 ? steps : 1; n <= steps; n++) key(from + ((until - from) * n) / steps, between(eyeBefore, eye, eased(n / steps)), between(toBefore, to, eased(n / steps)));
  });
  // Turns in the shorter direction.
  for (let i = 1; i < angles.length; i++) angles[i][1] -= 360 * Math.round((angles[i][1] - angles[i - 1][1]) / 360);
  const tracks = [{ path, property: 'position', times, values: eyes }, { path, property: 'rotation', times, values: angles }];
  return { path, start: 'flight', tracks: { flight: { duration: times.at(-1), tracks } } };
}

/** Where the four hiders walk in: metres to the side, and how far. The player is in front, and all are visible. */
const SLOTS = [[-0.3, 5.6], [-1.35, 4.5], [1.2, 4.6], [0.45, 4.8]];
const WALK = 4;
const WALK_SECONDS = 5;

/** The start of a match: four hiders walk in, see that the way out is closed, and look at the crystals. */
function entrance(name, noWayOut) {
  const slot = i => `role_0${i + 1}`;
  const tracks = SLOTS.map(([x, z], i) => ({ path: slot(i), property: 'position', times: [0, WALK_SECONDS], values: [[x, 0, z - WALK], [x, 0, z]] }));
  const turned = WALK_SECONDS + noWayOut;
  const camera = name === 'start2_shot' ? 'Camera' : 'camera';
  return {
    name,
    loops: true,
    nodes: [
      ...SLOTS.map(([x, z], i) => ({ path: slot(i), position: [x, 0, z - WALK] })),
      { path: 'cam_slot', active: false },
      { path: `cam_slot/${camera}`, camera: LENS },
    ],
    animator: [
      { path: '', start: 'walk', tracks: { walk: { duration: WALK_SECONDS, tracks } } },
      flight(`cam_slot/${camera}`, [
        [0, [1.5, 1.5, 9.5], [0, 0.9, 2]],
        [WALK_SECONDS, [0.6, 1.4, 8.2], [0, 1, 4.9]],
        [WALK_SECONDS + 2.5, [0, 3.1, 11.6], [0, 2.4, -1.4]],
        [turned, [0, 3.1, 11.2], [0, 2.4, -1.4]],
        [turned, [0, 2.9, 1.2], [0, 1.7, 14.6]],
        [turned + 4.5, [0, 2.9, 2], [0, 2.2, 14.6]],
      ]),
    ],
  };
}

/**
 * The gate's seal bursts. `gate` is the seal's centre. With `stops` the camera moves, and the effect is darker, because
 * the opening gate shines itself.
 */
function opening(name, gate, eye, seal, stops) {
  const here = { at: gate };
  return {
    name,
    ms: 1600,
    nodes: [{ path: 'camera', position: eye, rotation: towards(eye, gate), camera: LENS }],
    ...(stops && { animator: flight('camera', stops) }),
    layers: [
      ring({ color: seal, ...here, radius: 1.6, life: 0.5, inward: true, light: 2 }),
      halo({ color: seal, ...here, size: 4.4, life: 0.75, light: 1.5, alphaOverLife: [0, 0.4, 0.7, 1, 0] }),
      things({ what: 'glint', color: seal, ...here, shape: ball(1.7), rate: 60, lasts: 0.35, speed: [-4, -2.5], drag: 0, life: [0.3, 0.45], size: [0.25, 0.5] }),
      flash({ color: TEAL, ...here, from: 0.55, size: stops ? 4.2 : 7, life: 0.8, light: stops ? 1.1 : 2 }),
      ring({ color: TEAL, ...here, from: 0.58, radius: 3.6, life: 0.75, light: 2 }),
      things({ what: 'shard', color: seal, ...here, from: 0.56, count: 26, shape: { kind: 'sphere', size: [1, 1, 0.1] }, speed: [2.5, 7], gravity: 4, drag: 0.6, life: [0.6, 0.95], size: [0.16, 0.42], spin: [-400, 400], light: 2.2 }),
      sparks({ color: TEAL, ...here, from: 0.58, count: 34, speed: [3, 9], gravity: 2, life: [0.5, 0.95], size: [0.04, 0.08] }),
      column({ color: TEAL, width: 1.6, height: 4.6, at: [gate[0], gate[1] + 0.1, gate[2] + 0.15], shape: box(1.2, 0, 0.05), from: 0.65, count: 6, life: [0.7, 0.9], light: stops ? 0.25 : 0.6 }),
    ],
  };
}

/** Cutscenes: the camera's path and the effects that are visible in them. */
export const shots = [
  entrance('start_shot', 2.5),
  entrance('start2_shot', 6.5),
  opening('ef_door_fengyin_02', [0, 2.2, -1.25], [2.5, 0.45, 5.3], CRIMSON, [
    [0, [2.5, 0.45, 5.3], [0.1, 2.1, -1.4]],
    [0.45, [2.4, 0.45, 5.1], [0.1, 2.1, -1.4]],
    [1.6, [1.35, 0.6, 4.3], [-0.15, 2.2, -1.4]],
  ]),
  opening('fx_jinglingmen_02', [0, 2.4, 0.6], [3.4, 1.0, 12], CRIMSON, [
    // Seen from the road to the gate.
    [0, [3.4, 1.0, 12], [-0.2, 2.6, 0]],
    [0.45, [3.2, 1.0, 11.4], [-0.2, 2.6, 0]],
    [1.6, [1.4, 0.9, 7.2], [0, 2.6, 0]],
  ]),
  {
    // The hunter appears in a storm. The game starts each part of the storm separately.
    name: 'bossborn_ani',
    loops: true,
    nodes: [
      { path: 'camera', active: false, position: [2.2, 0.4, 3.2], camera: LENS },
      { path: 'boss_point' },
      stormPart('wind_glow', halo({ color: CRIMSON, size: 5, life: 1.1, rate: 3, at: [0, 1.3, -0.6], light: 0.55 })),
      stormPart('wind_glow/smoke', smoke({ color: NIGHT, shape: rim(1.5), at: [0, -0.8, 0.6], rate: 16, size: [1.2, 2.1], speed: [0.4, 1.2], swirl: 60, life: [1.2, 2.2], thickness: 0.7 })),
      stormPart('wind_glow/wind', wisps({ color: CRIMSON, shape: rim(1.3), at: [0, -1, 0.6], rate: 20, direction: [0, 1, 0], speed: [1, 2.6], swirl: 260, size: [0.6, 1.2], life: [0.9, 1.5], thickness: 0.42 })),
      stormPart('wind_glow/star_01', sparks({ color: AMBER, at: [0, 0, 0.6], shape: ball(0.5), count: 44, speed: [3, 8], gravity: 2, life: [0.6, 1.4] })),
      stormPart('wind_glow/wind_02', things({ what: ['leaf', 'feather', 'shard'], color: CRIMSON, shape: rim(1.5), at: [0, -1, 0.6], rate: 15, direction: [0, 1, 0], speed: [0.9, 2.6], swirl: 290, life: [1.1, 1.8], size: [0.1, 0.2] })),
      stormPart('wind_glow/wind_03', wave({ color: CRIMSON, radius: 3.4, at: [0, -1.24, 0.6], rate: 3, life: 0.9 })),
    ],
    animator: flight('camera', [
      // Seen from below: the hunter stands in front of the bright window.
      [0, [2.2, 0.35, 3.2], [0, 1.2, 0]],
      [2.6, [-1.6, 0.6, 3.8], [0, 1.55, 0]],
      [5.2, [0.75, 0.45, 3.1], [0, 1.7, 0]],
      [6, [0.75, 0.45, 3.1], [0, 1.7, 0]],
      [9, [0.5, 0.5, 2.5], [0, 1.95, 0]],
    ]),
  },
];

/** The longest time for which the game shows the storm. */
function stormPart(path, { position, particles }) {
  const longest = [particles.life].flat().at(-1);
  const max = particles.bursts ? particles.max : Math.ceil(particles.rate * (longest + 0.3));
  return { path, position, particles: { ...particles, startDelay: 1.7, duration: 2, max } };
}
