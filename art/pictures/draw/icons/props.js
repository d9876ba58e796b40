// Icons for the hiders' props.
import { COLOUR } from '../materials.js';
import { arc, circle, ellipse, rounded, star } from '../paths.js';
import { line, part, pull, shine, tilt } from './parts.js';

/** The pictures inside the orbs of the four elements. */
const ELEMENTS = {
  water: part('M50 20C64 40 70 50 70 60A20 20 0 0 1 30 60C30 50 36 40 50 20Z', 'glass', 12, { ink: 2, tone: 0.16 }),
  fire: part('M52 18C70 38 74 54 68 68C62 80 38 80 32 68C27 56 36 50 37 38C43 42 49 32 52 18Z', 'candle', 10, { ink: 2, tone: 0.18 }),
  wind: { shape: pull(['M22 42H58C74 42 70 24 58 30', 'M26 54H70C84 54 80 72 68 66', 'M30 66H50C60 66 58 78 50 75'], 6, { t0: 0.3, t1: 0.15 }), fill: '#f2fffa' },
  thunder: part('M58 18L32 54H47L40 84L70 44H54Z', 'gilt', 5, { ink: 2 }),
};

export const props = {
  lantern: () => [
    { shape: { stroke: 'M38 22C38 4 62 4 62 22', w: 5 }, mat: 'brass', bevel: 2.5, ink: 2.6 },
    part('M30 32L42 18H58L70 32Z', 'brass', 5),
    part('M30 34H70L74 78H26Z', 'candle', 8, { tone: 0.12, glow: { color: '#ffb04a', r: 16, a: 0.8 } }),
    { shape: 'M50 42C60 56 60 70 50 72C40 70 40 58 50 42Z', fill: '#fffbe2', a: 0.95, glow: { color: '#fff2b0', r: 8, a: 0.9 } },
    { shape: pull(['M40 34L37 78', 'M60 34L63 78'], 3.4, { t0: 0, t1: 0 }), fill: '#3a1c0a' },
    part('M22 78H78L74 90H26Z', 'brass', 5),
    part('M27 30H73V37H27Z', 'brass', 3, { ink: 2 }),
  ],
  potion: (m = 'wax') => [
    part('M40 24H60V40C78 48 84 62 80 76C77 88 66 92 50 92C34 92 23 88 20 76C16 62 22 48 40 40Z', 'slate', 10, { tone: 0.12 }),
    part('M24 60C40 54 58 66 77 58C80 64 79 72 77 77C74 85 64 88 50 88C36 88 26 85 23 77C21 72 22 66 24 60Z', m, 16, { ink: 1.4, soft: 2, tone: 0.08 }),
    part('M36 20H64V28H36Z', 'brass', 3, { ink: 2.4 }),
    part('M41 8H59L57 22H43Z', 'wood', 4),
    shine('M28 62C28 54 34 48 42 44', 4, 0.9, '#ffffff'),
    { shape: [circle(60, 72, 4), circle(48, 78, 2.6), circle(66, 80, 2)], fill: '#fff', a: 0.5 },
  ],
  watch: () => [
    { shape: { stroke: circle(50, 12, 7), w: 4 }, mat: 'brass', bevel: 2, ink: 2.4 },
    part(rounded(43, 16, 14, 12, 3), 'brass', 4),
    part(circle(50, 57, 35), 'brass', 8),
    part(circle(50, 57, 25), 'bone', 3, { profile: 'inset', ink: 1.8 }),
    line(['M50 36V40', 'M50 74V78', 'M29 57H33', 'M67 57H71'], 3, 1, { t0: 0, t1: 0 }),
    { shape: pull(['M50 57V40', 'M50 57L62 64'], 4, { t0: 0.0, t1: 0.5 }), fill: COLOUR.wax },
    { shape: circle(50, 57, 3), fill: COLOUR.ink },
  ],
  mask: () => [
    part('M12 30C30 20 70 20 88 30C92 54 78 82 66 82C56 82 56 66 50 66C44 66 44 82 34 82C22 82 8 54 12 30Z', 'dream', 10, { soft: 1.5 }),
    { shape: ['M24 44C32 36 42 40 44 50C36 56 26 54 24 44Z', 'M76 44C68 36 58 40 56 50C64 56 74 54 76 44Z'], fill: '#0b0d13' },
    { shape: pull(['M18 34C36 26 64 26 82 34', 'M34 76C28 72 22 62 20 54', 'M66 76C72 72 78 62 80 54'], 3), fill: COLOUR.gold },
  ],
  vial: () => [
    part('M40 30H60V46L66 56V84Q66 93 57 93H43Q34 93 34 84V56L40 46Z', 'slate', 8, { tone: 0.14 }),
    part('M37 60Q50 55 63 60V83Q63 90 56 90H44Q37 90 37 83Z', 'glass', 10, { ink: 1.4, soft: 1.5, tone: 0.14 }),
    part('M36 24H64V33H36Z', 'brass', 3, { ink: 2.4 }),
    part(circle(50, 14, 10), 'glass', 9, { tone: 0.1 }),
    { shape: 'M50 63C56 71 58 75 58 79A8 8 0 0 1 42 79C42 75 44 71 50 63Z', fill: '#f2fffa', a: 0.9 },
    shine('M40 52V80', 3.4, 0.8, '#ffffff'),
  ],
  flask: () => [
    part('M42 22H58V42L86 82Q90 92 78 92H22Q10 92 14 82L42 42Z', 'slate', 9, { tone: 0.12 }),
    part('M32 62C44 58 56 68 68 62L82 82Q84 88 76 88H24Q16 88 18 82Z', 'brew', 14, { ink: 1.4, soft: 2, tone: 0.1 }),
    part('M38 16H62V26H38Z', 'brass', 3, { ink: 2.4 }),
    { shape: [circle(40, 76, 4.4), circle(56, 72, 3.2), circle(62, 82, 2.4), circle(50, 56, 2.8), circle(53, 46, 2)], fill: COLOUR.gold },
    part(star(30, 30, 11, 4, -90, 4), 'gilt', 3, { ink: 2 }),
    shine('M40 48L26 70', 3.6, 0.85, '#ffffff'),
  ],
  shadowBottle: () => [
    part('M30 40H70Q78 40 78 48V84Q78 93 70 93H30Q22 93 22 84V48Q22 40 30 40Z', 'slate', 8, { tone: 0.08 }),
    part('M28 52Q40 46 50 53T72 51V82Q72 87 68 87H32Q28 87 28 82Z', 'dream', 12, { ink: 1.2, soft: 2, tone: 0.06 }),
    part('M40 26H60V42H40Z', 'slate', 5, { tone: 0.08 }),
    part('M36 20H64V29H36Z', 'brass', 3, { ink: 2.2 }),
    { shape: pull(['M50 18C40 10 60 8 50 -2', 'M60 16C70 10 62 4 70 0'], 4, { t0: 0.1, t1: 0.8 }), fill: '#cdb4ff', a: 0.8 },
    part('M56 56A16 16 0 1 0 64 80A19 19 0 0 1 56 56Z', 'gilt', 4, { ink: 2 }),
    shine('M29 46V60', 3.2, 0.7, '#ffffff'),
  ],
  amulet: () => [
    { shape: pull(['M50 46C30 36 18 20 22 4', 'M50 46C70 36 82 20 78 4'], 5, { t0: 0.02, t1: 0.02 }), fill: COLOUR.ink },
    { shape: pull(['M50 46C30 36 18 20 22 4', 'M50 46C70 36 82 20 78 4'], 2.6, { t0: 0.02, t1: 0.02 }), fill: COLOUR.brass },
    part(star(50, 64, 33, 12, -90, 23), 'gilt', 5, { glow: { color: '#ffd977', r: 12, a: 0.6 } }),
    part(circle(50, 64, 20), 'brass', 5, { ink: 2.2 }),
    part('M45 50H55V59H64V69H55V79H45V69H36V59H45Z', 'bone', 4, { ink: 1.8 }),
  ],
  dagger: () => [
    { shape: pull(['M8 40L22 46L14 54L28 62', 'M62 96L66 84L76 88L80 74'], 5, { t0: 0.1, t1: 0.5 }), fill: COLOUR.gold },
    part('M92 6L84 40L48 76L34 62L66 22Z', 'iron', 8, { tone: 0.16, soft: 0.8 }),
    shine('M88 10L42 66', 3.2, 0.9, '#ffffff'),
    part('M28 52C24 46 30 42 34 46L62 74C66 78 62 84 56 80Z', 'gilt', 4),
    part('M38 64L46 72L24 94L14 84Z', 'cloth', 5, { ink: 2.4 }),
    line(['M32 70L40 78', 'M26 76L34 84'], 2.4, 0.6),
    part(circle(15, 92, 8), 'gilt', 6, { ink: 2.4 }),
  ],
  sightOrb: () => [
    part('M20 92C24 78 36 74 50 74C64 74 76 78 80 92Z', 'brass', 6),
    part('M18 70C6 50 14 24 30 14C22 32 24 54 34 68ZM82 70C94 50 86 24 70 14C78 32 76 54 66 68Z', 'brass', 5),
    part(circle(50, 46, 30), 'glass', 24, { soft: 2.4, glow: { color: COLOUR.wisp, r: 12, a: 0.5 } }),
    part('M24 46C36 32 64 32 76 46C64 60 36 60 24 46Z', 'bone', 4, { ink: 2.2 }),
    part(circle(50, 46, 9), 'dream', 7, { ink: 1.8 }),
    { shape: ellipse(50, 46, 2.6, 8), fill: COLOUR.ink },
    shine(arc(50, 46, 24, 200, 260), 4, 0.8, '#ffffff'),
  ],
  doll: () => [
    part('M32 54C18 52 8 58 8 66C8 72 18 72 34 68ZM68 54C82 52 92 58 92 66C92 72 82 72 66 68Z', 'parch', 5),
    part('M34 76L30 94Q34 99 42 95L48 80ZM66 76L70 94Q66 99 58 95L52 80Z', 'parch', 5),
    part('M34 46H66L74 84Q50 92 26 84Z', 'cloth', 8, { soft: 1.5 }),
    part(circle(50, 30, 24), 'parch', 14, { soft: 2 }),
    line(['M38 22L46 30', 'M46 22L38 30'], 4, 1, { t0: 0.05, t1: 0.05 }),
    part(circle(60, 26, 5.4), 'wax', 4, { ink: 1.6 }),
    line(['M38 40Q50 46 62 39', 'M43 38V45', 'M50 39V47', 'M57 37V44'], 2.4, 0.9, { t0: 0.05, t1: 0.05 }),
    part('M43 60C43 54 50 55 50 60C50 55 57 54 57 60C57 66 50 70 50 72C50 70 43 66 43 60Z', 'wax', 3, { ink: 1.6, tone: 0.2 }),
  ],
  mirror: () => [
    part(tilt(24, 'M44 66H56L58 97Q50 102 42 97Z'), 'brass', 5),
    part(tilt(24, ellipse(50, 38, 30, 35)), 'brass', 6),
    part(tilt(24, ellipse(50, 38, 22.5, 27)), 'dream', 4, { profile: 'inset', ink: 1.8, tone: 0.1 }),
    { shape: tilt(24, [ellipse(44, 36, 4, 6), ellipse(57, 36, 4, 6)]), fill: '#0b0c14' },
    { shape: tilt(24, pull('M42 49Q50 55 59 48', 3)), fill: '#0b0c14' },
    { shape: tilt(24, pull(['M34 44L46 20', 'M40 50L52 26'], 4, { t0: 0.1, t1: 0.1 })), fill: '#ffffff', a: 0.5 },
    part(tilt(24, circle(50, 4, 6)), 'wax', 5, { ink: 2 }),
  ],
  fireLantern: () => [
    { shape: { stroke: 'M36 20C36 0 64 0 64 20', w: 5 }, mat: 'iron', bevel: 2.5, ink: 2.6 },
    part('M28 32L40 18H60L72 32Z', 'iron', 5),
    part('M30 32H70V80H30Z', 'bog', 4, { glow: { color: '#ff7a2c', r: 14, a: 0.8 } }),
    part('M50 34C62 48 66 58 62 70C60 78 40 78 38 70C36 62 42 58 42 50C46 54 48 46 50 34Z', 'wax', 8, { ink: 1.6, tone: 0.24 }),
    { shape: 'M51 54C57 62 58 68 54 74H46C42 68 46 64 51 54Z', fill: COLOUR.gold },
    { shape: pull(['M30 32V80', 'M70 32V80'], 5, { t0: 0, t1: 0 }), fill: '#20242e' },
    part('M24 78H76L80 92H20Z', 'iron', 5),
  ],
  waterHorn: () => [
    part('M6 20C24 14 34 30 40 46C48 66 66 70 74 50L92 58C86 92 46 100 28 72C18 56 18 38 4 32Z', 'tide', 11, { soft: 2 }),
    part('M70 44C78 42 94 48 96 56C96 64 72 56 70 44Z', 'tide', 4, { ink: 2.2, tone: -0.22 }),
    part('M28 36L40 30L45 42L32 48ZM40 70L50 58L60 64L54 78Z', 'brass', 3, { ink: 2 }),
    part('M82 8C88 18 90 22 90 27A8 8 0 0 1 74 27C74 22 76 18 82 8Z', 'glass', 7, { ink: 2.2 }),
    part('M62 18C66 25 67 28 67 31A5.4 5.4 0 0 1 56 31C56 28 58 25 62 18Z', 'glass', 5, { ink: 2 }),
  ],
  hourglass: () => [
    part('M28 16H72C72 36 58 42 55 50C58 58 72 64 72 84H28C28 64 42 58 45 50C42 42 28 36 28 16Z', 'slate', 8, { tone: 0.16 }),
    part('M34 28H66C64 38 54 42 50 49C46 42 36 38 34 28Z', 'glass', 6, { ink: 1.2, tone: 0.12 }),
    part('M50 62C58 66 68 72 69 82H31C32 72 42 66 50 62Z', 'glass', 6, { ink: 1.2, tone: 0.06 }),
    part('M18 6H82V18H18ZM18 82H82V94H18Z', 'brass', 4),
    { shape: pull(['M22 18V82', 'M78 18V82'], 5.4, { t0: 0, t1: 0 }), fill: '#6b3f18' },
    { shape: pull(['M84 40C98 34 98 52 88 50', 'M84 60C96 58 98 72 88 72'], 3.6), fill: COLOUR.pale },
  ],
  thunderChain: () => [
    ...[[24, 20, 0.6], [43, 39, 2.2], [62, 58, 0.6], [80, 77, 2.2]].map(([x, y], i) =>
      part({ at: [x, y], rot: i % 2 ? 45 : -45 + 90, shape: [rounded(-16, -9, 32, 18, 9), { sub: rounded(-9.5, -3.6, 19, 7.2, 3.6) }] }, 'iron', 4, { tone: i % 2 ? 0.02 : 0.12 }),
    ),
    part('M76 4L44 44L58 46L32 96L84 38L66 36Z', 'gilt', 5, { glow: { color: '#7fd8ff', r: 9, a: 0.7 } }),
  ],
  orb: kind => [
    part(circle(50, 50, 40), { water: 'slate', fire: 'wax', wind: 'glass', thunder: 'dream' }[kind], 34, {
      soft: 3,
      tone: 0.04,
      glow: { color: { water: '#6aa8ff', fire: '#ff7a3c', wind: '#58e6c4', thunder: '#b08cff' }[kind], r: 10, a: 0.7 },
    }),
    ELEMENTS[kind],
    shine(arc(50, 50, 32, 200, 262), 5, 0.75, '#ffffff'),
  ],
};
