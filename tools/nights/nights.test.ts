import { beforeAll, expect, it, vi } from 'vitest';
import { keyboard } from '../../src/engine/host/keyboard.ts';
import { pass } from '../../src/engine/testing.ts';
import { playUntil, startMatch } from '../../src/dev/playMatch.ts';
import { UserData } from '../../src/services/UserData.ts';
import { EventMgr } from '../../src/shell/events/EventMgr.ts';
import { EventName } from '../../src/shell/events/EventName.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import { NightPlayer } from '../../src/dev/NightPlayer.ts';
import { bootGame } from '../matches/boot.ts';
import { playNight } from './playNight.ts';
import { Touches } from './Touches.ts';

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await bootGame(100);
});

it.each([
  ['follows the hints', 0],
  ['mostly ignores the hints', 0.7],
])('a new player who %s learns everything and finishes the tutorial with the reward', async (_player, whims) => {
  const [hide, mask, sprint] = [11, 17, 18];
  const told = { [hide]: expect.any(Number), [mask]: expect.any(Number), [sprint]: expect.any(Number) };
  expect(await playNight(1, whims)).toMatchObject({ told, isHome: true, hasReward: true, crowded: [], unusable: [], troubles: [] });
});

it('the hunter is shown from the front', async () => {
  UserData.instance.isnoviciate = true;
  const match = await startMatch({ mapId: 100, skin: 100102 });
  const player = new NightPlayer(match, 0);
  await playUntil(() => (player.act(), match.night.shots.has('hunter')));
  await pass(2500);
  const { camera, curMap } = match.mapMgr;
  expect(curMap.curCamera).toBe(camera);
  expect(camera!.owner.transform.position.distanceTo(match.bossMonsterEntities[0]!.sp.transform.position)).toBeLessThan(6);
});

it('the hunter only starts after the player was told to hide', async () => {
  UserData.instance.isnoviciate = true;
  const match = await startMatch({ mapId: 100, skin: 100102 });
  const player = new NightPlayer(match, 0);
  const isTold = (hint: number) => () => match.gameViewMgr.getGuideTxtVisible(hint);
  await playUntil(() => (player.act(), isTold(17)()));
  const { position } = match.bossMonsterEntities[0]!.sp.transform;
  const start = position.clone();
  await playUntil(isTold(11), 20_000);
  expect(position.distanceTo(start)).toBe(0);
  await pass(5000);
  expect(position.distanceTo(start)).toBeGreaterThan(1);
});

it('the third blow in the tutorial leads back to the crystal, with full health and the mask', async () => {
  UserData.instance.isnoviciate = true;
  const match = await startMatch({ mapId: 100, skin: 100102 });
  const player = new NightPlayer(match, 0);
  const toldToHide = () => match.gameViewMgr.getGuideTxtVisible(11);
  await playUntil(() => (player.act(), toldToHide()));
  const { propSystem, sp } = match.roleEntity!;
  const crystal = match.machines[0]!.checkPos!.clone();
  propSystem.removePropEntityByIndex(0);
  sp.transform.position = match.roleBornPos!;
  for (let blow = 1; blow <= 3; blow++) {
    expect(sp.transform.position.distanceTo(crystal)).toBeGreaterThan(20);
    EventMgr.instance.event(EventName.BossHit);
    await pass(2500);
  }
  expect(sp.transform.position.distanceTo(crystal)).toBeLessThan(3);
  expect(propSystem.suitProps[0]).toBe(30202);
  expect(await playUntil(toldToHide, 10_000)).toBe(true);
});

it('the light at the gate disappears when the player is caught, and returns afterwards', async () => {
  UserData.instance.isnoviciate = true;
  const match = await startMatch({ mapId: 100, skin: 100102 });
  const player = new NightPlayer(match, 0);
  const lights = () => match.mapMgr.curMap.scene3d.root.children.filter(({ name, active }) => name === 'doorefs' && active).length;
  const comesToGate = () => playUntil(() => (player.act(), match.gameViewMgr.getGuideTxtVisible(16)));
  await comesToGate();
  const before = lights();
  for (let blow = 1; blow <= 3; blow++) {
    EventMgr.instance.event(EventName.BossHit);
    await pass(2500);
  }
  const caught = lights();
  await comesToGate();
  expect([before, caught, lights()]).toEqual([1, 0, 1]);
});

it('the joystick shows how to walk only until the player walks, also by key', async () => {
  UserData.instance.isnoviciate = true;
  const match = await startMatch({ mapId: 100, skin: 100102 });
  const { ani1 } = match.gameViewMgr.view.rocker;
  expect(await playUntil(() => ani1.isPlaying, 60_000)).toBe(true);
  keyboard.set('W'.charCodeAt(0), true);
  await pass(2000);
  keyboard.reset();
  expect(ani1.isPlaying).toBe(false);
});

it('a tutorial that developers end while the player hides leaves no hints in the next match', async () => {
  UserData.instance.isnoviciate = true;
  const match = await startMatch({ mapId: 100, skin: 100102 });
  const player = new NightPlayer(match, 0);
  await playUntil(() => (player.act(), match.gameViewMgr.getGuideTxtVisible(14)));
  match.onGameEnd(true);
  await playUntil(() => UIMgr.findUI(UIConfig.IndexView) !== null);
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  const { view } = (await startMatch({ mapId: 100, skin: 100102 })).gameViewMgr;
  await pass(100);
  expect([view.guideLine.visible, view.exhide_btn.visible]).toEqual([false, false]);
});

it('a finger that is lifted in the browser leaves the others on the screen', async () => {
  const send = vi.fn();
  const touches = new Touches({ send } as never);
  const [thumb, finger] = [{ x: 100, y: 280, id: 1 }, { x: 600, y: 150, id: 2 }];
  await touches.make({ news: 'down', ...thumb });
  await touches.make({ news: 'down', ...finger });
  await touches.make({ news: 'up', ...finger });
  expect(send).toHaveBeenLastCalledWith('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [finger] });
  await touches.make({ news: 'move', ...thumb });
  expect(send).toHaveBeenLastCalledWith('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [thumb] });
});
