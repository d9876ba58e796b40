// Icons for hiders, hunters and their actions.
import { COLOUR } from '../materials.js';
import { circle, ellipse, rounded, star } from '../paths.js';
import { line, part, pull, tilt } from './parts.js';

export const figures = {
  claw: () =>
    [
      [30, 6, 12, 94],
      [54, 2, 36, 98],
      [78, 8, 62, 92],
    ].map(([x, y, u, v], i) =>
      part(`M${x} ${y}C${x + 14 - i * 2} ${y + 34} ${u + 15} ${v - 28} ${u} ${v}C${u + 4} ${v - 30} ${x - 9} ${y + 44} ${x} ${y}Z`, 'wax', 5, {
        ink: 3.4,
        tone: 0.2,
      }),
    ),
  eye: () => [
    part('M6 50C24 22 76 22 94 50C76 78 24 78 6 50Z', 'bone', 9),
    part(circle(50, 50, 19), 'wax', 12, { ink: 2.4 }),
    { shape: ellipse(50, 50, 4.6, 16), fill: COLOUR.ink },
    { shape: circle(43, 42, 4.5), fill: '#fff' },
  ],
  ear: () => [
    part('M34 62C22 50 22 14 52 12C78 12 84 38 70 54C62 63 64 70 58 80C50 92 34 88 34 74', 'bone', 8),
    line(['M40 44C36 28 48 22 56 26C66 31 62 44 52 48C44 52 50 62 44 68'], 4, 0.8),
    { shape: pull(['M84 24C92 36 92 52 84 64'], 4), fill: COLOUR.gold },
  ],
  boot: () => [
    part('M34 10H62L60 50C72 54 88 58 90 74L88 84H34L30 70Z', 'wood', 9, { soft: 1.4 }),
    part('M32 8H64V22H32Z', 'cloth', 4),
    part('M28 82H90V91H30Z', 'iron', 3),
    line(['M60 40L52 42', 'M60 49L51 50', 'M66 56L58 60'], 3, 0.8),
    { shape: pull(['M22 32L4 28', 'M22 50L2 50', 'M20 68L6 74'], 6, { t0: 0.05, t1: 0.8 }), fill: COLOUR.wisp },
  ],
  hideout: () => [
    part('M18 14H82V92H18Z', 'wood', 5),
    part('M14 8H86V20H14Z', 'wood', 4, { tone: 0.08 }),
    { shape: 'M25 25H50V86H25Z', fill: '#0a0c10' },
    part('M52 25H76V86H52Z', 'wood', 5, { ink: 2, tone: 0.04 }),
    part(circle(57, 56, 3), 'gilt', 3, { ink: 1.4 }),
    { shape: [ellipse(34, 48, 4, 5), ellipse(45, 48, 4, 5)], fill: '#fff8df', glow: { color: COLOUR.gold, r: 8, a: 0.8 } },
    { shape: [circle(35, 49, 1.9), circle(46, 49, 1.9)], fill: COLOUR.ink },
  ],
  crouch: () => [
    part('M12 88C8 62 22 42 44 40C60 38 72 46 76 58L92 72C96 78 90 84 84 82L70 76L74 90C52 94 28 94 12 88Z', 'bone', 13, { soft: 2.4, tone: -0.08 }),
    part('M36 40C26 30 24 14 14 10C30 0 56 2 70 10C84 18 90 32 84 42C78 54 50 56 36 40Z', 'bone', 10, { soft: 2 }),
    { shape: ellipse(69, 31, 13.5, 14), fill: '#0b0d13' },
    { shape: [ellipse(66, 31, 3.2, 4.6), ellipse(77, 31, 2.8, 4.4)], fill: '#fff3c9', glow: { color: COLOUR.gold, r: 6, a: 0.9 } },
    line(['M30 62C40 56 50 60 54 74', 'M22 70C28 76 30 82 30 88'], 3, 0.55),
  ],
  stand: () => [
    part('M50 38C70 40 74 66 78 92C60 97 40 97 22 92C26 66 30 40 50 38Z', 'bone', 14, { soft: 2.4, tone: -0.08 }),
    part('M30 34C22 24 22 12 12 8C28 -2 54 0 66 8C78 16 80 32 74 40C66 50 42 50 30 34Z', 'bone', 10, { soft: 2 }),
    { shape: ellipse(60, 27, 12.5, 13), fill: '#0b0d13' },
    { shape: [ellipse(57, 27, 3, 4.3), ellipse(67, 27, 2.6, 4.1)], fill: '#fff3c9', glow: { color: COLOUR.gold, r: 6, a: 0.9 } },
    line(['M50 52C48 66 48 80 50 92'], 3, 0.5),
  ],
  robot: () => [
    { shape: pull('M50 20V8', 4, { t0: 0, t1: 0 }), fill: COLOUR.ink },
    part(circle(50, 8, 5), 'wax', 5, { ink: 2.2 }),
    part(rounded(18, 20, 64, 48, 14), 'brass', 9),
    part(rounded(27, 31, 46, 24, 9), 'bog', 3, { profile: 'inset', ink: 2 }),
    { shape: [circle(39, 43, 6), circle(61, 43, 6)], fill: '#c9fff0', glow: { color: COLOUR.wisp, r: 8, a: 1 } },
    part('M30 70H70L66 92H34Z', 'brass', 6),
    part(rounded(8, 34, 11, 20, 4), 'iron', 4),
    part(rounded(81, 34, 11, 20, 4), 'iron', 4),
  ],
  skull: () => [
    part('M41 6Q50 -1 59 6V34H41Z', 'parch', 6, { tone: 0.06 }),
    { shape: 'M50 -8C57 -1 57 7 50 9C43 7 43 -1 50 -8Z', fill: '#ffe9a0', glow: { color: '#ff9a2c', r: 10, a: 1 } },
    part('M50 24C74 24 86 40 84 58C83 66 78 70 74 72L72 84C66 92 34 92 28 84L26 72C22 70 17 66 16 58C14 40 26 24 50 24Z', 'bone', 14, { soft: 2 }),
    {
      shape: [
        'M26 56C28 46 42 46 45 55C46 64 38 69 32 67C27 66 25 62 26 56Z',
        'M74 56C72 46 58 46 55 55C54 64 62 69 68 67C73 66 75 62 74 56Z',
        'M50 66L45 75H49L50 73L51 75H55Z',
      ],
      fill: COLOUR.ink,
    },
    { shape: [circle(37, 58, 4.6), circle(63, 58, 4.6)], fill: '#ffb04a', glow: { color: '#ff5a2c', r: 9, a: 1 } },
    line(['M30 80C40 86 60 86 70 80', 'M38 79V87', 'M46 81V89', 'M54 81V89', 'M62 79V87'], 2.6, 0.9, { t0: 0.05, t1: 0.1 }),
    part(
      'M20 44C18 30 34 16 50 16C66 16 82 30 80 44C80 50 74 50 74 45C73 40 68 40 67 46C66 56 58 56 58 46C57 40 50 39 49 45C49 60 40 60 40 47C39 40 33 40 32 46C31 54 20 54 20 44Z',
      'parch',
      7,
      { soft: 1.2, tone: 0.04 },
    ),
  ],
  hand: () => [
    part('M30 94C20 78 8 62 10 54C14 46 24 52 30 60V22C30 13 42 13 42 22V14C42 5 54 5 54 14V20C54 11 66 12 66 21V30C66 22 78 22 78 31V64C78 82 72 88 70 94Z', 'bone', 9, { soft: 1.4 }),
    line(['M42 24V48', 'M54 22V48', 'M66 32V50'], 3, 0.6),
    part('M26 84H74V97H26Z', 'cloth', 4, { ink: 2.4 }),
  ],
  help: () => [
    part('M50 94C18 70 4 50 8 30C12 10 38 8 50 26C62 8 88 10 92 30C96 50 82 70 50 94Z', 'wax', 18, { soft: 2.4, tone: 0.06 }),
    part(tilt(-32, rounded(2, 40, 96, 23, 8)), 'parch', 5),
    part(tilt(-32, rounded(37, 42.5, 26, 18, 3)), 'bone', 3, { ink: 1.6 }),
    { shape: tilt(-32, [circle(44, 48, 1.8), circle(50, 55, 1.8), circle(56, 48, 1.8), circle(20, 51, 1.8), circle(80, 51, 1.8)]), fill: COLOUR.umber },
  ],
  leave: () => [
    part('M14 10H62V92H14Z', 'wood', 5),
    { shape: 'M21 18H55V86H21Z', fill: '#ffdf9a', glow: { color: COLOUR.gold, r: 10, a: 0.8 } },
    part('M21 18L38 26V96L21 86Z', 'wood', 4, { ink: 2.2, tone: 0.06 }),
    part('M46 44H72V30L97 53L72 76V62H46Z', 'glass', 6, { tone: 0.08 }),
  ],
  talon: () => [
    { shape: pull(['M8 30C28 36 44 50 52 70', 'M18 12C40 20 58 36 66 58', 'M34 2C54 10 70 24 78 44'], 7, { t0: 0.6, t1: 0.1 }), fill: COLOUR.coral },
    part('M62 98C50 92 44 82 46 72L40 58C46 52 54 56 56 64L56 44C62 38 70 44 70 54L74 36C80 32 88 38 86 48L90 44C96 42 100 48 98 56L94 82C90 94 78 100 62 98Z', 'bone', 8, { tone: -0.04 }),
    part('M40 58L28 42C36 40 46 44 50 52ZM56 44L46 24C56 26 66 34 66 46ZM74 36L68 14C78 18 86 28 84 42ZM91 46L92 24C98 30 100 40 98 52Z', 'iron', 4, { ink: 2.4, tone: 0.1 }),
  ],
  stitch: () => [
    part(circle(46, 54, 36), 'parch', 22, { soft: 2.4 }),
    line(['M26 44L38 56', 'M38 44L26 56'], 5, 1, { t0: 0.05, t1: 0.05 }),
    part(circle(60, 50, 7), 'bog', 5, { ink: 1.8 }),
    line(['M26 70Q46 80 66 70', 'M33 68V78', 'M42 70V81', 'M51 70V81', 'M60 68V78'], 3, 0.9, { t0: 0.05, t1: 0.05 }),
    { shape: pull('M66 70C84 76 96 56 82 46C72 38 78 26 86 20', 4, { t0: 0.02, t1: 0.02 }), fill: COLOUR.wax, ink: 1.6 },
    part('M98 2L70 34L66 30Z', 'iron', 2, { ink: 2.2, tone: 0.2 }),
  ],
  wake: () => [
    { shape: pull(['M50 4V18', 'M24 12L32 24', 'M76 12L68 24', 'M6 30L18 38', 'M94 30L82 38'], 6, { t0: 0.5, t1: 0.1 }), fill: COLOUR.gold, ink: 1.8 },
    part('M6 60C24 32 76 32 94 60C76 88 24 88 6 60Z', 'bone', 9),
    part(circle(50, 60, 19), 'glass', 12, { ink: 2.4, tone: 0.08 }),
    { shape: circle(50, 60, 8), fill: COLOUR.ink },
    { shape: circle(43, 52, 5), fill: '#fff' },
  ],
  bell: () => [
    part(circle(50, 86, 9), 'gilt', 7),
    part('M50 8C74 10 76 38 80 58L92 76Q94 82 86 82H14Q6 82 8 76L20 58C24 38 26 10 50 8Z', 'brass', 16, { soft: 2 }),
    part('M17 66H83L90 77H10Z', 'brass', 3, { ink: 1.8, tone: 0.08 }),
    { shape: ['M34 40C35 32 46 32 47 40C46 48 38 50 34 46Z', 'M66 40C65 32 54 32 53 40C54 48 62 50 66 46Z'], fill: COLOUR.ink },
    { shape: [circle(41, 41, 2.6), circle(59, 41, 2.6)], fill: '#ff7a4a', glow: { color: '#ff4a2e', r: 6, a: 1 } },
    { shape: pull(['M10 22C4 32 4 42 8 50', 'M90 22C96 32 96 42 92 50'], 4.4), fill: COLOUR.gold },
  ],
  hook: () => [
    { shape: { stroke: 'M78 6L58 28', w: 6 }, mat: 'iron', bevel: 3, ink: 2.6 },
    part([circle(52, 32, 11), { sub: circle(52, 32, 4.6) }], 'iron', 4),
    part('M46 42L56 48C66 66 60 92 36 92C14 92 6 72 16 58L30 66L20 44L12 62C-2 78 14 104 38 102C70 100 78 66 62 42Z', 'iron', 6, { tone: 0.08 }),
    { shape: pull(['M84 40C92 50 92 64 84 74'], 4.4), fill: COLOUR.wax },
  ],
  strings: () => [
    part({ at: [50, 14], rot: 12, shape: [rounded(-42, -6, 84, 12, 4)] }, 'wood', 4),
    part({ at: [50, 14], rot: -62, shape: rounded(-20, -5, 40, 10, 4) }, 'wood', 4, { tone: 0.08 }),
    { shape: pull(['M14 8L26 62', 'M50 18V40', 'M86 22L74 64'], 2.8, { t0: 0, t1: 0 }), fill: COLOUR.bone },
    part('M40 62L24 60L20 68L40 74ZM60 62L76 62L80 70L60 74Z', 'slate', 4, { ink: 2.4 }),
    part('M40 58H60L66 86H34ZM37 84L36 98H46L48 86ZM63 84L64 98H54L52 86Z', 'slate', 5, { ink: 2.6 }),
    part(circle(50, 49, 13), 'bone', 9),
    { shape: [circle(45, 48, 2.8), circle(55, 48, 2.8)], fill: COLOUR.ink },
    line('M44 55H56', 2.4, 1),
  ],
  fallen: () => [
    part('M6 78C10 62 28 58 46 62L84 70C96 74 94 88 82 88H18C8 88 4 84 6 78Z', 'bone', 10, { soft: 2, tone: -0.04 }),
    part('M70 60C64 44 76 30 90 38C100 46 98 64 86 68C78 70 72 68 70 60Z', 'bone', 10),
    { shape: [ellipse(80, 52, 3, 4), ellipse(89, 54, 2.6, 3.6)], fill: COLOUR.ink },
    part(star(36, 30, 14, 5, -90, 6), 'gilt', 4),
    part(star(62, 16, 10, 5, -80, 4.4), 'gilt', 3, { ink: 2.4 }),
    { shape: pull('M14 44C30 20 60 30 66 34', 3.4), fill: COLOUR.fog },
  ],
  free: () => [
    part('M50 60C34 40 12 34 4 20C20 18 34 22 44 34C40 24 40 14 44 6C54 12 58 24 58 34C66 22 82 16 96 18C90 34 70 42 58 60Z', 'bone', 8, { soft: 1.6 }),
    part('M44 52C46 44 60 44 62 52C64 62 58 72 54 96C46 72 42 62 44 52Z', 'bone', 8, { tone: 0.06 }),
    part('M52 50L70 44L58 54Z', 'gilt', 3, { ink: 2 }),
    { shape: circle(54, 50, 2), fill: COLOUR.ink },
  ],
};
