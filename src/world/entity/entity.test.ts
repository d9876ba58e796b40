import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { ImagePage } from '../../engine/assets/ImagePage.ts';
import { Texture } from '../../engine/assets/Texture.ts';
import { pool } from '../../engine/core/pool.ts';
import { LitMaterial } from '../../engine/materials/LitMaterial.ts';
import type { Animator } from '../../engine/scene/Animator.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import { timer } from '../../engine/time/timer.ts';
import { freshEngine, pass, steps } from '../../engine/testing.ts';
import { EventMgr, type EventKey } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { MaterialCache } from '../materials/MaterialCache.ts';
import { RoleType } from '../state/RoleType.ts';
import { at, BareMatch, loadModel, loadTables } from '../testing.ts';
import { BaseSystem } from './BaseSystem.ts';
import { MonsterAni, RoleAni } from './clips.ts';
import { EntityMgr } from './EntityMgr.ts';
import { VisionSystem } from './VisionSystem.ts';

let model: Prefab;
let match: BareMatch;
beforeAll(async () => {
  await loadTables();
  model = await loadModel('r_1001_1');
});
beforeEach(() => {
  freshEngine();
  match = new BareMatch();
});

describe('a clip', () => {
  const dressed = () => {
    const hider = match.add(1001, { model: model.instantiate() });
    const play = vi.spyOn(hider.animator as Animator, 'crossFade');
    return { hider, started: () => play.mock.calls.map(([name]) => name) };
  };

  it('starts at the end of the frame: the last request counts, and a playing clip only changes its speed', async () => {
    const { hider, started } = dressed();
    hider.playAni(RoleAni.stand);
    hider.playAni(RoleAni.run);
    expect(started()).toEqual([]);
    await steps(1);
    hider.playAni(RoleAni.run, { speed: 1.5 });
    await steps(1);
    expect(started()).toEqual(['run']);
    expect(hider.animator!.speed).toBe(1.5);
    hider.playAni(RoleAni.run, { restart: true });
    await steps(1);
    expect(started()).toEqual(['run', 'run']);
  });

  it('waits in game time, and a new wait only cancels the previous one', async () => {
    const { hider } = dressed();
    const heard: string[] = [];
    hider.setEscape(900);
    hider.playAni(RoleAni.find, { onEnd: () => heard.push('find') });
    await pass(500);
    hider.playAni(RoleAni.hit2, { onEnd: () => heard.push('hit2') });
    await pass(960);
    expect(heard).toEqual([]);
    await pass(100);
    expect(heard).toEqual(['hit2']);
    await pass(2000);
    expect(heard).toEqual(['hit2']);
    expect(hider.changeEscape).toBe(true);
  });

  it('continues at the right moment after it was out of sight', async () => {
    const { hider } = dressed();
    const play = vi.spyOn(hider.animator as Animator, 'play');
    hider.playAniByName('puppet_rise');
    await pass(1000);
    hider.sp.active = false;
    await pass(5500);
    hider.sp.active = true;
    hider.resumeAni();
    expect(play).toHaveBeenLastCalledWith('puppet_rise', expect.closeTo(0.5));
  });

  it('never starts after the figure was removed, because its model may be in use again', async () => {
    const { hider, started } = dressed();
    const heard = vi.fn();
    hider.playAni(RoleAni.hit2, { onEnd: heard });
    hider.destroy();
    await pass(1200);
    expect([started(), heard.mock.calls]).toEqual([[], []]);
  });

  it.each([
    ['hider', 1001, RoleAni.run, 'run'],
    ['boss', 2001, MonsterAni.walk, 'walk'],
  ])("a %s walks with its row's own gait", (_case, row, clip, name) => {
    const figure = match.add(row, { model: model.instantiate() });
    figure.playAni(clip);
    expect(figure.curAniName).toBe(name);
  });
});

describe('speed', () => {
  it.each([
    ['upright', {}, 4.4],
    ['sneaking', { isSneak: true }, 2.1],
    ['down, even while sneaking', { isSneak: true, isFall: true }, 0.6],
  ])('of a hider, %s', (_case, state, unitsASecond) => {
    const hider = match.add(1001);
    Object.assign(hider.stateSystem, state);
    expect(hider.getSpeed()).toBeCloseTo(-unitsASecond * 0.0166, 5);
  });

  it('keeps a hider moving that is slowed twice', () => {
    const hider = match.add(1003);
    hider.attrSystem.speedPer += -0.75 - 0.25;
    expect(hider.getSpeed()).toBeLessThan(-0.005);
  });

  it('sets the rate of the steps', () => {
    const hider = match.add(1001);
    expect(hider.getRoleActAnimatorSpeed(-0.0664)).toBeCloseTo(1.0427, 4);
    expect(match.add(2001).getRoleActAnimatorSpeed(-0.055)).toBeCloseTo(1.35);
  });
});

it('rejects a second part of the same kind, and updates the oldest part first, all before the tree', async () => {
  const order: string[] = [];
  class Heart extends BaseSystem {
    override _update = () => void order.push('heart');
  }
  class Lungs extends BaseSystem {
    override _update = () => void order.push('lungs');
  }
  const hider = match.add();
  hider.sysMgr.addSystem(Lungs);
  hider.sysMgr.addSystem(Heart);
  expect(() => hider.sysMgr.addSystem(Heart)).toThrow('系统已存在');
  vi.spyOn(hider.bttree, 'update').mockImplementation(() => void order.push('tree'));
  EntityMgr.instance.startUpdate();
  await steps(1);
  expect(order).toEqual(['lungs', 'heart', 'tree']);
  hider.setPause(true);
  await steps(2);
  expect(order).toHaveLength(3);
  EntityMgr.instance.stopUpdate();
});

it('reports which figures block each other, as long as both are active', async () => {
  const [a, b, c] = [match.add(), match.add(), match.add()];
  b.sp.transform.position = at(0.6, 0, 0);
  c.sp.transform.position = at(0, 0, 0.75);
  match.start();
  await steps(1);
  expect([a, b, c].map(each => each.overlapGroup)).toEqual([[1], [0], []]);
  expect(match.overlapSys!.getTargetDis(2, 0)).toBeCloseTo(0.5625);
  b.checkOb = false;
  await steps(1);
  expect(a.overlapGroup).toEqual([]);
  match.stop();
});

it('checks one pair of figures per frame, each pair once', () => {
  const vision = new VisionSystem();
  const [a, b, c] = [match.add(), match.add(), match.add()];
  const seen: string[] = [];
  for (const [who, whom] of [[a, b], [a, c], [a, b], [c, b]] as const) vision.addOrders(who, whom, target => seen.push(`${who.id}${target.id}`));
  vision.removeOrders(a, c);
  const frames = [1, 2, 3].map(() => (vision.update(), seen.length));
  expect(frames).toEqual([1, 2, 2]);
  expect(seen).toEqual(['01', '21']);
});

describe('a cloak', () => {
  it('hides a figure that has stood still for a second, until it moves', async () => {
    const hider = match.addPlayer(1002, { model: model.instantiate() });
    const { attrSystem, stateSystem } = hider;
    vi.spyOn(attrSystem, 'hasBuff').mockImplementation(id => id === 700201001);
    match.start();
    stateSystem.isMove = true;
    await steps(1, 100);
    stateSystem.isMove = false;
    await steps(10, 100);
    expect(attrSystem.isvisible).toBe(false);
    await steps(1, 1);
    expect([attrSystem.isvisible, stateSystem.isvisible]).toEqual([true, true]);
    stateSystem.isMove = true;
    await steps(1);
    expect(attrSystem.isvisible).toBe(false);
    match.stop();
  });
});

describe('a summoned figure', () => {
  it.each([
    ['a minion while it moves', 3001, RoleType.Monster, 2],
    ['a robot also while it is paused', 5001, RoleType.robot, 1],
  ])('disappears after its lifetime, which runs for %s', async (_case, row, type, secondsAfterPause) => {
    match.addPlayer();
    const figure = match.add(row, { type });
    figure.survivalTime = 3;
    match.start();
    await steps(10, 100);
    figure.setPause(true);
    await steps(10, 100);
    figure.setPause(false);
    await steps(secondsAfterPause * 10 - 1, 100);
    expect(figure.stateSystem.isDead).toBe(false);
    await steps(3, 100);
    expect([figure.stateSystem.isDead, figure.sp.active, figure.isPause, figure.checkOb]).toEqual([true, false, true, false]);
    match.stop();
  });

  it('is announced only once', async () => {
    const told = vi.fn();
    EventMgr.instance.on(EventName.START_TIMES, told, told);
    for (let i = 0; i < 2; i++) match.add(3001, { type: RoleType.Monster }).survivalTime = 1;
    match.start();
    await steps(5);
    expect(told).toHaveBeenCalledTimes(1);
    expect(match.globalMsg.map(({ desc }) => desc)).toEqual(['BOSS召唤了仆从']);
    await pass(1100);
    expect(GameConst.isshow).toBe(false);
    EventMgr.instance.offAllCaller(told);
    match.stop();
  });
});

describe('a conversion', () => {
  /** The hider loses 10 of 100 energy per second. */
  const hold = (isPlayer: boolean) => {
    const hider = isPlayer ? match.addPlayer() : match.add();
    Object.assign(hider.stateSystem, { soulFeederParamA: 0, soulFeederParamB: 10, isAbsorb: true });
    match.start();
    return hider;
  };
  const events = (...names: EventKey[]) => {
    const heard: string[] = [];
    for (const name of names) EventMgr.instance.on(name, heard, () => heard.push(name));
    return heard;
  };

  it.each([true, false])('turns the hider into a puppet, and stops during a rescue (the player: %s)', async isPlayer => {
    const heard = events(EventName.UpdateHeadIcon, EventName.RoleBecomePuppet, EventName.CHECK_PLAYER_CAMP_STATE, EventName.RemovePlayerBehaviorMsg);
    const { stateSystem, sp } = hold(isPlayer);
    await steps(50, 100);
    expect(stateSystem.getPuputTime()).toBeCloseTo(5000);
    stateSystem.isBeTreat = true;
    await steps(50, 100);
    stateSystem.isBeTreat = false;
    await steps(49, 100);
    expect(stateSystem.isDead).toBe(false);
    await steps(2, 100);
    expect([stateSystem.isDead, stateSystem.isAbsorb, sp.active]).toEqual([true, false, false]);
    expect(heard).toEqual([EventName.RemovePlayerBehaviorMsg, EventName.UpdateHeadIcon, EventName.RoleBecomePuppet, EventName.CHECK_PLAYER_CAMP_STATE]);
    EventMgr.instance.offAllCaller(heard);
    match.stop();
  });

  it('has one line in the feed, which is removed when the hider is released', async () => {
    const heard = events(EventName.RemovePlayerBehaviorMsg);
    const hider = hold(true);
    await steps(20, 100);
    const [line] = match.globalMsg;
    expect(line!.desc1).toBe('已经开始转化为傀儡了，转化进度20%');
    hider.stateSystem.isAbsorb = false;
    await steps(1);
    expect(heard).toHaveLength(1);
    hider.stateSystem.isAbsorb = true;
    await steps(1);
    expect(match.globalMsg).toHaveLength(2);
    EventMgr.instance.offAllCaller(heard);
    match.stop();
  });

  it('is slower for a moment after each tap', async () => {
    const { stateSystem } = hold(true);
    Object.assign(stateSystem, { toPuppetScaleParam: 0.5, toPuPpetScaleTime: 500 });
    stateSystem.reduceProgressPuppetWithStruggle();
    await steps(3, 100);
    stateSystem.reduceProgressPuppetWithStruggle();
    await steps(4, 100);
    expect(stateSystem.toPuppetEnergy).toBeCloseTo(100 - 3.5);
    await steps(3, 100);
    expect(stateSystem.iscalm).toBe(false);
    match.stop();
  });
});

it("a puppet has a dead face, and the model's next figure has a living one", () => {
  const faces = ['r_1001_1.jpg', 'r_1001_1_zombie.jpg'].map(file => {
    const face = new Texture(new ImagePage(1, 1));
    loader.cacheRes(`scene/Conventional/Assets/Resources/textures/characters/${file}`, face);
    return face;
  });
  const worn = new LitMaterial();
  MaterialCache['worn'] = { DefaultMat: worn, PerMat: new LitMaterial(), XRayMat: worn, PerXrayMat: worn };
  const puppet = match.add(1001, { type: RoleType.Puppet, model: Object.assign(model.instantiate(), { name: 'worn' }) });
  Object.assign(puppet.roleData, { normalTexture: 'r_1001_1.jpg', zombieTexture: 'r_1001_1_zombie.jpg' });
  puppet.changeMat('DefaultMat');
  expect(worn.albedoTexture).toBe(faces[1]);
  puppet.changeMat('PerMat');
  puppet.destroy();
  expect(worn.albedoTexture).toBe(faces[0]);
});

it('the tenth match leaves nothing more behind than the second', async () => {
  const play = async () => {
    const pooled = (name: string, make: () => Node3D) => Object.assign(pool.take<Node3D>(name) ?? make(), { name });
    const wearing = (name: string) => pooled(name, () => model.instantiate());
    const player = match.addPlayer(1001, { model: wearing('r_1001_1') });
    const boss = match.add(2001, { model: wearing('r_2001_1') });
    boss.sp.addChild(pooled('ef_glow', () => new Node3D()));
    player.setEscape(60_000);
    player.playAni(RoleAni.find);
    match.start();
    await steps(5);
    match.stop();
    match.resetData();
    match.resetRoleMsg();
    return [timer.count, pool.count(), match.scene.root.numChildren, EntityMgr.instance.entities.length];
  };
  await play();
  const second = await play();
  for (let i = 3; i < 10; i++) await play();
  expect(await play()).toEqual(second);
  expect(pool.take<Node3D>('r_2001_1')!.numChildren).toBe(model.instantiate().numChildren);
});
