// Icons for the lobby.
import { COLOUR } from '../materials.js';
import { arc, circle, ellipse, rounded, star } from '../paths.js';
import { feather, gem, line, part, pull, shine, tilt } from './parts.js';

export const desk = {
  coinPile: () => [
    ...[[30, 76], [68, 78], [50, 64], [34, 52], [64, 50]].map(([x, y], i) => part(ellipse(x, y, 26, 13), 'brass', 5, { tone: i % 2 ? 0.04 : -0.04 })),
    ...[[30, 73], [68, 75], [50, 61], [34, 49], [64, 47]].map(([x, y]) => part(ellipse(x, y, 18, 7.6), 'gilt', 3, { profile: 'inset', ink: 1.4 })),
    part(tilt(14, circle(50, 24, 22)), 'brass', 6),
    part(tilt(14, circle(50, 24, 15)), 'gilt', 3, { profile: 'inset', ink: 1.6 }),
    part('M54 14A12 12 0 1 0 58 32A10 10 0 0 1 54 14Z', 'brass', 3, { ink: 1.4 }),
  ],
  gift: cloth => [
    part(rounded(10, 42, 80, 50, 5), cloth, 8),
    part(rounded(5, 28, 90, 20, 5), cloth, 6, { tone: 0.08 }),
    part('M42 28H58V92H42Z', 'gilt', 4, { ink: 2.2 }),
    part('M50 28C30 30 18 22 22 12C28 2 44 10 50 28C56 10 72 2 78 12C82 22 70 30 50 28Z', 'gilt', 6),
    part(circle(50, 27, 8), 'wax', 6, { ink: 2.2 }),
  ],
  cloth: () => [
    part('M16 20L38 12L50 20L64 10L86 22L80 40L90 58L78 86L58 80L46 92L28 82L10 78L20 56L12 40Z', 'cloth', 6),
    ...[[34, 36], [62, 32], [48, 56], [70, 60], [30, 66]].map(([x, y]) => part(star(x, y, 8, 5, -90, 3.6), 'gilt', 2, { ink: 1.4 })),
    { shape: pull(['M20 26L32 20', 'M40 18L48 24', 'M66 16L80 24', 'M84 60L76 78', 'M56 76L48 84', 'M24 76L14 72'], 3, { t0: 0, t1: 0 }), fill: '#f0c9a0' },
  ],
  butterfly: () => [
    part('M48 44C30 8 4 6 6 32C8 52 28 56 48 50ZM52 44C70 8 96 6 94 32C92 52 72 56 52 50Z', 'dream', 8),
    part('M48 52C26 52 14 66 22 82C32 94 46 76 49 58ZM52 52C74 52 86 66 78 82C68 94 54 76 51 58Z', 'glass', 7),
    { shape: [circle(24, 30, 6), circle(76, 30, 6), circle(34, 74, 4.4), circle(66, 74, 4.4)], fill: COLOUR.gold, ink: 1.6 },
    part('M46 36Q50 28 54 36V72Q50 84 46 72Z', 'wood', 4, { ink: 2.6 }),
    line(['M48 32C44 20 38 16 34 16', 'M52 32C56 20 62 16 66 16'], 3, 1),
  ],
  feastCandle: () => [
    part('M28 34H72V92H28Z', 'wax', 9, { tone: 0.06 }),
    part('M28 34C36 36 36 50 42 50C48 50 46 40 52 42C58 44 58 56 64 54C68 52 68 42 72 40V30H28Z', 'wax', 4, { ink: 2, tone: 0.2 }),
    part('M50 2C62 14 62 24 50 30C38 24 38 14 50 2Z', 'candle', 7, { tone: 0.16, glow: { color: '#ffb04a', r: 12, a: 0.9 } }),
    part('M42 58H58L62 66V76L58 84H42L38 76V66Z', 'gilt', 4, { ink: 2 }),
    part('M14 88H86L80 98H20Z', 'brass', 4),
  ],
  sweet: () => [
    part('M30 44L6 28L10 50L2 66L30 58ZM70 44L94 28L90 50L98 66L70 58Z', 'parch', 4),
    part(circle(50, 50, 27), 'wax', 17, { soft: 2, tone: 0.1 }),
    { shape: pull(['M50 50C58 44 66 54 58 62C46 70 32 58 38 44C46 30 66 34 72 46'], 6, { t0: 0.1, t1: 0.4 }), fill: '#fff0d8', a: 0.9 },
    shine(arc(50, 50, 21, 200, 258), 4.4, 0.8, '#ffffff'),
  ],
  dumplings: () => [
    ...[[34, 44], [64, 42], [49, 34]].map(([x, y]) => part(circle(x, y, 17), 'bone', 14, { soft: 2, tone: 0.06 })),
    part('M6 46H94C92 76 74 90 50 90C26 90 8 76 6 46Z', 'slate', 14, { soft: 2, tone: 0.1 }),
    { shape: pull('M14 58C38 66 62 66 86 58', 4), fill: COLOUR.wisp },
    part('M34 88H66L62 97H38Z', 'slate', 3, { ink: 2.4 }),
    { shape: pull(['M30 22C24 12 34 10 28 0', 'M70 22C64 12 74 10 68 0'], 4, { t0: 0.3, t1: 0.7 }), fill: COLOUR.fog },
  ],
  cinnabar: () => [
    part('M12 46H88C86 74 72 88 50 88C28 88 14 74 12 46Z', 'bone', 12, { soft: 2 }),
    part(ellipse(50, 46, 38, 12), 'bone', 4, { tone: 0.04 }),
    part('M18 46C28 30 36 38 44 30C54 22 66 32 82 46C76 56 24 56 18 46Z', 'wax', 8, { ink: 2.2, tone: 0.12 }),
    part('M68 2L78 8L60 42L52 38Z', 'wood', 4, { ink: 2.6 }),
    part('M60 42L52 38L48 54Z', 'bog', 3, { ink: 2 }),
  ],
  coin: () => [
    part(circle(50, 50, 42), 'brass', 7),
    part(circle(50, 50, 31), 'gilt', 4, { profile: 'inset', ink: 1.6, depth: 1.2 }),
    part('M60 24A27 27 0 1 0 72 62A22 22 0 0 1 60 24Z', 'brass', 5, { ink: 1.6 }),
    part(circle(62, 44, 6), 'wax', 5, { ink: 1.4 }),
    line('M62 39V49', 2.4, 1),
    shine(arc(50, 50, 37, 195, 265), 3.2, 0.9),
  ],
  crystal: () => [
    { shape: circle(50, 52, 26), fill: 'rgba(0,0,0,0)', glow: { color: COLOUR.wisp, r: 16, a: 0.55 } },
    gem(28, 64, 22, 44, 'glass'),
    gem(74, 66, 20, 40, 'glass'),
    gem(50, 48, 36, 84, 'glass'),
  ],
  pass: () => [
    part(tilt(-12, 'M12 30H88V42A8 8 0 0 0 88 58V70H12V58A8 8 0 0 0 12 42Z'), 'dream', 4),
    part(tilt(-12, ['M20 36H80V64H20Z', { sub: 'M23 39H77V61H23Z' }]), 'gilt', 1.4, { ink: 0.8 }),
    part(tilt(-12, 'M30 50C38 39 62 39 70 50C62 61 38 61 30 50Z'), 'bone', 3, { ink: 1.6 }),
    part(tilt(-12, circle(50, 50, 7)), 'dream', 5, { ink: 1.4, tone: -0.15 }),
    { shape: tilt(-12, circle(47.6, 47.5, 2.2)), fill: '#fff' },
  ],
  brew: () => [
    part('M26 84L22 95H31L35 86ZM74 84L78 95H69L65 86Z', 'iron', 3),
    part('M15 50C10 76 26 92 50 92C74 92 90 76 85 50Z', 'iron', 26, { soft: 3 }),
    part(ellipse(50, 48, 40, 12), 'iron', 5),
    part(ellipse(50, 47, 32, 7.5), 'glass', 3, { ink: 1.6, tone: 0.18, glow: { color: COLOUR.wisp, r: 14, a: 0.7 } }),
    part('M64 51C64 60 66 70 70 70C74 70 73 60 73 50Z', 'glass', 4, { ink: 1.8, tone: 0.1 }),
    part(circle(38, 36, 9), 'glass', 9, { ink: 2.2, tone: 0.1 }),
    part(circle(56, 26, 11), 'glass', 11, { ink: 2.2, tone: 0.1 }),
    part(circle(67, 40, 6), 'glass', 6, { ink: 2, tone: 0.1 }),
    part(circle(44, 13, 5), 'glass', 5, { ink: 1.8, tone: 0.1 }),
    shine('M24 62C25 72 29 79 35 84', 3.4, 0.45, '#cfe9e2'),
  ],
  book: () => [
    part(tilt(7, rounded(24, 13, 60, 76, 5)), 'parch', 4),
    line(['M80 24L86 80', 'M76 22L82 82'], 1.2, 0.4),
    part(tilt(7, rounded(16, 10, 62, 76, 6)), 'wax', 6),
    part(tilt(7, 'M16 16A6 6 0 0 1 22 10H30V86H22A6 6 0 0 1 16 80Z'), 'wax', 4, { tone: -0.16, ink: 1.4 }),
    ...[
      [78, 10, -1, 1],
      [78, 86, -1, -1],
    ].map(([x, y, a, b]) => part(tilt(7, { at: [x, y], scale: [a, b], shape: 'M0 6Q0 0 6 0H18L0 18Z' }), 'brass', 3, { ink: 1.6 })),
    part(tilt(7, 'M34 48C42 34 64 34 72 48C64 62 42 62 34 48Z'), 'bone', 5, { ink: 2.2 }),
    part(tilt(7, circle(53, 48, 9)), 'glass', 8, { ink: 1.8 }),
    { shape: tilt(7, ellipse(53, 48, 2.4, 7)), fill: COLOUR.ink },
    { shape: tilt(7, circle(50, 44, 2.2)), fill: '#fff' },
    { shape: tilt(7, pull(['M53 31V24', 'M42 34L38 28', 'M64 34L68 28', 'M53 65V72', 'M42 62L38 68', 'M64 62L68 68'], 3)), fill: COLOUR.gold },
  ],
  task: () => [
    part('M24 20L74 14L82 80L32 86Z', 'parch', 4),
    part('M18 15C18 10 24 9 28 10L76 6C84 6 84 18 76 18L26 23C20 24 18 20 18 15Z', 'parch', 6, { tone: 0.02 }),
    part('M26 82C26 77 32 76 36 77L84 72C92 72 92 84 84 84L34 90C28 91 26 87 26 82Z', 'parch', 6, { tone: -0.05 }),
    line(['M34 33L66 29', 'M35 43L68 39', 'M37 53L60 50'], 3.2, 0.75, { t1: 0.15 }),
    part(circle(44, 68, 9), 'wax', 5, { ink: 2 }),
    ...feather('bone').map(l => ({ ...l, shape: { at: [36, 0], scale: 0.7, shape: l.shape } })),
  ],
  bag: () => [
    { shape: { stroke: 'M34 30C34 8 66 8 66 30', w: 8 }, mat: 'wood', bevel: 4, ink: 3 },
    part('M18 44C14 84 20 92 32 92H68C80 92 86 84 82 44C80 28 20 28 18 44Z', 'wood', 14, { soft: 2 }),
    part('M30 64H70V82Q70 87 65 87H35Q30 87 30 82Z', 'wood', 5, { ink: 2, tone: 0.05 }),
    part('M15 42C16 22 84 22 85 42L82 58C66 70 34 70 18 58Z', 'cloth', 8, { soft: 1.4 }),
    {
      shape: pull(['M21 55L26 58', 'M30 60L36 62', 'M40 63L46 64', 'M54 64L60 63', 'M64 62L70 60', 'M74 58L79 55'], 2, { t0: 0, t1: 0 }),
      fill: '#f0c9a0',
      a: 0.7,
    },
    part([rounded(42, 56, 16, 18, 4), { sub: rounded(46.5, 60.5, 7, 9, 2) }], 'gilt', 3, { ink: 2.2 }),
  ],
  sign: () => [
    part(tilt(-4, rounded(16, 20, 68, 70, 6)), 'parch', 5),
    part(tilt(-4, 'M16 40V26A6 6 0 0 1 22 20H78A6 6 0 0 1 84 26V40Z'), 'wax', 4, { ink: 2 }),
    ...[34, 66].map(x => part(tilt(-4, rounded(x - 3.5, 11, 7, 18, 3.5)), 'iron', 3.5, { ink: 2 })),
    {
      shape: tilt(
        -4,
        [24, 38, 52, 66].flatMap(x => [50, 63].map(y => rounded(x, y - 4, 9, 8, 1.5))),
      ),
      fill: '#a4834f',
      a: 0.55,
    },
    { shape: pull(['M32 62L46 78L78 40'], 11, { t0: 0.1, t1: 0.1, nib: 60 }), mat: 'glass', bevel: 4, ink: 2.8, tone: 0.12 },
  ],
  divine: () => {
    const card = (a, x, m, face) => {
      const T = s => ({ at: [50 + x, 92], rot: a, shape: { at: [-50, -92], shape: s } });
      return [
        part(T(rounded(29, 18, 42, 66, 5)), m, 4),
        part(T([rounded(33, 22, 34, 58, 3), { sub: rounded(35, 24, 30, 54, 2) }]), 'gilt', 1.2, { ink: 0.6 }),
        face && face(T),
      ];
    };
    return [
      card(-24, -8, 'dream', T => part(T(star(50, 51, 11, 4, -90, 4.5)), 'gilt', 3, { ink: 1.4 })),
      card(22, 8, 'dream', T => part(T(star(50, 51, 11, 4, -90, 4.5)), 'gilt', 3, { ink: 1.4 })),
      card(0, 0, 'parch', T => [
        part(T(star(50, 50, 17, 8, -90, 9.5)), 'gilt', 3, { ink: 1.8 }),
        part(T(circle(50, 50, 8.5)), 'candle', 6, { ink: 1.4 }),
        { shape: T([ellipse(47, 49, 1.3, 2), ellipse(53, 49, 1.3, 2)]), fill: COLOUR.ink },
        { shape: T(pull('M46 53C48 56 52 56 54 53', 1.6)), fill: COLOUR.ink },
      ]),
    ];
  },
  park: () => [
    { shape: pull('M50 20V6', 3, { t0: 0, t1: 0 }), fill: COLOUR.ink },
    part('M50 5L68 10L50 16Z', 'gilt', 2, { ink: 1.8 }),
    part('M24 50L20 92H80L76 50Z', 'bone', 6, { tone: -0.05 }),
    ...[
      [32, 40],
      [60, 68],
    ].map(([a, b], i) => ({ shape: `M${a - 2} 52L${a - 4 + i * 3} 91H${b - 1 + i * 3}L${b} 52Z`, mat: 'wax', bevel: 3 })),
    part('M50 92V60C42 62 38 76 37 92Z', 'bog', 3, { ink: 2 }),
    part('M50 92V60C58 62 62 76 63 92Z', 'bog', 3, { ink: 2, tone: -0.05 }),
    part('M50 18C58 34 74 44 90 48Q88 58 80 56Q74 62 68 56Q60 62 50 56Q40 62 32 56Q26 62 20 56Q12 58 10 48C26 44 42 34 50 18Z', 'bone', 6),
    ...['M50 18C46 34 38 46 32 55Q26 62 20 56Q19 56 20 50C34 44 44 34 50 18Z', 'M50 18C56 34 62 46 68 55Q74 62 80 56L80 50C66 44 56 34 50 18Z'].map(
      s => ({ shape: s, mat: 'wax', bevel: 3 }),
    ),
  ],
  letter: () => [
    part(tilt(-6, rounded(12, 26, 76, 54, 4)), 'parch', 5),
    line([`M14 80L44 54`, 'M86 72L58 52'], 2, 0.5),
    part(tilt(-6, 'M14 28H86L54 58Q50 61 46 58Z'), 'parch', 4, { ink: 2, tone: 0.06 }),
    part(tilt(-6, circle(50, 57, 12)), 'wax', 6, { ink: 2.4 }),
    { shape: tilt(-6, pull(['M45 52L55 62', 'M55 52L45 62'], 3)), fill: '#ffcf9e' },
  ],
  phone: () => [
    part(tilt(6, rounded(26, 8, 46, 82, 8)), 'iron', 5),
    part(tilt(6, rounded(31, 17, 36, 60, 3)), 'dream', 3, { ink: 1.4, profile: 'inset', tone: -0.1 }),
    part(tilt(6, 'M52 28A13 13 0 1 0 60 48A10 10 0 0 1 52 28Z'), 'gilt', 4, { ink: 1.6 }),
    part(circle(72, 74, 17), 'gilt', 7),
    { shape: pull(['M72 64V84', 'M62 74H82'], 6, { t0: 0.02, t1: 0.02, nib: 45 }), fill: '#4c2208' },
  ],
  horn: () => [
    part('M16 44L60 18L74 74L24 66Z', 'brass', 12, { soft: 2 }),
    part(tilt(0, { at: [68, 46], rot: -14, shape: ellipse(0, 0, 12, 30) }), 'brass', 5),
    { shape: { at: [68, 46], rot: -14, shape: ellipse(1, 0, 7, 22) }, mat: 'bog', bevel: 4, ink: 1.4 },
    part('M10 46Q10 42 16 42L26 40L28 68L20 68Q12 68 12 62Z', 'wood', 5),
    part('M30 68L36 90H47L42 69Z', 'wood', 4),
    { shape: pull(['M86 34L96 28', 'M89 48L99 48', 'M86 62L96 68'], 4), fill: COLOUR.gold },
  ],
  grail: () => [
    part('M44 58H56V76H44Z', 'brass', 5),
    part('M28 90C28 80 40 76 50 76C60 76 72 80 72 90Z', 'brass', 6),
    part('M20 20H80C82 44 68 62 50 62C32 62 18 44 20 20Z', 'gilt', 16, { soft: 2 }),
    part(ellipse(50, 20, 30, 8), 'brass', 3, { ink: 2.4 }),
    { shape: ellipse(50, 20.5, 24, 5), mat: 'glass', bevel: 2, tone: 0.2, ink: 1.2 },
    part(circle(50, 42, 7), 'wax', 6, { ink: 2 }),
  ],
  quill: feather,
};
