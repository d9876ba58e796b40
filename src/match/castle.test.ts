import { beforeAll, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { loader } from '../engine/assets/Loader.ts';
import { pool } from '../engine/core/pool.ts';
import { random } from '../engine/core/random.ts';
import { keyboard } from '../engine/host/keyboard.ts';
import { Vector3 } from '../engine/math/Vector3.ts';
import { Vector4 } from '../engine/math/Vector4.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { stage } from '../engine/stage/stage.ts';
import { pass, steps } from '../engine/testing.ts';
import { UserData } from '../services/UserData.ts';
import { GameConst } from '../shell/GameConst.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { RadToDeg } from '../shell/numbers/values.ts';
import { pageMask } from '../shell/pages/pageMask.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { Utils3D } from '../shell/three/Utils3D.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ForestMapPrefabs } from '../services/resources/prefabTables.ts';
import { remains } from '../dev/remains.ts';
import { dropProps } from '../ai/finds/dropProps.ts';
import { bulletOf } from '../skill/managers/LeftThings.ts';
import { bodyMesh } from '../world/entity/bodyMesh.ts';
import { faceDirection } from '../world/entity/facing.ts';
import { MaterialCache } from '../world/materials/MaterialCache.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { MachineTriggerState } from '../world/objects/MachineTriggerState.ts';
import { CollisionGroup, wallsAt } from '../world/rays/CollisionGroup.ts';
import { castGround } from '../world/rays/ground.ts';
import { PhysicsMgr } from '../world/rays/PhysicsMgr.ts';
import { buildBulletSkill, buildSkill, buildSkills } from '../world/skill/buildSkills.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { GameManager } from './GameManager.ts';
import { mapFiles, rosterFiles } from './matchFiles.ts';
import { openGame } from '../testing.ts';

const match = GameManager.instance;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await openGame();
  UserData.instance.isnoviciate = false;
  match.changePattern(PatternType.Normal);
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  expect(await loader.load(mapFiles(match))).toBe(true);
  match.init(UIMgr.openUI(UIConfig.GameView)!);
  // Starts matches without other figures and without the opening.
  Object.assign(GameConst, { skipStart: true, justme: true, debug_noBoss: true });
});

beforeEach(async () => {
  if (match.curPhase.value === GamePhase.InGame) leave();
  enter();
  await pass(900);
});

function enter(): void {
  random.seed(1);
  UIMgr.findUI(UIConfig.GameView)!.active = true;
  match.initRoleMsg();
  match.startGame(PatternType.Normal);
}

function leave(): void {
  match.onGameEnd(false);
  match.onBackIndexView();
}

const place = () => match.roleEntity!.sp.transform.position.clone();

it('a match has four crystals in separate rooms, hide points and a grail', () => {
  const crystals = match.machines.filter(machine => machine.ismachine);
  const upstairs = crystals.filter(({ sp }) => sp!.transform.position.y > 3);
  expect(crystals).toHaveLength(4);
  expect([1, 2]).toContain(upstairs.length);
  expect(match.hidePoints.length).toBeGreaterThanOrEqual(10);
  expect(match.portal).not.toBeNull();
  for (const { sp } of crystals) {
    const { x, y, z } = sp!.transform.position;
    expect(PhysicsMgr.instance.rayCastFromTo(new Vector3(x - 2, y + 0.4, z), new Vector3(x, y + 0.4, z), CollisionGroup.AllWall, wallsAt(y)).succeeded).toBe(true);
  }
  expect(place().distanceTo(match.roleBornPos!)).toBeLessThan(0.05);
});

it("the grail's water rises with each full crystal, and is low again in the next match", async () => {
  const level = () => Utils3D.getChildByName(match.mapMgr.curMap.scene3d.root, 'water_surface')!.transform.localPosition.y;
  const levels = [level()];
  for (const crystal of match.machines.slice(0, 3)) {
    crystal.state = MachineTriggerState.triggered;
    await pass(1500);
    levels.push(level());
  }
  for (const [i, height] of levels.entries()) if (i > 0) expect(height).toBeGreaterThan(levels[i - 1]! + 0.03);
  leave();
  enter();
  await pass(100);
  expect(level()).toBeCloseTo(levels[0]!);
});

it.each([
  ['W', 'away from the camera', 0, 1],
  ['S', 'toward it', 0, -1],
  ['D', 'to its right', -1, 0],
])('%s walks %s, and the figure stops with the key', async (key, _way, x, z) => {
  const start = place();
  keyboard.set(key.charCodeAt(0), true);
  await pass(600);
  keyboard.set(key.charCodeAt(0), false);
  const way = place().sub(start);
  expect(way.length()).toBeGreaterThan(1);
  expect([Math.round(way.x / way.length()), Math.round(way.z / way.length())].map(each => each + 0)).toEqual([x, z]);
  await steps(2);
  const stopped = place();
  await pass(300);
  expect(place().distanceTo(stopped)).toBeLessThan(0.01);
});

it('the joystick steers while no key is down, and a second finger turns the view', async () => {
  const { rocker } = UIMgr.findUI(UIConfig.GameView)!;
  const centre = rocker.localToGlobal({ x: 130, y: 130 });
  const start = place();
  stage.pointer('down', centre.x, centre.y - 100, 1);
  await pass(300);
  const yaw = match.mapMgr.cameraScript.bodyRtY;
  stage.pointer('down', 900, 300, 2);
  stage.pointer('move', 960, 300, 2);
  await pass(300);
  expect(match.mapMgr.cameraScript.bodyRtY - yaw).toBeCloseTo(20);
  stage.pointer('up', 960, 300, 2);
  stage.pointer('up', centre.x, centre.y, 1);
  expect(place().distanceTo(start)).toBeGreaterThan(1);
  expect(match.keyBoardInput.rockerPer).toBe(0);
});

it('up on the joystick is up in the picture that the player sees, also while the view turns', async () => {
  const { rocker } = UIMgr.findUI(UIConfig.GameView)!;
  const centre = rocker.localToGlobal({ x: 130, y: 130 });
  stage.pointer('down', centre.x, centre.y - 100, 1);
  stage.pointer('down', 700, 300, 2);
  await steps(10);
  const { transform } = match.mapMgr.camera!.owner;
  const off: number[] = [];
  for (let i = 1; i <= 30; i++) {
    stage.pointer('move', 700 + 15 * i, 300, 2);
    const up = transform.getForward(new Vector3()).setY(0);
    const before = place();
    await steps(1);
    off.push(RadToDeg(place().sub(before).setY(0).angleTo(up)));
  }
  stage.pointer('up', 1150, 300, 2);
  stage.pointer('up', centre.x, centre.y, 1);
  expect(Math.max(...off)).toBeLessThan(0.5);
});

it('the camera moves closer if there is a wall behind the figure', async () => {
  const { cameraScript, camera } = match.mapMgr;
  const distance = () => camera!.owner.transform.localPosition.length();
  expect(distance()).toBeGreaterThan(2.5);
  match.roleEntity!.sp.transform.position = match.roleBornPos!.clone().setZ(0.6);
  cameraScript.setCameraPos(180, 10);
  await pass(200);
  expect(distance()).toBeLessThan(2.4);
});

it('cutscenes hide the markers of hiders who have fallen or can be heard, which a hunter sees', async () => {
  leave();
  Object.assign(GameConst, { justme: false, debug_noBoss: false, debug_instBossShow: true });
  match.changePattern(PatternType.CatcherIII);
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  match.startGame(PatternType.CatcherIII);
  await pass(4000);
  const [, fallen, heard] = match.hiderEntities;
  fallen!.attrSystem.setHp(0);
  await pass(500);
  const { FallBossindicationView, indicationView } = UIMgr.findUI(UIConfig.GameView)!;
  const { transform } = match.roleEntity!.sp;
  const seen = async () => {
    heard!.sp.transform.position = faceDirection(transform, new Vector3()).multiplyScalar(-3).add(transform.position);
    await steps(2);
    return [FallBossindicationView.indicator2.visible, indicationView.indicator3.visible];
  };
  const before = await seen();
  match.night.shots.add('grail');
  const during = await seen();
  match.night.shots.delete('grail');
  expect([before, during, await seen()]).toEqual([[true, true], [false, false], [true, true]]);
  leave();
  Object.assign(GameConst, { justme: true, debug_noBoss: true, debug_instBossShow: false });
  match.changePattern(PatternType.Normal);
});

it('players read that crystals have become easier, but not over the news that they are out', async () => {
  leave();
  Object.assign(GameConst, { justme: false });
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  const tips = vi.spyOn(UIMgr, 'showTips');
  const toldAfterDeathOf = (...dead: readonly number[]) => {
    match.startGame(PatternType.Normal);
    for (const i of dead) match.hiderEntities[i]!.stateSystem.isDead = true;
    tips.mockClear();
    EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
    leave();
    return tips.mock.calls.length;
  };
  expect([toldAfterDeathOf(1), toldAfterDeathOf(1, 2), toldAfterDeathOf(1, 0)]).toEqual([0, 1, 0]);
  tips.mockRestore();
  Object.assign(GameConst, { justme: true });
});

it('an unused item that the player drops and picks up again is still returned after an escape', async () => {
  leave();
  UserData.instance.replaceSuitProps('30202_1', 0);
  enter();
  await pass(900);
  const { propSystem } = match.roleEntity!;
  const counts = () => [propSystem.suitPropEntities.filter(Boolean).length, match.getPropNum(30202)];
  const before = counts();
  dropProps(match.roleEntity!);
  const dropped = counts();
  await pass(700);
  await tap(1203, 612);
  expect([before, dropped, counts()]).toEqual([[1, 1], [0, 0], [1, 1]]);
});

it('below the grail the camera keeps its normal distance', async () => {
  const { sp } = match.roleEntity!;
  const { cameraScript, camera, curMap } = match.mapMgr;
  sp.transform.position = curMap.portal!.transform.position;
  cameraScript.setTarget(sp, 'boss', { isAtOnce: true });
  for (const yaw of [0, 90, 180, 270]) {
    cameraScript.setCameraPos(yaw, 10);
    await steps(40);
    expect(camera!.owner.transform.localPosition.z).toBeCloseTo(3.15, 1);
  }
});

it.each([['left', -1], ['right', 1]])('the view out of a hide point is limited to the %s, and springs back from beyond the limit', async (_side, way) => {
  const { cameraScript, camera } = match.mapMgr;
  cameraScript.addCampRtControl();
  const ahead = camera!.owner.transform.getForward(new Vector3());
  const turned = () => RadToDeg(camera!.owner.transform.getForward(new Vector3()).setY(0).angleTo(ahead.clone().setY(0)));
  stage.pointer('down', 700, 300);
  const drag = (px: number) => stage.pointer('move', 700 + way * px, 300);
  for (let px = 5; px <= 400; px += 5) drag(px);
  expect(turned()).toBeCloseTo(40, 0);
  for (let px = 405; px <= 2000; px += 5) drag(px);
  expect(turned()).toBeGreaterThan(45);
  expect(turned()).toBeLessThanOrEqual(50.1);
  stage.pointer('up', 700 + way * 2000, 300);
  await pass(1100);
  expect(turned()).toBeCloseTo(45, 0);
  cameraScript.removeControl();
});

it.each([
  ['the player leaves the crystal', 1, () => tap(140, 668)],
  ['the crystal throws the player back after three misses', 3, () => strike(false)],
  ['three perfect hits have filled it', 3, () => strike(true)],
])('the controls are disabled at a crystal, until %s', async (_how, times, act) => {
  const { rocker, skill_btn, roleSelfSkill, gamePuzzleView } = match.gameViewMgr.view;
  const hands = () => [rocker.visible, skill_btn.visible, roleSelfSkill.visible, !gamePuzzleView.visible, !match.mapMgr.cameraScript.isFixedAni];
  match.roleEntity!.sp.transform.position = match.machines.find(machine => machine.ismachine)!.checkPos!;
  await pass(700);
  await tap(1203, 612);
  await pass(500);
  expect(hands()).toEqual([false, false, false, false, false]);
  for (let i = 0; i < times; i++) await act();
  await pass(2000);
  expect(hands()).toEqual([true, true, true, true, true]);
  expect(match.roleEntity!.stateSystem.isControlMachine).toBe(false);
});

it.each([
  ['a crystal', () => match.machines.find(machine => machine.ismachine)!.checkPos!],
  ['a hide point', () => match.hidePoints[0]!.checkPos!],
])('a player whom a vortex is about to take away from %s can no longer use it', async (_what, where) => {
  const { sp, stateSystem, bttree: { database } } = match.roleEntity!;
  sp.transform.position = where();
  await pass(700);
  stateSystem.UsingSkill = true;
  await tap(1203, 612);
  expect([database.getDataByName('TargetMahine'), database.getDataByName('TargetHidePoint')]).toEqual([null, null]);
});

it('a player who helps a friend can hide immediately', async () => {
  leave();
  Object.assign(GameConst, { justme: false });
  onTestFinished(() => void Object.assign(GameConst, { justme: true }));
  enter();
  const [player, friend] = [match.roleEntity!, match.roleAIEntities[0]!];
  for (const { sp } of [player, friend]) sp.transform.position = match.hidePoints[0]!.checkPos!;
  friend.attrSystem.setHp(0);
  await pass(900);
  player.bttree.database.setData('TreatTarget', friend);
  await pass(700);
  const isHelped = friend.stateSystem.isBeTreat;
  await tap(1203, 612);
  await pass(500);
  expect([isHelped, friend.stateSystem.isBeTreat, player.stateSystem.isHide]).toEqual([true, false, true]);
});

it('a hider who uses a crystal does not cover it', async () => {
  const { sp, checkPos } = match.machines.find(machine => machine.ismachine)!;
  const { transform } = match.roleEntity!.sp;
  transform.position = NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0, checkPos!.clone(), 2);
  await pass(700);
  await tap(1203, 612);
  await pass(2500);
  const inPicture = ({ x, y, z }: Vector3, height: number) => match.mapMgr.camera!.worldToViewportPoint(new Vector3(x, y + height, z), new Vector4()).x;
  const [crystal, him] = [inPicture(sp!.transform.position, 0.5), inPicture(transform.position, 1)];
  expect(Math.abs(crystal - him)).toBeGreaterThan(60);
  for (const x of [crystal, him]) expect(Math.abs(x - stage.width / 2)).toBeLessThan(200);
});

async function tap(x: number, y: number): Promise<void> {
  stage.pointer('down', x, y, 1);
  stage.pointer('up', x, y, 1);
  await steps(2);
}

/** Strikes inside the zone, or outside of it. */
async function strike(isPerfect: boolean): Promise<void> {
  const { btn_speeds, impact_floor_4 } = match.gameViewMgr.view.gamePuzzleView;
  for (let frame = 0; frame < 2000 && !(btn_speeds.visible && impact_floor_4.visible === isPerfect); frame++) await steps(1);
  await tap(1200, 600);
}

it('the camera is inside the hide point while the player hides, and follows the player again afterwards', async () => {
  const { mapMgr, hidePoints, roleEntity: player } = match;
  const { camera } = hidePoints[0]!;
  const eye = () => mapMgr.camera!.owner.transform.position;
  for (const way of ['he leaves', 'a blow'] as const) {
    player!.sp.transform.position = hidePoints[0]!.checkPos!;
    await pass(300);
    await tap(1203, 612);
    await pass(1500);
    expect(eye().distanceTo(camera.owner.transform.position)).toBeLessThan(0.1);
    expect(mapMgr.cameraScript.isOnlyCam).toBe(true);
    if (way === 'he leaves') await tap(1203, 612);
    else player!.bttree.reset();
    if (way === 'a blow') player!.bttree.database.setData('TargetHidePoint', null);
    await pass(1500);
    const { isOnlyCam, isFixedAni } = mapMgr.cameraScript;
    expect([isOnlyCam, isFixedAni, eye().distanceTo(place()) < 4.5, mapMgr.camera!.owner.getChildByName('mask')!.active]).toEqual([false, false, true, false]);
  }
});

it.each([
  ['at a crystal', () => match.machines.find(machine => machine.ismachine)!.checkPos!],
  ['in a hide point', () => match.hidePoints[0]!.checkPos!],
])('a player who is revealed %s keeps the view of it', async (_where, place) => {
  const { mapMgr, roleEntity: player } = match;
  player!.sp.transform.position = place();
  await pass(700);
  await tap(1203, 612);
  await pass(2500);
  const { position, rotation } = mapMgr.camera!.owner.transform;
  const [eye, way] = [position.clone(), rotation.clone()];
  player!.skillSystem.beAttack(buildSkills([202], player!)[0]!.clone());
  await pass(500);
  expect(mapMgr.camera!.owner.transform.position.distanceTo(eye)).toBeLessThan(0.01);
  expect(mapMgr.camera!.owner.transform.rotation.angleTo(way)).toBeLessThan(0.01);
});

it('when the gate opens the camera turns towards it, except inside a hide point', async () => {
  const { curMap, cameraScript, camera } = match.mapMgr;
  const look = async (isHidden: boolean) => {
    match.night.gate = 'shut';
    match.roleEntity!.stateSystem.isHide = isHidden;
    cameraScript.setCameraPos(30, 10);
    curMap.playNewEndAni();
    await pass(1800);
    const way = curMap.stage.wayOut.clone().sub(place()).setY(0);
    return RadToDeg(camera!.owner.transform.getForward(new Vector3()).setY(0).angleTo(way));
  };
  expect(await look(false)).toBeLessThan(1);
  expect(await look(true)).toBeGreaterThan(20);
});

it.each([
  ['the last friend falls', () => EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE)],
  ['the grail is full', () => match.machines.forEach(crystal => (crystal.state = MachineTriggerState.triggered))],
])('after a player has given up, the screen turns black steadily, even if %s', async (_what, happens) => {
  const { btn_ok } = match.gameViewMgr.view.box_fail;
  match.roleEntity!.stateSystem.isDead = true;
  EventMgr.instance.event(EventName.RoleDead, [match.roleEntity!]);
  const { x, y } = btn_ok.localToGlobal({ x: btn_ok.width / 2, y: btn_ok.height / 2 });
  await tap(x, y);
  await pass(1500);
  happens();
  const darkness = [pageMask()!.alpha];
  for (let i = 0; i < 9; i++) await pass(100).then(() => darkness.push(pageMask()!.alpha));
  leave();
  void UIMgr.playDarkPageAni(false, { ms: 0, delayMs: 0 });
  expect(darkness).toEqual(darkness.toSorted((a, b) => a - b));
  expect(darkness.at(-1)).toBeGreaterThan(0.8);
});

it('a player who is knocked down by the red rain falls only once', async () => {
  const player = match.roleEntity!;
  const falls = vi.fn();
  EventMgr.instance.on(EventName.RoleFallDown, falls, falls);
  const rain = buildSkill(206, player)!;
  player.skillSystem.beAttack(buildBulletSkill(rain, bulletOf(rain)));
  player.attrSystem.setHp(0);
  await pass(300);
  EventMgr.instance.offAllCaller(falls);
  expect(falls).toHaveBeenCalledOnce();
});

it('once all hiders have fallen, nothing asks the player to act any more', async () => {
  const { roleEntity: player, gameViewMgr: { view } } = match;
  const { strugleView, rocker, imgTips, box_fail } = view;
  const asks = () => [strugleView, rocker, imgTips, box_fail].map(({ visible }) => visible);
  Object.assign(player!.stateSystem, { isFall: true, isAbsorb: true, toPuppetEnergy: 60 });
  match.gameViewMgr.setTips(true, '…');
  await pass(100);
  const before = asks();
  EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
  await pass(100);
  EventMgr.instance.event(EventName.RoleDead, [player!]);
  const after = asks();
  leave();
  void UIMgr.playDarkPageAni(false, { ms: 0, delayMs: 0 });
  expect([before, after]).toEqual([[true, true, true, false], [false, false, false, false]]);
});

it('after a hunt is decided, the hunter can still walk until the screen is black', async () => {
  leave();
  match.changePattern(PatternType.CatcherIII);
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  match.startGame(PatternType.CatcherIII);
  match.night.isHunterIn = true;
  match.night.shots.clear();
  for (const { stateSystem } of match.hiderEntities) stateSystem.isFall = true;
  EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
  await pass(100);
  const start = place();
  const { rocker } = match.gameViewMgr.view;
  const { x, y } = rocker.localToGlobal({ x: rocker.width / 2, y: rocker.height / 2 });
  stage.pointer('down', x, y - 100, 1);
  await pass(1000);
  const { isDecided } = match.night;
  const walked = place().distanceTo(start);
  stage.pointer('up', x, y, 1);
  leave();
  void UIMgr.playDarkPageAni(false, { ms: 0, delayMs: 0 });
  match.changePattern(PatternType.Normal);
  expect(isDecided).toBe(true);
  expect(walked).toBeGreaterThan(1);
});

it("the player's hunter is visible through objects in front of it", async () => {
  leave();
  match.changePattern(PatternType.CatcherIII);
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  match.startGame(PatternType.CatcherIII);
  await pass(1500);
  const { sp } = match.roleEntity!;
  const worn = bodyMesh(sp)!.sharedMaterial;
  leave();
  match.changePattern(PatternType.Normal);
  expect(worn).toBe(MaterialCache[sp.name]!.PerMat);
});

it('a conversion that has begun ends with the match, and is not heard during the story', async () => {
  leave();
  match.changePattern(PatternType.CatcherIII);
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  match.startGame(PatternType.CatcherIII);
  await pass(1500);
  const hunter = match.roleEntity!;
  const heard = vi.spyOn(SoundMgr.instance, 'playSoundAt');
  const convert = async () => {
    hunter.bttree.database.setData('SelSkill', buildSkills([200102], hunter)[0]!);
    await pass(1000);
  };
  await convert();
  await pass(2000);
  expect(heard).toHaveBeenCalledOnce();
  await convert();
  match.onGameEnd(true);
  await pass(2000);
  expect(heard).toHaveBeenCalledOnce();
  heard.mockRestore();
  UIMgr.closeUI(UIConfig.CGView);
  match.onBackIndexView();
  match.changePattern(PatternType.Normal);
});

it('only music is heard during the story, even if a crystal was filled and somebody was hit at the last moment', async () => {
  const player = match.roleEntity!;
  match.machines[0]!.waterPro = 1000;
  await pass(200);
  const heard = vi.spyOn(sounds, 'playSound');
  player.skillSystem.beAttack(buildSkills([200101], player)[0]!);
  SoundMgr.instance.playSoundByName('grailBurst', 800);
  match.onGameEnd(false);
  await pass(2500);
  expect(heard.mock.calls.map(([url]) => url)).toEqual([SoundMgr.instance.getFullUrlByName('bgmEndLose')]);
  heard.mockRestore();
  UIMgr.closeUI(UIConfig.CGView);
  match.onBackIndexView();
});

it('a second start during a match is ignored', () => {
  const { roleEntity } = match;
  match.startGame(PatternType.Normal);
  expect(match.roleEntity).toBe(roleEntity);
});

it('the tenth match leaves nothing more behind than the second', async () => {
  const left = () => ({ ...remains(match.mapMgr.curMap.scene3d.root), pooled: pool.count() });
  const visit = async () => {
    leave();
    await pass(300);
    enter();
    await pass(1500);
  };
  await visit();
  await visit();
  const second = left();
  for (let i = 0; i < 8; i++) await visit();
  expect(left()).toEqual(second);
});

it('the map can change to the forest, with its own floor and colliders, and back to the castle', async () => {
  leave();
  await loader.load([...ConfigMgr.instance.getSceneResArr(106), ...Object.values(ForestMapPrefabs)]);
  const maps = [];
  for (const mapId of [106, 105]) {
    match.mapId = mapId;
    enter();
    await pass(900);
    const { scene3d, curCamera } = match.mapMgr.curMap;
    expect(curCamera).toBe(match.mapMgr.camera);
    maps.push(scene3d);
    if (mapId === 106) {
      const { x, y, z } = place();
      expect(castGround(x, y, z).succeeded).toBe(true);
      const bank = (group: number) => PhysicsMgr.instance.rayCastFromTo(new Vector3(-64, y + 1, 52), new Vector3(-68, y + 1, 52), CollisionGroup.AllWall, group).succeeded;
      expect([CollisionGroup.CameraWall1, CollisionGroup.Obstacle].map(bank)).toEqual([true, true]);
      leave();
    }
  }
  expect(maps.map(map => map.parent !== null)).toEqual([false, true]);
});
