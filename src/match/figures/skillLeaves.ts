import { NullCheckCondition } from '../../ai/common/NullCheckCondition.ts';
import { SelSkillIsCondition } from '../../ai/skills/SelSkillIsCondition.ts';
import { BeAttackedBySkillCondition } from '../../ai/spells/BeAttackedBySkillCondition.ts';
import { EndBlowAction } from '../../ai/spells/EndBlowAction.ts';
import { IsBeAttackedCondition } from '../../ai/spells/IsBeAttackedCondition.ts';
import { ResetTargetAction } from '../../ai/spells/ResetTargetAction.ts';
import type { Constructor } from '../../engine/core/classes.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import { type Skill, skills } from '../../skill/skills.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BTDataName, type SlotName } from '../../world/tree/BTDataName.ts';
import type { BTNode, Precondition } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';

type Guard = (skillId: number) => Precondition;

function leaves(ids: readonly number[], leafOf: (skill: Skill) => Constructor<BTNode> | undefined, guard: Guard): BTNode[] {
  return ids.flatMap(id => {
    const Leaf = skills[id] && leafOf(skills[id]);
    return Leaf ? [new Leaf(guard(id))] : [];
  });
}

/** Creates a leaf for each of these skills that can be used. */
export function releases(ids: readonly number[], guard: Guard): BTNode[] {
  return leaves(ids, skill => skill.use, guard);
}

export const isSet = (slot: SlotName) => new NullCheckCondition(slot);

/** Creates the branch that uses the chosen skill. */
export const useSkill = (ids: readonly number[]) => firstOf(isSet(BTDataName.SelSkill), ...releases(ids, id => new SelSkillIsCondition(id)));

/** Creates the branch for blows: the figure loses its targets, and then reacts. */
export function hitBranch(): BTNode {
  const reactions = leaves(Object.keys(skills).map(Number), skill => skill.reaction, id => new BeAttackedBySkillCondition(id));
  return inTurn(new IsBeAttackedCondition(), new ResetTargetAction(), firstOf(null, ...reactions, new EndBlowAction()));
}

/** The skills that the player can choose: the sprint that every hider has, and those of all items. */
export function playerSkills(player: BaseRoleEntity): number[] {
  const props = Object.values(ConfigMgr.instance.getPropCfg() ?? {});
  return [...(player.roleData.skinCfg as SkinRoleRow).skillID, ...props.map(({ skillID }) => skillID)];
}
