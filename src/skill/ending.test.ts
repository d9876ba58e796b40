import { beforeAll, expect, it, vi } from 'vitest';
import { random } from '../engine/core/random.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { timer } from '../engine/time/timer.ts';
import { freshEngine, pass } from '../engine/testing.ts';
import { castle, loadTables } from '../world/testing.ts';
import { skills } from './skills.ts';
import { SkillMatch } from './testing.ts';

let scene: Scene3D;
beforeAll(async () => {
  await loadTables();
  scene = await castle();
});

it.each(Object.keys(skills).map(Number))('skill %d leaves nothing behind if the match ends at any moment', async id => {
  freshEngine(id);
  const complaints = vi.spyOn(console, 'error').mockClear();
  const [nodes, timers] = [scene.root.numChildren, timer.count];
  for (let round = 0; round < 3; round++) {
    const match = new SkillMatch(scene);
    const player = match.place(1001, 0, 0, 10, { isMainRole: true });
    const boss = match.place(2001, 0, 0, 8);
    const fallen = match.place(1002, 1, 0, 9);
    fallen.attrSystem.setHp(0);
    fallen.stateSystem.isFall = true;
    match.place(5001, 1, 0, 7).bttree.database.setData('RobotFollowBoss', boss);
    match.start();
    const isHiders = id === 901 || (id > 30000 && id < 40000) || (id > 700000 && id < 800000);
    if (id > 30000 && id < 40000) match.useItem(player, id);
    else match.use(id === 902 ? match.CallRobotCampEntities[0]! : isHiders ? player : boss, id);
    await pass(random.int(0, 3000));
    match.finish();
    await pass(5000);
    expect([scene.root.numChildren, timer.count]).toEqual([nodes, timers]);
  }
  expect(complaints).not.toHaveBeenCalled();
});
