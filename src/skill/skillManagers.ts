import { pool } from '../engine/core/pool.ts';
import { SkillData } from '../world/skill/SkillData.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import { Bullet200401System } from './managers/Bullet200401System.ts';
import { Bullet203Mgr } from './managers/Bullet203Mgr.ts';
import { Doll30206System } from './managers/Doll30206System.ts';
import type { SkillManager } from './managers/SkillManager.ts';
import { Trap204Mgr } from './managers/Trap204Mgr.ts';
import { Trap206Mgr } from './managers/Trap206Mgr.ts';
import { Trap208Mgr } from './managers/Trap208Mgr.ts';
import { Trap30104System } from './managers/Trap30104System.ts';
import { Trap70080101System } from './managers/Trap70080101System.ts';
import { TrapTransMgr } from './managers/TrapTransMgr.ts';

const managers: readonly SkillManager[] = [
  Trap30104System.instance,
  Doll30206System.instance,
  Trap70080101System.instance,
  TrapTransMgr.instance,
  Bullet203Mgr.instance,
  Bullet200401System.instance,
  Trap204Mgr.instance,
  Trap206Mgr.instance,
  Trap208Mgr.instance,
];

/** Prepares all managers for a match. Each match calls this before its figures are created. */
export function startSkillManagers(match: MatchState): void {
  // Pooled records still refer to figures of the last match.
  pool.clear(SkillData.ClassName);
  for (const manager of managers) manager.init(match);
}

/** Removes everything that skills have left. Called as soon as the match is decided, while its figures still exist. */
export function endSkillManagers(): void {
  for (const manager of managers) manager.recovery();
}
