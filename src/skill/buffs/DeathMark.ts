import type { EffectRow } from '../../services/config/rows/skills.ts';
import { WornBuff } from './WornBuff.ts';

/** What hurts in the next blow of the boss who has marked him. */
const DEATH_BLOW = 200801;

/** The next blow is its holder's last. */
export class DeathMark extends WornBuff {
  override makesDeadly({ id }: EffectRow): boolean {
    return id === DEATH_BLOW;
  }
}
