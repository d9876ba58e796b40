import { BeAttackedBySkillCondition } from '../../ai/spells/BeAttackedBySkillCondition.ts';
import { IsBeAttackedCondition } from '../../ai/spells/IsBeAttackedCondition.ts';
import { ResetTargetAction } from '../../ai/spells/ResetTargetAction.ts';
import { classes } from '../../engine/core/classes.ts';
import type { BTNode, Precondition } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';

type Guard = (skillId: number) => Precondition;

/** One leaf for each skill that has a class. */
function leaves(kind: 'ReleaseSkill' | 'BeHitAction', ids: readonly number[], guard: Guard): BTNode[] {
  return ids.flatMap(id => {
    const Leaf = classes.find<BTNode>(kind + id);
    return Leaf ? [new Leaf(guard(id))] : [];
  });
}

export function releases(ids: readonly number[], guard: Guard): BTNode[] {
  return leaves('ReleaseSkill', ids, guard);
}

/** Whoever is hit forgets what it was about, and then reacts to the blow. */
export function hitBranch(ids: readonly number[]): BTNode {
  const reactions = leaves('BeHitAction', ids, id => new BeAttackedBySkillCondition(id));
  return inTurn(new IsBeAttackedCondition(), new ResetTargetAction(), firstOf(null, ...reactions));
}

const every100 = (first: number, last: number): number[] => Array.from({ length: (last - first) / 100 + 1 }, (_, i) => first + i * 100);

/** What hunters, minions and puppets do to hiders. */
export const HUNTERS_HITS = [
  201, 203, 205, 206,
  200101, 200201, 200301, 200401, 200501, 200601, 200801,
  300101, 300201, 300301, 300401, 300501, 300601, 300801,
  ...every100(800101, 801501),
];

/** What hiders do to minions with the things that they carry. */
export const CARRIED_HITS = [30303, 30301, 30302, 30304];

/** Carried things, by their skills, and the sprint that every hider has. */
export const PLAYER_SKILLS = [30101, 30102, 30202, 30201, 30204, 30205, 30104, 30105, 30303, 30302, 30301, 30304, 30203, 30206, 30207, 901];
