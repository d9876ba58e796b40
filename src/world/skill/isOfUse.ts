import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { RoleType } from '../state/RoleType.ts';
import type { SkillData } from './SkillData.ts';

const PUPPET_STRING = 20502;
/** Of `cfg/skill.json`: as far as a prayer is heard. */
const PRAYER_REACH = 4;

const hidersOf = ({ bttree }: BaseRoleEntity) => bttree.database.getDataByName('PlayerCampEntities') ?? [];
const distance = (one: BaseRoleEntity, other: BaseRoleEntity) => one.sp.transform.position.distanceTo(other.sp.transform.position);

/** Gifts do nothing to a robot; blows do. */
const huntsHider = ({ hatredSystem }: BaseRoleEntity) => hatredSystem?.target?.roleData.type === RoleType.Player;

/** Skills that would often be used for nothing: whether they're good for something now. */
const USES: Readonly<Record<number, (user: BaseRoleEntity) => boolean>> = {
  201: huntsHider,
  203: huntsHider,
  204: huntsHider,
  // The call is heard by those whom a blow has put on a string.
  205: boss => hidersOf(boss).some(({ attrSystem }) => attrSystem.hasBuff(PUPPET_STRING)),
  206: huntsHider,
  208: huntsHider,
  // A prayer takes evils off those who are near.
  701201: hider => hidersOf(hider).some(other => other.attrSystem.buffs.some(({ cfg }) => cfg.buffStateType > 0) && distance(hider, other) < PRAYER_REACH),
};

/** Whether AI should use it now, wherever it aims. */
export function isOfUse(user: BaseRoleEntity, { skillCfg }: SkillData): boolean {
  return USES[skillCfg.id]?.(user) ?? true;
}
