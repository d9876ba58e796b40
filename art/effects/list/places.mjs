import { AMBER, CRIMSON, DUST, MOON, NIGHT, TEAL } from '../colors.mjs';
import { column, flash, halo, motes, pool, ring, sign, smoke, sparks, things, wave, wisps } from '../layers.mjs';
import { ball, box, disc } from '../shapes.mjs';

/** Effects for hide points, rescues and exits. */
export const places = [
  {
    // Warm light in front of a wardrobe that hiders can use. Also used for the card that the gambler throws.
    name: 'ef_hide_01',
    loops: true,
    layers: [
      halo({ color: AMBER, size: 1.3, life: 2.4, light: 1.1, loops: true }),
      ring({ color: AMBER, radius: 0.42, life: 2.4, loops: true, light: 0.8, alphaOverLife: [0, 0.8, 0.6, 0.3, 0] }),
      motes({ color: AMBER, shape: disc(0.38), at: [0, -0.25, 0], rate: 7, loops: true, size: [0.1, 0.2] }),
      wisps({ color: AMBER, rate: 1.6, loops: true, lasts: 2, size: [0.5, 0.8], speed: [0.05, 0.15], thickness: 0.3, life: [1.6, 2.4] }),
    ],
  },
  {
    name: 'ef_hide_into_01',
    ms: 1000,
    layers: [
      ring({ color: AMBER, radius: 0.85, life: 0.4, inward: true }),
      flash({ color: AMBER, size: 1.3, from: 0.3, life: 0.4, light: 1.6 }),
      smoke({ color: DUST, count: 7, from: 0.3, life: [0.45, 0.65], size: [0.45, 0.8], speed: [0.5, 1.1], thickness: 0.75 }),
      sparks({ color: AMBER, count: 12, from: 0.32, speed: [0.8, 2], life: [0.3, 0.6] }),
    ],
  },
  {
    name: 'ef_hide_02',
    ms: 1000,
    layers: [
      flash({ color: AMBER, size: 1.1, life: 0.3, light: 1.2 }),
      smoke({ color: DUST, count: 11, life: [0.55, 0.88], size: [0.55, 0.95], speed: [0.9, 1.8], thickness: 0.85 }),
      motes({ color: AMBER, count: 10, life: [0.5, 0.88], speed: [0.5, 1.3], shape: ball(0.4), direction: undefined }),
    ],
  },
  {
    // A fallen hider is being revived: warm light, 0.6 metres above it.
    name: 'ClueGlow_ef',
    ms: 3100,
    layers: [
      sign({ drawing: 'bloom', color: TEAL, radius: 0.85, life: 3, at: [0, -0.52, 0], spin: 40 }),
      pool({ color: TEAL, radius: 1.3, life: 3, at: [0, -0.53, 0], light: 0.5 }),
      halo({ color: TEAL, size: 1.6, life: 3, light: 0.45 }),
      motes({ color: TEAL, rate: 16, lasts: 1.9, life: [0.8, 1.1], shape: disc(0.6), at: [0, -0.5, 0], speed: [0.5, 1.1] }),
      things({ what: 'plus', color: TEAL, rate: 4, lasts: 1.8, life: [0.9, 1.2], shape: disc(0.45), at: [0, -0.4, 0], direction: [0, 1, 0], angle: 0, spin: 0, size: [0.09, 0.15] }),
    ],
  },
  {
    name: 'ClueFail_ef',
    ms: 5000,
    layers: [
      flash({ color: TEAL, size: 2, life: 0.45, light: 1.5 }),
      wave({ color: TEAL, radius: 1.7, at: [0, -0.52, 0], life: 0.8 }),
      column({ color: TEAL, width: 0.8, height: 1.8, at: [0, 0.35, 0], count: 3, life: [0.7, 1], light: 0.5 }),
      things({ what: ['petal', 'petal', 'leaf'], color: TEAL, count: 14, speed: [0.8, 1.8], life: [1.1, 1.9], gravity: 0.35, size: [0.07, 0.13] }),
      sparks({ color: TEAL, count: 14, life: [0.4, 0.9] }),
    ],
  },
  {
    // A hider has escaped: a figure of light that rises.
    name: 'ef_role_door_flee',
    ms: 1500,
    layers: [
      flash({ color: TEAL, size: 2.4, at: [0, 0.8, 0], life: 0.5, light: 1.8 }),
      column({ color: TEAL, width: 0.9, height: 3.2, count: 4, life: [0.8, 1.3], light: 0.5 }),
      wave({ color: TEAL, radius: 1.9, life: 0.8 }),
      motes({ color: TEAL, count: 22, shape: box(0.3, 0.7, 0.3), at: [0, 0.8, 0], speed: [0.8, 2.4], life: [0.7, 1.4] }),
      things({ what: 'feather', color: MOON, count: 6, at: [0, 0.9, 0], life: [0.9, 1.4], speed: [0.5, 1.3], light: 0.9 }),
    ],
  },
  {
    // The open gate, 1 metre above the floor and visible from far away.
    name: 'ef_hiderbuff_inv2004',
    loops: true,
    layers: [
      pool({ color: TEAL, radius: 2.2, at: [0, -0.95, 0], life: 2.6, loops: true, light: 0.6 }),
      sign({ drawing: 'bloom', color: TEAL, radius: 1.25, at: [0, -0.93, 0], loops: true, spin: 14, light: 0.8 }),
      column({ color: TEAL, width: 1.1, height: 3.4, at: [0, 0.75, 0], shape: disc(0.9), rate: 4, loops: true, life: [1.4, 2.2], light: 0.34 }),
      motes({ color: TEAL, shape: disc(1.1), at: [0, -0.9, 0], rate: 13, loops: true, life: [1.6, 2.8], speed: [0.4, 1], swirl: 35 }),
      wisps({ color: TEAL, shape: disc(0.9), at: [0, -0.5, 0], rate: 3, loops: true, life: [1.6, 2.4], size: [0.8, 1.3], thickness: 0.2, swirl: 50 }),
    ],
  },
  {
    // The cold fire around a puppet's body.
    name: 'ef_3d_puppet_ef',
    loops: true,
    layers: [
      halo({ color: CRIMSON, size: 1.15, life: 1.8, loops: true, light: 0.35 }),
      wisps({ color: CRIMSON, world: true, rate: 9, loops: true, shape: { kind: 'sphere', size: [0.3, 0.55, 0.3] }, size: [0.35, 0.65], speed: [0.02, 0.1], gravity: -0.9, life: [0.8, 1.3], thickness: 0.3, light: 1.3 }),
      smoke({ color: NIGHT, world: true, rate: 5, loops: true, size: [0.35, 0.6], speed: [0.05, 0.15], gravity: -0.5, life: [0.9, 1.5], thickness: 0.4 }),
      motes({ color: CRIMSON, world: true, rate: 5, loops: true, shape: { kind: 'sphere', size: [0.35, 0.4, 0.35] }, gravity: -0.4, size: [0.03, 0.06] }),
    ],
  },
];
