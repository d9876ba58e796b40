import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { classes } from '../engine/core/classes.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { freshEngine, pass } from '../engine/testing.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import type { BuffData } from '../world/skill/BuffData.ts';
import { castGround } from '../world/rays/ground.ts';
import { buildSkill } from '../world/skill/buildSkills.ts';
import { castle, loadTables } from '../world/testing.ts';
import { TrapTransMgr } from './managers/TrapTransMgr.ts';
import { SkillMatch } from './testing.ts';

let scene: Scene3D;
let match: SkillMatch;

beforeAll(async () => {
  await loadTables();
  scene = await castle();
});
beforeEach(() => {
  freshEngine();
  match = new SkillMatch(scene);
  match.start();
  return () => match.finish();
});

const held = ({ attrSystem }: BaseRoleEntity) => attrSystem.buffs.map(({ cfg }) => cfg.id);
const isHurt = ({ attrSystem }: BaseRoleEntity) => !attrSystem.isFullHp();

it('the cut hits twice, reaches around corners, and breaks shields', async () => {
  const boss = match.place(2001, 0, 0, 8);
  const [near, behind] = [match.place(1001, 1, 0, 9), match.place(1002, 0, 0, 6)];
  match.use(boss, 201);
  await pass(450);
  expect([held(near), isHurt(near), isHurt(behind)]).toEqual([[20102, 20103], true, false]);
  await pass(8000);
  expect(boss.bttree.database.getDataByName('SelSkill')).toBeNull();
});

it('all living hiders are revealed at any distance', async () => {
  const boss = match.place(2002, 0, 0, 8);
  const [far, dead] = [match.place(1001, 0, 0, 30), match.place(1002, 0, 0, 9)];
  dead.stateSystem.isDead = true;
  match.use(boss, 202);
  await pass(100);
  expect([held(far), held(dead)]).toEqual([[20202], []]);
});

it("the player's screen shows that hiders are revealed, until that ends for the last one", async () => {
  const boss = match.place(2002, 0, 0, 8, { isMainRole: true });
  const hiders = [match.place(1001, 0, 0, 30), match.place(1002, 0, 0, 9)];
  const isTinted = () => match.mapMgr.heard.findLast(([name]) => name === 'showTsMask')?.[1];
  for (const ms of [5000, 100]) {
    match.use(boss, 202);
    await pass(ms);
  }
  expect([hiders.map(held), isTinted()]).toEqual([[[20202, 20202], [20202, 20202]], true]);
  hiders[0]!.attrSystem.removeAllBuff();
  await pass(5050);
  expect([hiders.map(held), isTinted()]).toEqual([[[], [20202]], true]);
  await pass(5000);
  expect(isTinted()).toBe(false);
});

it.each([[202, 2.8], [206, 0], [208, 1]])('the effect of skill %d starts %d metres above the ground', async (gift, height) => {
  const boss = match.place(1800 + gift, 0, 0, 8);
  match.use(boss, gift);
  await pass(50);
  const windUp = boss.sp.getChildByName(`r_${1800 + gift}_skill`)!;
  expect(windUp.transform.position.y - boss.sp.transform.position.y).toBeCloseTo(height);
});

it('the thrown stick stuns all hiders in its path', async () => {
  const boss = match.place(2003, 0, 0, 8);
  const all = [11.5, 13, 15].map((z, i) => match.place(1001 + i, 0.3, 0, z));
  const beside = match.place(1005, 3, 0, 13);
  match.use(boss, 203);
  await pass(1700);
  expect([...all, beside].map(held)).toEqual([[20302], [20302], [20302], []]);
});

it.each([
  [203, 30102],
  [203, 701001001],
  [206, 30102],
  [206, 701001001],
])('skill %d hits a hider only once, even if buff %d prevents its mark', async (gift, buff) => {
  const boss = match.place(1800 + gift, 0, 0, 8);
  const [hider, other] = [match.place(1001, 0, 0, 15), match.place(1001, 0, 0, 15.5)];
  match.use(boss, gift);
  await pass(800);
  const cfg = ConfigMgr.instance.getBuffCfgById(buff)!;
  hider.attrSystem.takeBuff(Object.assign(new (classes.find<BuffData>(`BuffData${buff}`)!)(), { cfg, originEntity: hider }));
  await pass(1200);
  expect(hider.attrSystem.healthPoint).toBe(other.attrSystem.healthPoint);
  expect(isHurt(other)).toBe(true);
});

it('a card trap knocks down the hider who steps on it, and a rescue restores the full health from before', async () => {
  const boss = match.place(2004, 0, 0, 8);
  boss.skillSystem.initByCfg(boss.roleData.skinCfg);
  boss.skillSystem.AddTransSkill();
  const hider = match.place(1001, 0, 0, 20);
  match.use(boss, 204);
  await pass(10_000);
  expect(hider.attrSystem.isFullHp()).toBe(true);
  hider.sp.transform.position = hider.sp.transform.position.setZ(12);
  await pass(100);
  const { skillFall, skillFallHp } = hider.stateSystem;
  expect([hider.attrSystem.healthPoint, skillFall, skillFallHp]).toEqual([0, true, hider.roleData.MaxHP]);
  expect([hider.gameInfo.collapseNum, boss.gameInfo.hitDownNum]).toEqual([1, 1]);
  expect(TrapTransMgr.instance.getTransPos()?.z).toBeCloseTo(11);
});

it.each([203, 204, 206, 208].flatMap(gift => [[gift, 'up', 27, 30], [gift, 'down', 30, 27]] as const))('skill %d also works %s stairs', async (gift, _way, from, to) => {
  const step = (z: number) => castGround(-1.5, 2, z).point.toArray();
  const boss = match.place(1800 + gift, ...step(from));
  boss.sp.transform.rotationEuler = boss.sp.transform.rotationEuler.set(0, to > from ? 0 : 180, 0);
  const hider = match.place(1001, ...step(to));
  match.use(boss, gift);
  await pass(2000);
  expect(isHurt(hider) || held(hider).includes(20801)).toBe(true);
});

it('the red rain also hits a hider who stands next to the stairs over which it rolls', async () => {
  const boss = match.place(2006, 1.3, 0, 25.5);
  boss.sp.transform.rotationEuler = boss.sp.transform.rotationEuler.setY(35);
  const hider = match.place(1001, 4.6, 0, 30.3);
  match.use(boss, 206);
  await pass(2600);
  expect(isHurt(hider)).toBe(true);
});

it.each([
  [204, 'ahead', 'r_2004_skill_bullet', -1.5, 27, 0],
  [204, 'next to a wall', 'r_2004_skill_bullet', 1.9, 28.6, 90],
  [200402, 'ahead', 'xihun_ef', -1.5, 27, 0],
])('what skill %d leaves on stairs %s lies on the edges of the steps', async (id, _where, effect, bossX, bossZ, yaw) => {
  const boss = match.place(2004, ...castGround(bossX, 2, bossZ).point.toArray());
  boss.sp.transform.rotationEuler = new Vector3(0, yaw, 0);
  match.use(boss, id);
  await pass(1500);
  const { transform } = Utils3D.getChildByName(scene.root, effect)!;
  for (const ahead of [-0.5, 0, 0.5]) {
    const { x, y, z } = Utils3D.TransformPoint(transform, new Vector3(0, 0, ahead));
    expect(y - castGround(x, y, z).point.y).toBeCloseTo(0.19, 1);
  }
});

it("next to a wall, a card lies at the boss's feet", async () => {
  const boss = match.place(2004, 5, 0, -1);
  boss.sp.transform.rotationEuler = new Vector3(0, 180, 0); // the wall is at z = −1.4
  match.use(boss, 204);
  await pass(1500);
  expect(Utils3D.getChildByName(scene.root, 'r_2004_skill_bullet')!.transform.position.z).toBeCloseTo(-1);
});

it('a card thrown off the side of the stairs flies straight on, over hiders below', async () => {
  const boss = match.place(2004, ...castGround(-1.5, 2, 30).point.toArray());
  boss.sp.transform.rotationEuler = boss.sp.transform.rotationEuler.set(0, 270, 0);
  const hider = match.place(1001, -6, 0, 30);
  match.use(boss, 200401);
  await pass(2000);
  expect(isHurt(hider)).toBe(false);
});

it('a marked hider walks to the doll maker for five seconds', async () => {
  const boss = match.place(2005, 0, 0, 8);
  const [struck, other] = [match.place(1001, 0, 0, 9.5), match.place(1002, 0, 0, 15)];
  match.use(boss, 200501);
  await pass(2000);
  match.use(boss, 205);
  await pass(100);
  const controlled = () => [struck, other].map(({ stateSystem }) => stateSystem.isBeControl);
  expect(controlled()).toEqual([true, false]);
  await pass(5100);
  expect(controlled()).toEqual([false, false]);
  EventMgr.instance.event(EventName.BossControl);
  await pass(3000);
  expect([controlled(), held(struck), struck.bttree.database.getDataByName('BeControlByTarget')]).toEqual([[false, false], [], null]);
});

it('red rain passes through walls and slows all hiders for five seconds', async () => {
  const boss = match.place(2006, 5, 0, 2);
  boss.sp.transform.rotationEuler = boss.sp.transform.rotationEuler.set(0, 180, 0);
  const hider = match.place(1001, 5, 0, -4);
  match.use(boss, 206);
  await pass(1050 + 900);
  expect([held(hider), hider.attrSystem.speedPer, isHurt(hider)]).toEqual([[20601], 0.25, true]);
  const { healthPoint } = hider.attrSystem;
  await pass(5300);
  expect([held(hider), hider.attrSystem.speedPer, hider.attrSystem.healthPoint]).toEqual([[], 1, healthPoint]);
});

it('red rain from beside the stairs does not jump onto them', async () => {
  const boss = match.place(2006, 8, 0, 29.4);
  boss.sp.transform.rotationEuler = boss.sp.transform.rotationEuler.set(0, -90, 0);
  const hider = match.place(1001, ...castGround(0, 2, 29.4).point.toArray());
  match.use(boss, 206);
  await pass(3000);
  expect(isHurt(hider)).toBe(false);
});

describe('the gaze', () => {
  it('marks the first hider in its path, whom the next blow knocks down', async () => {
    const boss = match.place(2008, 0, 0, 8);
    const [first, second] = [match.place(1001, 0, 0, 14), match.place(1002, 0, 0, 16)];
    match.use(boss, 208);
    await pass(2000);
    expect([held(first), held(second)]).toEqual([[20801], []]);
    first.sp.transform.position = first.sp.transform.position.setZ(9.5);
    await pass(300);
    match.use(boss, 200801);
    await pass(900);
    expect(first.attrSystem.healthPoint).toBe(0);
  });

  it('ends at a wall', async () => {
    const boss = match.place(2008, 5, 0, 2);
    boss.sp.transform.rotationEuler = boss.sp.transform.rotationEuler.set(0, 180, 0);
    const hider = match.place(1001, 5, 0, -4);
    match.use(boss, 208);
    await pass(3000);
    expect(held(hider)).toEqual([]);
  });
});

it('AI only uses skill 205 if a hider is marked', async () => {
  const boss = match.place(2005, 0, 0, 8);
  const hider = match.place(1001, 0, 0, 9.5);
  boss.hatredSystem = { target: hider } as unknown as NonNullable<typeof boss.hatredSystem>;
  const skill = buildSkill(205, boss)!;
  expect(boss.skillSystem.isOfUse(skill)).toBe(false);
  match.use(boss, 200501);
  await pass(1000);
  expect(boss.skillSystem.isOfUse(skill)).toBe(true);
  boss.hatredSystem = undefined;
});

it('an AI hunter does not shoot a hider who is still getting up', async () => {
  const boss = match.place(2006, 0, 0, 8);
  const hider = match.place(1001, 0, 0, 11);
  boss.hatredSystem = { target: hider } as unknown as NonNullable<typeof boss.hatredSystem>;
  const shots = buildSkill(200601, boss)!;
  const mayShoot = () => boss.skillSystem.isOfUse(shots);
  expect(mayShoot()).toBe(true);
  match.use(boss, 200601);
  while (hider.attrSystem.isFullHp()) await pass(100);
  expect(mayShoot()).toBe(false);
  while (hider.stateSystem.beAttackMove) await pass(100);
  expect(mayShoot()).toBe(false);
  await pass(1100);
  expect(mayShoot()).toBe(true);
  boss.hatredSystem = undefined;
});
