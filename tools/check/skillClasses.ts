import { classes } from '../../src/engine/core/classes.ts';
import { SkillClassRegistry } from '../../src/skill/SkillClassRegistry.ts';

/** Ids from `first` to `last`, so many apart. */
function every(step: number, first: number, last: number): number[] {
  return Array.from({ length: (last - first) / step + 1 }, (_, i) => first + i * step);
}

const HUNTER_ATTACKS = [200101, 200201, 200301, 200401, 200501, 200601, 200801];
const MINION_ATTACKS = [300101, 300201, 300301, 300401, 300501, 300601, 300801];
const PUPPET_ATTACKS = every(100, 800101, 801501);

const RELEASES = [
  201,
  202,
  203,
  204,
  205,
  206,
  208,
  901,
  902,
  30101,
  30102,
  30104,
  30105,
  ...every(1, 30201, 30207),
  ...every(1, 30301, 30304),
  ...HUNTER_ATTACKS,
  ...MINION_ATTACKS,
  ...PUPPET_ATTACKS,
  ...every(100, 200102, 201102),
  ...every(100, 200103, 201103),
  ...every(100, 700101, 701501),
];
const REACTIONS = [201, 203, 205, 206, 208, 30301, 30302, 30303, ...HUNTER_ATTACKS, ...MINION_ATTACKS, ...PUPPET_ATTACKS, 801601];
const BUFFS = [
  20101,
  20102,
  20103,
  20202,
  20203,
  20302,
  20402,
  20502,
  20503,
  20601,
  20602,
  20604,
  20801,
  30101,
  30102,
  30104,
  30105,
  ...every(1, 30201, 30207),
  ...every(1, 30301, 30304),
  90101,
  902001,
  ...every(100_000, 200103001, 201103001),
  700101001,
  700201001,
  700301001,
  700301002,
  700401001,
  700501001,
  700601001,
  700601002,
  700701001,
  700801002,
  700901001,
  701001001,
  701101001,
  701201001,
  701301001,
  701301002,
  701401001,
  701501001,
];

SkillClassRegistry.instance.init();

/** The classes that skills and buffs are made of, by the names under which the game looks for them, and those still to come. */
export const skillClasses: ReadonlySet<string> = new Set([
  ...classes.names().filter(name => /^(ReleaseSkill|BeHitAction|BuffData)\d/.test(name)),
  ...RELEASES.map(id => `ReleaseSkill${id}`),
  ...REACTIONS.map(id => `BeHitAction${id}`),
  ...BUFFS.map(id => `BuffData${id}`),
]);

/** Classes whose skill or buff has no row: nothing makes them. */
export const spareClasses: ReadonlySet<string> = new Set([
  'BuffData20101',
  'BuffData20203',
  'BuffData20503',
  'BuffData20602',
  'BuffData20604',
  'BuffData30104',
  'BeHitAction801601',
]);

/** Effects that hurt whoever is hit. The hits know them by these ids; no other row causes damage. */
export const damageEffects: ReadonlySet<number> = new Set([
  20101,
  20103,
  20301,
  20401,
  20501,
  20601,
  20603,
  30101,
  30204,
  3010101,
  3030301,
  ...HUNTER_ATTACKS,
  ...MINION_ATTACKS,
  ...PUPPET_ATTACKS,
]);
