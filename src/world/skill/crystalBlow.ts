import { copy } from '../../shell/numbers/values.ts';
import { buildSkill } from './buildSkills.ts';
import type { SkillData } from './SkillData.ts';

/** The skill id of a boss's blow that throws its victim back. */
const BLOW = 200101;

/** The blow of a crystal after three misses in a row: it throws the hider back as a boss's blow does, but without damage. */
export function crystalBlow(): SkillData | undefined {
  const blow = buildSkill(BLOW, null);
  if (!blow) return undefined;
  blow.effectCfgs = blow.effectCfgs.map(effect => ({ ...copy(effect), effectSlaveType: 0 }));
  blow.buffCfgs = [];
  blow.selfBuffCfgs = [];
  blow.extra = { isMachineFailResile: true };
  return blow;
}
