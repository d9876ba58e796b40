import { copy } from '../../shell/numbers/values.ts';
import { buildSkill } from './buildSkills.ts';
import type { SkillData } from './SkillData.ts';

/** A boss's blow, which throws its victim back. */
const BLOW = 200101;

/** What a crystal does to who fails three times in a row: the throw of a boss's blow without its harm. */
export function crystalBlow(): SkillData | undefined {
  const blow = buildSkill(BLOW, null);
  if (!blow) return undefined;
  blow.effectCfgs = blow.effectCfgs.map(effect => ({ ...copy(effect), effectSlaveType: 0 }));
  blow.buffCfgs = [];
  blow.selfBuffCfgs = [];
  blow.extra = { isMachineFailResile: true };
  return blow;
}
