import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { classes } from '../../engine/core/classes.ts';
import { freshEngine, steps } from '../../engine/testing.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { BareMatch, loadTables } from '../testing.ts';
import { BuffData } from './BuffData.ts';
import { buildSkills } from './buildSkills.ts';
import { crystalBlow } from './crystalBlow.ts';
import { SkillData } from './SkillData.ts';

let hider: BaseRoleEntity;
beforeAll(loadTables);
beforeEach(() => {
  freshEngine();
  hider = new BareMatch().add(1001);
});

describe('the health of a hider with 705 points and 59 defence', () => {
  it.each([
    ['a blow', 705, -350, 1, 414],
    ['a blow that ignores the defence', 705, -350, 2, 355],
    ['a blow weaker than the defence heals nothing', 500, -20, 1, 500],
    ['fractions are dropped', 705, -349.4, 1, 414],
    ['more damage than health', 100, -350, 1, 0],
    ['a potion', 695, 15, 1, 705],
  ])('%s: from %d by %d', (_case, before, change, mode, after) => {
    const { attrSystem, roleData } = hider;
    attrSystem.setHp(before);
    attrSystem.countHp(change, mode);
    expect([attrSystem.healthPoint, roleData.HP]).toEqual([after, after]);
  });

  it.each([[0.3, 211], [1.5, 705]])('a rescue with a share of %d', (share, health) => {
    hider.attrSystem.setHp(0);
    hider.attrSystem.reviveHp(share);
    expect(hider.attrSystem.healthPoint).toBe(health);
  });
});

/** Gives the hider a buff, without calling `enter`. */
function hold(id: number): BuffData {
  const buff = Object.assign(new BuffData(), { cfg: ConfigMgr.instance.getBuffCfgById(id)! });
  hider.attrSystem.buffs.push(buff);
  return buff;
}

it('a broken shield ends only its own buff, and only once', () => {
  const [shield, other] = [hold(700301001), hold(30201)];
  const ends = [vi.spyOn(shield, 'exit'), vi.spyOn(other, 'exit')];
  hider.attrSystem.setShieldvalue(300);
  hider.attrSystem.recvalueOnShield(-200);
  expect(hider.attrSystem.hasBuff(700301001)).toBe(true);
  hider.attrSystem.recvalueOnShield(-150);
  expect(ends.map(end => end.mock.calls.length)).toEqual([1, 0]);
  expect(hider.attrSystem.buffs).toEqual([other]);
});

it('a buff ends in the frame after its time is over', async () => {
  const buff = hold(30201);
  buff.enter();
  for (let gone = 0; gone < buff.cfg.buffDuration; gone += 500) {
    await steps(1, 500);
    buff.update();
  }
  expect([buff.buffPer, buff.isEnd()]).toEqual([1, false]);
  await steps(1, 1);
  buff.update();
  expect(buff.isEnd()).toBe(true);
});

describe('a skill', () => {
  it('keeps its original template after repeated use', () => {
    const [skill] = buildSkills([200101], hider);
    const use = skill!.clone();
    const hit = use.clone();
    expect([use.copyOrginId, hit.copyOrginId]).toEqual([skill!.id, skill!.id]);
    expect(hit.effectCfgs).toBe(skill!.effectCfgs);
  });

  it('is reset when it comes from the pool, and keeps its id', () => {
    const blow = crystalBlow()!;
    const { id } = blow;
    blow.isEffect = true;
    blow.recover();
    const next = SkillData.create();
    expect([next.id, next.copyOrginId, next.isEffect, next.extra]).toEqual([id, -1, false, {}]);
  });

  it('ends the list if its row is missing; buffs without a class are skipped', () => {
    classes.register('BuffData20102', class extends BuffData {});
    expect(buildSkills([201, 9, 901], hider)).toHaveLength(1);
    expect(buildSkills([201], hider)[0]!.buffCfgs.map(({ cfg, originEntity }) => [cfg.id, originEntity])).toEqual([[20102, hider]]);
  });
});

it("a crystal's blow throws the hider back without damage", () => {
  const blow = crystalBlow()!;
  expect(blow.harmDefenseIntervention).toBe(1);
  expect(blow.effectCfgs.map(({ effectSlaveType }) => effectSlaveType)).toEqual([0]);
  expect(ConfigMgr.instance.getEffectCfgById(200101)!.effectSlaveType).toBe(103);
});
