// Icons for skills and their effects on figures.
import { COLOUR } from '../materials.js';
import { arc, circle, ellipse, polygon, rounded, star } from '../paths.js';
import { feather, gem, line, part, pull, shine, tilt } from './parts.js';

const around = (count, make) => Array.from({ length: count }, (_, i) => make((i * 360) / count, i));
const turned = (angle, shape) => ({ at: [50, 50], rot: angle, shape });

export const powers = {
  veil: () => [
    part('M50 6C76 10 86 36 86 60L92 94L76 84L64 97L50 86L36 97L24 84L8 94L14 60C14 36 24 10 50 6Z', 'slate', 14, { soft: 2, tone: 0.02 }),
    { shape: 'M50 22C66 24 70 42 66 54C60 64 40 64 34 54C30 42 34 24 50 22Z', fill: '#0b0c14' },
    { shape: [ellipse(42, 43, 4, 5.6), ellipse(58, 43, 4, 5.6)], fill: '#d0fff0', glow: { color: COLOUR.wisp, r: 7, a: 1 } },
    line(['M28 64C30 74 28 80 26 86', 'M50 68V84', 'M72 64C70 74 72 80 74 86'], 3, 0.5),
  ],
  fist: () => [
    part('M50 2C66 18 60 24 76 28C94 44 92 78 70 92H30C8 78 8 46 24 32C28 40 34 36 32 26C44 24 46 12 50 2Z', 'wax', 14, { soft: 2, tone: 0.12, glow: { color: '#ff6a2c', r: 10, a: 0.6 } }),
    part('M28 50C28 43 38 43 39 49C40 42 50 42 51 48C52 41 62 42 63 48C64 43 74 44 74 51V68C74 82 66 88 50 88C36 88 28 82 28 70Z', 'bone', 8),
    line(['M39 50V62', 'M51 50V62', 'M63 50V62', 'M32 70C44 64 54 66 60 72'], 3, 0.75),
  ],
  calmCandle: () => [
    part('M18 84C18 74 82 74 82 84C82 96 18 96 18 84Z', 'brass', 5),
    part('M36 42C36 36 64 36 64 42V82H36Z', 'parch', 8),
    part('M36 42C44 46 44 58 48 58C52 58 50 46 64 44V40H36Z', 'parch', 3, { ink: 1.8, tone: 0.08 }),
    part('M50 2C62 16 62 30 50 36C38 30 38 16 50 2Z', 'candle', 8, { tone: 0.16, glow: { color: '#ffb04a', r: 14, a: 0.9 } }),
    { shape: 'M50 16C55 22 55 28 50 31C45 28 45 22 50 16Z', fill: '#fffbe2' },
    { shape: pull([arc(50, 22, 36, 150, 215), arc(50, 22, 36, -35, 30)], 3.4), fill: COLOUR.gold, a: 0.8 },
  ],
  lens: () => [
    part(tilt(0, 'M60 66L70 56L96 84Q98 96 86 96Z'), 'wood', 6),
    part(circle(42, 42, 36), 'brass', 6),
    part(circle(42, 42, 27), 'glass', 12, { profile: 'inset', depth: 0.5, ink: 2, tone: 0.06 }),
    part('M24 42C32 32 52 32 60 42C52 52 32 52 24 42Z', 'bone', 4, { ink: 2 }),
    { shape: circle(42, 42, 5), fill: COLOUR.ink },
    shine(arc(42, 42, 21, 200, 260), 4.4, 0.9, '#ffffff'),
  ],
  note: () => [
    part('M38 18L84 6V66C86 78 66 84 62 74C60 64 72 60 76 62V28L46 36V80C46 92 24 96 20 84C18 74 32 70 38 72Z', 'gilt', 6, { glow: { color: '#ffb04a', r: 8, a: 0.5 } }),
    { shape: pull(['M10 20C4 32 4 46 10 58', 'M22 26C18 34 18 42 22 50'], 4.4), fill: COLOUR.pale },
  ],
  aidCase: () => [
    { shape: { stroke: 'M36 28C36 12 64 12 64 28', w: 7 }, mat: 'wood', bevel: 3, ink: 2.8 },
    part(rounded(8, 26, 84, 62, 9), 'bone', 8),
    part(rounded(8, 26, 84, 12, 5), 'wood', 3, { ink: 1.8 }),
    part('M50 81C37 71 31 64 31 55C31 44 45 41 50 51C55 41 69 44 69 55C69 64 63 71 50 81Z', 'wax', 5, { ink: 2.4, tone: 0.12 }),
  ],
  mortar: () => [
    part('M70 4L82 12L58 54L46 46Z', 'wood', 6),
    part('M12 46H88C88 70 74 84 66 88L70 96H30L34 88C26 84 12 70 12 46Z', 'slate', 14, { soft: 2, tone: 0.08 }),
    part(ellipse(50, 46, 39, 9), 'slate', 3, { ink: 2.2, tone: 0.14 }),
    part('M30 44C20 30 30 16 44 18C46 32 42 42 30 44ZM46 46C42 32 52 24 62 28C62 38 56 46 46 46Z', 'glass', 5, { ink: 2.4 }),
    part('M45 58H55V65H62V75H55V82H45V75H38V65H45Z', 'bone', 3, { ink: 1.8 }),
  ],
  gear: () => [
    part([...around(8, angle => turned(angle, 'M-9 -47H9L12 -30H-12Z')), circle(50, 50, 34)], 'brass', 6),
    part(circle(50, 50, 21), 'bog', 4, { profile: 'inset', ink: 2.2 }),
    part('M50 35L63 42V57L50 65L37 57V42Z', 'glass', 5, { ink: 2, tone: 0.12 }),
  ],
  ribbon: () => [
    { shape: pull('M14 20C40 -6 66 20 44 36C20 54 30 70 56 60C86 48 92 72 70 86C54 96 36 92 26 84', 15, { t0: 0.1, t1: 0.15, nib: 60 }), mat: 'dream', bevel: 5, ink: 3, tone: 0.06 },
    part(tilt(0, 'M6 14L24 32L20 37L2 19Z'), 'gilt', 3, { ink: 2.2 }),
    part(star(80, 24, 12, 4, -90, 4.4), 'gilt', 3, { ink: 2 }),
    part(star(88, 50, 7, 4, -90, 2.8), 'gilt', 2, { ink: 1.6 }),
  ],
  clover: () => [
    { shape: pull('M50 50C54 70 60 84 74 94', 7, { t0: 0, t1: 0.1 }), mat: 'glass', bevel: 3, ink: 2.6, tone: -0.1 },
    ...around(4, angle => part(turned(angle + 45, 'M0 0C-8 -8 -22 -16 -20 -30C-18 -42 -4 -42 0 -32C4 -42 18 -42 20 -30C22 -16 8 -8 0 0Z'), 'glass', 8, { tone: 0.02 })),
    ...around(4, angle => ({ shape: turned(angle + 45, pull('M0 -4V-26', 2.6)), fill: COLOUR.pale, a: 0.8 })),
  ],
  prayer: () => [
    { shape: pull(around(12, angle => `M${50 + 34 * Math.cos((angle * Math.PI) / 180)} ${44 + 34 * Math.sin((angle * Math.PI) / 180)}L${50 + 46 * Math.cos((angle * Math.PI) / 180)} ${44 + 46 * Math.sin((angle * Math.PI) / 180)}`), 4.4), fill: COLOUR.gold },
    part('M48 12C42 12 40 20 40 28L34 60C30 70 34 80 40 82H49ZM52 12C58 12 60 20 60 28L66 60C70 70 66 80 60 82H51Z', 'bone', 7),
    line(['M50 16V80', 'M42 44L40 58', 'M58 44L60 58'], 2.6, 0.7),
    part('M32 78H68L74 97H26Z', 'slate', 5),
  ],
  snow: () => [
    ...around(6, angle => part(turned(angle, 'M-4 0V-28L-15 -36L-11 -42L-4 -37V-47H4V-37L11 -42L15 -36L4 -28V0Z'), 'glass', 4, { tone: 0.2 })),
    part(star(50, 50, 15, 6, -90, 9), 'bone', 5, { ink: 2 }),
  ],
  sun: () => [
    part(star(50, 50, 47, 12, -90, 31), 'wax', 5, { tone: 0.16, glow: { color: '#ff8a3c', r: 8, a: 0.6 } }),
    part(circle(50, 50, 27), 'candle', 14, { soft: 2, tone: 0.1 }),
    { shape: [ellipse(41, 46, 3, 4.4), ellipse(59, 46, 3, 4.4)], fill: '#3b1507' },
    { shape: pull('M38 56C44 64 56 64 62 56', 3.6), fill: '#3b1507' },
  ],
  vortex: () => [
    part(circle(50, 50, 44), 'dream', 20, { soft: 3, tone: -0.1, glow: { color: '#9a7cff', r: 9, a: 0.7 } }),
    ...[0, 120, 240].map(angle => ({ shape: turned(angle, pull('M4 2C20 -10 14 -34 -10 -36C-30 -36 -40 -18 -38 0', 8, { t0: 0.1, t1: 0.7 })), fill: '#cdb4ff' })),
    part(circle(50, 50, 9), 'bone', 7, { ink: 2 }),
  ],
  heartbeat: () => [
    part('M50 92C20 70 4 52 8 32C12 12 38 8 50 28C62 8 88 12 92 32C96 52 80 70 50 92Z', 'wax', 18, { soft: 2.4 }),
    line('M10 52H32L40 34L52 72L62 44L68 52H90', 9, 1, { t0: 0.02, t1: 0.02, nib: 60 }),
    { shape: pull('M10 52H32L40 34L52 72L62 44L68 52H90', 4.6, { t0: 0.02, t1: 0.02, nib: 60 }), fill: '#fff0c8' },
  ],
  cane: () => [
    { shape: pull([arc(50, 50, 42, 200, 280), arc(50, 50, 42, 20, 100)], 6, { t0: 0.7, t1: 0.1 }), fill: COLOUR.gold },
    part('M22 84L70 22C62 8 78 0 88 8C96 16 90 26 82 22L30 92Z', 'wax', 5),
    ...[[34, 68], [46, 53], [58, 37]].map(([x, y]) => part(`M${x - 6} ${y}L${x + 1} ${y - 9}L${x + 9} ${y - 3}L${x + 2} ${y + 6}Z`, 'bone', 2, { ink: 1.2 })),
    part(circle(24, 89, 6), 'gilt', 5, { ink: 2 }),
  ],
  cards: () => [
    part({ at: [50, 94], rot: -22, shape: rounded(-24, -74, 46, 66, 5) }, 'bone', 4, { tone: -0.1 }),
    part({ at: [50, 94], rot: 14, shape: rounded(-22, -78, 48, 68, 5) }, 'bone', 4),
    part({ at: [50, 94], rot: 14, shape: 'M2 -60C18 -46 20 -34 8 -30L12 -20H-8L-4 -30C-16 -34 -14 -46 2 -60Z' }, 'bog', 4, { ink: 1.4 }),
    { shape: { at: [50, 94], rot: 14, shape: [circle(-3, -41, 2.2), circle(6, -41, 2.2)] }, fill: '#ff5a3c', glow: { color: '#ff4a2e', r: 5, a: 1 } },
    part('M6 92C20 84 80 84 94 92L88 99H12Z', 'wax', 3, { ink: 2, tone: 0.1 }),
  ],
  umbrella: () => [
    { shape: { stroke: 'M50 10V84C50 98 70 98 70 84', w: 5 }, mat: 'wood', bevel: 2.4, ink: 2.6 },
    part('M50 8C76 10 94 28 96 54C88 46 78 46 72 54C66 46 56 46 50 54C44 46 34 46 28 54C22 46 12 46 4 54C6 28 24 10 50 8Z', 'wax', 9),
    line(['M50 12C40 24 30 38 28 52', 'M50 12V52', 'M50 12C60 24 70 38 72 52'], 2.6, 0.6),
    { shape: [[16, 70], [34, 82], [84, 72], [90, 90], [22, 94]].map(([x, y]) => `M${x} ${y - 9}C${x + 5} ${y - 2} ${x + 5} ${y + 4} ${x} ${y + 4}C${x - 5} ${y + 4} ${x - 5} ${y - 2} ${x} ${y - 9}Z`), fill: COLOUR.coral, ink: 1.6 },
  ],
  gaze: () => [
    part(star(50, 50, 48, 10, -90, 33), 'bog', 5, { tone: 0.08 }),
    part('M8 50C24 24 76 24 92 50C76 76 24 76 8 50Z', 'bone', 8),
    part(circle(50, 50, 20), 'dream', 12, { ink: 2.4 }),
    { shape: 'M50 36C58 38 60 46 57 52L58 60H42L43 52C40 46 42 38 50 36Z', fill: '#f4e8c8' },
    { shape: [circle(46, 48, 2.8), circle(54, 48, 2.8)], fill: COLOUR.ink },
  ],
  drop: () => [
    part('M50 4C70 32 82 48 82 64A32 32 0 0 1 18 64C18 48 30 32 50 4Z', 'wax', 20, { soft: 2.4, tone: 0.06 }),
    shine('M30 62C30 74 38 82 46 84', 5, 0.7, '#ffd2a6'),
  ],
  dizzy: () => [
    { shape: pull('M52 54C44 50 46 40 56 42C70 46 66 66 50 66C30 66 26 38 46 28C72 18 92 44 82 68C70 92 30 94 16 70', 8, { t0: 0.1, t1: 0.4 }), fill: COLOUR.fog, ink: 2.4 },
    part(star(24, 26, 19, 5, -84, 8), 'gilt', 4),
    part(star(82, 22, 13, 5, -100, 5.6), 'gilt', 3, { ink: 2.4 }),
  ],
  chain: () => [
    ...[[26, 24], [42, 42], [58, 58], [74, 76]].map(([x, y], i) =>
      part({ at: [x, y], rot: 45, shape: [rounded(-17, i % 2 ? -5 : -11, 34, i % 2 ? 10 : 22, i % 2 ? 5 : 11), ...(i % 2 ? [] : [{ sub: rounded(-9, -4, 18, 8, 4) }])] }, 'iron', 4, { tone: 0.1 }),
    ),
    part(rounded(30, 40, 40, 34, 6), 'brass', 6),
    { shape: { stroke: 'M38 42C38 22 62 22 62 42', w: 7 }, mat: 'iron', bevel: 3, ink: 2.4 },
    { shape: [circle(50, 54, 5), 'M47 56H53L55 67H45Z'], fill: COLOUR.ink },
  ],
  snail: () => [
    part('M4 84C6 70 26 74 40 72C66 70 70 60 76 46C78 38 92 38 94 48C96 62 86 86 66 88H12C6 88 4 88 4 84Z', 'parch', 7),
    part(circle(40, 50, 30), 'slate', 18, { soft: 2, tone: 0.06 }),
    { shape: pull('M40 50C46 42 56 52 46 60C34 68 20 54 26 40C34 26 56 28 62 44', 5, { t0: 0.05, t1: 0.4 }), fill: COLOUR.ink, a: 0.8 },
    line(['M82 42L78 26', 'M90 42L94 28'], 3.4, 1),
    { shape: [circle(78, 25, 3.4), circle(94, 27, 3.4)], fill: COLOUR.wax },
  ],
  inkwell: () => [
    ...feather('bone').map(layer => ({ ...layer, shape: { at: [34, -4], scale: 0.68, shape: layer.shape } })),
    part('M22 56H64V64L76 88Q76 96 68 96H18Q10 96 10 88L22 64Z', 'bog', 9, { tone: 0.1 }),
    part(ellipse(43, 56, 21, 6), 'brass', 2.4, { ink: 2 }),
  ],
  shield: () => [
    part('M50 4C64 14 78 16 92 16C94 56 80 82 50 96C20 82 6 56 8 16C22 16 36 14 50 4Z', 'brass', 6),
    part('M50 16C62 24 72 26 82 26C82 56 72 74 50 85C28 74 18 56 18 26C28 26 38 24 50 16Z', 'slate', 9, { ink: 2 }),
    part('M50 24V78C34 68 26 54 26 32C36 32 42 29 50 24Z', 'glass', 4, { ink: 1.4, tone: 0.04 }),
  ],
  flower: stage => {
    const glow = stage > 1 && { color: stage === 3 ? '#ffb43c' : '#58e6c4', r: 8, a: 0.7 };
    const [petal, heart] = [['slate', 'bog'], ['dream', 'brass'], ['glass', 'brass'], ['candle', 'dream']][stage];
    if (stage === 0) {
      return [
        part('M50 96C50 84 48 78 50 70', 'glass', 2),
        part('M50 8C72 26 76 56 62 74H38C24 56 28 26 50 8Z', petal, 12, { soft: 1.6 }),
        line(['M50 14C42 34 42 56 46 72', 'M50 14C58 34 58 56 54 72'], 2.6, 0.6),
        part('M28 62C36 78 64 78 72 62C76 82 62 92 50 92C38 92 24 82 28 62Z', 'glass', 6, { tone: -0.08 }),
      ];
    }
    const open = [0, 27, 40, 48][stage];
    const count = [0, 5, 6, 8][stage];
    const leaf = (reach, width) => `M0 4C${-reach * width} ${-reach * 0.24} ${-reach * width * 0.92} ${-reach * 0.7} 0 ${-reach}C${reach * width * 0.92} ${-reach * 0.7} ${reach * width} ${-reach * 0.24} 0 4Z`;
    const vein = angle => ({ shape: turned(angle, { pen: `M0 ${-open * 0.34}L0 ${-open * 0.82}`, w: 2.2, t0: 0.1, t1: 0.7 }), fill: COLOUR.ink, a: 0.45 });
    return [
      ...around(count, angle => part(turned(angle, leaf(open, stage === 3 ? 0.34 : 0.42)), petal, 6, { tone: 0.04, glow })),
      ...(stage > 1 ? around(count, vein) : []),
      ...(stage === 3 ? around(count, angle => part(turned(angle + 22.5, leaf(30, 0.32)), 'wax', 4, { ink: 2.4, tone: 0.16 })) : []),
      part(circle(50, 50, stage === 3 ? 10 : 11), heart, 7, { ink: 2.4 }),
      stage === 3 && { shape: around(6, angle => turned(angle, circle(0, -5, 1.5))), fill: COLOUR.gold },
    ].filter(Boolean);
  },
  shard: () => [
    part('M14 18L46 6L62 20L88 14L92 52L74 66L80 90L46 94L38 78L12 82L22 52Z', 'dream', 7, { glow: { color: '#9a7cff', r: 8, a: 0.5 } }),
    part('M34 34C40 26 52 28 52 38C60 32 70 40 64 50L48 68L34 52C28 46 28 38 34 34Z', 'gilt', 4, { ink: 2.2 }),
  ],
  nameCard: () => [
    part(tilt(-8, rounded(8, 24, 84, 56, 6)), 'parch', 4),
    part(tilt(-8, [rounded(13, 29, 74, 46, 4), { sub: rounded(15, 31, 70, 42, 3) }]), 'brass', 1.4, { ink: 0.8 }),
    { shape: tilt(-8, pull(['M24 46C34 38 40 54 48 46S60 44 64 50', 'M24 62H56'], 4, { t1: 0.3 })), fill: COLOUR.ink, a: 0.85 },
    part(circle(75, 62, 10), 'wax', 5, { ink: 2 }),
    ...feather('bone').map(layer => ({ ...layer, shape: { at: [40, 2], scale: 0.6, shape: layer.shape } })),
  ],
  jewel: kind => gem(50, 50, 62, 92, kind),
  spark: () => [part(polygon([50, 2], [60, 40], [98, 50], [60, 60], [50, 98], [40, 60], [2, 50], [40, 40]), 'gilt', 6)],
};
