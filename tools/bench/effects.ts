import '../../test/readFiles.ts';
import { pool } from '../../src/engine/core/pool.ts';
import { freshEngine, pass } from '../../src/engine/testing.ts';
import { EffectPool } from '../../src/render/EffectPool.ts';
import { Bullet200401System } from '../../src/skill/managers/Bullet200401System.ts';
import { SkillMatch } from '../../src/skill/testing.ts';
import { buildSkill } from '../../src/world/skill/buildSkills.ts';
import { loadModel, loadTables } from '../../src/world/testing.ts';
import type { Figure } from './kit/Figure.ts';

const EFFECTS = 20;
const LOOKS = ['ef_hide_01', 'r_2004_skill_hit'];

/** Measures twenty shots that hit in one frame. The second volley should find all effects of the first in the pools. */
export async function run(): Promise<Figure[]> {
  await loadTables();
  for (const look of LOOKS) await loadModel(look);
  freshEngine();
  const match = new SkillMatch();
  const effects = new EffectPool(() => match.scene.root);
  for (const show of ['showEffectByName', 'showEffectForTimeByName', 'recoverEffect'] as const) Object.assign(match.mapMgr, { [show]: effects[show].bind(effects) });
  const boss = match.place(2004);
  const hider = match.place(1001, 0, 0, 3);
  match.start();

  const { create } = pool;
  let built = 0;
  pool.create = <T extends object>(key: string, make: () => T): T => create.call(pool, key, () => (built++, make())) as T;
  const volleys: number[] = [];
  for (let volley = 0; volley < 2; volley++) {
    hider.attrSystem.setHp(hider.roleData.MaxHP);
    built = 0;
    const skill = buildSkill(200401, boss)!;
    for (let i = 0; i < EFFECTS; i++) Bullet200401System.instance.shoot(skill);
    await pass(5000);
    skill.recover();
    volleys.push(built);
  }
  pool.create = create;
  match.finish();
  return [
    { what: `objects built for ${EFFECTS} effects in one frame, the first time`, value: volleys[0]!, unit: '' },
    { what: 'the same, the second time', value: volleys[1]!, unit: '', atMost: 0 },
  ];
}
