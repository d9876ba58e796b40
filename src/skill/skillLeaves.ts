import { classes } from '../engine/core/classes.ts';
import type { BaseRoleAction } from '../world/tree/BaseRoleAction.ts';
import type { Precondition } from '../world/tree/BTNode.ts';
import { reactionClasses } from './reactions/reactionClasses.ts';

type Guard = (skillId: number) => Precondition;

/** Items that make a minion flinch, if they ever hit it hard enough. All other blows are felt by hiders. */
const ITEMS = [30301, 30302, 30303];

/** For a tree: how its figure uses these skills. Those that nobody can use yet are left out. */
export function releaseLeaves(skillIds: readonly number[], isChosen: Guard): BaseRoleAction[] {
  return leaves('ReleaseSkill', skillIds, isChosen);
}

/** How a hider reacts to each kind of blow. */
export function hiderReactions(isHitBy: Guard): BaseRoleAction[] {
  return leaves('BeHitAction', Object.keys(reactionClasses).map(Number).filter(id => !ITEMS.includes(id)), isHitBy);
}

export function minionReactions(isHitBy: Guard): BaseRoleAction[] {
  return leaves('BeHitAction', ITEMS, isHitBy);
}

function leaves(kind: string, ids: readonly number[], guard: Guard): BaseRoleAction[] {
  return ids.flatMap(id => {
    const Leaf = classes.find<BaseRoleAction>(kind + id);
    return Leaf ? new Leaf(guard(id)) : [];
  });
}
