import { classes } from '../../engine/core/classes.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { BulletRow, SkillRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BuffData } from './BuffData.ts';
import { SkillData } from './SkillData.ts';

/** The effects and buffs of a skill, as ids of their rows. */
interface Deeds {
  readonly effects: readonly number[];
  /** For the figures that are hit. */
  readonly buffs?: readonly number[];
  /** For the user. */
  readonly selfBuffs?: readonly number[];
  /** Whether figures that are hit always react, whatever the effects say. */
  readonly isAlwaysFelt?: boolean;
}

/** Creates the templates of a figure's skills. Stops at the first id without a row. */
export function buildSkills(ids: readonly number[], owner: BaseRoleEntity): SkillData[] {
  const skills: SkillData[] = [];
  for (const id of ids) {
    const skill = buildSkill(id, owner);
    if (!skill) break;
    skills.push(skill);
  }
  return skills;
}

/** Creates the template of one skill, which belongs to a figure or a prop. */
export function buildSkill(id: number, owner: BaseRoleEntity | null, deeds?: Partial<Deeds>): SkillData | undefined {
  const row = ConfigMgr.instance.getSkillById(id);
  return row && makeSkill(row, owner, { effects: row.effectID, buffs: row.buffID, selfBuffs: row.selfBuffID, ...deeds });
}

/** Creates the skill that a bullet, trap or aura applies to the figures that it hits. */
export function buildBulletSkill(fired: SkillData, bullet: BulletRow): SkillData {
  return makeSkill(fired.skillCfg, fired.originEntity, { effects: bullet.createEffectID, buffs: bullet.createBuffID });
}

function makeSkill(row: SkillRow, owner: BaseRoleEntity | null, deeds: Deeds): SkillData {
  const skill = SkillData.create();
  skill.originEntity = owner;
  skill.skillCfg = row;
  skill.lastUseTime = -1;
  skill.effectCfgs = deeds.effects.flatMap(id => ConfigMgr.instance.getEffectCfgById(id) ?? []);
  const isFelt = deeds.isAlwaysFelt || skill.effectCfgs.some(effect => effect.harmDefenseIntervention === 1);
  skill.harmDefenseIntervention = isFelt ? 1 : 0;
  skill.buffCfgs = buildBuffs(deeds.buffs, owner);
  skill.selfBuffCfgs = buildBuffs(deeds.selfBuffs, owner);
  return skill;
}

/** Skips buffs that have no class, because they do nothing. */
function buildBuffs(ids: readonly number[] = [], owner: BaseRoleEntity | null): BuffData[] {
  return ids.flatMap(id => {
    const BuffClass = classes.find<BuffData>(`BuffData${id}`);
    const cfg = ConfigMgr.instance.getBuffCfgById(id);
    return BuffClass && cfg ? Object.assign(new BuffClass(), { cfg, originEntity: owner, targetEntity: owner, durationTime: cfg.buffDuration }) : [];
  });
}
