import { beforeAll, expect, it, vi } from 'vitest';
import { MindMatch } from '../../ai/testing.ts';
import { freshEngine } from '../../engine/testing.ts';
import { SkillClassRegistry } from '../../skill/SkillClassRegistry.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import { loadTables } from '../../world/testing.ts';
import { WallSight } from './WallSight.ts';

const EYE = 30205;

beforeAll(async () => {
  await loadTables();
  SkillClassRegistry.instance.init();
});

it.each([
  ['in front of it', 5, false, 'PerXrayMat'],
  ['behind it', -5, false, 'DefaultMat'],
  ['behind it, with a true-sight eye', -5, true, 'XRayMat'],
])('the view from a hide point of a hunter %s', (_where, z, hasEye, look) => {
  freshEngine();
  const match = new MindMatch();
  const player = match.addPlayer();
  const hunter = match.addNumbHunter(0, 0, z);
  hunter.hatredSystem!.setTagets([player]);
  hunter.sysMgr.update();
  const worn = vi.spyOn(hunter, 'changeMat');
  if (hasEye) for (const sight of buildSkill(EYE, player)!.buffCfgs) player.attrSystem.takeBuff(sight);
  player.stateSystem.isHide = true;
  player.bttree.database.setData('TargetHidePoint', match.addHidePoint(0, 0, 0));
  new WallSight(match).update();
  expect(worn).toHaveBeenLastCalledWith(look);
});
