import { beforeAll, expect, it, vi } from 'vitest';
import { freshEngine } from '../../engine/testing.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { SkillMatch } from '../../skill/testing.ts';
import { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import { loadTables } from '../../world/testing.ts';
import type { GameManager } from '../GameManager.ts';
import { UseProp } from './UseProp.ts';

beforeAll(loadTables);

it('all carried props with a skill can be used', () => {
  freshEngine();
  const refused = vi.spyOn(UIMgr, 'showTips').mockImplementation(() => {});
  const match = new SkillMatch();
  const player = (match.roleEntity = match.place(1001, 0, 0, 0, { isMainRole: true }));
  player.attrSystem.setHp(200);
  const useProp = new UseProp(match as unknown as GameManager);
  for (const cfg of Object.values(ConfigMgr.instance.getPropCfg()!)) {
    const skillData = cfg.skillID ? buildSkill(cfg.skillID, player) : undefined;
    if (!skillData) continue;
    player.propSystem.suitPropEntities[0] = Object.assign(new BasePropEntity(), { cfg, skillData });
    player.bttree.database.setData('SelSkill', null);
    useProp.do(0);
    expect(player.bttree.database.getDataByName('SelSkill')?.skillCfg.id).toBe(cfg.skillID);
  }
  expect(refused).not.toHaveBeenCalled();
});
