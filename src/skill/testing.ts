import { Vector3 } from '../engine/math/Vector3.ts';
import type { Scene3D } from '../engine/scene/Scene3D.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { installPlatform } from '../shell/platform/platform.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { BasePropEntity } from '../world/objects/BasePropEntity.ts';
import { buildSkill } from '../world/skill/buildSkills.ts';
import type { SkillData } from '../world/skill/SkillData.ts';
import { RoleType } from '../world/state/RoleType.ts';
import { BareMatch } from '../world/testing.ts';
import type { BTDatabase } from '../world/tree/BTDatabase.ts';
import type { BTNode, Precondition } from '../world/tree/BTNode.ts';
import { firstOf } from '../world/tree/compose.ts';
import { SkillClassRegistry } from './SkillClassRegistry.ts';
import { endSkillManagers, startSkillManagers } from './skillManagers.ts';
import { skills } from './skills.ts';

// For tests of skills: a match whose figures only use skills and react to them.

const OWN_SKILLS = 700_000;

/** A condition that is true while the read slot holds the skill with this id. */
const holding = (read: (database: BTDatabase) => SkillData | null | undefined) => (id: number): Precondition => {
  let database: BTDatabase;
  return { activate: board => (database = board), check: () => read(database)?.skillCfg.id === id };
};

function everySkill(): BTNode {
  const hit = holding(board => board.getDataByName('SelfEntity')!.skillSystem.lastBeAttkSkill);
  const chosen = holding(board => board.getDataByName('roleSelfSkill') ?? board.getDataByName('SelSkill'));
  const all = Object.entries(skills);
  return firstOf(
    null,
    ...all.flatMap(([id, { reaction: Reaction }]) => (Reaction ? [new Reaction(hit(Number(id)))] : [])),
    ...all.map(([id, { use: Release }]) => new Release(chosen(Number(id)))),
  );
}

export class SkillMatch extends BareMatch {
  constructor(scene?: Scene3D) {
    super(scene);
    installPlatform();
    SkillClassRegistry.instance.init();
    startSkillManagers(this);
  }

  /** Adds a figure that looks to +z. Row ids from 2000 on are bosses. */
  place(rowId: number, x = 0, y = 0, z = 0, plan: Parameters<BareMatch['add']>[1] = {}): BaseRoleEntity {
    const isRobot = rowId === 5001;
    return this.add(rowId, { tree: everySkill, position: new Vector3(x, y, z), ...(isRobot && { type: RoleType.robot }), ...plan });
  }

  /** Chooses a skill, as a button of the HUD or an AI's leaf does. */
  use(user: BaseRoleEntity, id: number): SkillData {
    const skill = buildSkill(id, user)!;
    const use = skill.clone();
    user.bttree.database.setData(id > OWN_SKILLS && id < 800_000 ? 'roleSelfSkill' : 'SelSkill', use);
    return use;
  }

  /** Puts an item into the figure's bag, and uses it. */
  useItem(user: BaseRoleEntity, id: number): void {
    const prop = new BasePropEntity();
    prop.cfg = ConfigMgr.instance.getPropCfgById(id)!;
    prop.skillData = buildSkill(id, user)!;
    user.propSystem.addPropEntity(prop);
    user.bttree.database.setData('SelSkill', prop.skillData.clone());
  }

  /** Ends the match, and removes everything that its skills have left. */
  finish(): void {
    endSkillManagers();
    this.stop();
    this.resetData();
  }
}
