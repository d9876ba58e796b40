import type { MatchState } from '../world/state/MatchState.ts';
import { Bullet200401System } from './managers/Bullet200401System.ts';
import type { SkillManager } from './managers/SkillManager.ts';
import { TrapTransMgr } from './managers/TrapTransMgr.ts';

const managers: readonly SkillManager[] = [TrapTransMgr.instance, Bullet200401System.instance];

/** Each match does this before its figures are built. */
export function startSkillManagers(match: MatchState): void {
  for (const manager of managers) manager.init(match);
}

/** At once when it's decided, while its figures are still there. */
export function endSkillManagers(): void {
  for (const manager of managers) manager.recovery();
}
