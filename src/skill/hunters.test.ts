import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Vector3 } from '../engine/math/Vector3.ts';
import { HitResult } from '../engine/physics/HitResult.ts';
import type { PixelLine } from '../engine/scene/PixelLine.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { UmengPlatform } from '../services/UmengPlatform.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import { DegToRad } from '../shell/numbers/values.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { castGround } from '../world/rays/ground.ts';
import { PhysicsMgr } from '../world/rays/PhysicsMgr.ts';
import { buildSkill } from '../world/skill/buildSkills.ts';
import { castle, loadTables } from '../world/testing.ts';
import { TrapTransMgr } from './managers/TrapTransMgr.ts';
import { endSkillManagers } from './skillManagers.ts';
import { SkillMatch } from './testing.ts';

const BOSS = 2001;
const FREE = [0, 0, 8] as const;

let scene: Scene3D;
let match: SkillMatch;
let boss: BaseRoleEntity;

beforeAll(async () => {
  await loadTables();
  scene = await castle();
});
beforeEach(() => {
  freshEngine();
  match = new SkillMatch(scene);
  boss = match.place(BOSS, ...FREE);
  match.start();
  return () => match.finish();
});

const place = ({ sp }: BaseRoleEntity) => sp.transform.position.toArray().map(n => Number(n.toFixed(2)));

describe("a boss's blow", () => {
  it.each([
    ['hits a hider in front of the boss', 0, 0, 1.5, true],
    ['hits a hider slightly to the side', 0.9, 0, 1.8, true],
    ['misses a hider behind the boss', 0, 0, -1.5, false],
    ['misses a hider out of reach', 0, 0, 6, false],
    ['misses a hider on other stairs', 0, 1.4, 1.5, false],
  ])('%s', async (_case, x, y, z, isHit) => {
    const hider = match.place(1001, FREE[0] + x, y, FREE[2] + z);
    match.use(boss, 200101);
    await pass(900);
    expect(hider.attrSystem.healthPoint < hider.roleData.MaxHP).toBe(isHit);
    expect(boss.gameInfo.hitNum).toBe(isHit ? 1 : 0);
  });

  it.each([
    ['hits', 1.5, false, true, 'success'],
    ['only meets the wall in front of a hider', 1.5, true, false, 'success'],
    ['reaches nobody', 6, false, false, 'failure'],
  ])('that %s is reported to analytics with its result', async (_case, ahead, hasWall, isHit, result) => {
    const player = match.place(BOSS, 3, 0, 8, { isMainRole: true });
    const hider = match.place(1001, 3, 0, 8 + ahead);
    const told = vi.spyOn(UmengPlatform, 'trackEvent');
    const rays = vi.spyOn(PhysicsMgr.instance, 'rayCastFromTo').mockReturnValue(Object.assign(new HitResult(), { succeeded: hasWall }));
    match.use(player, 200101);
    await pass(900);
    rays.mockRestore();
    expect([!hider.attrSystem.isFullHp(), told.mock.lastCall]).toEqual([isHit, ['game_action', expect.objectContaining({ game_action_result: result })]]);
    told.mockRestore();
  });

  it.each([2001, 2002, 2003, 2005, 2008])('of boss %d hits a runner one metre ahead, but not one who sprints or turns sharply', async id => {
    const striker = match.place(id, 0, 0, 3);
    const isHit = async (speed: number, degrees: number) => {
      const runner = match.place(1001, 0, 0, 4);
      match.use(striker, id * 100 + 1);
      for (let frame = 0; frame < 54; frame++) {
        const step = new Vector3(0, 0, 4.4 / 60);
        // A player needs 0.3 s to react.
        if (frame > 18) step.multiplyScalar(speed).applyAxisAngle(new Vector3(0, 1, 0), DegToRad(degrees));
        runner.sp.transform.position = runner.sp.transform.position.add(step);
        await steps(1);
      }
      striker.bttree.reset();
      striker.sp.transform.position = new Vector3(0, 0, 3);
      return !runner.attrSystem.isFullHp();
    };
    expect([await isHit(1, 0), await isHit(1.5, 0), await isHit(1, 135)]).toEqual([true, false, false]);
  });

  it('throws the hider back by three metres, and the boss pauses afterwards', async () => {
    const hider = match.place(1001, 0, 0, 9.5);
    const [x, y, z] = place(hider) as [number, number, number];
    match.use(boss, 200101);
    await pass(2300);
    expect(place(hider)).toEqual([x, y, z + 3]);
    expect(hider.stateSystem.beAttackMove).toBe(false);
    expect(boss.bttree.database.getDataByName('SelSkill')).not.toBeNull();
    await pass(1000);
    expect(boss.bttree.database.getDataByName('SelSkill')).toBeNull();
  });

  it('hits nothing if it is interrupted', async () => {
    const hider = match.place(1001, 0, 0, 9.5);
    match.use(boss, 200101);
    await pass(300);
    boss.bttree.reset();
    await pass(1000);
    expect([hider.attrSystem.isFullHp(), boss.bttree.database.getDataByName('SelSkill')]).toEqual([true, null]);
  });
});

it('three projectiles fly side by side, and each hits one hider', async () => {
  const shooter = match.place(2004, -2, 0, 8);
  const [ahead, behind] = [match.place(1001, -2, 0, 13), match.place(1002, -2, 0, 14)];
  match.use(shooter, 200401);
  await pass(1200);
  expect([ahead, behind].map(hider => hider.attrSystem.isFullHp())).toEqual([false, true]);
});

it('bullets stop a robot', async () => {
  const shooter = match.place(2004, -2, 0, 8);
  const robot = match.place(5001, -2, 0, 11);
  match.use(shooter, 200401);
  await pass(1200);
  expect([robot.stateSystem.isDead, robot.sp.active]).toEqual([true, false]);
});

it.each([[2001, 200101], [2004, 200401]])('boss %d breaks the rope of a robot behind it with any blow', async (id, blow) => {
  const roped = match.place(id, -2, 0, 8);
  const robot = match.place(5001, -2, 0, 7);
  robot.bttree.database.setData('RobotFollowBoss', roped);
  match.use(robot, 902);
  await pass(1000);
  const isHeld = roped.stateSystem.beTraction;
  match.use(roped, blow);
  await pass(1000);
  expect([isHeld, roped.stateSystem.beTraction, robot.stateSystem.isDead]).toEqual([true, false, true]);
});

describe('the circle', () => {
  const fallen = (x: number, z: number) => {
    const hider = match.place(1001, x, 0, z);
    hider.attrSystem.setHp(0);
    hider.stateSystem.isFall = true;
    return hider;
  };

  it('holds fallen hiders inside, and releases them after a rescue or when it ends', async () => {
    const [first, second, far] = [fallen(0, 10), fallen(1, 11), fallen(0, 30)];
    const standing = match.place(1001, -1, 0, 10);
    match.use(boss, 200102);
    await pass(1500);
    const held = () => [first, second, far, standing].map(({ stateSystem }) => stateSystem.isAbsorb);
    expect(held()).toEqual([true, true, false, false]);
    expect([first.attrSystem.speedPer, first.gameInfo.beAbsorbNum]).toEqual([0.8, 1]);
    first.stateSystem.isFall = false;
    await pass(100);
    expect(held()).toEqual([false, true, false, false]);
    endSkillManagers();
    expect([held(), second.attrSystem.speedPer, TrapTransMgr.instance.getTransHasTime()]).toEqual([[false, false, false, false], 1, -1]);
  });

  it('also holds a hider who has fallen behind the boss, and the next one holds it too', async () => {
    const hider = fallen(0, 6);
    for (let circle = 1; circle <= 2; circle++) {
      boss.sp.transform.rotationEuler = new Vector3();
      match.use(boss, 200102);
      await pass(2000);
      expect(hider.stateSystem.isAbsorb).toBe(true);
    }
  });

  it.each([4, 6, 8])('holds the hider %d m in front of the boss, even if another one has fallen right behind it', async distance => {
    const [faced] = [fallen(0, 8 + distance), fallen(0, 6.5)];
    match.use(boss, 200102);
    await pass(1500);
    expect(faced.stateSystem.isAbsorb).toBe(true);
  });

  it('appears even if the boss is interrupted, but not after the match', async () => {
    match.use(boss, 200102);
    await pass(300);
    boss.bttree.reset();
    await pass(1200);
    expect(TrapTransMgr.instance.getTransPos()?.z).toBeCloseTo(11.5);
    endSkillManagers();
    match.use(boss, 200102);
    await pass(1500);
    expect(TrapTransMgr.instance.getTransPos()).toBeNull();
  });

  it('lies on the stairs ahead of a boss who looks up', async () => {
    boss.sp.transform.position = castGround(-1.5, 2, 27).point.clone();
    match.use(boss, 200102);
    await pass(1500);
    const { y, z } = TrapTransMgr.instance.getTransPos()!;
    expect(z).toBeCloseTo(30.5);
    expect(y).toBeCloseTo(castGround(-1.5, 2, 30.5).point.y, 0);
  });

  it.each([['there', 27.5], ['next to the boss', 30]])('lies on the stairs below the boss, and holds who has fallen %s', async (_where, lies) => {
    const floor = (z: number) => castGround(-1.5, 2, z).point.clone();
    boss.sp.transform.position = floor(31);
    boss.sp.transform.rotationEuler = new Vector3(0, 180, 0);
    const hider = fallen(-1.5, lies);
    hider.sp.transform.position = floor(lies);
    match.use(boss, 200102);
    await pass(1500);
    expect(TrapTransMgr.instance.getTransPos()!.y).toBeCloseTo(floor(27.5).y, 0);
    expect(hider.stateSystem.isAbsorb).toBe(true);
  });

  it('stays on the stairs if the boss looks up from their edge', async () => {
    boss.sp.transform.position = castGround(42.6, 1, 15.05).point.clone();
    const hider = fallen(43.9, 13.2);
    hider.sp.transform.position = castGround(43.9, 2, 13.2).point.clone();
    match.use(boss, 200102);
    await pass(1500);
    expect(hider.stateSystem.isAbsorb).toBe(true);
  });

  it('a rope holds one hider until the distance is too large', async () => {
    const [first, second] = [fallen(0, 10), fallen(1, 9)];
    match.use(boss, 200103);
    await pass(800);
    const towed = () => [first, second].map(({ stateSystem }) => stateSystem.beTraction);
    expect([towed(), boss.stateSystem.TractionOther]).toEqual([[true, false], true]);
    boss.sp.transform.position = boss.sp.transform.position.setZ(4);
    await pass(50);
    expect([towed(), boss.stateSystem.TractionOther]).toEqual([[false, false], false]);
  });

  it.each([
    ['is told', false, ['牵引中断']],
    ["isn't told once the hunt is decided, because that would cover the result", true, []],
  ])('that a rope has broken %s', async (_case, isDecided, messages) => {
    const heard: string[] = [];
    EventMgr.instance.on(EventName.UI_SHOW_TIPS, heard, text => void heard.push(text));
    boss.isMainRole = true;
    fallen(0, 10);
    match.use(boss, 200103);
    await pass(800);
    match.night.isDecided = isDecided;
    boss.sp.transform.position = boss.sp.transform.position.setZ(4);
    await pass(50);
    EventMgr.instance.offAllCaller(heard);
    expect(heard).toEqual(messages);
  });
});

it("developers can see a boss's values, its striking area and the circle's radius", async () => {
  const flags = ['showPreDis', 'debug_showAttackRadiu', 'debug_transLine'] as const;
  for (const flag of flags) GameConst[flag] = true;
  const hider = match.place(1001, FREE[0], 0, FREE[2] + 1.5);
  boss.skillSystem.checkSkillPreJudgment(buildSkill(200101, boss)!, hider);
  match.use(boss, 200102);
  await pass(1500);
  for (const flag of flags) GameConst[flag] = false;
  const told = match.gameViewMgr.heard.find(([name]) => name === 'showPreDis');
  expect(told?.[1]).toContain('技能预判距离：1.8');
  const lines = ['attack', 'radius'].map(name => Utils3D.getChildByName(scene.root, name) as PixelLine | null);
  expect(lines.map(each => (each?.lineCount ?? 0) > 3)).toEqual([true, true]);
  lines[0]!.destroy();
  endSkillManagers();
  expect(Utils3D.getChildByName(scene.root, 'radius')).toBeNull();
});
