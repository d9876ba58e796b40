/** A clip for the rules of the game: its end comes after `time` milliseconds, whatever the length of the model's clip. */
export interface ClipDef {
  name: string;
  time: number;
  loop?: boolean;
}

const clip = (name: string, time: number): ClipDef => ({ name, time });
const loop = (name: string, time: number): ClipDef => ({ name, time, loop: true });

/** Hiders and puppets. */
export const RoleAni = {
  stand: loop('stand', 1600),
  /** Replaced by the clip that the role's row names in `act_move`. */
  run: loop('run', 800),
  catched: clip('catched', 667),
  find: clip('find', 2000),
  surprised: clip('surprised', 1467),
  stand_slip: loop('stand_slip', 1333),
  slip: loop('slip', 800),
  drink_slip: loop('drink_slip', 4000),
  reachedup: loop('reachedup', 467),
  reachedup_slip: loop('reachedup_slip', 467),
  drink: loop('drink', 4000),
  squat: loop('squat', 2600),
  stun: loop('stun', 1333),
  chest_open: clip('chest_open', 1300),
  gems_pickup: clip('gems_pickup', 4367),
  gems_mount: clip('gems_mount', 3267),
  wardrobe_in: clip('wardrobe_in', 1533),
  wardrobe_out: clip('wardrobe_out', 3267),
  wardrobe_single_in: clip('wardrobe_single_in', 1533),
  wardrobe_single_out: clip('wardrobe_single_out', 3267),
  hit1: clip('hit1', 1500),
  hit2: clip('hit2', 1000),
  fall: loop('fall', 1333),
  absorb: loop('absorb', 1067),
  putdown: clip('putdown', 1833),
  treat_else: loop('treat_else', 4000),
  treat_self: clip('treat_self', 3800),
  walk_crawl: loop('walk_crawl', 800),
  puppet_walk: loop('puppet_walk', 800),
} as const;

/** Bosses and minions. */
export const MonsterAni = {
  stand: loop('stand', 4000),
  /** Replaced by the clip that the monster's row names in `act_move`. */
  walk: loop('walk', 1333),
  catch: clip('catch', 1333),
  attack1: clip('attack1', 1300),
  talk: loop('talk', 3000),
  relax: loop('relax', 2600),
  fail: clip('fail', 2967),
  taunt: clip('taunt', 2900),
  absorb1: clip('absorb1', 1867),
  absorb2: clip('absorb2', 1333),
  interrupt: clip('interrupt', 1567),
  summon: clip('summon', 1333),
  walk_qianyin: loop('walk_qianyin', 1333),
} as const;

export const RobotAni = {
  stand: loop('stand', 4000),
  run: loop('run', 800),
} as const;
