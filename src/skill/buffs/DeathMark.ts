import type { EffectRow } from '../../services/config/rows/skills.ts';
import { WornBuff } from './WornBuff.ts';

/** The damage effect of the marking boss's normal attack. */
const DEATH_BLOW = 200801;

/** Makes the marking boss's next blow deadly for its holder. */
export class DeathMark extends WornBuff {
  override makesDeadly({ id }: EffectRow): boolean {
    return id === DEATH_BLOW;
  }
}
