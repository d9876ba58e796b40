import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { random } from '../engine/core/random.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { RadToDeg } from '../shell/numbers/values.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { TrapTransMgr } from '../skill/managers/TrapTransMgr.ts';
import { SkillClassRegistry } from '../skill/SkillClassRegistry.ts';
import { at, castle, loadTables } from '../world/testing.ts';
import { firstOf } from '../world/tree/compose.ts';
import { stepLength } from '../world/nav/steering.ts';
import { aim, AimMemory } from '../world/skill/aiming.ts';
import { buildSkills } from '../world/skill/buildSkills.ts';
import { SkillKind } from '../world/skill/SkillSystem.ts';
import { RoleType } from '../world/state/RoleType.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { faceDirection } from '../world/entity/facing.ts';
import type { BTNode } from '../world/tree/BTNode.ts';
import { CallEntityAction } from './chase/CallEntityAction.ts';
import { FollowAction } from './chase/FollowAction.ts';
import { PatrolAction } from './chase/PatrolAction.ts';
import { ScareHiderAction } from './chase/ScareHiderAction.ts';
import { ChaseTargetAction } from './chase/ChaseTargetAction.ts';
import { RobotFollowBossAction } from './robot/RobotFollowBossAction.ts';
import { RobotUseSkillAction } from './robot/RobotUseSkillAction.ts';
import { SkillBackOffAction } from './chase/SkillBackOffAction.ts';
import { CanCallEntityCondition } from './chase/CanCallEntityCondition.ts';
import { ChooseSkillCondition } from './skills/ChooseSkillCondition.ts';
import { FindFollowBossCondition } from './robot/FindFollowBossCondition.ts';
import { NearFollowBossCondition } from './robot/NearFollowBossCondition.ts';
import { TooCloseConditionB } from './chase/TooCloseConditionB.ts';
import { HasHatredTargetCondition } from './chase/HasHatredTargetCondition.ts';
import { NoHatredTargetCondition } from './chase/NoHatredTargetCondition.ts';
import { TargetHidingCondition } from './chase/TargetHidingCondition.ts';
import { TooCloseConditionA } from './chase/TooCloseConditionA.ts';
import { SeekerMemorySystem } from './memory/SeekerMemorySystem.ts';
import { HatredSystem } from './senses/HatredSystem.ts';
import { MindMatch } from './testing.ts';

let scene: Scene3D;
let match: MindMatch;
beforeAll(async () => {
  await loadTables();
  SkillClassRegistry.instance.init();
  scene = await castle();
});
beforeEach(() => {
  freshEngine();
  match = new MindMatch(scene);
  return () => {
    match.stop();
    for (const { sp } of match.allEntities) sp.removeSelf();
  };
});

/** Adds a boss in the great hall. It looks towards +z. */
function addHunter(tree: () => BTNode = () => firstOf(null), rowId = 2001): BaseRoleEntity {
  const hunter = match.add(rowId, { parts: { hatredSystem: HatredSystem, memorySystem: SeekerMemorySystem }, tree, position: at(0, 0, 4) });
  hunter.sp.transform.rotationEuler = at(0, 0, 0);
  hunter.skillSystem.initByCfg(hunter.roleData.skinCfg);
  return hunter;
}
const addHider = (x: number, z: number, y = 0) => match.add(1001, { position: at(x, y, z) });
const watch = (hunter: BaseRoleEntity) => hunter.hatredSystem!.setTagets(match.playerCampEntities);
const place = ({ sp }: BaseRoleEntity) => sp.transform.position.clone();

describe("a hunter's interest in a hider", () => {
  let hunter: BaseRoleEntity;
  let hider: BaseRoleEntity;
  beforeEach(() => {
    hunter = addHunter();
    hider = addHider(0, 7);
    watch(hunter);
    match.start();
  });
  const felt = () => [hunter.hatredSystem!.audiHatreds, hunter.hatredSystem!.visionHatreds].map(sense => sense.hatredValues[0]!);

  it.each<[string, Partial<BaseRoleEntity['stateSystem']>, [number, number, number], number[]]>([
    ['in front of the hunter, without moving', {}, [0, 0, 7], [0, 66.66]],
    ['running', { isMove: true }, [0, 0, 7], [53.33, 66.66]],
    ['running behind it', { isMove: true }, [0, 0, 1], [53.33, 0]],
    ['hidden by a cloud of smoke', { is30104: true, isMove: true }, [0, 0, 7], [53.33, 0]],
    ['muffled by a cloud', { is30105: true, isMove: true }, [0, 0, 7], [0, 66.66]],
    ['on the gallery above', { isMove: true }, [0, 6.33, 7], [0, 0]],
    ['behind a wall, without moving', {}, [0, 0, -3], [0, 0]],
  ])('%s', async (_case, state, [x, y, z], expected) => {
    Object.assign(hider.stateSystem, state);
    hider.sp.transform.position = at(x, y, z);
    await steps(3);
    expect(felt()).toEqual(expected);
  });

  it('fades while the hider is out of sight, until the hunter gives up', async () => {
    await steps(3);
    expect(hunter.hatredSystem!.target).toBe(hider);
    hider.sp.transform.position = at(0, 0, -20);
    await pass(2000);
    expect(felt()[1]).toBeCloseTo(33.3, 0);
    await pass(2100);
    expect(hunter.hatredSystem!.target).toBeNull();
  });

  it.each([
    ['an AI hider is forgotten immediately', false, 0],
    ['the player is remembered for two seconds', true, 33],
  ])('fades when the hider gets into a hide point: %s', async (_case, isMainRole, left) => {
    hider.isMainRole = isMainRole;
    await steps(3);
    hider.stateSystem.isHide = true;
    await pass(1000);
    expect(felt()[1]).toBeCloseTo(left, -0.5);
    await pass(1100);
    expect(hunter.hatredSystem!.target).toBeNull();
  });

  it.each([
    ['an AI hider', false],
    ['the player', true],
  ])('does not return with a hider who comes out of a hide point later: %s', async (_case, isMainRole) => {
    hider.isMainRole = isMainRole;
    await steps(3);
    hider.sp.transform.position = at(0, 0, -20);
    await pass(500);
    hider.stateSystem.isHide = true;
    await pass(2100);
    hider.stateSystem.isHide = false;
    await steps(3);
    expect(felt()).toEqual([0, 0]);
  });

  it('also applies to a robot that tows the hunter, even if it stands still behind it', async () => {
    const robot = match.add(5001, { type: RoleType.robot, position: at(0, 0, 3) });
    hunter.hatredSystem!.setTagets([robot]);
    await steps(2);
    expect(hunter.hatredSystem!.target).toBeNull();
    hunter.stateSystem.beTraction = true;
    await steps(2);
    expect(hunter.hatredSystem!.target).toBe(robot);
  });

  it.each<[string, boolean, () => void]>([
    ['in earshot', true, () => {}],
    ['escaped', false, () => (hider.stateSystem.isClear = true)],
    ['down', false, () => hider.attrSystem.setHp(0)],
    ['in a hide point', false, () => (hider.stateSystem.isHide = true)],
    ['near a hunter who is deaf', false, () => vi.spyOn(hunter.attrSystem, 'hasBuff').mockReturnValue(true)],
    ['quieter than another one, who taunts the hunter', false, () => (hunter.stateSystem.isbeBuff700601002Index = 1)],
  ])('can it be heard? %s: %s', async (_case, expected, happen) => {
    await steps(3);
    expect(hunter.hatredSystem!.isInEarshot).toEqual([true]);
    happen();
    await steps(2);
    expect(hunter.hatredSystem!.isInEarshot).toEqual([expected]);
    vi.restoreAllMocks();
  });

  it('hunts the most interesting hider, but none that is down', async () => {
    const near = addHider(0, 6);
    watch(hunter);
    await steps(5);
    expect(hunter.hatredSystem!.target).toBe(near);
    near.attrSystem.setHp(0);
    await steps(2);
    expect(hunter.hatredSystem!.target).toBe(hider);
  });
});

const roam = () => firstOf(null, new ScareHiderAction(new TargetHidingCondition()), new FollowAction(new HasHatredTargetCondition()), new PatrolAction(new NoHatredTargetCondition()));

describe('on its way', () => {
  it('a boss patrols the whole castle without stopping', async () => {
    const hunter = addHunter(roam);
    hunter.bttree.database.setData('PatrolPathCfg', ConfigMgr.instance.getSceneInfoCfgByKey('5_PatrolPointBoss')!);
    watch(hunter);
    match.start();
    const rooms = new Set<string>();
    let still = 0;
    for (let second = 0; second < 240; second++) {
      const before = place(hunter);
      await pass(1000);
      const now = place(hunter);
      if (now.distanceTo(before) < 1) still++;
      rooms.add([now.x / 12, now.y / 4, now.z / 12].map(Math.round).join());
    }
    expect(still).toBeLessThan(3);
    expect(rooms.size).toBeGreaterThan(15);
  });

  it('turns around if its target changes, but not to and fro between two targets', async () => {
    const hunter = addHunter(roam);
    hunter.sp.transform.position = at(0, 0, 13);
    const [ahead, behind] = [addHider(0, 22), addHider(0, 3)];
    const feelings = Object.assign(hunter.hatredSystem!, { _update() {}, target: ahead });
    match.start();
    await pass(1100);
    feelings.target = behind;
    await pass(500);
    const { z } = place(hunter);
    feelings.target = ahead;
    await pass(400);
    expect(place(hunter).z).toBeLessThan(z);
    feelings.target = behind;
    await pass(1000);
    expect(place(hunter).z).toBeLessThan(z - 3);
  });

  it("catches up with running hiders, and searches the player's hide point", async () => {
    const hunter = addHunter(roam);
    hunter.bttree.database.setData('PatrolPathCfg', ConfigMgr.instance.getSceneInfoCfgByKey('5_PatrolPointBoss')!);
    const player = match.addPlayer(1001, { position: at(0, 0, 9) });
    const point = match.addHidePoint(11.8, 0, 9);
    watch(hunter);
    match.start();
    await pass(1500);
    expect(place(hunter).distanceTo(place(player))).toBeLessThan(1.5);
    player.sp.transform.position = at(11.8, 0, 9);
    player.stateSystem.isHide = true;
    player.bttree.database.setData('TargetHidePoint', point);
    Object.assign(hunter.hatredSystem!, { _update() {} });
    const clips = vi.spyOn(hunter, 'playAniByName');
    await pass(7000);
    expect(place(hunter).distanceTo(place(player))).toBeLessThan(0.2);
    expect(clips.mock.calls.map(([name]) => name)).toEqual(['stand', 'look']);
  });
});

describe('with a skill in mind', () => {
  const strike = () => firstOf(new ChooseSkillCondition(), new SkillBackOffAction(new TooCloseConditionB()), new ChaseTargetAction());
  const begin = (hunter: BaseRoleEntity, ...skills: number[]) => {
    hunter.skillSystem.skills = buildSkills(skills, hunter);
    hunter.skillSystem.giftSkill = [];
    watch(hunter);
    match.start();
  };
  const released = ({ bttree }: BaseRoleEntity) => bttree.database.getDataByName('SelSkill')?.skillCfg.id;

  it('a hunter approaches, turns towards its target and strikes', async () => {
    const hunter = addHunter(strike);
    const hider = addHider(3, 10);
    begin(hunter, 200101);
    for (let i = 0; i < 60 && !released(hunter); i++) await steps(3);
    expect(released(hunter)).toBe(200101);
    expect(place(hunter).distanceTo(place(hider))).toBeLessThan(1.8);
    expect(hunter.bttree.database.getDataByName('PreReleaseSkill')).toBeNull();
  });

  it.each([60, 240])('throws straight at its target, at %d frames per second', async rate => {
    const hunter = addHunter(strike);
    const hider = addHider(2.5, 10);
    begin(hunter, 208);
    for (let i = 0; i < rate && !released(hunter); i++) await steps(1, 1000 / rate);
    expect(released(hunter)).toBe(208);
    const way = place(hider).sub(place(hunter));
    expect(RadToDeg(faceDirection(hunter.sp.transform, at(0, 0, 0)).angleTo(way))).toBeLessThan(2);
  });

  it('does not strike at a hider that is entering a hide point', async () => {
    const hunter = addHunter(strike);
    const player = match.addPlayer(1001, { position: at(0, 0, 5.5) });
    const point = match.addHidePoint(0, 0, 6);
    point.take(player);
    player.bttree.database.setData('TargetHidePoint', point);
    begin(hunter, 200101);
    await pass(1000);
    expect(released(hunter)).toBeUndefined();
    point.leave(player);
    await pass(1000);
    expect(released(hunter)).toBe(200101);
  });

  it('uses some skills from a distance, and none while it is chained', async () => {
    const hunter = addHunter(strike);
    addHider(0, 10);
    begin(hunter, 202);
    const chain = vi.spyOn(hunter.attrSystem, 'hasBuff').mockReturnValue(true);
    hunter.skillSystem.skills = buildSkills([200101], hunter);
    await pass(4000);
    expect(released(hunter)).toBeUndefined();
    chain.mockRestore();
    hunter.bttree.database.setData('PreReleaseSkill', buildSkills([202], hunter)[0]!);
    await steps(2);
    expect(released(hunter)).toBe(202);
  });

  it('prefers the skill with the higher weight, and keeps its choice', () => {
    const hunter = addHunter();
    hunter.skillSystem.skills = buildSkills([200101], hunter);
    hunter.skillSystem.giftSkill = buildSkills([201], hunter);
    hunter.hatredSystem!.target = addHider(0, 8);
    const { database } = hunter.bttree;
    const condition = new ChooseSkillCondition();
    condition.activate(database);
    const weights = [201, 200101].map(id => ConfigMgr.instance.getSkillById(id)!.usePriorityDefineWeight);
    let gifts = 0;
    for (let i = 0; i < 600; i++) {
      database.setData('PreReleaseSkill', null);
      condition.check();
      const chosen = database.getDataByName('PreReleaseSkill');
      condition.check();
      expect(database.getDataByName('PreReleaseSkill')).toBe(chosen);
      if (chosen!.skillCfg.id === 201) gifts++;
    }
    expect(gifts / 600).toBeCloseTo(weights[0]! / (weights[0]! + weights[1]!), 1);
  });

  it('considers its gift as soon as that is ready, and not only after the next blow', () => {
    const hunter = addHunter();
    const { database } = hunter.bttree;
    hunter.skillSystem.skills = buildSkills([200101], hunter);
    hunter.skillSystem.giftSkill = buildSkills([201], hunter);
    hunter.hatredSystem!.target = addHider(0, 8);
    const canPlay = vi.spyOn(hunter.skillSystem, 'canPlaySkill').mockImplementation(kind => kind !== SkillKind.Gift);
    const condition = new ChooseSkillCondition();
    condition.activate(database);
    condition.check();
    expect(database.getDataByName('PreReleaseSkill')!.skillCfg.id).toBe(200101);
    canPlay.mockReturnValue(true);
    vi.spyOn(random, 'next').mockReturnValue(0);
    condition.check();
    expect(database.getDataByName('PreReleaseSkill')!.skillCfg.id).toBe(201);
  });

  it('strikes at a hider who runs straight on, as soon as it is close behind', async () => {
    const hunter = addHunter(strike);
    const hider = addHider(0, 5.5);
    begin(hunter, 200101);
    for (let i = 0; i < 90 && !released(hunter); i++) {
      await steps(1);
      hider.sp.transform.position = place(hider).add(at(0, 0, 4.4 / 60));
    }
    expect(released(hunter)).toBe(200101);
    expect(place(hunter).distanceTo(place(hider))).toBeGreaterThan(0.9);
  });

  it.each([60, 20])('aims at a place ahead of a runner, at %d frames per second', async rate => {
    const hunter = addHunter();
    const runner = addHider(0, 5);
    const [blow] = buildSkills([200101], hunter);
    const memory = new AimMemory();
    for (let i = 0; i < 5; i++) {
      await steps(1, 1000 / rate);
      runner.sp.transform.position = place(runner).add(at(0, 0, stepLength(runner.getSpeed())));
      aim(hunter, blow!, runner, memory);
    }
    expect(aim(hunter, blow!, runner, memory).pos.distanceTo(place(runner))).toBeGreaterThan(1);
  });

  it.each([
    ['but not through a wall', -1.05, false],
    ['if nothing is between them', 3, true],
  ])('strikes at a runner right beside it, %s', (_case, z, can) => {
    const hunter = addHunter();
    const hider = addHider(0, z - 0.7);
    hider.stateSystem.isMove = true;
    hunter.sp.transform.position = at(0, 0, z);
    expect(aim(hunter, buildSkills([200101], hunter)[0]!, hider, new AimMemory()).can).toBe(can);
  });
});

it('a robot follows the nearest active hunter and throws its rope when it is close', async () => {
  const [away, hunter] = [addHunter(), addHunter()];
  away.sp.active = false;
  hunter.sp.transform.position = at(0, 0, 12);
  const robot = match.add(5001, {
    type: RoleType.robot,
    position: at(0, 0, 5),
    tree: () => firstOf(null, new RobotUseSkillAction(new NearFollowBossCondition()), new RobotFollowBossAction(new FindFollowBossCondition())),
  });
  robot.skillSystem.addSelfSkillByKey(902, buildSkills([902], robot)[0]!);
  match.start();
  await pass(2500);
  expect(robot.bttree.database.getDataByName('RobotFollowBoss')).toBe(hunter);
  expect(place(robot).distanceTo(at(0, 0, 13))).toBeLessThan(2.1);
  hunter.sp.transform.position = place(robot);
  await steps(2);
  expect(robot.bttree.database.getDataByName('SelSkill')?.skillCfg.id).toBe(902);
});

it('a figure counts as too near for 1.5 s, or until it is far enough away', async () => {
  const hunter = addHunter();
  const hider = addHider(0, 4.5);
  watch(hunter);
  hunter.hatredSystem!.target = hider;
  const condition = new TooCloseConditionA();
  condition.activate(hunter.bttree.database);
  const ask = async (z: number, ms = 0) => {
    await pass(ms);
    hider.sp.transform.position = at(0, 0, z);
    return condition.check();
  };
  expect([await ask(4.6), await ask(4.5), await ask(5.3), await ask(5.4), await ask(5.3)]).toEqual([false, true, true, false, false]);
});

describe('a boss with fallen hiders', () => {
  const fell = (hider: BaseRoleEntity) => {
    hider.attrSystem.setHp(0);
    hider.stateSystem.isFall = true;
  };
  const dealsWith = (hunter: BaseRoleEntity) => hunter.bttree.database.getDataByName('fallTarget');

  it('converts the fallen hiders that it has seen, one after another', async () => {
    const hunter = addHunter();
    const [first, second, unseen] = [addHider(0, 8), addHider(1, 8), addHider(0, -5)];
    match.start();
    fell(first);
    fell(unseen);
    await steps(2);
    expect(dealsWith(hunter)).toBe(first);
    fell(second);
    await steps(2);
    expect(dealsWith(hunter)).toBe(first);
    first.stateSystem.isFall = false;
    await steps(3);
    expect(dealsWith(hunter)).toBe(second);
    hunter.sp.transform.rotationEuler = at(0, 180, 0);
    await steps(3);
    expect(dealsWith(hunter)).toBe(second);
  });

  it('returns to a hider whose circle ended before the conversion, even if it looks away', async () => {
    const hunter = addHunter();
    const hider = addHider(0, 8);
    const time = vi.spyOn(TrapTransMgr.instance, 'getTransHasTime').mockReturnValue(5000);
    fell(hider);
    match.start();
    await pass(100);
    hider.stateSystem.isAbsorb = true;
    await pass(100);
    expect(dealsWith(hunter)).toBeNull();
    hunter.sp.transform.rotationEuler = at(0, 180, 0);
    await pass(100);
    hider.stateSystem.isAbsorb = false;
    time.mockRestore();
    await pass(100);
    expect(dealsWith(hunter)).toBe(hider);
  });

  it.each([
    ['in time before its circle ends', 1500, true],
    ['not while its circle lasts', 5000, false],
  ])('converts the same hider again %s', async (_when, lastsMs, isNext) => {
    const hunter = addHunter();
    const hider = addHider(0, 8);
    fell(hider);
    match.start();
    await pass(100);
    hider.stateSystem.isAbsorb = true;
    const time = vi.spyOn(TrapTransMgr.instance, 'getTransHasTime').mockReturnValue(lastsMs);
    await pass(100);
    expect(dealsWith(hunter)).toBe(isNext ? hider : null);
    time.mockRestore();
  });

  it('finds the last fallen hider anywhere, but only after a while', async () => {
    const hunter = addHunter();
    const [last, friend] = [addHider(0, 0), addHider(1, 0)];
    fell(last);
    match.start();
    await pass(70_000);
    expect(dealsWith(hunter)).toBeNull();
    friend.stateSystem.isDead = true;
    await pass(4000);
    expect(dealsWith(hunter)).toBeNull();
    await pass(1200);
    expect(dealsWith(hunter)).toBe(last);
  });

  it('finishes its skill before it deals with the next one', async () => {
    const hunter = addHunter();
    const hider = addHider(0, 8);
    const { bttree } = hunter;
    const interrupt = vi.spyOn(bttree, 'reset');
    match.start();
    bttree.database.setData('SelSkill', buildSkills([200102], hunter)[0]!);
    fell(hider);
    await steps(2);
    expect(dealsWith(hunter)).toBe(hider);
    expect(interrupt).not.toHaveBeenCalled();
    bttree.database.setData('SelSkill', null);
    hider.stateSystem.isFall = false;
    await steps(2);
    expect(interrupt).toHaveBeenCalled();
  });

  it.each([
    ['the circle ends first', 3, 4000, 5000, true],
    ['it crawls out in time', 4.9, 60_000, 5000, true],
    ['neither', 3, 60_000, 3000, false],
  ])('knows whether a hider will get out of its circle: %s', (_case, fromCentre, lastsMs, conversionMs, leaves) => {
    const memory = addHunter().memorySystem as SeekerMemorySystem;
    const hider = addHider(0, 8);
    fell(hider);
    hider.stateSystem.isAbsorb = true;
    hider.stateSystem.getPuputTime = () => conversionMs;
    const circle = vi.spyOn(TrapTransMgr.instance, 'getTransPos').mockReturnValue(at(0, 0, 8 - fromCentre));
    const radius = vi.spyOn(TrapTransMgr.instance, 'getTransRadius').mockReturnValue(5);
    const time = vi.spyOn(TrapTransMgr.instance, 'getTransHasTime').mockReturnValue(lastsMs);
    expect(memory.checkLeaveTrans(hider)).toBe(leaves);
    for (const spy of [circle, radius, time]) spy.mockRestore();
    expect(memory.checkLeaveTrans(hider)).toBe(false);
  });
});

it.each([
  ['a boss', false],
  ["an AI in the player's seat", true],
])('%s calls its minion to a place in front of it, and the call continues once if the boss is hit', async (_who, isMainRole) => {
  const hunter = addHunter(() => firstOf(null, new CallEntityAction(new CanCallEntityCondition())));
  hunter.isMainRole = isMainRole;
  const minion = match.add(3001, { parts: { hatredSystem: HatredSystem } });
  minion.setPause(true);
  minion.sp.active = false;
  hunter.bttree.database.setData('CallEntity', minion);
  hunter.bttree.database.setData('canCall', true);
  const smoke = vi.spyOn(SoundMgr.instance, 'playSoundAt');
  match.start();
  await pass(500);
  hunter.bttree.reset();
  await pass(500);
  hunter.bttree.reset();
  await pass(900);
  expect([minion.sp.active, minion.isPause]).toEqual([true, true]);
  expect(place(minion).distanceTo(at(0, 0, 5))).toBeLessThan(0.1);
  await pass(5000);
  expect(minion.isPause).toBe(false);
  expect(smoke.mock.calls.filter(([, name]) => name === 'skillSummon')).toHaveLength(1);
  smoke.mockRestore();
  minion.setPause(true);
  await pass(60_000);
  expect(hunter.bttree.database.getDataByName('canCall')).toBe(false);
  await pass(60_000);
  expect(minion.isPause).toBe(false);
});
