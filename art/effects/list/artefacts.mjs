import { AMBER, DUST, MOON, TEAL } from '../colors.mjs';
import { bolts, chained, crown, flames, flash, halo, motes, pool, ring, smoke, sparks, things, wave, whirl, wisps } from '../layers.mjs';
import { POINT, ball, box, disc, rim } from '../shapes.mjs';

/** The four items that stop a monster: fire, water, wind and thunder. Each has effects for the user, for its range, for the hit, and for the monster. */
const fire = {
  user: [
    pool({ color: AMBER, radius: 1.3, life: 1.6 }),
    flames({ color: AMBER, shape: rim(0.55), count: 11, life: [0.6, 1.2], size: [0.5, 0.95] }),
    flames({ color: AMBER, shape: disc(0.6), count: 9, from: 0.12, life: [0.5, 1], size: [0.3, 0.6] }),
    flash({ color: AMBER, size: 1.6, at: [0, 1.5, 0], life: 0.5 }),
    sparks({ color: AMBER, at: [0, 1.3, 0], count: 16, gravity: -1, speed: [0.6, 2], life: [0.7, 1.5] }),
  ],
  far: [
    wave({ color: AMBER, radius: 16, life: 1.25, light: 1.6 }),
    flames({ color: AMBER, shape: rim(0.6), count: 42, direction: undefined, speed: [17, 20], drag: 1, size: [0.9, 1.6], life: [0.9, 1.3], at: [0, 0.45, 0] }),
    sparks({ color: AMBER, shape: disc(1), at: [0, 0.4, 0], count: 30, speed: [8, 18], drag: 1, gravity: 0, life: [0.7, 1.4] }),
    flash({ color: AMBER, size: 4, at: [0, 0.9, 0], life: 0.45 }),
  ],
  hit: [
    flash({ color: AMBER, size: 1.8, life: 0.35 }),
    flames({ color: AMBER, shape: ball(0.3), count: 10, size: [0.5, 0.9] }),
    sparks({ color: AMBER, count: 20 }),
    smoke({ color: DUST, from: 0.15, count: 6, thickness: 0.45 }),
  ],
  // Blinded hunter: fire dances before its eyes.
  held: [
    flames({ color: AMBER, shape: rim(0.3), at: [0, 2.1, 0], rate: 18, loops: true, size: [0.4, 0.75] }),
    halo({ color: AMBER, size: 1.3, at: [0, 2.1, 0], loops: true, life: 0.7, light: 0.5 }),
    motes({ color: AMBER, shape: rim(0.4), at: [0, 1.8, 0], rate: 7, loops: true }),
  ],
};

const water = {
  user: [
    pool({ color: TEAL, radius: 1.3, life: 1.6 }),
    ring({ color: TEAL, radius: 0.9, at: [0, 1.3, 0], life: 0.6 }),
    ring({ color: TEAL, radius: 1.2, at: [0, 1.3, 0], from: 0.25, life: 0.7 }),
    things({ what: 'drop', color: TEAL, at: [0, 1.3, 0], count: 16, speed: [1, 2.6], gravity: 3.5, angle: 0, spin: 0, life: [0.6, 1.1] }),
    things({ what: 'note', color: TEAL, at: [0, 1.5, 0], count: 4, direction: [0, 1, 0], speed: [0.4, 0.9], angle: [-15, 15], spin: 0 }),
  ],
  far: [
    wave({ color: TEAL, radius: 16, life: 1.2, light: 1.3 }),
    wave({ color: TEAL, radius: 13, from: 0.28, life: 1.2, light: 1 }),
    wave({ color: TEAL, radius: 10, from: 0.56, life: 1.1, light: 0.8 }),
    things({ what: 'drop', color: TEAL, shape: rim(0.8), count: 36, at: [0, 0.4, 0], speed: [12, 18], drag: 1.1, life: [0.8, 1.3], angle: 0, spin: 0, size: [0.16, 0.3] }),
    flash({ color: TEAL, size: 3.4, at: [0, 0.9, 0], life: 0.45, light: 1.6 }),
  ],
  hit: [
    flash({ color: TEAL, size: 1.6, life: 0.35, light: 1.8 }),
    ring({ color: TEAL, radius: 0.9 }),
    things({ what: 'drop', color: TEAL, count: 18, speed: [1.4, 3.4], gravity: 5, angle: 0, spin: 0, life: [0.5, 1] }),
    smoke({ color: DUST, count: 5, thickness: 0.35 }),
  ],
  // Deafened hunter: it hears nothing but the horn.
  held: [
    crown({ what: 'note', color: TEAL, at: [0, 2.55, 0], count: 5, radius: 0.55, size: 0.3 }),
    ring({ color: TEAL, radius: 0.55, at: [0, 2.1, 0], loops: true, life: 0.9, light: 0.7 }),
    motes({ color: TEAL, shape: rim(0.45), at: [0, 1.8, 0], rate: 5, loops: true }),
  ],
};

const wind = {
  user: [
    wave({ color: MOON, radius: 1.4, life: 0.8, light: 0.8 }),
    whirl({ color: MOON, radius: 0.9, rate: 16, lasts: 0.7 }),
    wisps({ color: MOON, shape: rim(0.55), at: [0, 0.3, 0], count: 9, direction: [0, 1, 0], speed: [0.8, 1.8], swirl: 380, size: [0.6, 1], life: [0.9, 1.4], thickness: 0.25, light: 0.6 }),
    things({ what: ['leaf', 'feather'], color: MOON, shape: rim(0.6), at: [0, 0.3, 0], count: 9, direction: [0, 1, 0], speed: [0.9, 2], swirl: 420, life: [1, 1.6] }),
  ],
  far: [
    wave({ color: MOON, radius: 16, life: 1.3, light: 0.9 }),
    wisps({ color: MOON, shape: rim(1), at: [0, 0.7, 0], count: 34, speed: [14, 19], drag: 1.1, swirl: 60, size: [1.6, 2.8], life: [1, 1.5], thickness: 0.2, light: 0.4, gravity: 0 }),
    things({ what: ['leaf', 'feather'], color: MOON, shape: rim(1), at: [0, 0.7, 0], count: 24, speed: [9, 17], drag: 1, swirl: 90, life: [1, 1.8], size: [0.16, 0.28] }),
  ],
  hit: [
    flash({ color: MOON, size: 1.4, life: 0.3, light: 1.5 }),
    ring({ color: MOON, radius: 0.9 }),
    whirl({ color: MOON, radius: 0.9, at: [0, -0.8, 0], count: 7, speed: [0.6, 2.4], light: 0.7 }),
    things({ what: ['leaf', 'feather'], color: MOON, count: 9, speed: [1, 2.4], gravity: 0.8 }),
  ],
  // Slowed hunter: a small storm surrounds it.
  held: [
    whirl({ color: MOON, radius: 1, rate: 9, loops: true, light: 0.45 }),
    things({ what: 'leaf', color: MOON, shape: rim(0.75), at: [0, 0.2, 0], rate: 5, loops: true, direction: [0, 1, 0], speed: [0.5, 1.3], swirl: 330 }),
    pool({ color: MOON, radius: 1.1, loops: true, life: 1.6, light: 0.3 }),
  ],
};

/** Where lightning strikes in front of the user: metres to the side, metres ahead, seconds. */
const STRIKES = [[0, 4, 0.1], [-4, 8, 0.2], [4.5, 9, 0.3], [-1, 13, 0.4], [8, 15, 0.5], [-9, 17, 0.58], [1.5, 21, 0.7]];

const thunder = {
  user: [
    pool({ color: MOON, radius: 1.3, life: 1.4 }),
    flash({ color: MOON, size: 1.5, at: [0, 1.5, 0], life: 0.4 }),
    bolts({ color: MOON, at: [0, 0.9, 0], rate: 22, lasts: 0.8, length: 0.7, shape: box(0.4, 0.5, 0.4) }),
    sparks({ color: MOON, at: [0, 1.4, 0], count: 18 }),
  ],
  far: [
    ...STRIKES.flatMap(([x, z, from]) => [
      bolts({ color: MOON, at: [x, 1.9, z], from, count: 2, length: 3.6, size: [0.9, 1.3], life: [0.16, 0.24], shape: POINT }),
      flash({ color: MOON, at: [x, 0.3, z], from, size: 2.6, life: 0.32, light: 1.8 }),
      wave({ color: MOON, at: [x, 0.06, z], from, radius: 2.2, life: 0.6 }),
    ]),
    sparks({ color: MOON, at: [0, 0.4, 0], count: 26, direction: [0, 0, 1], shape: box(1.4, 0.2, 0.2), speed: [12, 26], gravity: 0, drag: 0.8, life: [0.5, 0.9] }),
  ],
  hit: [
    flash({ color: MOON, size: 1.8, life: 0.35 }),
    bolts({ color: MOON, rate: 26, lasts: 0.4, length: 1.1, shape: { kind: 'sphere', size: [0.4, 0.5, 0.4] } }),
    sparks({ color: MOON, count: 20 }),
    smoke({ color: DUST, from: 0.1, count: 5, thickness: 0.4 }),
  ],
  // Bound hunter: a chain that can't be broken.
  held: [
    bolts({ color: MOON, at: [0, 1.15, 0], rate: 9, loops: true, length: 0.5, shape: ball(0.5) }),
    halo({ color: MOON, size: 1.7, at: [0, 1.15, 0], loops: true, life: 0.9, light: 0.3 }),
    pool({ color: MOON, radius: 1.2, loops: true, life: 0.9, light: 0.7 }),
  ],
  heldBy: chained({ radius: 0.55, height: 1.15, turnMs: 5000, color: [1.5, 1.5, 1.5] }),
};

const names = {
  1001: [fire, 'ef_inv1001_skill', ['ef_buff_inv1001', 2000]],
  1002: [water, 'ef_inv1002_skill', ['ef_buff_inv1002', 2000]],
  1003: [wind, 'ef_buff_inv1003'],
  1004: [thunder, 'ef_buff_inv1004'],
};

export const artefacts = Object.entries(names).flatMap(([number, [{ user, far, hit, held, heldBy }, heldName, again]]) => [
  { name: `ef_hider_inv${number}`, ms: 2000, layers: user },
  { name: `ef_inv${number}`, ms: 3000, layers: far },
  { name: `ef_hit_inv${number}`, ms: 2000, layers: hit },
  { name: heldName, loops: true, ...heldBy, layers: held },
  ...(again ? [{ name: again[0], loops: true, layers: held }] : []),
]);
