import { beforeAll, expect, it, vi } from 'vitest';
import { freshEngine } from '../../engine/testing.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { SkillMatch } from '../../skill/testing.ts';
import { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import { loadTables } from '../../world/testing.ts';
import type { GameManager } from '../GameManager.ts';
import { giveOwnSkills } from '../figures/ownSkills.ts';
import { OwnSkill } from './OwnSkill.ts';
import { UseProp } from './UseProp.ts';

beforeAll(loadTables);

it.each([
  ['stands', 0, []],
  ['walks', 1, [30102, 30105, 30206, 30207, 30301, 30302, 30303, 30304]],
])('a player who %s can use all carried props with a skill, except those that walking interrupts', (_how, rockerPer, interrupted) => {
  freshEngine();
  const tips = vi.spyOn(UIMgr, 'showTips').mockReset();
  const match = new SkillMatch();
  const player = (match.roleEntity = match.place(1001, 0, 0, 0, { isMainRole: true }));
  player.attrSystem.setHp(200);
  match.keyBoardInput.rockerPer = rockerPer;
  const useProp = new UseProp(match as unknown as GameManager);
  const refused: number[] = [];
  for (const cfg of Object.values(ConfigMgr.instance.getPropCfg()!)) {
    const skillData = cfg.skillID ? buildSkill(cfg.skillID, player) : undefined;
    if (!skillData) continue;
    player.propSystem.suitPropEntities[0] = Object.assign(new BasePropEntity(), { cfg, skillData });
    player.bttree.database.setData('SelSkill', null);
    useProp.do(0);
    const chosen = player.bttree.database.getDataByName('SelSkill');
    if (chosen) expect(chosen.skillCfg.id).toBe(cfg.skillID);
    else refused.push(cfg.skillID);
  }
  expect(refused).toEqual(interrupted);
  expect(tips.mock.calls.map(([tip]) => tip)).toEqual(interrupted.map(() => '请先站定，再使用这件道具'));
});

it('items and skills are kept for later while another effect prevents theirs', () => {
  freshEngine();
  vi.spyOn(UIMgr, 'showTips').mockImplementation(() => {});
  const match = new SkillMatch();
  const player = (match.roleEntity = match.place(1002, 0, 0, 0, { isMainRole: true }));
  giveOwnSkills(player);
  player.propSystem.suitPropEntities[0] = Object.assign(new BasePropEntity(), { cfg: ConfigMgr.instance.getPropCfgById(30105)!, skillData: buildSkill(30105, player)! });
  const [useProp, ownSkill] = [UseProp, OwnSkill].map(deed => new deed(match as unknown as GameManager));
  const { database } = player.bttree;
  const canUse = () => {
    useProp!.do(0);
    ownSkill!.do(0);
    const chosen = [database.getDataByName('SelSkill'), database.getDataByName('roleSelfSkill')].map(skill => skill !== null);
    for (const slot of ['SelSkill', 'roleSelfSkill'] as const) database.setData(slot, null);
    return chosen;
  };
  expect(canUse()).toEqual([true, true]);
  // A mask prevents the effect of the sneak potion, and the hunter's perception that of the cloak.
  for (const skill of [30202, 202]) player.attrSystem.takeBuff(buildSkill(skill, player)!.buffCfgs[0]!);
  expect(canUse()).toEqual([false, false]);
});
