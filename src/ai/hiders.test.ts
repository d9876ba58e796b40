import { beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Node3D } from '../engine/scene/Node3D.ts';
import type { Prefab } from '../engine/scene/Prefab.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { clock } from '../engine/time/clock.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../world/objects/BaseMachineEntity.ts';
import { BasePropEntity } from '../world/objects/BasePropEntity.ts';
import { MachineTriggerState } from '../world/objects/MachineTriggerState.ts';
import { BuffData } from '../world/skill/BuffData.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { at, castle, loadModel, loadTables } from '../world/testing.ts';
import { firstOf, inTurn } from '../world/tree/compose.ts';
import type { BTNode } from '../world/tree/BTNode.ts';
import { AiDrinkMedicineSystem } from './finds/AiDrinkMedicineSystem.ts';
import { ControlMachineAction } from './crystals/ControlMachineAction.ts';
import { EnterHidePointAction } from './hiding/EnterHidePointAction.ts';
import { EscapeAction } from './escape/EscapeAction.ts';
import { ExHideAction } from './hiding/ExHideAction.ts';
import { FallDownAction } from './fallen/FallDownAction.ts';
import { HidingAction } from './hiding/HidingAction.ts';
import { MoveToEscapeDoorAction } from './escape/MoveToEscapeDoorAction.ts';
import { MoveToHidePointAction } from './hiding/MoveToHidePointAction.ts';
import { MoveToMachineAction } from './crystals/MoveToMachineAction.ts';
import { MoveToPortalAction } from './escape/MoveToPortalAction.ts';
import { MoveToPropAction } from './finds/MoveToPropAction.ts';
import { MoveToTreatAction } from './rescue/MoveToTreatAction.ts';
import { PickExposedGemAction } from './finds/PickExposedGemAction.ts';
import { RescueAction } from './rescue/RescueAction.ts';
import { SelectHidePointAction } from './hiding/SelectHidePointAction.ts';
import { ArriveHidePointCondition } from './hiding/ArriveHidePointCondition.ts';
import { DataEqualsCondition } from './common/DataEqualsCondition.ts';
import { DoorOpenCondition } from './escape/DoorOpenCondition.ts';
import { ExHideAllowedCondition } from './hiding/ExHideAllowedCondition.ts';
import { FleeMonsterCondition } from './escape/FleeMonsterCondition.ts';
import { FleePlayerCondition } from './escape/FleePlayerCondition.ts';
import { HideFromMonsterCondition } from './hiding/HideFromMonsterCondition.ts';
import { MachineUsableCondition } from './crystals/MachineUsableCondition.ts';
import { NeedHidePointCondition } from './hiding/NeedHidePointCondition.ts';
import { NoMachineTargetCondition } from './crystals/NoMachineTargetCondition.ts';
import { NullCheckCondition } from './common/NullCheckCondition.ts';
import { PickPropCondition } from './finds/PickPropCondition.ts';
import { ShouldFallDownCondition } from './fallen/ShouldFallDownCondition.ts';
import { MemorySystem } from './memory/MemorySystem.ts';
import { MindMatch } from './testing.ts';

let scene: Scene3D;
let crystalModel: Prefab;
let match: MindMatch;

beforeAll(async () => {
  await loadTables();
  scene = await castle();
  crystalModel = await loadModel('crystal1');
});
beforeEach(() => {
  freshEngine();
  match = new MindMatch(scene);
  return () => {
    match.stop();
    GameConst.AIqte = GameConst.AIqtefaile = false;
    for (const { sp } of [...match.machines, ...match.hidePoints, ...match.allEntities]) sp?.removeSelf();
  };
});

/** Creates the behaviour of an AI hider without skills. */
const mind = (): BTNode =>
  firstOf(
    null,
    new FallDownAction(new ShouldFallDownCondition()),
    new ExHideAction(new ExHideAllowedCondition()),
    inTurn(new ArriveHidePointCondition(), new EnterHidePointAction(), new HidingAction()),
    firstOf(match.isPattern(PatternType.CatcherIII) ? new FleePlayerCondition() : new FleeMonsterCondition(), new SelectHidePointAction(new NeedHidePointCondition()), new MoveToHidePointAction(new HideFromMonsterCondition())),
    inTurn(new NullCheckCondition('TreatTarget'), new MoveToTreatAction(), new RescueAction()),
    firstOf(null, new MoveToMachineAction(new NoMachineTargetCondition()), new ControlMachineAction(new MachineUsableCondition())),
  );

/** Adds an AI hider that flees for a short time, and that helps others. */
function addHider(x: number, y: number, z: number): BaseRoleEntity {
  const hider = match.add(1001, { parts: { memorySystem: MemorySystem }, tree: mind, position: at(x, y, z) });
  hider.AiLevel = 1;
  Object.assign(hider.attrSystem, { breavecowardValue: 1, assistalongValue: 100 });
  return hider;
}

/** Tells all AI hiders about each other, the crystals and the hide points. Call it after everything has been added. */
function begin(): void {
  for (const { memorySystem } of match.roleAIEntities) {
    memorySystem!.setPlayerEntities(match.playerCampEntities);
    memorySystem!.initMachineMState(match.machineMStates).initHidePointMState(match.hidePointMStates).initRoleMState(match.roleMStates);
  }
  match.start();
}

const place = ({ sp }: { sp: BaseRoleEntity['sp'] | null }) => sp!.transform.position.clone();

describe('at the crystals', () => {
  it('hiders choose different crystals, and leave full ones', async () => {
    GameConst.AIqte = true;
    const crystals = [match.addCrystal(-5, 0, 12, crystalModel), match.addCrystal(5, 0, 12, crystalModel)];
    const hiders = [addHider(-1, 0, 5), addHider(1, 0, 5)];
    begin();
    const busy = new Set<BaseMachineEntity>();
    for (let second = 0; second < 75; second++) {
      await pass(1000);
      const users = match.machineMStates.map(record => record.usedByEntities.length);
      expect(Math.max(...users)).toBeLessThan(2);
      for (const crystal of crystals) if (crystal.iscontrol) busy.add(crystal);
    }
    expect(busy.size).toBe(2);
    expect(crystals.map(({ waterPro, state }) => [waterPro, state])).toEqual([[1000, MachineTriggerState.triggered], [1000, MachineTriggerState.triggered]]);
    expect(hiders.some(({ stateSystem }) => stateSystem.isControlMachine)).toBe(false);
  });

  it('on the gallery a hider gets past somebody who stands in its way', async () => {
    const hider = addHider(17.5, 6.33, 14);
    match.addNumbHunter(17.2, 6.33, 17);
    match.addCrystal(16.5, 6.33, 24, crystalModel);
    begin();
    await pass(4000);
    expect(place(hider).distanceTo(place(match.machines[0]!))).toBeLessThan(2);
  });

  it.each([60, 240])('on the gallery two hiders walk one behind the other, at %d frames per second', async rate => {
    const hiders = [addHider(17.4, 6.33, 26), addHider(17.5, 6.33, 26.5)];
    match.addCrystal(17, 6.33, 12, crystalModel);
    match.addCrystal(16.5, 6.33, 17, crystalModel);
    begin();
    await steps(4 * rate, 1000 / rate);
    expect(hiders.map(({ stateSystem }) => stateSystem.isControlMachine)).toEqual([true, true]);
  });

  it('late in a match even bad AI hiders never miss', async () => {
    match.night.isLate = true;
    const crystal = match.addCrystal(0, 0, 12, crystalModel);
    addHider(0, 0, 9).AiLevel = 3;
    begin();
    while (!crystal.isFull) await pass(500);
    expect(crystal.wrongTimeSum).toBe(0);
  });

  it('a hider that leaves a crystal frees it and keeps its progress', async () => {
    GameConst.AIqte = true;
    const crystal = match.addCrystal(0, 0, 12, crystalModel);
    const hider = addHider(0, 0, 9);
    begin();
    while (crystal.waterPro < 500) await pass(500);
    expect(crystal.state).toBe(MachineTriggerState.triggering);
    hider.bttree.reset();
    expect([crystal.state, crystal.waterPro, match.machineMStates[0]!.isSomeControl()]).toEqual([MachineTriggerState.StandBy, 500, false]);
  });

  it('searches only once if there is no crystal to fill', async () => {
    const decoy = match.addCrystal(3, 0, 10);
    decoy.state = MachineTriggerState.triggered;
    const hider = addHider(0, 0, 9);
    begin();
    hider.bttree.database.setData('TargetMahine', decoy);
    await pass(2000);
    expect(hider.memorySystem!.selfMachineMState[0]!.machineState).toBe(MachineTriggerState.triggered);
    expect(hider.stateSystem.isControlMachine).toBe(false);
  });
});

describe('beside the player', () => {
  it('AI hiders leave the player the nearest crystal, and theirs after a miss', async () => {
    const [near] = [match.addCrystal(0, 0, 12, crystalModel), match.addCrystal(11.8, 0, 9, crystalModel)];
    const player = match.addPlayer(1001, { position: at(0, 0, 5) });
    const friends = [addHider(1, 0, 10), addHider(-1, 0, 10)];
    GameConst.AIqtefaile = GameConst.AIqte = true;
    begin();
    await pass(8000);
    expect([near!.iscontrol, friends.some(({ stateSystem }) => stateSystem.isControlMachine)]).toEqual([false, true]);
    player.stateSystem.isControlMachine = true; // busy at another crystal
    await pass(25_000);
    expect(near!.iscontrol).toBe(true);
    player.stateSystem.isControlMachine = false;
    player.sp.transform.position = at(0, 0, 13);
    await pass(12_000);
    expect(near!.iscontrol).toBe(false);
  });

  it('the player waits at most half a minute for the last crystal', async () => {
    const crystal = match.addCrystal(0, 0, 12, crystalModel);
    const player = match.addPlayer(1001, { position: at(0, 0, 5) });
    addHider(1, 0, 11);
    GameConst.AIqte = true;
    begin();
    const isTakenAfter = async (seconds: number) => {
      for (let i = 0; i < seconds; i++) {
        await pass(1000);
        crystal.waterPro = 0; // it's never full
      }
      return crystal.iscontrol;
    };
    player.stateSystem.isControlMachine = true; // busy at another crystal
    expect(await isTakenAfter(5)).toBe(true);
    player.stateSystem.isControlMachine = false;
    expect([await isTakenAfter(28), await isTakenAfter(4)]).toEqual([true, false]);
  });
});

describe('hunted', () => {
  it('runs to a hide point, stays there while it is hunted, and comes out a little later', async () => {
    match.addHidePoint(0, 0, 2); // nearer, but on the hunter's side
    const refuge = match.addHidePoint(11.8, 0, 9);
    const hider = addHider(0, 0, 9);
    const hunter = match.addNumbHunter(-4, 0, 5);
    begin();
    hunter.hatredSystem!.target = hider;
    hunter.hatredSystem!.setTagets([]);
    Object.assign(hunter.hatredSystem!, { _update() {} });
    await pass(6000);
    expect([hider.stateSystem.isHide, hider.sp.active]).toEqual([true, false]);
    expect(place(hider).distanceTo(place(refuge))).toBeLessThan(0.1);
    await pass(5000);
    expect(hider.stateSystem.isHide).toBe(true);
    hunter.hatredSystem!.target = null;
    await pass(2500);
    expect([hider.stateSystem.isHide, hider.sp.active]).toEqual([true, false]);
    await pass(1300);
    expect([hider.stateSystem.isHide, hider.sp.active]).toEqual([false, true]);
    expect(match.hidePointMStates[1]!.isSomeControl()).toBe(false);
  });

  it('does not come out in front of the hunting player while a teammate works on a crystal', async () => {
    match.pattern = PatternType.CatcherIII;
    match.addHidePoint(0, 0, 9);
    const [hider, friend] = [addHider(0, 0, 8), addHider(40, 0, 8)];
    const hunter = match.addNumbHunter(0, 0, 4);
    match.hiderEntities.push(hider, friend);
    match.bossMonsterEntities.push(hunter);
    begin();
    Object.assign(hunter.hatredSystem!, { _update() {}, target: hider });
    await pass(4000);
    hunter.hatredSystem!.target = null;
    await pass(20_000);
    expect(hider.stateSystem.isHide).toBe(true);
    friend.stateSystem.isClear = true;
    await pass(2000);
    expect(hider.stateSystem.isHide).toBe(false);
  });

  it('comes out immediately if a hunter pulls it by a puppet string', async () => {
    match.addHidePoint(0, 0, 9);
    const hider = addHider(0, 0, 8);
    const hunter = match.addNumbHunter(0, 0, 4);
    begin();
    Object.assign(hunter.hatredSystem!, { _update() {}, target: hider });
    await pass(4000);
    hunter.hatredSystem!.target = null;
    await pass(100);
    expect(hider.stateSystem.isHide).toBe(true);
    hider.stateSystem.isBeControl = true;
    await pass(1100);
    expect([hider.stateSystem.isHide, hider.sp.active]).toEqual([false, true]);
  });

  it('frees the hide point if it falls while it gets in, and does not return there from afar', async () => {
    match.addHidePoint(0, 0, 9);
    const hider = addHider(0, 0, 8);
    const hunter = match.addNumbHunter(0, 0, 4);
    begin();
    Object.assign(hunter.hatredSystem!, { _update() {}, target: hider });
    const isTaken = () => match.hidePointMStates[0]!.isSomeControl();
    while (!isTaken()) await steps(1);
    hider.attrSystem.setHp(0);
    await pass(100);
    expect([hider.stateSystem.isFall, isTaken()]).toEqual([true, false]);
    hider.sp.transform.position = at(0, 0, 20);
    hider.attrSystem.reviveHp(1);
    await pass(100);
    expect(place(hider).z).toBeGreaterThan(19);
  });

  it('runs on to a third hide point if the two nearest are taken', async () => {
    const points = [match.addHidePoint(-2.5, 0, 5), match.addHidePoint(2.5, 0, 5), match.addHidePoint(6, 0, 22)];
    const hider = addHider(0, 0, 5);
    const hunter = match.addNumbHunter(-2, 0, 9);
    begin();
    for (const taken of [0, 1]) match.hidePointMStates[taken]!.addControls(99);
    Object.assign(hunter.hatredSystem!, { _update() {}, target: hider });
    await pass(7000);
    expect(hider.stateSystem.isHide).toBe(true);
    expect(place(hider).distanceTo(place(points[2]!))).toBeLessThan(0.1);
  });

  it('only one of two hiders gets into the same hide point', async () => {
    match.addHidePoint(0, 0, 14);
    match.addHidePoint(11.8, 0, 9);
    const hiders = [addHider(-0.6, 0, 9), addHider(0.6, 0, 9.2)];
    const hunters = hiders.map(() => match.addNumbHunter(0, 0, 4));
    begin();
    hunters.forEach(({ hatredSystem }, i) => Object.assign(hatredSystem!, { _update() {}, target: hiders[i] }));
    await pass(12_000);
    expect(hiders.map(({ stateSystem }) => stateSystem.isHide)).toEqual([true, true]);
    expect(place(hiders[0]!).distanceTo(place(hiders[1]!))).toBeGreaterThan(5);
  });
});

describe('where the player hunts', () => {
  const hit = (hider: BaseRoleEntity) => (hider.stateSystem.reactedUntil = clock.currTimer);
  const isFearless = ({ attrSystem }: BaseRoleEntity) => Object.assign(attrSystem, { breavecowardValue: 100 });
  beforeEach(() => void (match.pattern = PatternType.CatcherIII));

  it.each<[does: string, when: string, distance: number, happens: (hider: BaseRoleEntity) => void]>([
    ['works on', 'the hunter is far away', 12, () => {}],
    ['runs', 'the hunter comes near', 6, () => {}],
    ['works on', 'it is fearless, and has enough health after a blow', 2, hider => [isFearless(hider), hit(hider)]],
    ['runs', 'it is fearless, but has little health after a blow', 2, hider => [isFearless(hider), hider.attrSystem.setHp(200), hit(hider)]],
    ['runs', 'it was hit in spite of its own skill', 2, hider => [hider.skillSystem.setSelfScape(60_000), hit(hider)]],
  ])('a hider %s when %s', async (does, _when, distance, happens) => {
    const crystal = match.addCrystal(0, 0, 12, crystalModel);
    match.addHidePoint(11.8, 0, 9);
    const hider = addHider(0, 0, 9);
    const hunter = match.addNumbHunter(0, 0, 12 - distance);
    begin();
    await pass(3000);
    expect(crystal.byControlEntity).toBe(hider);
    Object.assign(hunter.hatredSystem!, { _update() {}, target: hider });
    happens(hider);
    await pass(500);
    expect(hider.stateSystem.isControlMachine ? 'works on' : 'runs').toBe(does);
  });

  it('hiders go back to work after an escape', async () => {
    match.addCrystal(0, 0, 12, crystalModel);
    match.addHidePoint(0, 0, 40);
    const hider = addHider(0, 0, 11);
    const hunter = match.addNumbHunter(0, 0, 8);
    begin();
    Object.assign(hunter.hatredSystem!, { _update() {}, target: hider });
    await pass(1500);
    expect(hider.stateSystem.isControlMachine).toBe(false);
    hunter.sp.transform.position = at(0, 0, -20);
    await pass(8000);
    expect(hider.stateSystem.isControlMachine).toBe(true);
  });

  it('hiders do not turn back and forth when the player is only just audible', async () => {
    match.addCrystal(0, 0, 7, crystalModel);
    match.addHidePoint(0, 0, 60);
    const hider = addHider(0, 0, 11);
    const hunter = match.addNumbHunter(0, 0, 0);
    begin();
    Object.assign(hunter.hatredSystem!, { _update() {}, target: hider });
    let [flights, wasFleeing] = [0, false];
    for (let i = 0; i < 100; i++) {
      await pass(100);
      const isFleeing = hider.gameInfo.flag_tryHiding;
      if (isFleeing && !wasFleeing) flights++;
      wasFleeing = isFleeing;
    }
    expect(flights).toBeGreaterThan(0);
    expect(flights).toBeLessThanOrEqual(2);
  });
});

describe('a fallen teammate', () => {
  const fell = (hider: BaseRoleEntity) => hider.attrSystem.setHp(0);

  it('is rescued by one teammate, and gets back a part of its health', async () => {
    const hiders = [addHider(0, 0, 5), addHider(-6, 0, 9), addHider(6, 0, 9)];
    begin();
    fell(hiders[0]!);
    let helpers = 0;
    for (let second = 0; second < 14; second++) {
      await pass(1000);
      helpers = Math.max(helpers, match.roleMStates[0]!.usedByEntities.length);
    }
    expect(helpers).toBe(1);
    expect(hiders[0]!.attrSystem.healthPoint).toBe(Math.floor(705 * 0.3));
    expect([hiders[0]!.stateSystem.isFall, hiders[0]!.stateSystem.isBeTreat]).toEqual([false, false]);
    expect(match.globalMsg.at(-1)).toMatchObject({ desc1: '已经被玩家', desc2: '解救！' });
  });

  it.each([
    ['its helper is interrupted', (_fallen: BaseRoleEntity, helper: BaseRoleEntity) => helper.bttree.reset()],
    ['it is converted in the meantime', (fallen: BaseRoleEntity) => (fallen.stateSystem.isDead = true)],
    ['a skill takes it away', (fallen: BaseRoleEntity) => (fallen.sp.transform.position = at(0, 0, 30))],
  ])('gets no health back when %s', async (_case, breakOff) => {
    const [fallen, helper] = [addHider(0, 0, 5), addHider(0, 0, 7)];
    begin();
    fell(fallen);
    await pass(4000);
    expect(fallen.stateSystem.isBeTreat).toBe(true);
    Object.assign(helper.attrSystem, { assistalongValue: 0 });
    breakOff(fallen, helper);
    await pass(2000);
    expect([fallen.attrSystem.healthPoint, fallen.stateSystem.isBeTreat]).toEqual([0, false]);
  });

  it.each([['before', 0], ['during', 3000]])('that somebody else has helped up %s a rescue keeps its health', async (_when, ms) => {
    const friend = match.add(1002, { position: at(0, 0, 5) });
    const helper = match.addPlayer(1001, { position: at(0, 0, 5.8), tree: () => new RescueAction(new NullCheckCondition('TreatTarget')) });
    match.start();
    fell(friend);
    helper.bttree.database.setData('TreatTarget', friend);
    await pass(ms);
    friend.attrSystem.setHp(500);
    await pass(8000);
    expect([friend.attrSystem.healthPoint, helper.bttree.database.getDataByName('TreatTarget')]).toEqual([500, null]);
  });

  it('is rescued when the hunter leaves; before that, teammates wait at a distance and flee when it attacks them', async () => {
    const [fallen, helper] = [addHider(0, 0, 5), addHider(0, 0, 30)];
    match.addHidePoint(11.8, 0, 9);
    const hunter = match.addNumbHunter(0, 0, 6);
    begin();
    const feelings = Object.assign(hunter.hatredSystem!, { _update() {}, target: null as BaseRoleEntity | null });
    fell(fallen);
    await pass(4000);
    expect(place(helper).distanceTo(place(fallen))).toBeGreaterThan(7);
    hunter.sp.transform.position = at(0, 0, 40);
    await pass(3500);
    expect(fallen.stateSystem.isBeTreat).toBe(true);
    hunter.sp.transform.position = at(0, 0, 12);
    feelings.target = helper;
    await pass(100);
    expect([fallen.stateSystem.isBeTreat, helper.bttree.database.getDataByName('TreatTarget')]).toEqual([false, null]);
  });

  it('is approached even if a hunter stays near for long, but the helper flees when the hunter attacks it', async () => {
    const [fallen, helper] = [addHider(0, 0, 5), addHider(0, 0, 20)];
    match.addHidePoint(11.8, 0, 9);
    const hunter = match.addNumbHunter(0, 0, 6);
    begin();
    const feelings = Object.assign(hunter.hatredSystem!, { _update() {}, target: null as BaseRoleEntity | null });
    fell(fallen);
    await pass(100);
    fallen.stateSystem.isAbsorb = true; // it lies still
    await pass(2000);
    feelings.target = helper;
    let nearest = Infinity;
    for (let i = 0; i < 50; i++) {
      await pass(100);
      nearest = Math.min(nearest, place(helper).distanceTo(place(hunter)));
    }
    expect(nearest).toBeGreaterThan(1.8);
    expect(nearest).toBeLessThan(3);
    expect(helper.bttree.database.getDataByName('TreatTarget')).toBeNull();
  });

  it('must wait for a teammate with a hunter at its heels, even if the hunter has another target now', async () => {
    const [fallen, helper] = [addHider(0, 0, 5), addHider(0, 0, 9)];
    match.addHidePoint(0, 0, 45);
    const hunter = match.addNumbHunter(0, 0, 7);
    begin();
    const feelings = Object.assign(hunter.hatredSystem!, { _update() {}, target: helper as BaseRoleEntity | null });
    await pass(200);
    fell(fallen);
    feelings.target = null;
    const isComing = () => helper.bttree.database.getDataByName('TreatTarget') === fallen;
    for (let i = 0; i < 20; i++) {
      hunter.sp.transform.position = place(helper).add(at(0, 0, -3));
      await pass(100);
      expect(isComing()).toBe(false);
    }
    hunter.sp.transform.position = at(0, 0, 0);
    await pass(1000);
    expect(isComing()).toBe(true);
  });

  it('is finally rescued even by hiders that refused at first', async () => {
    const [fallen, selfish] = [addHider(0, 0, 5), addHider(0, 0, 9)];
    Object.assign(selfish.attrSystem, { assistalongValue: 0 });
    begin();
    fell(fallen);
    await pass(2500);
    expect(fallen.stateSystem.isBeTreat).toBe(false);
    await pass(90_000);
    expect(fallen.attrSystem.healthPoint).toBeGreaterThan(0);
  });

  it('crawls past a teammate in a hide point, who can\'t help, to one who can', async () => {
    const [fallen, hidden, other] = [addHider(0, 0, 5), addHider(0, 0, 7), addHider(0, 0, 14)];
    for (const hider of [hidden, other]) hider.setPause(true);
    hidden.stateSystem.isHide = true;
    begin();
    fell(fallen);
    await pass(5000);
    expect(place(fallen).z).toBeGreaterThan(7);
  });

  it('turns around as soon as the gate opens behind it', async () => {
    const [fallen, friend] = [addHider(0, 0, 14), addHider(0, 0, 26)];
    friend.setPause(true);
    begin();
    fell(fallen);
    await pass(2000);
    match.night.gate = 'open';
    await pass(3000);
    expect(place(fallen).z).toBeLessThan(14);
  });

  it('falls only once, even if somebody else fills its crystal', async () => {
    const crystal = match.addCrystal(0, 0, 9, crystalModel);
    const fallen = addHider(0, 0, 5);
    begin();
    await pass(300);
    const falls = vi.fn();
    EventMgr.instance.on(EventName.RoleFallDown, match, falls);
    onTestFinished(() => void EventMgr.instance.offAllCaller(match));
    fell(fallen);
    await pass(300);
    crystal.state = MachineTriggerState.triggered;
    await pass(300);
    expect(falls).toHaveBeenCalledOnce();
  });

  it('stays on the floor upstairs if a skill takes it there', async () => {
    const [fallen, friend] = [addHider(-4, 0, 22), addHider(0, 0, 5)];
    friend.setPause(true);
    begin();
    fell(fallen);
    await pass(2500);
    fallen.sp.transform.position = at(17.2, 6.33, 26);
    await pass(10_000);
    expect(place(fallen).y).toBeCloseTo(6.33, 1);
  });

  it('crawls to the crystals if nobody can help, but not into them', async () => {
    const crystals = [match.addCrystal(0, 0, 8, crystalModel), match.addCrystal(0, 0, 13, crystalModel)];
    const fallen = addHider(0, 0, 5);
    begin();
    fell(fallen);
    const nearest = crystals.map(() => Infinity);
    for (let i = 0; i < 200; i++) {
      await pass(200);
      crystals.forEach((crystal, at) => (nearest[at] = Math.min(nearest[at]!, place(crystal).distanceTo(place(fallen)))));
    }
    expect(Math.min(...nearest)).toBeGreaterThan(1.1);
    expect(Math.max(...nearest)).toBeLessThan(1.6);
  });

  it('crawls on if a corner of its path lies just before a crystal', async () => {
    match.addCrystal(-31, 6.33, 41.5, crystalModel);
    const [fallen, friend] = [addHider(-34.35, 6.33, 41.08), addHider(-15.1, 6.33, 37.9)];
    friend.setPause(true);
    begin();
    fell(fallen);
    await pass(15_000);
    expect(place(fallen).x).toBeGreaterThan(-28);
  });

  it.each([
    ['lies still in the circle while somebody comes', PatternType.Normal, 0],
    ["also crawls out of the player's circle", PatternType.CatcherIII, 1.5],
  ])('crawls toward those who could help, and %s', async (_case, pattern, way) => {
    match.pattern = pattern;
    const [fallen, other] = [addHider(0, 0, 5), addHider(0, 0, 14)];
    other.setPause(true);
    begin();
    fell(fallen);
    await pass(5000);
    const { z } = place(fallen);
    expect(z).toBeGreaterThan(7);
    expect(z).toBeLessThan(9);
    fallen.stateSystem.isAbsorb = true;
    match.roleMStates[0]!.addLockArr(other._index);
    other.bttree.database.setData('TreatTarget', fallen);
    await pass(3000);
    expect(place(fallen).z - z).toBeGreaterThanOrEqual(way);
    expect(place(fallen).z - z).toBeLessThan(way + 1);
    other.bttree.database.setData('TreatTarget', null); // it gives up
    await pass(3000);
    expect(place(fallen).z - z).toBeGreaterThan(way + 1);
  });
});

describe('when all crystals are full', () => {
  const run = (): BTNode =>
    firstOf(
      null,
      new EscapeAction(new DataEqualsCondition('ArriveAtTrueDoor', true)),
      new MoveToEscapeDoorAction(new DoorOpenCondition()),
      new MoveToPortalAction(new DataEqualsCondition('ArriveAtTargetPortal', false)),
    );

  it('a hider goes to the grail, opens the gate, and escapes', async () => {
    const { curMap } = match.mapMgr;
    const grail = new Node3D('crystal');
    grail.transform.position = at(0, 0, 14);
    let opened = 0;
    Object.assign(curMap, { portal: grail, playNewEndAni: () => opened++ });
    const hider = match.add(1001, { tree: run, position: at(9, 0, 30), slots: { ArriveAtTargetPortal: false } });
    match.start();
    await pass(8000);
    expect([opened, hider.stateSystem.isClear]).toEqual([1, false]);
    match.night.gate = 'open';
    hider.attrSystem.takeBuff(Object.assign(new BuffData(), { cfg: ConfigMgr.instance.getBuffCfgById(30203)! }));
    await pass(8000);
    expect([hider.stateSystem.isClear, hider.isPause, hider.sp.active]).toEqual([true, true, false]);
    expect(hider.attrSystem.buffs).toEqual([]);
    expect(match.globalMsg.at(-1)!.desc1).toBe('成功逃离');
  });
});

it('a hider picks up items that it sees while it has a free slot', async () => {
  const gather = () => firstOf(null, inTurn(new PickPropCondition(), new MoveToPropAction(), new PickExposedGemAction()));
  const hider = match.add(1001, { tree: gather, position: at(0, 0, 5) });
  const props = [8, 11, 9, 10].map(z => {
    const prop = Object.assign(new BasePropEntity(), { cfg: ConfigMgr.instance.getPropCfgById(30101)!, sp: scene.addChild3D(new Node3D('prop')) });
    prop.showFloatAni(at(0, 0, z));
    match.props.push(prop);
    return prop;
  });
  match.start();
  await pass(30_000);
  expect(props.filter(prop => prop.owener === hider)).toHaveLength(3);
  expect(props.filter(prop => prop.sp.active)).toHaveLength(1);
  for (const { sp } of props) sp.removeSelf();
});

it('a hurt hider drinks when it has something to do, and then not again for a minute', async () => {
  const hider = match.add(1001, { parts: { buffSystem: AiDrinkMedicineSystem }, position: at(0, 0, 5) });
  hider.buffSystem!.init();
  hider.attrSystem.setHp(100);
  hider.skillSystem.beAttack = () => {}; // the potion would heal it
  match.start();
  await pass(105_000);
  hider.bttree.database.setData('TargetMahine', match.addCrystal(0, 0, 8, crystalModel));
  const drinks: number[] = [];
  for (let s = 105; s < 185; s++) {
    const wasDrinking = hider.stateSystem.isDrink;
    await pass(1000);
    if (hider.stateSystem.isDrink && !wasDrinking) drinks.push(s);
  }
  expect(drinks[1]! - drinks[0]!).toBeGreaterThanOrEqual(60);
});
