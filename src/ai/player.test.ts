import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { BasePropEntity } from '../world/objects/BasePropEntity.ts';
import type { BaseHidePointEntity } from '../world/objects/BaseHidePointEntity.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { UserData } from '../services/UserData.ts';
import { buildSkill } from '../world/skill/buildSkills.ts';
import { at, castle, loadTables } from '../world/testing.ts';
import { NullCheck, NullCheckCondition } from './common/NullCheckCondition.ts';
import { PickPropAction } from './finds/PickPropAction.ts';
import { firstOf, inTurn } from '../world/tree/compose.ts';
import { FallCrawlAction } from './fallen/FallCrawlAction.ts';
import { PlayerIdleAction } from './player/PlayerIdleAction.ts';
import { RoleEnterHideAction } from './hiding/RoleEnterHideAction.ts';
import { RoleExHideAction } from './hiding/RoleExHideAction.ts';
import { RoleHidingAction } from './hiding/RoleHidingAction.ts';
import { HasExTargetHidePointCondition } from './hiding/HasExTargetHidePointCondition.ts';
import { HasTargetHidePointCondition } from './hiding/HasTargetHidePointCondition.ts';
import { ShouldFallDownCondition } from './fallen/ShouldFallDownCondition.ts';
import { ResetTargetAction } from './spells/ResetTargetAction.ts';
import { MindMatch } from './testing.ts';

let scene: Scene3D;
let match: MindMatch;
let player: BaseRoleEntity;
let point: BaseHidePointEntity;

beforeAll(async () => {
  await loadTables();
  scene = await castle();
});
beforeEach(() => {
  freshEngine();
  match = new MindMatch(scene);
  point = match.addHidePoint(11.8, 0, 9);
  player = match.addPlayer(1001, {
    position: at(9, 0, 9),
    tree: () =>
      firstOf(
        null,
        new FallCrawlAction(new ShouldFallDownCondition()),
        new RoleExHideAction(new HasExTargetHidePointCondition()),
        inTurn(new HasTargetHidePointCondition(), new RoleEnterHideAction(), new RoleHidingAction()),
        new PlayerIdleAction(),
      ),
  });
  match.start();
  return () => {
    match.stop();
    EventMgr.instance.offAllCaller(test);
    player.sp.removeSelf();
  };
});

const test = {};
const told = (name: string) => match.gameViewMgr.heard.filter(([operation]) => operation === name).map(([, ...args]) => args);

it('props that are picked up in quick succession all disappear from the floor', async () => {
  const picker = match.add(1002, { position: at(9, 0, 5), tree: () => new PickPropAction(new NullCheckCondition('PickProp', NullCheck.NotNull)), slots: { KeyBoradInput: match.keyBoardInput } });
  const { database } = picker.bttree;
  match.keyBoardInput.rockerPer = 1;
  const props = [1, 2].map(() => Object.assign(new BasePropEntity(), { cfg: ConfigMgr.instance.getPropCfgById(30101)!, sp: new Node3D('prop') }));
  for (const prop of props) {
    database.setData('PickProp', prop);
    for (let frames = 0; frames < 200 && database.getDataByName('PickProp'); frames++) await steps(1);
  }
  expect(props.map(({ sp }) => sp.active)).toEqual([false, false]);
});

it('a prop that is already in the bag disappears from the floor, even if a blow prevents the animation', async () => {
  const victim = match.add(1002, { position: at(9, 0, 5), tree: () => new ResetTargetAction() });
  const prop = Object.assign(new BasePropEntity(), { sp: new Node3D('prop') });
  victim.bttree.database.setData('PickProp', prop);
  await steps(1);
  expect(prop.sp.active).toBe(false);
});

it('a player whom a vortex takes away while getting into a hide point does not hide there from afar', async () => {
  player.bttree.database.setData('TargetHidePoint', point);
  await steps(1);
  player.sp.transform.position = at(9, 0, 20);
  player.bttree.reset();
  await pass(1000);
  expect(player.stateSystem.isHide).toBe(false);
});

describe('hidden, the player', () => {
  const hide = () => {
    match.hidePointMStates[0]!.addControls(player._index);
    player.bttree.database.setData('TargetHidePoint', point);
  };
  const leave = () => player.bttree.database.setData('ExTargetHidePoint', point);

  it('is invisible, gets out of breath in three stages, and is asked to leave', async () => {
    const calls: number[] = [];
    let second = 0;
    EventMgr.instance.on(EventName.TIME_OFF_BYHIDE, test, () => calls.push(second));
    const { isnoviciate, dailyHideTimes } = UserData.instance;
    UserData.instance.isnoviciate = false;
    hide();
    await pass(600);
    expect([player.stateSystem.isHide, player.sp.active]).toEqual([true, false]);
    expect(UserData.instance.dailyHideTimes).toBe(dailyHideTimes + 1);
    UserData.instance.isnoviciate = isnoviciate;
    const hints: [number, unknown][] = [];
    for (second = 1; second <= 15; second++) {
      const before = told('setTipsLimitTime').length;
      await pass(1000);
      for (const [, text] of told('setTipsLimitTime').slice(before)) hints.push([second, text]);
    }
    expect(hints).toEqual([[2, '这里面太闷了，无法呼吸'], [7, '喘不过气，我快要坚持不住了'], [12, '不行，必须出去了']]);
    expect(calls[0]).toBe(14);
    expect(match.gameViewMgr.isHidePunish).toBe(true);
  });

  it('appears in front of the hide point, which is free again', async () => {
    hide();
    await pass(1500);
    leave();
    await pass(700);
    const { database } = player.bttree;
    expect([player.stateSystem.isHide, player.sp.active]).toEqual([false, true]);
    expect([database.getDataByName('TargetHidePoint'), database.getDataByName('ExTargetHidePoint')]).toEqual([null, null]);
    expect(match.hidePointMStates[0]!.isSomeControl()).toBe(false);
  });
});

describe('knocked down, the player', () => {
  const fall = async () => {
    player.attrSystem.setHp(0);
    await pass(50);
  };

  it('drops all items, and others can pick them up', async () => {
    for (const id of [30101, 30102]) {
      const prop = Object.assign(new BasePropEntity(), { cfg: ConfigMgr.instance.getPropCfgById(id)! });
      prop.bindOwener(player);
      player.propSystem.addPropEntity(prop);
      match.addProp(id, 1);
    }
    await fall();
    expect(player.propSystem.emptyNum).toBe(3);
    expect(match.props.map(prop => [prop.cfg.id, prop.canPick(), prop.sp!.active])).toEqual([[30101, true, true], [30102, true, true]]);
    expect([match.getPropNum(30101), match.getPropNum(30102)]).toEqual([0, 0]);
    for (const { sp } of match.props) sp!.removeSelf();
  });

  it("crawls in the joystick's direction, is towed by a rope, and lies still during a rescue", async () => {
    await fall();
    const moved = async (ms: number) => {
      const from = player.sp.transform.position.clone();
      await pass(ms);
      return player.sp.transform.position.clone().sub(from);
    };
    Object.assign(match.keyBoardInput, { rockerDeg: 180, rockerPer: 1 });
    expect((await moved(1000)).z).toBeCloseTo(-0.6, 1);
    match.keyBoardInput.rockerPer = 0;
    const boss = match.add(2001, { position: at(0, 0, 9) });
    Object.assign(player.stateSystem, { beTraction: true, pullSpeed: 0.015 });
    expect((await moved(1000)).x).toBeCloseTo(-0.9 * boss.roleData.cfg.tractionRatio1, 1);
    player.stateSystem.isBeTreat = true;
    expect((await moved(500)).length()).toBe(0);
    boss.sp.removeSelf();
  });

  it('no longer does after a rescue what they wanted to do before', async () => {
    const { database } = player.bttree;
    database.setData('TargetHidePoint', point);
    await steps(1);
    database.setData('SelSkill', buildSkill(30101, player)!);
    await fall();
    player.attrSystem.reviveHp(0.3);
    await pass(1500);
    const { isFall, isHide } = player.stateSystem;
    expect([isFall, isHide, match.hidePointMStates[0]!.isSomeControl(), database.getDataByName('SelSkill')]).toEqual([false, false, false, null]);
  });

  it('gets up with restored health', async () => {
    await fall();
    expect(player.stateSystem.isFall).toBe(true);
    player.attrSystem.reviveHp(0.3);
    await pass(50);
    expect(player.stateSystem.isFall).toBe(false);
  });
});
