import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { classes } from '../engine/core/classes.ts';
import { freshEngine, pass } from '../engine/testing.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import type { BuffData } from '../world/skill/BuffData.ts';
import { buildSkill } from '../world/skill/buildSkills.ts';
import { SkillKind } from '../world/skill/SkillSystem.ts';
import { loadTables } from '../world/testing.ts';
import { SkillMatch } from './testing.ts';

let match: SkillMatch;
let boss: BaseRoleEntity;
let hider: BaseRoleEntity;

beforeAll(loadTables);
beforeEach(() => {
  freshEngine();
  match = new SkillMatch();
  boss = match.place(2001);
  hider = match.place(1001, 0, 0, 30, { isMainRole: true });
  hider.roleData.isMe = true;
  match.start();
  // enough to break a shield
  boss.attrSystem.attackPoint = 350;
  return () => match.finish();
});

const held = () => hider.attrSystem.buffs.map(({ cfg }) => cfg.id);

function give(...ids: readonly number[]): void {
  for (const id of ids) {
    const buff = new (classes.find<BuffData>(`BuffData${id}`)!)();
    hider.attrSystem.takeBuff(Object.assign(buff, { cfg: ConfigMgr.instance.getBuffCfgById(id)!, originEntity: hider, targetEntity: hider }));
  }
}

describe('a blow', () => {
  const full = () => boss.attrSystem.attackPoint;
  const weakened = () => full() - hider.attrSystem.defensePoint;

  it.each<[string, readonly number[], () => number, boolean, readonly number[]]>([
    ['causes damage, reduced by the defence', [], weakened, true, []],
    ['is absorbed once by an amulet', [30203], () => 0, false, []],
    ['is absorbed by an amulet even with the buff Toughness', [701001001, 30203], () => 0, false, [701001001]],
    ['breaks a shield', [700301001], () => 0, true, []],
    ['ignores the shield of a marked hider', [700301001, 20801], weakened, true, [700301001, 20801]],
    ['ignores the defence of a wounded hider', [20102], full, true, [20102]],
    ['ignores the shield of a wounded hider', [700301001, 20102, 20103], full, true, [700301001, 20102, 20103]],
    ['causes no reaction with the buff Toughness', [701001001], weakened, false, [701001001]],
  ])('%s', async (_case, buffs, loss, isFelt, left) => {
    give(...buffs);
    hider.skillSystem.beAttack(buildSkill(200101, boss)!);
    await pass(200);
    expect(hider.roleData.MaxHP - hider.attrSystem.healthPoint).toBe(loss());
    expect([hider.skillSystem.lastBeAttkSkill !== null, held()]).toEqual([isFelt, left]);
  });

  it('has an effect until the last of several blows is over', async () => {
    hider.skillSystem.beAttack(buildSkill(200101, boss)!);
    await pass(500);
    hider.skillSystem.beAttack(buildSkill(200101, boss)!);
    await pass(1200);
    expect(hider.stateSystem.beAttackMove).toBe(true);
    await pass(400);
    expect([hider.stateSystem.beAttackMove, hider.skillSystem.beAttkSkills]).toEqual([false, []]);
  });

  it.each([
    ['a swing misses', 200101, 1.5, 200, true],
    ['a flying stick goes on afterwards', 203, 9, 800, false],
    ['a card has its effect afterwards', 204, 3, 200, false],
  ])('during a cutscene %s', async (_case, id, away, ms, isMissed) => {
    hider.sp.transform.position = hider.sp.transform.position.setZ(away);
    match.use(boss, id);
    await pass(ms);
    match.night.shots.add('grail');
    await pass(4000);
    expect(hider.attrSystem.isFullHp()).toBe(true);
    match.night.shots.delete('grail');
    await pass(2000);
    expect(hider.attrSystem.isFullHp()).toBe(isMissed);
  });

  it('has no effect on a hider who escapes before it is felt', async () => {
    hider.skillSystem.beAttack(buildSkill(200501, boss)!);
    hider.stateSystem.isClear = true;
    await pass(200);
    expect([hider.attrSystem.isFullHp(), held()]).toEqual([true, []]);
  });

  it('is dodged less often after each dodge', async () => {
    give(701101001);
    const lucks = new Set<number>();
    for (let i = 0; i < 30; i++) {
      hider.skillSystem.beAttack(buildSkill(200101, boss)!);
      lucks.add(hider.attrSystem.beattAckRandom);
    }
    expect([...lucks].every(luck => (luck - 50) % 15 === 0)).toBe(true);
    expect(Math.min(...lucks)).toBeLessThan(50);
    await pass(10_100);
    expect(hider.attrSystem.beattAckRandom).toBe(0);
  });
});

describe('what holds a hider', () => {
  it.each([
    ['a second potion restarts the first one', [30101], 30101, [30101]],
    ['one speed effect replaces another', [90101], 30201, [30201]],
    ['a purification ends a stun', [20302], 30102, [30102]],
    ['a purification prevents a stun', [30102], 20302, [30102]],
    ['an amulet removes the mark', [20801], 30203, [30203]],
    ['an amulet prevents the mark', [30203], 20801, [30203]],
    ['the stealth mask ends the sneak potion', [30202], 30105, [30202]],
    ['unrelated buffs are kept', [30203, 30201], 30206, [30203, 30201, 30206]],
  ])('%s', (_case, before, next, after) => {
    give(...before, next);
    expect(held()).toEqual(after);
  });

  it("shows in the player's box, with its time", async () => {
    give(30201, 30204, 30203);
    await pass(7500);
    const last = (name: string, slot: number) => match.gameViewMgr.heard.findLast(([order, first]) => order === name && first === slot)?.[2];
    expect([last('setBuffIcon', 1), last('setBuffIcon', 2)]).toEqual(['gameiii/jiasu_buff.jpg', 'gameiii/mianyi_buff.jpg']);
    expect(last('setBuffMaskPro', 1)).toBeCloseTo(0.5, 1);
    expect(last('setBuffMaskPro', 2)).toBe(-1);
  });
});

it('skills have separate cooldowns, and none can be chosen while another is used', async () => {
  const { skillSystem } = boss;
  const ready = () => [SkillKind.Attack, SkillKind.Gift].map(kind => skillSystem.canPlaySkill(kind));
  skillSystem.setSkillTime(1000, SkillKind.Attack);
  expect(ready()).toEqual([false, true]);
  await pass(1100);
  expect(ready()).toEqual([true, true]);
  match.use(boss, 200101);
  expect(ready()).toEqual([false, false]);
});
