import { AMBER, CRIMSON, DUST, MOON, NIGHT, TEAL } from '../colors.mjs';
import { swell } from '../curves.mjs';
import { bolts, column, crown, emblem, flames, flash, halo, motes, pool, ring, shell, sign, smoke, sparks, things, wave, whirl, wisps } from '../layers.mjs';
import { ball, box, disc, rim } from '../shapes.mjs';

const body = { at: [0, 0.75, 0], shape: box(0.32, 0.55, 0.32) };

/** A red that doesn't turn pink on bright backgrounds. */
const BLOOD = [CRIMSON[1], CRIMSON[1]];
/** The dark tones of moonlight. */
const VIOLET = [MOON[1], MOON[2], MOON[2]];
/** A teal that stays green where many particles overlap. */
const DEEP = [TEAL[1], TEAL[1]];
/** A picture from a sheet of its own, with the lucky hider's clover and die. */
const charm = number => ({ map: 'fx_charms.png', sheet: [2, 1], cells: [number] });

/** What hiders do for themselves and each other: their own skills, potions and relics. */
export const hiders = [
  {
    // The game scales this effect by 2.5, so 1 here is 2.5 metres there.
    name: 'ef_1000_health',
    loops: true,
    layers: [
      sign({ drawing: 'bloom', color: TEAL, radius: 1, at: [0, 0.03, 0], loops: true, spin: 18, light: 0.9 }),
      pool({ color: TEAL, radius: 1.15, at: [0, 0.02, 0], loops: true, life: 1.8, light: 0.5 }),
      wave({ color: TEAL, radius: 1, at: [0, 0.035, 0], loops: true, life: 1.2, light: 0.5 }),
      motes({ color: TEAL, shape: disc(0.9), rate: 12, loops: true, speed: [0.12, 0.3], size: [0.02, 0.045] }),
      things({ what: 'plus', color: TEAL, shape: disc(0.8), rate: 5, loops: true, direction: [0, 1, 0], speed: [0.15, 0.4], size: [0.035, 0.06], angle: 0, spin: 0 }),
    ],
  },
  {
    name: 'ef_1007_skill_01',
    ms: 2000,
    layers: [
      wave({ color: TEAL, radius: 3, life: 0.9 }),
      sign({ drawing: 'bloom', color: TEAL, radius: 1.3, life: 1.7, spin: 60 }),
      column({ color: TEAL, width: 0.9, height: 2, count: 4, life: [0.8, 1.3], light: 0.45 }),
      things({ what: ['plus', 'heart'], color: TEAL, ...body, count: 12, direction: [0, 1, 0], speed: [0.5, 1.5], life: [0.9, 1.7], angle: 0, spin: 0, size: [0.1, 0.17] }),
      motes({ color: TEAL, ...body, count: 14, speed: [0.3, 1.1], life: [0.8, 1.6] }),
    ],
  },
  {
    // The inventor's helper starts: gears turn, sparks fly, and steam comes out.
    name: 'ef_1001_skill_01',
    ms: 2000,
    layers: [
      sign({ drawing: 'cogs', color: TEAL, radius: 0.8, life: 1.6, spin: 150, light: 1.8 }),
      bolts({ color: TEAL, at: [0, 0.5, 0], shape: ball(0.5), rate: 20, lasts: 0.7, length: 0.7 }),
      sparks({ color: AMBER, shape: rim(0.5), at: [0, 0.1, 0], rate: 34, lasts: 0.9, direction: [0, 1, 0], speed: [1.6, 3.4] }),
      smoke({ color: DUST, shape: disc(0.4), at: [0, 0.2, 0], count: 12, speed: [0.9, 2], size: [0.4, 0.7], life: [0.7, 1.2], thickness: 0.6 }),
      pool({ color: TEAL, radius: 1.4, life: 1.7, light: 0.8 }),
    ],
  },
  {
    // The magician disappears in a puff of smoke and doves' feathers.
    name: 'ef_1002_skill_01',
    ms: 2000,
    layers: [
      flash({ color: MOON, size: 2.2, at: [0, 0.7, 0], life: 0.3, light: 1.7 }),
      smoke({ color: DUST, at: [0, 0.8, 0], shape: box(0.35, 0.6, 0.35), count: 26, size: [1, 1.5], speed: [0.3, 1.1], life: [1.1, 1.7], thickness: 1, nearer: 0.9, sizeOverLife: swell(0.65) }),
      things({ what: 'feather', color: MOON, at: [0, 1.1, 0], shape: ball(0.3), count: 18, speed: [2.6, 4.2], drag: 2.6, gravity: 0.5, life: [1.4, 1.95], size: [0.32, 0.5], light: 1.5, nearer: 1.6 }),
      wave({ color: MOON, radius: 2, life: 0.8, light: 1.6 }),
    ],
  },
  {
    // Calm: rings on still water, and slowly falling leaves.
    name: 'ef_1004_skill_01',
    ms: 2600,
    layers: [
      ...[0, 0.35, 0.7].map(from => wave({ color: TEAL, radius: 1.9, from, life: 1.5, light: 1.2 })),
      pool({ color: TEAL, radius: 1.5, life: 2.2, light: 0.9 }),
      things({ what: 'leaf', color: DEEP, shape: rim(0.7), at: [0, 1.75, 0], count: 9, direction: [0, -1, 0], speed: [0.5, 0.9], swirl: 70, life: [1.6, 2.3], size: [0.3, 0.42], light: 1.1, nearer: 0.4 }),
    ],
  },
  {
    // The detective puts all clues together: an eye opens.
    name: 'ef_1005_skill_01',
    ms: 2400,
    layers: [
      { ...motes({ color: AMBER, shape: ball(1.3), at: [0, 1.5, 0], rate: 70, lasts: 0.7, direction: undefined, speed: [-2.2, -1.6], drag: 0, life: [0.5, 0.65], turbulence: 0, size: [0.12, 0.24], nearer: 0.6 }), name: 'clues' },
      ring({ color: AMBER, radius: 1.1, at: [0, 1.5, 0], life: 0.7, inward: true }),
      emblem({ what: 'eye', color: AMBER, at: [0, 2, 0], from: 0.7, size: 0.8, life: 1.6, light: 2 }),
      wave({ color: AMBER, radius: 3.4, from: 0.75, life: 1.1, light: 1.8 }),
      pool({ color: AMBER, radius: 1.4, life: 2.2, light: 0.7 }),
    ],
  },
  {
    // The singer's note spreads through the whole house.
    name: 'ef_1006_skill_01',
    loops: true,
    layers: [
      crown({ what: 'note', color: MOON, at: [0, 1.7, 0], count: 5, radius: 0.55, size: 0.3, turn: 190 }),
      things({ what: 'note', color: MOON, shape: rim(0.5), at: [0, 0.8, 0], rate: 6, loops: true, direction: [0, 1, 0], speed: [0.7, 1.4], angle: [-15, 15], spin: 0, size: [0.2, 0.32], life: [0.9, 1.4] }),
      wave({ color: VIOLET, radius: 3, loops: true, lasts: 0.7, life: 1.1, light: 1.5 }),
      pool({ color: MOON, radius: 1.1, loops: true, life: 1.2, light: 0.7 }),
    ],
  },
  {
    // Mastery of machines: gears turn under his feet.
    name: 'ef_1009_skill_01',
    ms: 2200,
    layers: [
      sign({ drawing: 'cogs', color: AMBER, radius: 1.05, life: 2, spin: 55, light: 1.7 }),
      sign({ drawing: 'cogs', color: AMBER, radius: 0.5, at: [1.45, 0.07, -0.35], from: 0.12, life: 1.8, spin: -116, light: 1.7 }),
      sign({ drawing: 'cogs', color: AMBER, radius: 0.42, at: [-1.3, 0.07, 0.55], from: 0.2, life: 1.7, spin: -138, light: 1.7 }),
      sparks({ color: AMBER, shape: rim(1.05), at: [0, 0.1, 0], rate: 34, lasts: 1.1, direction: [0, 1, 0], speed: [1.4, 3.2] }),
      pool({ color: AMBER, radius: 1.7, life: 2, light: 0.6 }),
    ],
  },
  {
    // The dancer can't be stopped: a ribbon circles her as long as the skill lasts.
    name: 'ef_1010_skill_01',
    loops: true,
    nodes: [
      { path: 'ribbon', position: [0, 0.8, 0] },
      { path: 'ribbon/end', position: [0.72, 0, 0], trail: { seconds: 1, width: 0.16, color: '#8fb4ff' } },
      { path: 'ribbon/other', position: [-0.62, 0.25, 0], trail: { seconds: 0.8, width: 0.09, color: '#43d8bc' } },
    ],
    animator: { path: 'ribbon', start: 'turn', loops: ['turn'], tracks: { turn: ribbon(2.2) } },
    layers: [
      wave({ color: MOON, radius: 1.7, life: 0.8, light: 1.6 }),
      things({ what: 'petal', color: MOON, shape: rim(0.6), at: [0, 0.3, 0], rate: 6, loops: true, direction: [0, 1, 0], speed: [0.4, 0.8], swirl: 200, size: [0.12, 0.2], life: [1, 1.5], light: 1 }),
      pool({ color: MOON, radius: 1, loops: true, life: 1.6, light: 0.7 }),
    ],
  },
  {
    // Luck: a six over his head, and clover.
    name: 'ef_1011_skill_01',
    loops: true,
    layers: [
      emblem({ what: 'die', ...charm(1), color: AMBER, at: [0, 1.98, 0], size: 0.34, loops: true, appear: 0.3, light: 1.5 }),
      things({ what: 'clover', ...charm(0), color: DEEP, ...body, count: 11, speed: [1.6, 3.2], drag: 1.8, gravity: 1.2, life: [1, 1.6], size: [0.26, 0.4], light: 0.85, nearer: 0.3 }),
      { ...things({ what: 'clover', ...charm(0), color: DEEP, shape: rim(0.55), at: [0, 0.2, 0], rate: 3.5, loops: true, direction: [0, 1, 0], speed: [0.35, 0.6], swirl: 70, life: [1.3, 1.9], size: [0.18, 0.25], light: 0.9 }), name: 'clover' },
      pool({ color: AMBER, radius: 0.95, loops: true, life: 1.6, light: 0.7 }),
    ],
  },
  {
    // A prayer: light falls on her and spreads over the 4 metres in which it helps.
    name: 'ef_1012_skill_01',
    ms: 2600,
    layers: [
      column({ color: AMBER, width: 1.3, height: 3.6, count: 4, life: [1.3, 2], light: 0.36 }),
      sign({ drawing: 'bloom', color: AMBER, radius: 1.4, life: 2.2, spin: 20, light: 1.5 }),
      wave({ color: AMBER, radius: 4, from: 0.55, life: 1.2, light: 1.6 }),
      motes({ color: AMBER, shape: disc(0.8), at: [0, 2.4, 0], direction: [0, -1, 0], rate: 26, lasts: 1.3, speed: [0.6, 1.3], life: [0.9, 1.3] }),
      pool({ color: AMBER, radius: 1.8, life: 2, light: 0.6 }),
    ],
  },
  {
    // For the hiders whom the prayer frees: their bonds break and fall off.
    name: 'ef_1012_skill_02',
    ms: 2000,
    layers: [
      flash({ color: AMBER, size: 1.7, at: [0, 0.8, 0], life: 0.35, light: 1.6 }),
      things({ what: ['link', 'shard'], color: BLOOD, ...body, count: 16, speed: [1.6, 3.2], gravity: 5, life: [0.8, 1.2], size: [0.2, 0.32], light: 1.7, nearer: 0.6 }),
      column({ color: AMBER, width: 0.9, height: 2.6, count: 4, life: [0.9, 1.5], light: 0.5 }),
      things({ what: 'feather', color: AMBER, ...body, from: 0.15, count: 7, direction: [0, 1, 0], speed: [0.5, 1.1], life: [1.1, 1.7], size: [0.18, 0.26], light: 1.6 }),
      wave({ color: AMBER, radius: 1.3, life: 0.7 }),
    ],
  },
  {
    // Winter spreads around her.
    name: 'ef_1013_skill_01',
    ms: 2400,
    layers: [
      things({ what: 'flake', color: MOON, shape: rim(0.4), at: [0, 0.9, 0], count: 28, speed: [2.2, 4.8], drag: 1.7, gravity: 0.5, life: [1.4, 2.2], size: [0.2, 0.4], light: 1.6, nearer: 0.5 }),
      wave({ color: MOON, radius: 4.5, life: 1.2, light: 1.8 }),
      whirl({ color: VIOLET, radius: 1.5, rate: 8, lasts: 0.7, light: 0.8 }),
      wisps({ color: MOON, shape: rim(0.6), at: [0, 0.2, 0], rate: 50, lasts: 0.4, speed: [1.6, 3.4], size: [0.6, 1.1], life: [0.8, 1.3], thickness: 0.4 }),
      flash({ color: MOON, size: 2, at: [0, 0.8, 0], light: 1.5 }),
      pool({ color: MOON, radius: 2, life: 2.2, light: 0.8 }),
    ],
  },
  {
    // Summer heat: the ground glows, and running figures leave petals behind.
    name: 'ef_1014_skill_01',
    loops: true,
    layers: [
      wave({ color: AMBER, radius: 1.9, life: 0.8, light: 1.8 }),
      things({ what: 'petal', color: AMBER, ...body, count: 16, speed: [1.6, 3.2], drag: 1.8, gravity: 0.8, life: [0.9, 1.5], size: [0.2, 0.34], light: 1.5, nearer: 0.4 }),
      { ...things({ what: 'petal', color: AMBER, ...body, rate: 20, loops: true, world: true, speed: [0.1, 0.4], gravity: 0.3, life: [0.8, 1.3], size: [0.16, 0.28] }), name: 'trail' },
      flames({ color: AMBER, shape: disc(0.3), at: [0, 0.12, 0], rate: 18, loops: true, size: [0.25, 0.45], speed: [0.3, 0.8], light: 1.8 }),
      pool({ color: AMBER, radius: 1.1, loops: true, life: 0.9, light: 0.8 }),
    ],
  },
  {
    // The vortex pulls everybody nearby in and disappears with them after 0.6 s.
    name: 'ef_1015_skill_01',
    ms: 2000,
    layers: [
      whirl({ color: VIOLET, radius: 1.5, rate: 11, lasts: 0.6, light: 0.85, life: [0.7, 1], speed: [1.4, 3] }),
      wisps({ color: VIOLET, shape: rim(1.25), at: [0, 0.1, 0], rate: 70, lasts: 0.6, direction: [0, 1, 0], speed: [1.6, 3.4], drag: 0.5, swirl: 330, size: [0.5, 0.9], life: [0.6, 0.9], thickness: 0.6, light: 1.5 }),
      wave({ color: VIOLET, radius: 3, life: 0.7, light: 1.1, sizeOverLife: [1, 0.92, 0.8, 0.62, 0.4, 0.12], alphaOverLife: [0, 0.7, 1, 1, 0.9, 0.4] }),
      flash({ color: MOON, size: 2.4, at: [0, 0.8, 0], from: 0.56, life: 0.4, light: 1.6 }),
      column({ color: VIOLET, width: 1.3, height: 3.4, from: 0.45, count: 5, life: [0.5, 0.9], light: 1.1 }),
      motes({ color: MOON, shape: disc(1.2), at: [0, 0.3, 0], from: 0.5, count: 22, speed: [1, 2.6], swirl: 240, life: [0.7, 1.3] }),
    ],
  },
  {
    // The end of `ef_1015_skill_01`: the vortex releases everybody at another place.
    name: 'ef_1015_skill_02',
    ms: 2000,
    layers: [
      flash({ color: MOON, size: 2.4, at: [0, 0.8, 0], life: 0.35, light: 1.6 }),
      wave({ color: VIOLET, radius: 2.6, life: 0.9, light: 1.8 }),
      whirl({ color: VIOLET, radius: 1.3, count: 5, light: 1.1 }),
      smoke({ color: DUST, shape: disc(0.8), at: [0, 0.3, 0], count: 14, speed: [0.8, 2], size: [0.6, 1], life: [0.8, 1.4], thickness: 0.7 }),
      motes({ color: MOON, shape: disc(1), count: 16, speed: [0.5, 1.5], swirl: 160, life: [0.8, 1.5] }),
    ],
  },
  {
    // Life potion
    name: 'ef_buff_inv3001',
    loops: true,
    layers: [
      pool({ color: TEAL, radius: 0.9, loops: true, life: 1.4 }),
      things({ what: 'heart', color: TEAL, ...body, rate: 4, loops: true, direction: [0, 1, 0], speed: [0.3, 0.7], angle: [-15, 15], spin: 0 }),
      motes({ color: TEAL, shape: disc(0.42), rate: 12, loops: true, speed: [0.5, 1], swirl: 110 }),
    ],
  },
  {
    // Purification potion
    name: 'ef_buff_inv3002',
    loops: true,
    layers: [
      ring({ color: MOON, radius: 0.75, at: [0, 0.75, 0], loops: true, life: 0.9, light: 0.8 }),
      column({ color: MOON, width: 0.7, height: 2, rate: 4, loops: true, life: [0.6, 0.9], light: 0.4 }),
      things({ what: 'flake', color: MOON, ...body, rate: 7, loops: true, direction: [0, 1, 0], speed: [0.3, 0.7], size: [0.1, 0.17] }),
      smoke({ color: NIGHT, ...body, count: 8, life: [0.5, 0.9], size: [0.3, 0.5], speed: [0.7, 1.3], thickness: 0.5, loops: undefined }),
    ],
  },
  {
    // Sneak potion: dust that doesn't fall
    name: 'ef_buff_inv3006',
    loops: true,
    layers: [
      wisps({ color: MOON, shape: rim(0.45), at: [0, 0.15, 0], rate: 9, loops: true, speed: [0.05, 0.2], swirl: 70, size: [0.45, 0.75], life: [1, 1.6], thickness: 0.3, light: 0.8 }),
      things({ what: 'feather', color: MOON, shape: rim(0.5), at: [0, 0.3, 0], rate: 3, loops: true, direction: [0, 1, 0], speed: [0.2, 0.45], swirl: 80, size: [0.2, 0.28], life: [1.4, 2] }),
      pool({ color: MOON, radius: 0.95, loops: true, life: 1.8, light: 0.75 }),
    ],
  },
  {
    // The alchemist's smoke, 12 metres to each side. It hides everybody inside.
    name: 'ef_inv3005',
    loops: true,
    layers: [
      flash({ color: AMBER, size: 1.8, at: [0, 0.4, 0.3], life: 0.35 }),
      smoke({ color: DUST, shape: ball(0.5), at: [0, 0.5, 0.3], count: 14, speed: [5, 12], drag: 1.5, size: [2.4, 4], life: [1.6, 2.6], thickness: 0.55, gravity: 0 }),
      ...[{ from: 0.2, count: 9, shape: disc(4) }, { from: 0.35, count: 24 }, { from: 0.9, rate: 13, loops: true }].map(when => ({
        ...smoke({ color: DUST, shape: disc(11), at: [0, 1.3, 0.3], speed: [0.1, 0.4], drag: 0.2, gravity: -0.03, size: [5, 8], life: [3, 4.6], thickness: 0.42, spin: [-10, 10], ...when }), name: 'cloud',
      })),
      motes({ color: AMBER, shape: disc(8), at: [0, 0.2, 0.3], from: 0.5, rate: 14, loops: true, speed: [0.2, 0.6], size: [0.06, 0.12] }),
    ],
  },
  ...[
    ['ef_hider_inv2001', AMBER, 'eye'],
    ['ef_hider_inv2003', AMBER, 'letter'],
    ['ef_hider_inv2004', TEAL, 'petal'],
    ['ef_hider_inv2006', MOON, 'eye'],
  ].map(([name, color, what]) => ({
    // A relic is activated in the hand.
    name,
    ms: 2000,
    layers: [
      flash({ color, size: 0.7, life: 0.4, light: 2 }),
      halo({ color, size: 0.55, life: 1.7, light: 0.8 }),
      ring({ color, radius: 0.42, life: 0.7, from: 0.1 }),
      motes({ color, shape: ball(0.22), count: 14, speed: [0.15, 0.5], life: [0.8, 1.7], size: [0.03, 0.07] }),
      things({ what, color, shape: ball(0.12), count: 3, direction: [0, 1, 0], speed: [0.35, 0.6], life: [1, 1.6], angle: [-10, 10], spin: 0, size: [0.1, 0.14] }),
    ],
  })),
  {
    // Stealth mask: the figure disappears in moonlit mist.
    name: 'ef_inv2001',
    ms: 1500,
    layers: [
      smoke({ color: NIGHT, ...body, count: 12, life: [0.7, 1.3], size: [0.5, 0.9], speed: [0.2, 0.7] }),
      wisps({ color: MOON, ...body, count: 8, life: [0.7, 1.3], size: [0.5, 0.9], speed: [0.2, 0.6], thickness: 0.25, light: 0.6 }),
      motes({ color: MOON, ...body, count: 10, life: [0.7, 1.4] }),
    ],
  },
  {
    // Speed watch
    name: 'ef_inv2003',
    ms: 1200,
    layers: [
      wave({ color: AMBER, radius: 1.5, life: 0.6 }),
      ring({ color: AMBER, radius: 0.8, at: [0, 0.8, 0], life: 0.5 }),
      things({ what: 'letter', color: AMBER, shape: rim(0.6), at: [0, 0.6, 0], count: 8, speed: 0, swirl: 260, life: 0.95, angle: 0, spin: 0, size: 0.14 }),
      sparks({ color: AMBER, shape: disc(0.4), count: 14, speed: [1.5, 3.5] }),
    ],
  },
  {
    // Lightning dagger: the figure disappears.
    name: 'ef_inv2005',
    ms: 2000,
    layers: dash({ speed: [1.2, 3.4] }),
  },
  { name: 'ef_buffend_inv2005', ms: 2000, layers: dash({ speed: [0.8, 2.2] }) },
  {
    // Lightning dagger: the flash that stays behind for a moment.
    name: 'ef_hiderbuff_inv2005',
    ms: 400,
    layers: [
      flash({ color: MOON, size: 1.5, life: 0.3, light: 1.8 }),
      { ...sparks({ color: MOON, world: true, count: 16, rate: 90, lasts: 0.2, speed: [0.1, 0.6], shape: ball(0.35), life: [0.08, 0.12], gravity: 0 }), name: 'trail' },
    ],
  },
  {
    // The doll that is hit in its owner's place, as large as a child.
    name: 'ef_hider_inv2008',
    loops: true,
    glb: 'i_2008.glb',
    materials: { thing: { kind: 'unlit', map: 'things.jpg' } },
    nodes: [{ path: 'i_2008', scale: [3.4, 3.4, 3.4] }],
  },
  {
    name: 'ef_hit_inv2008',
    loops: true,
    layers: [
      pool({ color: AMBER, radius: 1.4, loops: true, life: 1.4, light: 1.3 }),
      wave({ color: AMBER, radius: 1.2, loops: true, lasts: 0.9, life: 1.3, light: 1.4 }),
      halo({ color: AMBER, size: 1.9, at: [0, 0.6, 0], loops: true, life: 1.4, light: 0.7 }),
      things({ what: 'heart', color: AMBER, shape: rim(0.4), at: [0, 0.5, 0], rate: 3, loops: true, direction: [0, 1, 0], speed: [0.5, 0.8], angle: [-15, 15], spin: 0, size: [0.2, 0.28], light: 1.8 }),
    ],
  },
  {
    // The thread between a figure and its doll.
    name: 'ef_buff_inv2008',
    loops: true,
    layers: [
      pool({ color: AMBER, radius: 0.95, loops: true, life: 1.8, light: 0.9 }),
      { ...motes({ color: AMBER, shape: rim(0.5), at: [0, 0.2, 0], rate: 46, loops: true, swirl: 260, speed: [0.5, 0.56], size: [0.07, 0.1], life: [1.9, 2], turbulence: 0 }), name: 'thread' },
      crown({ what: 'heart', color: AMBER, at: [0, 0.8, 0], count: 3, radius: 0.55, size: 0.22, turn: 130, light: 1.8 }),
    ],
  },
  {
    name: 'ef_buffend_inv2008',
    ms: 3000,
    layers: [
      flash({ color: AMBER, size: 1.9, at: [0, 0.8, 0], life: 0.4, light: 1.8 }),
      smoke({ color: DUST, ...body, count: 10, life: [0.7, 1.4], speed: [0.7, 1.7], thickness: 0.5 }),
      things({ what: ['heart', 'star', 'petal'], color: AMBER, ...body, count: 14, speed: [0.7, 2], direction: undefined, gravity: 0.9, life: [1, 1.9] }),
      wave({ color: AMBER, radius: 1.6 }),
    ],
  },
  {
    // Holy amulet: a transparent shell of light.
    name: 'ef_buff_inv2004',
    loops: true,
    layers: [
      shell({ color: TEAL, radius: 0.95, at: [0, 0.8, 0] }),
      halo({ color: TEAL, size: 2.3, at: [0, 0.8, 0], loops: true, life: 2.4, light: 0.16 }),
      sign({ drawing: 'bloom', color: TEAL, radius: 0.8, loops: true, spin: 22, light: 0.6 }),
      motes({ color: TEAL, shape: rim(0.85), at: [0, 0.5, 0], rate: 6, loops: true, swirl: 70, speed: [0.1, 0.4] }),
    ],
  },
];

function dash({ speed }) {
  return [
    flash({ color: MOON, size: 2, at: [0, 0.8, 0], life: 0.3, light: 2.2 }),
    wave({ color: MOON, radius: 1.5, life: 0.5 }),
    sparks({ color: MOON, at: [0, 0.8, 0], count: 20, speed }),
    smoke({ color: DUST, at: [0, 0.5, 0], count: 8, life: [0.6, 1.1], thickness: 0.4 }),
  ];
}

/** A ribbon that makes two turns in this time, while it rises and falls once. */
function ribbon(seconds) {
  const times = Array.from({ length: 33 }, (_, i) => (i / 32) * seconds);
  const track = (property, value) => ({ path: 'ribbon', property, times, values: times.map((_, i) => value(i / 32)) });
  return { duration: seconds, tracks: [track('rotation', t => [0, 720 * t, 0]), track('position', t => [0, 0.8 + 0.45 * Math.sin(2 * Math.PI * t), 0])] };
}
