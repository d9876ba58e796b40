import { beforeAll, expect, it, vi } from 'vitest';
import { freshEngine } from '../../engine/testing.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { SkillMatch } from '../../skill/testing.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import { loadTables } from '../../world/testing.ts';
import type { GameManager } from '../GameManager.ts';
import { HuntersSkill } from './HuntersSkill.ts';

beforeAll(loadTables);

it('the doll maker can only pull strings after a hit, so that no cooldown is wasted', () => {
  freshEngine();
  const tips = vi.spyOn(UIMgr, 'showTips').mockImplementation(() => {});
  const match = new SkillMatch();
  const boss = (match.roleEntity = match.place(2005, 0, 0, 0, { isMainRole: true }));
  boss.skillSystem.initByCfg(boss.roleData.skinCfg);
  const hider = match.place(1001, 0, 0, 5);
  const skill = new HuntersSkill(match as unknown as GameManager);
  expect(skill.do()).toBe(false);
  boss.bttree.database.setData('AbsortTarget', hider);
  expect(skill.do()).toBe(false);
  expect(tips.mock.calls.map(([tip]) => tip)).toEqual(['先击中躲藏者，才能收紧丝线', '当前无法使用技能']);
  boss.bttree.database.setData('AbsortTarget', null);
  hider.attrSystem.takeBuff(buildSkill(200501, boss)!.buffCfgs[0]!);
  expect(skill.do()).toBe(true);
});
