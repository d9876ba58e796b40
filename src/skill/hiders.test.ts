import { beforeAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { freshEngine, pass, steps } from '../engine/testing.ts';
import { FRAME_MS } from '../engine/time/frames.ts';
import { GameConst } from '../shell/GameConst.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { castGround } from '../world/rays/ground.ts';
import { castle, loadTables } from '../world/testing.ts';
import { Doll30206System } from './managers/Doll30206System.ts';
import { SkillMatch } from './testing.ts';

let scene: Scene3D;
let match: SkillMatch;
let boss: BaseRoleEntity;
let player: BaseRoleEntity;
let friend: BaseRoleEntity;

beforeAll(async () => {
  await loadTables();
  scene = await castle();
});

function begin(rowId = 1001): void {
  freshEngine();
  match = new SkillMatch(scene);
  player = match.place(rowId, 0, 0, 8, { isMainRole: true, slots: { KeyBoradInput: match.keyBoardInput } });
  friend = match.place(rowId === 1002 ? 1003 : 1002, 1, 0, 8);
  boss = match.place(2001, 0, 0, 16);
  match.start();
}
beforeEach(() => {
  begin();
  return () => match.finish();
});

const holds = (figure: BaseRoleEntity, id: number) => figure.attrSystem.hasBuff(id);

describe('a carried thing', () => {
  it.each<[number, string, () => unknown, unknown]>([
    [30101, 'heals', () => player.attrSystem.healthPoint, 242],
    [30102, 'frees', () => holds(player, 20302), false],
    [30104, 'hides everybody round it', () => [friend.stateSystem.is30104, friend.stateSystem.is30105], [true, true]],
    [30105, 'muffles', () => player.stateSystem.is30105, true],
    [30201, 'makes faster', () => player.attrSystem.speedPer, 1.6],
    [30202, 'cloaks', () => holds(player, 30202), true],
    [30203, 'shields', () => holds(player, 30203), true],
    [30204, 'whisks away', () => player.sp.transform.position.z > 14, true],
    [30205, 'shows monsters', () => holds(player, 30205), true],
    [30206, 'leaves a doll', () => Doll30206System.instance.getModel(1001)?.Model.transform.position.z, 8.8],
    [30207, 'makes an illusion', () => holds(player, 30207), true],
    [30301, 'blinds monsters', () => holds(boss, 30301), true],
    [30302, 'deafens monsters', () => holds(boss, 30302), true],
    [30303, 'slows monsters', () => boss.attrSystem.speedPer, 0.4],
    [30304, 'binds monsters', () => holds(boss, 30304), true],
  ])('%d %s, and is used up', async (id, _does, read, expected) => {
    player.attrSystem.setHp(200);
    match.useItem(player, id);
    await pass(4500);
    expect(read()).toEqual(expected);
    expect([player.propSystem.suitProps, player.bttree.database.getDataByName('SelSkill')]).toEqual([[-1, -1, -1], null]);
    expect(player.skillSystem.isuseskill).toBe(false);
  });

  it.each([
    ['is kept if a blow interrupts the user before the effect', 30101, 1000, () => player.bttree.reset(), true],
    ['is kept if the user walks away immediately', 30102, 30, () => (match.keyBoardInput.rockerPer = 1), true],
    ['is used up even if the user tries to walk away later', 30102, 200, () => (match.keyBoardInput.rockerPer = 1), false],
    ['is used up if the user walks away after the effect', 30101, 2900, () => (match.keyBoardInput.rockerPer = 1), false],
  ])('%s', async (_case, id, ms, disturb, isKept) => {
    match.useItem(player, id);
    await pass(ms);
    disturb();
    await pass(ms < 1000 ? 4500 : 100);
    expect([player.propSystem.suitProps[0] === id, holds(player, id) || id === 30102]).toEqual([isKept, !isKept || id === 30102]);
    expect(player.bttree.database.getDataByName('SelSkill')).toBeNull();
  });

  it.each([
    ['a relic glows for two seconds, even if its user walks on before', 30201, 'ef_hider_inv2001', 2525],
    ['an artifact glows until its use ends', 30301, 'ef_hider_inv1001', 1933],
  ])('%s', async (_case, id, glow, endMs) => {
    match.useItem(player, id);
    const glows = () => player.sp.getChildByName(glow) !== null;
    await pass(1200);
    match.keyBoardInput.rockerPer = 1;
    await pass(endMs - 1200 - 50);
    expect(glows()).toBe(true);
    await pass(100);
    expect([glows(), player.bttree.database.getDataByName('SelSkill')]).toEqual([false, null]);
  });

  it('can be followed immediately by another one of the same kind', async () => {
    const isUsing = () => player.bttree.database.getDataByName('SelSkill') !== null;
    match.keyBoardInput.rockerPer = 1;
    for (let uses = 0; uses < 2; uses++) {
      match.useItem(player, 30201);
      for (let frames = 0; frames < 100 && isUsing(); frames++) await steps(1);
    }
    expect([isUsing(), player.propSystem.suitProps]).toEqual([false, [-1, -1, -1]]);
  });

  it('the horn sounds before its flood', async () => {
    const sounds = vi.spyOn(SoundMgr.instance, 'playSoundAt');
    onTestFinished(() => sounds.mockRestore());
    match.useItem(player, 30302);
    await pass(1500);
    expect(sounds.mock.calls.map(([, name]) => name)).toEqual(['divineWaterUse']);
    await pass(300);
    expect(sounds.mock.calls.map(([, name]) => name)).toEqual(['divineWaterUse', 'divineWaterEnd']);
  });

  it.each([
    ['an artifact', 30301, 30301],
    ['a high note', 700601, 700601002],
  ])('%s also affects hunters whom a cutscene hides at that moment', async (_case, id, buff) => {
    if (id === 30301) match.useItem(player, id);
    else match.use(player, id);
    await pass(500);
    boss.sp.active = false;
    match.night.shots.add('grail');
    await pass(3000);
    expect(holds(boss, buff)).toBe(true);
  });

  it('the end of one smoke cloud does not end others', async () => {
    match.useItem(player, 30104);
    await pass(5000);
    match.useItem(player, 30104);
    await pass(6500);
    expect(player.stateSystem.is30104).toBe(true);
    match.useItem(player, 30105);
    await pass(6000);
    expect([player.stateSystem.is30104, player.stateSystem.is30105]).toEqual([false, true]);
  });

  it("the dagger's jump stops in front of walls and figures", async () => {
    player.sp.transform.position = player.sp.transform.position.set(5, 0, 1);
    player.sp.transform.rotationEuler = player.sp.transform.rotationEuler.set(0, 180, 0);
    match.useItem(player, 30204);
    await pass(400);
    // The wall is at z = −1.4.
    expect(player.sp.transform.position.z).toBeCloseTo(-0.9, 1);
  });

  it.each([['up', 0], ['down', 180]])('on stairs, a doll in front of a user who looks %s stands on the floor', async (_way, yaw) => {
    player.sp.transform.position = castGround(0, 2, 30).point.clone();
    player.sp.transform.rotationEuler = player.sp.transform.rotationEuler.set(0, yaw, 0);
    match.useItem(player, 30206);
    await pass(1200);
    const { x, y, z } = Doll30206System.instance.getModel(1001)!.Model.transform.position;
    expect(y).toBeCloseTo(castGround(x, y, z).point.y, 2);
  });

  it.each([[60, 1], [20, 3]])('at %d frames per second, the dagger takes its user up the stairs', async (_rate, frames) => {
    player.sp.transform.position = castGround(0, 1, 27).point.clone();
    match.useItem(player, 30204);
    await steps(30 / frames, frames * FRAME_MS);
    expect(player.sp.transform.position.y).toBeGreaterThan(3);
  });
});

it('a sprint replaces other speed effects, and leaves nothing behind', async () => {
  match.useItem(player, 30201);
  await pass(4200);
  match.use(player, 901);
  await pass(100);
  expect([player.attrSystem.speedPer, player.attrSystem.buffs.length]).toEqual([1.5, 1]);
  await pass(5100);
  expect([player.attrSystem.speedPer, player.attrSystem.buffs.length]).toEqual([1, 0]);
});

describe("a hider's own skill", () => {
  const place = (figure: BaseRoleEntity) => figure.sp.transform.position.toArray().map(Math.round);

  it.each<[number, string, () => unknown, unknown]>([
    [700101, 'sends a robot after the boss', () => match.CallRobotCampEntities[0]!.sp.active, true],
    [700201, 'cloaks', () => holds(player, 700201001), true],
    [700301, 'shields', () => player.attrSystem.Shieldvalue, 300],
    [700401, 'gives breath', () => player.attrSystem.breathHoldTime, 2],
    [700501, 'sees through', () => holds(player, 700501001), true],
    [700601, 'taunts', () => [boss.stateSystem.isbeBuff700601002Index, player.attrSystem.speedPer], [0, 1.3]],
    [700701, 'heals others too', () => friend.attrSystem.healthPoint, 100 + 528],
    [700801, 'heals again and again', () => friend.attrSystem.healthPoint, 100 + 2 * 15],
    [700901, 'tames crystals', () => player.attrSystem.getAddValue(), [120, 100, 80, 60]],
    [701001, 'bends', () => holds(player, 701001001), true],
    [701101, 'is lucky', () => player.attrSystem.beattAckRandom, 50],
    [701201, 'frees others', () => friend.attrSystem.buffs, []],
    [701301, 'slows monsters', () => boss.attrSystem.speedPer, 0.5],
    [701401, 'speeds friends up', () => friend.attrSystem.speedPer, 1.5],
    [701501, 'whisks both away', () => place(friend).toString() !== '1,0,8' && friend.sp.transform.position.distanceTo(player.sp.transform.position) < 1, true],
  ])('%d %s', async (id, _does, read, expected) => {
    match.finish();
    begin(1000 + Math.floor((id - 700000) / 100));
    match.place(5001, 0, 0, 50).sp.active = false;
    friend.attrSystem.setHp(100);
    match.use(player, id);
    await pass(1000);
    if (id === 701201) expect(friend.attrSystem.buffs).toEqual([]);
    await pass(900);
    expect(read()).toEqual(expected);
    expect([player.bttree.database.getDataByName('roleSelfSkill'), player.skillSystem.canPlaySelfSkillByKey(id)]).toEqual([null, false]);
  });

  const isBusy = () => player.bttree.database.getDataByName('roleSelfSkill') !== null;
  const glows = () => player.sp.getChildByName('ef_1007_skill_01') !== null;

  it.each([
    [700101, 'the caller of the robot stands still', isBusy, 1100],
    [700801, 'a hider who treats others stands still', isBusy, 1500],
    [700901, 'other users stand still', isBusy, 1600],
    [700701, 'first aid glows', glows, 2000],
  ])('%d: %s for the right time', async (id, _what, isSo, ms) => {
    match.place(5001, 0, 0, 50).sp.active = false;
    match.use(player, id);
    await pass(ms - 50);
    expect(isSo()).toBe(true);
    await pass(100);
    expect(isSo()).toBe(false);
  });

  it('works even after a hit, but not after death', async () => {
    match.use(player, 700901);
    await pass(300);
    player.bttree.reset();
    await pass(400);
    expect(holds(player, 700901001)).toBe(true);
    match.use(friend, 700901);
    await pass(300);
    friend.stateSystem.isDead = true;
    await pass(400);
    expect(holds(friend, 700901001)).toBe(false);
  });
});

it("developers can see a buff's values for each figure, until the buff ends", async () => {
  GameConst.showbuffDesc = true;
  onTestFinished(() => void (GameConst.showbuffDesc = false));
  match.use(player, 701401);
  await pass(1700);
  const told = () => match.gameViewMgr.heard.filter(([name]) => name === 'showSkillDebug').slice(-2).map(([, ...values]) => values.slice(0, 4));
  expect(told()).toEqual([player, friend].map(({ _index }) => [true, 14, _index, 3000]));
  for (const hider of [player, friend]) hider.attrSystem.removeAllBuff();
  expect(told()).toEqual([[false, 14], [false, 14]]);
});
