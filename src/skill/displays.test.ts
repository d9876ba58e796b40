import { beforeAll, expect, it } from 'vitest';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { freshEngine, steps } from '../engine/testing.ts';
import { clock } from '../engine/time/clock.ts';
import { castle, loadTables } from '../world/testing.ts';
import { SkillMatch } from './testing.ts';

/** In frames per second. */
const DISPLAYS = [30, 60, 144];

let scene: Scene3D;

beforeAll(async () => {
  await loadTables();
  scene = await castle();
});

/** Plays until `isSo` returns true, and returns how many seconds that took. */
type Until = (isSo: () => boolean) => Promise<number>;

const SCENES: [what: string, play: (match: SkillMatch, until: Until) => Promise<number>][] = [
  ['smoke hides for the same time', async (match, until) => {
    const hider = match.place(1001, 0, 0, 8);
    match.useItem(hider, 30104);
    await until(() => hider.stateSystem.is30104);
    return until(() => !hider.stateSystem.is30104);
  }],
  ['a thrown stick has the same speed', async (match, until) => {
    const hider = match.place(1001, 0, 0, 16);
    match.use(match.place(2003, 0, 0, 8), 203);
    return until(() => !hider.attrSystem.isFullHp());
  }],
  ['a lunge has the same length', async (match, until) => {
    const boss = match.place(2001);
    match.use(boss, 200101);
    await until(() => clock.currTimer > 1200);
    return boss.sp.transform.position.z;
  }],
];

it.each(SCENES)('on every display %s', async (_what, play) => {
  const measured: number[] = [];
  for (const rate of DISPLAYS) {
    freshEngine();
    const match = new SkillMatch(scene);
    match.start();
    measured.push(await play(match, async isSo => {
      const start = clock.currTimer;
      while (!isSo() && clock.currTimer - start < 60_000) await steps(1, 1000 / rate);
      return (clock.currTimer - start) / 1000;
    }));
    match.finish();
  }
  expect(measured[1]).toBeGreaterThan(0.1);
  for (const each of measured) expect(Math.abs(each - measured[1]!), measured.join(', ')).toBeLessThan(0.1);
});
