import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { MindMatch } from '../../ai/testing.ts';
import { freshEngine, pass } from '../../engine/testing.ts';
import { UserData } from '../../services/UserData.ts';
import { TrapTransMgr } from '../../skill/managers/TrapTransMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { GameSystemMgr } from '../../world/entity/GameSystemMgr.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { loadTables } from '../../world/testing.ts';
import { HunterHints } from './HunterHints.ts';

beforeAll(loadTables);
beforeEach(() => void Object.assign(UserData.instance, { dailyConvertPuppetTimes: 0, dailySummon: 0, dailyKnockDown: 0, dailyHuntMode: 1 }));

const FAR = 30;

/** Creates a match with a hunter, and a hider at this distance. */
function hunt(distance: number) {
  freshEngine();
  const match = new MindMatch();
  match.roleEntity = match.addNumbHunter(0, 0, 0);
  const hider = match.add();
  hider.sp.transform.position = hider.sp.transform.position.clone().setX(distance);
  match.hiderEntities.push(hider);
  match.night.isHunterIn = true;
  GameSystemMgr.instance.addSystem(new HunterHints(match));
  match.start();
  const told = () => match.gameViewMgr.heard.flatMap(([name, isShown, text]) => (name === 'setTipsLimitTime' && isShown ? [text] : []));
  return { match, hider, told };
}

const near = 5;
const lies = ({ stateSystem }: BaseRoleEntity) => void (stateSystem.isFall = true);

it.each([
  ['a hider is near', near, () => {}, '铃铛', 'dailySummon'],
  ['a fallen hider is near', near, lies, '人偶', 'dailyConvertPuppetTimes'],
  ['no hider has been near for a while', FAR, () => {}, '水晶', 'dailyKnockDown'],
] as const)('a hint tells the hunter what to do when %s, until the player has done it today', async (_when, distance, happens, word, counter) => {
  const first = hunt(distance);
  happens(first.hider);
  await pass(20_000);
  expect(first.told().filter(text => String(text).includes(word))).toHaveLength(1);
  UserData.instance[counter] = 1;
  const second = hunt(distance);
  happens(second.hider);
  await pass(20_000);
  expect(second.told().filter(text => String(text).includes(word))).toEqual([]);
});

it('the first hunt of the day begins with a hint that explains how to win', async () => {
  const later = hunt(near);
  await pass(1000);
  expect(later.told()).toEqual([expect.stringContaining('铃铛')]);
  UserData.instance.dailyHuntMode = 0;
  const first = hunt(near);
  await pass(3900);
  expect(first.told()).toEqual(['四人中只要有一人没能逃走，你就赢了']);
  await pass(60_000);
  expect(first.told().filter(text => String(text).includes('赢'))).toHaveLength(1);
});

it("a robot's rope is explained at once, until the player has broken one quickly", async () => {
  const { match, told } = hunt(near);
  const { stateSystem } = match.roleEntity!;
  const isTold = () => told().filter(text => String(text).includes('机器人')).length;
  await pass(1000);
  expect(told()).toHaveLength(1);
  stateSystem.beTraction = true;
  await pass(2000);
  expect([isTold(), told().length]).toEqual([1, 2]);
  stateSystem.beTraction = false;
  await pass(60_000);
  stateSystem.beTraction = true;
  await pass(1000);
  expect(isTold()).toBe(1);
});

it('the hint to step back only appears if the player saw the hider enter', async () => {
  const isTold = async (isSeen: boolean) => {
    const { hider, told } = hunt(near);
    hider.stateSystem.isHide = !isSeen;
    await pass(1000);
    hider.stateSystem.isHide = true;
    await pass(8000);
    return told().some(text => String(text).includes('退开'));
  };
  expect([await isTold(true), await isTold(false)]).toEqual([true, false]);
});

it.each([
  ['has crawled out of the circle', [{ isAbsorb: false }], true, true],
  ['lies where a circle has ended', [{ isAbsorb: false }], false, false],
  ['was rescued, and has fallen again', [{ isAbsorb: false, isFall: false }, { isFall: true }], true, false],
])('the hint to tow a hider back only appears if it lies outside of a circle that still exists: a hider that %s', async (_who, changes, isThere, isRight) => {
  const { hider, told } = hunt(near);
  const circle = vi.spyOn(TrapTransMgr.instance, 'getTransPos').mockReturnValue(hider.sp.transform.position);
  const isTold = () => told().some(text => String(text).includes('拖回来'));
  Object.assign(hider.stateSystem, { isFall: true, isAbsorb: true, toPuppetEnergy: 60 });
  await pass(1000);
  expect(isTold()).toBe(false);
  if (!isThere) circle.mockReturnValue(null);
  for (const change of changes) {
    Object.assign(hider.stateSystem, change);
    await pass(6000);
  }
  expect(isTold()).toBe(isRight);
  circle.mockRestore();
});

it('each full crystal is announced', async () => {
  const { match, told } = hunt(FAR);
  const crystals = [match.addCrystal(50, 0, 0), match.addCrystal(60, 0, 0)];
  for (const crystal of crystals) {
    crystal.state = MachineTriggerState.triggered;
    await pass(1000);
  }
  expect(told()).toEqual(['水晶已点亮1座，四座全亮，他们就能打开大门', '水晶已点亮2座，四座全亮，他们就能打开大门']);
});
